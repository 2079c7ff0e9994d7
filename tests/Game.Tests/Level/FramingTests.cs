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
        Enter(1);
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
}
