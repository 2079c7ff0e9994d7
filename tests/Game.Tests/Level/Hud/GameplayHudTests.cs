using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Gameplay.Construction;

namespace Game.Tests.Level.Hud;

public sealed class GameplayHudTests : HudTest
{
    [Fact]
    public void HoldingTheScreenSpeedsTheRideUp()
    {
        Enter();
        var place = new Vector2(Screen.Width / 2f, Screen.Height / 2f);
        Touch(place);
        Assert.Equal(1.5f, Time.Scale);             // there is nothing to speed up yet
        Touch(place, isDown: false);

        Controller.RoomState!.SetStateWalking();
        Touch(place);
        Assert.Equal(2.5f, Time.Scale);
        Touch(place, isDown: false);
        Assert.Equal(1.5f, Time.Scale);

        Touch(place);
        Ui.TurnOverlay(false, true, false, false);  // the finger can't be let go on what is hidden
        Assert.Equal(1.5f, Time.Scale);
        Ui.TurnOverlay(true, false, false, false);
        Touch(place, isDown: false);

        Env.Instance.Overrides.IsSpeedUpWalkingAvailable = false;
        Touch(place);
        Assert.Equal(1.5f, Time.Scale);
    }

    [Fact]
    public void AHoldMayFollowTheStartAtOnce()
    {
        Enter();
        var start = Ui.buttonPassTheRoadInvalide;
        start.Clicked += Controller.RoomState!.SetStateWalking;
        var place = start.ScreenCenter();
        Tap(place);
        Play(.1f);
        Touch(place);
        Assert.Equal(2.5f, Time.Scale);
    }

    [Fact]
    public void TheHandShowsWhatToDoUntilItIsDone()
    {
        Enter("tutorial_chain_lvl_01", passed: 0);
        Play(1);
        Assert.True(Ui.tutorialHand.IsActive);
        Drag(Ui.blocksScroll.GetComponentInChildren<ScrollItem>()!.Transform.ScreenCenter(), new(0, 60));
        Play();
        Assert.False(Ui.tutorialHand.IsActive);
    }

    [Theory]
    [InlineData("harbour_chain_lvl_02", 0)]
    [InlineData("canyon_chain_lvl_05", 1)]
    public void WhoCopiesTheHandMovesTheBlockThatItMoves(string level, int passed)
    {
        Enter(level, passed);
        Assert.True(Ui.tutorialHand.IsActive);
        var camera = Controller.GameplayCamera;
        var hint = Controller.CurrentTutorial!;
        Vector2 from = camera.WorldToScreen(hint.OriginPoint).AsVector2(), to = camera.WorldToScreen(hint.TargetPoint).AsVector2();
        Drag(from, to - from);
        Touch(to, isDown: false);
        Assert.False(Ui.tutorialHand.IsActive);

        var shown = Assets.Load<LevelFile>($"levels/{level}")!.Stages[passed].Hint!;
        var cell = shown.To!.Cells[0];
        Assert.Contains(Controller.Construction!.CurrentStage!.Blocks, block =>
            block.ID == shown.Block!.Blocks[0].Kind.Id && block.UserCanMove && block.Transform.Position == new Vector3(cell.X, cell.Y, 0));
    }

    [Fact]
    public void OnlyNewKindsOfBlocksAreAnnounced()
    {
        Enter("clouds_chain_lvl_05");
        Assert.True(WasAnnounced());
        Ui.OnSceneLoaded();
        Assert.False(WasAnnounced());

        bool WasAnnounced()
        {
            bool was = false;
            for (int i = 0; i < 300; i++)
            {
                Play();
                was |= Ui.IsAnnouncerPlaying();
            }
            Assert.False(Ui.IsAnnouncerPlaying());
            return was;
        }
    }

    [Theory]
    [InlineData(-2, false)]
    [InlineData(3, true)]
    public void TheCheerMovesBelowARiderThatItWouldCover(float aboveViewCenter, bool isMoved)
    {
        Enter();
        var rider = Controller.Transport!.Transform;
        rider.Position = Controller.CameraController.Transform.Position + new Vector3(0, aboveViewCenter, 0);
        Ui.ShowLevelCompleteAnnouncer(3);
        var cheer = (RectTransform)Ui.cheerPlacement.Transform;
        Assert.Equal(isMoved, cheer.ScreenCenter().Y < Controller.GameplayCamera.WorldToScreen(rider.Position).Y);
        Assert.Equal(isMoved, cheer.AnchoredPosition != Ui.cheerPlacement.defaultPosition);
    }

    [Fact]
    public void ARewindLaneWithoutRandomDirectionAlternatesBetweenItsEnds()
    {
        Enter();
        var effect = Ui.rewindEffect;
        effect.laneValues = [new() { minYPosition = -1, maxYPosition = 1, relativeSpeed = 10, useRandomDirection = false }];
        Ui.SpeedUp();
        Play(.1f);
        var lane = Assert.Single(effect.GetComponentsInChildren<RewindEffectLane>()).Transform;
        foreach (float end in (float[])[1, -1, 1])
        {
            for (int frames = 0; frames < 30 && MathF.Abs(lane.Position.Y - end) > .001f; frames++) Play();
            Assert.Equal(end, lane.Position.Y, .001f);
        }
        effect.laneValues.Clear();
        Play(.1f);
        Assert.Empty(effect.GetComponentsInChildren<RewindEffectLane>());
    }

    [Fact]
    public void FinalScenesGetOneAnswer()
    {
        Enter();
        int taps = 0;
        Ui.ShowWaitingForTap("TAP TO OPEN", () => taps++);
        Play();
        for (int i = 0; i < 2; i++) Tap(Ui.customCanvasFinalScene);
        Assert.Equal(1, taps);
        Assert.False(Ui.customCanvasFinalScene.SceneObject.IsActive || Ui.canvasTransform.SceneObject.IsActive);

        var answers = new List<int>();
        var picture = Assets.Load<Sprite>("icons/goblin")!.Texture;
        Ui.ShowWaitingForChoose([picture, picture], answers.Add);
        Play();
        var windows = Ui.windowsContainer.GetComponentsInChildren<AnimationWindow>();
        Assert.Equal(2, windows.Count);
        Tap((RectTransform)windows[1].Transform);
        Assert.Equal([1], answers);
    }

    [Fact]
    public void KeysAndCoinsFlyToTheirPlaces()
    {
        Env.Instance.ABTestData.gameCoinDenomination = 10;
        Enter();
        var keys = Ui.GetComponentInChildren<KeysProgressController>()!;
        var keyGroup = keys.GetComponent<CanvasGroup>()!;
        var pigGroup = Ui.PiggyBank.GetComponent<CanvasGroup>()!;
        Assert.Equal((0, 0), (keyGroup.Alpha, pigGroup.Alpha));
        for (int i = 0; i < 2; i++)
        {
            Assert.True(GameplayRoom.Current!.Session!.AddKeys(1));
            GameplayRoom.Current.OnKeyGathering(Controller.Construction!.CurrentStage!.Transform.Position);
            Controller.OnUserCollectCoin();
            Play(.3f);
        }
        Play(.5f);
        Assert.True(keyGroup.Alpha > .5f && pigGroup.Alpha > .5f);
        Play(1);
        Assert.Equal([true, true, false], keys.keys.Select(key => key.SceneObject.ActiveSelf));
        Assert.Equal(20, Env.Instance.PiggyBank.TempPiggyCoins);
        Assert.Equal(20f / Env.Instance.PiggyBank.MaxPiggyCoins, Ui.PiggyBank.fillImage.Fill, .05f);
        Play(4);
        Assert.Equal((0, 0), (keyGroup.Alpha, pigGroup.Alpha));
    }

    [Theory]
    [InlineData("chest", "General")]
    [InlineData("princess", "Boss")]
    [InlineData("bonuslevel", "Bonus")]
    [InlineData("Princess", "General")]
    public void TheLevelTypeSelectsTheSign(string type, string look)
    {
        Enter();
        var info = Ui.LevelInfoManager;
        info.Init(type, 7, amountSubLevels: 3, amountPassed: 1);
        info.CurrentLevelInfo!.MarkSubLevelAsDone();
        Play();
        Assert.Equal(look, Assert.Single(info.GetComponentsInChildren<LevelInfo>()).Name);
        Assert.Equal([Tone.Go, Tone.Go, Tone.Water], info.GetComponentsInChildren<SubLevelBarObject>().Select(bar => bar.barImage.Tone));
    }

    [Fact]
    public void StarsFollowTheQuality()
    {
        Enter();
        Ui.Enabled = false;                         // it would set the real one
        var display = Ui.LevelQuality;
        foreach (var (quality, stars) in new[] { (4f, 3), (1.5f, 2), (.5f, 1), (-1f, 0), (2f, 3), (3f, 3) })
        {
            display.SetQuality(quality);
            Play(3);
            Assert.Equal((quality, stars), (quality, display.stars.Count(star => star.SceneObject.ActiveSelf)));
        }
    }

    [Fact]
    public void AnIdleHudDoesNotAllocate()
    {
        Enter();
        Play(8);
        foreach (var part in Controller.SceneObject.GetComponentsInChildren<Component>())
            part.Enabled = part.Transform.IsDescendantOf(Ui.Transform);
        Play(1);
        PlayWithoutAllocating();
    }
}
