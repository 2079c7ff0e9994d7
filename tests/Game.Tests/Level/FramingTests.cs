using Engine;
using Engine.Interface;
using Gameplay.Construction;
using Screen = Engine.Rendering.Screen;

namespace Game.Tests.Level;

/// <summary>What matters on a stage is seen in every window, beside all controls.</summary>
public sealed class FramingTests : RoomTest
{
    // In units of the display.
    const float Tray = 200, Sign = 165;

    // Of the rider at his stop.
    const float HalfWidth = .7f, RiderHeight = 1.9f;

    [Theory]
    [InlineData(460, 1000)]
    [InlineData(720, 1280)]
    [InlineData(750, 1000)]
    public void EveryStageIsFramed(int width, int height)
    {
        Enter("tutorial_chain_lvl_01");
        Screen.Resize(width, height);
        Play();
        foreach (string name in Assets.In("levels"))
        {
            var level = Assets.Load<LevelFile>(name)!;
            for (int i = 0; i < level.Stages.Count; i++)
            {
                var stage = level.Stages[i];
                Controller.CameraController.SetCameraParams(stage.Camera.X, stage.Camera.Y, stage.Camera.Height);
                foreach (var cell in stage.Build!.Cells) Check(new(cell.X, cell.Y));
                float stop = level.Stops[i], ground = level.Grounds[i].Cells[^1].Y;
                Check(new(stop - HalfWidth, ground));
                Check(new(stop + HalfWidth, ground + RiderHeight));

                void Check(Vector2 point)
                {
                    var seen = Controller.GameplayCamera.WorldToScreen(new(point, 0)) / Canvas.PixelsPerUnit;
                    Assert.True(seen.X > 0 && seen.X < Canvas.Width && seen.Y > Tray && seen.Y < Canvas.ScreenSize.Y - Sign,
                        $"{name}, stage {i + 1}: {point} is at {seen} of {Canvas.ScreenSize}.");
                }
            }
        }
    }

    [Fact]
    public void InAnyWindowThePuzzleIsSeenAndTheGoalIsWhollyInOrOut()
    {
        Rect puzzle = new(new Vector2(-1.9f, -2.2f), new Vector2(6.2f, 5.4f));
        const float goalLeft = 5, goalRight = 9, authoredHeight = 14;
        var framing = new Gameplay.StageFraming(puzzle, (goalLeft, goalRight));
        float height = 0;
        for (int width = 300; width <= 2400; width += 25)
        {
            Screen.Resize(width, 1000);
            var fitted = framing.Fit(new(1.3f, 0, authoredHeight));
            height = fitted.Z;
            float half = height * MathF.Max(width / 1000f, 9 / 16f) / 2, right = fitted.X + half;
            Assert.True(right < goalLeft + .01f || right > goalRight - .01f, $"The goal is cut at a width of {width}.");
            Assert.True(fitted.X - half <= puzzle.Min.X && right >= puzzle.Max.X, $"The puzzle is cut at a width of {width}.");
            Assert.True(fitted.Y - height * .36f < puzzle.Min.Y && fitted.Y + height * .38f > puzzle.Max.Y, $"A bar covers it at {width}.");
        }
        Assert.True(height < authoredHeight * .6f);
    }

    [Fact]
    public void HidingANearGoalKeepsThePuzzleCentred()
    {
        Rect puzzle = new(new Vector2(-1.9f, -1.2f), new Vector2(5.2f, 3.4f));
        const float goalLeft = 4;
        Screen.Resize(720, 1280);
        var fitted = new Gameplay.StageFraming(puzzle, (goalLeft, 8)).Fit(new(1.9f, .3f, 15.5f));
        Assert.Equal(puzzle.Center.X, fitted.X, .01f);
        Assert.Equal(goalLeft, fitted.X + Gameplay.StageFraming.HalfWidthOf(fitted), .01f);
    }
}
