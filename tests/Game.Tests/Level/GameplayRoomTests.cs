using Engine;
using Engine.Interface;
using Engine.Rendering;
using Gameplay.Construction;
using Modules.Sound;
using Showcases.Robots;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level;

/// <summary>How visits of a level go and end.</summary>
public sealed class GameplayRoomTests : RoomTest
{
    const string TwoStages = "tutorial_chain_lvl_05", Braces = "tutorial_chain_lvl_03", TwoPlanks = "tutorial_chain_lvl_02";

    [Fact]
    public void ALevelGoesOnAfterTheLastSublevelThatWasPassed()
    {
        var player = LevelPlayer.Make();
        Enter(TwoStages);
        WaitFor(State.SublevelFinishing);
        Assert.Equal(1, Session.Sublevel);
        EngineObject.Destroy(player.SceneObject);
        WaitFor(State.Building);
        Controller.AbortGame();
        WaitForLobby();
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Aborted, LastResult());
        Assert.Equal(1, Time.Scale);

        Enter(TwoStages);
        WaitFor(State.Building);
        Assert.Equal(2, Session.Sublevel);
        LevelPlayer.Make();
        WaitFor(State.LevelFinishing);
        Assert.True(Session.HasSave);
        WaitFor(() => Env.Instance.Inventory.Level == NumberOf(TwoStages) + 1);
        Assert.False(Session.HasSave);
        WaitForLobby();
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.CompletedReplay, LastResult());
    }

    [Fact]
    public void WhoLeavesDuringThePraiseKeepsTheBridge()
    {
        LevelPlayer.Make();
        Enter(TwoStages);
        WaitFor(() => Controller.Transport!.HasReachedFinal);
        Play(.1f);
        Controller.AbortGame();
        WaitForLobby();
        Enter(TwoStages);
        WaitFor(State.Building);
        Assert.Equal(2, Session.Sublevel);

        WaitFor(() => Controller.Transport!.HasReachedFinal);
        Play(.1f);
        Controller.AbortGame();
        WaitForLobby();
        Enter(TwoStages);
        WaitFor(() => Controller.RoomState!.CurrentState >= State.Building);
        Assert.Equal(State.LevelFinishingCameraMoving, Controller.RoomState!.CurrentState);
    }

    [Fact]
    public void AHeldSpeedUpDoesNotOutliveTheLevel()
    {
        LevelPlayer.Make();
        Enter(TwoPlanks);
        WaitFor(State.LevelFinishingCameraMoving);
        Touch(new(Screen.Width / 2, Screen.Height / 2));
        WaitFor(() => !Room.UI!.SceneObject.ActiveSelf);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void KeysAndTreasureComeInTheFrameOfTheWin()
    {
        const string withTreasure = "tutorial_chain_lvl_04";
        int level = NumberOf(withTreasure);
        var inventory = Env.Instance.Inventory;
        inventory.SetTemporaryTransport("transport_04");
        LevelPlayer.Make();
        Enter(withTreasure);
        Session.Keys = 1;
        WaitFor(() => inventory.Level > level || inventory.Keys.Count > 0 || inventory.IsPurchased("artifact_00"));
        Assert.Equal((level + 1, Session.Keys, true), (inventory.Level, inventory.Keys.Count, inventory.IsPurchased("artifact_00")));
        Assert.Null(inventory.TemporaryTranport);                   // it was lent for this level only
    }

    [Theory]
    [InlineData("transport_03")] // on foot
    [InlineData("transport_04")] // hops, with a high seat
    [InlineData("transport_06")] // floats
    public void TheKeyOverAnArchIsCollectedOnAnyTransport(string transport)
    {
        const string withArch = "tutorial_chain_lvl_04";
        Env.Instance.Inventory.SetTemporaryTransport(transport);
        LevelPlayer.Make();
        Enter(withArch);
        WaitFor(State.Walking);
        Assert.StartsWith(transport, Controller.Transport!.SceneObject.Name);
        WaitFor(() => Controller.Transport!.HasReachedFinal);
        Assert.Equal(1, Session.Keys);
    }

    [Theory]
    [InlineData("transport_00", 0)]
    [InlineData("transport_04", 1)] // hops, with a high seat
    public void TheKeyOfAHigherRoadIsCollectedOnlyByAHeadThatMeetsIt(string transport, int keys)
    {
        const string withDipAndTent = "canyon2_chain_lvl_02";
        Env.Instance.Inventory.SetTemporaryTransport(transport);
        LevelPlayer.Make();
        Enter(withDipAndTent);
        WaitFor(State.Walking);
        WaitFor(() => Controller.Transport!.HasReachedFinal);
        Assert.Equal(keys, Session.Keys);
    }

    [Fact]
    public void OneTunePlaysAtATimeWhateverTheLand()
    {
        Assert.Equal("MetagameMusic", Tune());
        foreach (var (level, tune) in new[]
        {
            ("tutorial_chain_lvl_03", "GameplayGeneralMusic"), ("harbour_chain_lvl_01", "GameplayGeneralMusic"),
            ("canyon_chain_lvl_05", "GameplayBossMusic"), ("clouds_chain_lvl_05", "GameplayBossMusic"),
            ("bonus_sand_02", "GameplayBonusMusic"),
        })
        {
            Enter(level);
            Assert.Equal((level, tune), (level, Tune()));
            Controller.AbortGame();
            WaitForLobby();
            Assert.Equal("MetagameMusic", Tune());
        }

        string Tune()
        {
            Play(.1f);                                              // what was stopped ends in the next frame
            return string.Join(", ", World.Scenes.FindAll<AudioSourceWrapper>()
                .Where(static sound => sound.TypeOfSound == SoundType.Music).Select(static sound => sound.Source.Clip?.Name));
        }
    }

    [Fact]
    public void BehindTheFadeOfAQuitTheLevelIsNotPassedAnyMore()
    {
        LevelPlayer.Make();
        Enter(TwoStages);
        WaitFor(() => Session.Sublevel == 2);
        WaitFor(State.Walking);
        WaitFor(() => Controller.Transport!.HasReachedFinal);
        var room = Controller;
        var session = Session;
        room.AbortGame();
        room.MakeWin();
        WaitForLobby();
        Assert.Equal((NumberOf(TwoStages), true), (Env.Instance.Inventory.Level, session.HasSave));
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Aborted, LastResult());
    }

    [Fact]
    public void BehindTheFadeOfAQuitNoSublevelBegins()
    {
        Enter(TwoStages);
        WaitFor(State.CameraMoving);
        double start = Time.Real;
        WaitFor(State.Building);
        float duration = (float)(Time.Real - start);
        Controller.AbortGame();
        WaitForLobby();

        Enter(TwoStages);
        WaitFor(State.CameraMoving);
        Play(duration - .1f);
        var visit = Controller.RoomState!;
        Controller.AbortGame();
        WaitForLobby();
        Assert.Equal(State.CameraMoving, visit.CurrentState);
    }

    [Fact]
    public void TheSettingsCloseWhenTheLevelEnds()
    {
        Enter(TwoStages);
        WaitFor(State.Building);
        Room.UI!.buttonSettings.Click();
        Play(1);
        Assert.Single(Env.Instance.UIKitPopups.ActiveItems);
        Controller.MakeWin();
        Play(1);
        Assert.Empty(Env.Instance.UIKitPopups.ActiveItems);
    }

    [Fact]
    public void NothingBehindTheSettingsCanBePressed()
    {
        Enter("canyon_chain_lvl_04");
        WaitFor(State.Building);
        Play(1);
        var stage = Controller.Construction!.CurrentStage!;
        string before = Describe();
        Tap(Canvas.SharedCamera, Room.UI!.buttonSettings.Rect.WorldCenter);
        Play(1);
        var settings = Assert.Single(Env.Instance.UIKitPopups.ActiveItems);
        foreach (var button in Room.UI.GetComponentsInChildren<Button>()) Tap(Canvas.SharedCamera, button.Rect.WorldCenter);
        foreach (var block in stage.Blocks.ToList())
            Tap(Controller.GameplayCamera, block.Transform.Position + new Vector3(block.DraggingAnchor, 0));
        Play(1);
        Assert.Same(settings, Assert.Single(Env.Instance.UIKitPopups.ActiveItems));
        Assert.Equal(before, Describe());
        Tap(Canvas.SharedCamera, ((CustomSettingsPopup)settings).closeButton.Rect.WorldCenter);
        Play(1);
        Assert.Empty(Env.Instance.UIKitPopups.ActiveItems);
        Assert.Equal(before, Describe());

        string Describe() => string.Join(" ", [Controller.RoomState!.CurrentState, Time.Scale,
            .. stage.Blocks.Select(static block => $"{block.ID} {block.Transform.Position}"),
            .. stage.AvailableBlocks.Select(static entry => entry.Count)]);

        void Tap(Engine.Rendering.Camera camera, Vector3 place)
        {
            var seen = camera.WorldToScreen(place);
            foreach (bool isDown in (bool[])[true, false])
            {
                Pointers.Report(0, new(seen.X, seen.Y), isDown);
                Play(.1f);
            }
        }
    }

    [Fact]
    public void TheFirstBossRoarsBeforeHisSequencedScene()
    {
        Enter("tutorial_chain_lvl_05");
        var face = Controller.GetComponentInChildren<ConstructionFinalSceneTimeline>()!.GetComponentInChildren<Faces.FaceController>()!;
        Assert.Equal(("Goblin", Controller.goblinRoar), (face.SceneObject.Name, face.CurrentFace));
        Play(3);
        Assert.Same(Controller.goblinDefault, face.CurrentFace);
    }

    /// <summary>On slow and fast machines, with and without speeding up.</summary>
    [Theory]
    [InlineData(30, 2.5f)]
    [InlineData(144, 1)]
    public void TheSameRoadAlwaysGivesTheSameVerdict(int framesPerSecond, float scale)
    {
        var player = LevelPlayer.Make();
        player.Choice = static stage => stage.Mistake.Blocks;
        Enter(TwoStages);
        Assert.Equal(State.Falling, Ride());
        EngineObject.Destroy(player.SceneObject);
        WaitFor(State.Building);
        Play(2);
        LevelPlayer.Make();
        Assert.Equal(State.SublevelFinishing, Ride());

        State Ride()
        {
            bool isRiding = false;
            for (int i = 0; i < framesPerSecond * 60; i++)
            {
                var state = Controller.RoomState!.CurrentState;
                if (isRiding && state != State.Walking) return state;
                isRiding |= state == State.Walking;
                if (isRiding) Time.Scale = scale;
                World.Advance(1f / framesPerSecond);
            }
            return State.None;
        }
    }

    [Fact]
    public void AfterThreeFallsTheSublevelMayBeSkipped()
    {
        var player = LevelPlayer.Make();
        player.Choice = static stage => stage.Mistake.Blocks;
        Enter(Braces);
        for (int fall = 1; fall <= 3; fall++)
        {
            WaitFor(State.Falling);
            int blocks = Controller.Construction!.GetStage(0)!.GetComponentsInChildren<ConstructionBlock>().Count;
            Assert.True(blocks > 0);
            if (fall == 3) EngineObject.Destroy(player.SceneObject);
            WaitFor(State.Building);
            Assert.Equal(fall, Session.Attempts);
            Assert.Equal(fall == 3, Room.UI!.skipButtonContainer.ActiveSelf);
        }
        Controller.ForceFinishSublevel();
        Assert.Equal(State.LevelFinishingCameraMoving, Controller.RoomState!.CurrentState);
        Controller.AbortGame();                                     // too late
        WaitFor(() => Env.Instance.Inventory.Level == NumberOf(Braces) + 1);
    }

    [Fact]
    public void ABoxMayOfferToSkipInstead()
    {
        Env.Instance.ABTestData.showSkipButtonInsteadLoseScreen = false;
        Env.Instance.ABTestData.attemptsBeforeSkipSublevel = 1;
        var player = LevelPlayer.Make();
        player.Choice = static stage => stage.Mistake.Blocks;
        Enter(Braces);
        WaitFor(State.Falling);
        EngineObject.Destroy(player.SceneObject);
        WaitFor(() => World.Scenes.Find<UIMessageBoxSkipSublevelScreen>() != null);
        var hero = Controller.CharController;
        World.Scenes.Find<UIMessageBoxSkipSublevelScreen>()!.buttonContinue.Click();
        Assert.Equal((State.Building, 0), (Controller.RoomState!.CurrentState, Session.Attempts));
        Assert.NotSame(hero, Controller.CharController);
    }

    [Fact]
    public void RestartPutsBackWhatWasBuilt()
    {
        Env.Instance.Overrides.FullResetBrigde = false;
        var player = LevelPlayer.Make();
        player.Choice = static stage => stage.Mistake.Blocks;
        Enter(TwoPlanks);                                           // which fall without the post
        WaitFor(State.Falling);
        EngineObject.Destroy(player.SceneObject);
        var hero = Controller.CharController;
        Controller.TryToRevert();
        Assert.Equal((State.Building, 1), (Controller.RoomState!.CurrentState, Session.Attempts));
        Assert.NotSame(hero, Controller.CharController);
        Assert.False(Tweens.AnyOf(Controller.GameplayCamera.Transform));    // the fall's shaking
        var again = Controller.CharController;
        Play(4);
        Assert.Same(again, Controller.CharController);              // once is enough
        AssertBuilt(new(0, 0, 0), new(1, 0, 0));

        Drag(new(1.5f, .1f), new(1.5f, -.9f));
        Controller.TryToRevert();
        AssertBuilt(new(0, 0, 0), new(1, -1, 0));

        void AssertBuilt(params Vector3[] places)
        {
            var planks = Controller.Construction!.CurrentStage!.Blocks.Where(static block => block.UserCanMove);
            Assert.Equal(places, planks.Select(static block => block.Transform.Position));
            Assert.Equal((0, 1), (Room.UI!.blocksScroll.GetCount("plank"), Room.UI.blocksScroll.GetCount("post")));
        }
    }

    [Fact]
    public void ARestartDuringTheRideIsNotCheered()
    {
        var player = LevelPlayer.Make();
        Enter(TwoStages);
        WaitFor(State.Walking);
        EngineObject.Destroy(player.SceneObject);
        Play(.2f);
        Controller.TryToRevert();
        Play(.1f);
        Assert.Equal(State.Building, Controller.RoomState!.CurrentState);
        Assert.DoesNotContain(Room.UI!.levelCompleteAnnouncers, static cheer => cheer.SceneObject.ActiveSelf);
    }

    [Fact]
    public void BlocksOfTheRoadCanBeMovedAndGoBackIntoThePalette()
    {
        Enter(TwoPlanks);                                           // from 0,0 to 2,0
        WaitFor(State.Building);
        var stage = Controller.Construction!.CurrentStage!;
        var palette = Room.UI!.blocksScroll;
        int given = stage.Blocks.Count, standing = given + 1, left = palette.GetCount("plank");
        AddPlank(0);

        AddPlank(1);
        Assert.True(Controller.IsRoadConstructed());
        Drag(new(1.5f, .1f), new(1.5f, 2));                         // out of the area to build in
        Assert.Equal((standing, left + 1, false), (stage.Blocks.Count, palette.GetCount("plank"), Controller.IsRoadConstructed()));

        AddPlank(1);
        Click(new(1.05f, .1f));                                     // in vain, and so he drags at once
        Drag(new(1.05f, .1f), new(.7f, -.3f));                      // a mouse holds it where it was grabbed
        Assert.Contains(stage.Blocks, block => block.Transform.Position == new Vector3(1, 0, 0));
        Drag(new(1.5f, .1f), new(1.5f, -3), isTouch: true);         // it floats two cells above a finger
        Assert.Contains(stage.Blocks, block => block.Transform.Position == new Vector3(1, -1, 0));
        Drag(new(1.5f, 3), new(1.5f, 2));                           // the sky
        Assert.False(Room.UI.isBlockDragging);
        DoubleClick(new(1.5f, -.9f));
        Assert.Equal((standing, left + 2), (stage.Blocks.Count, palette.GetCount("plank")));

        AddPlank(1);
        Assert.True(Controller.IsRoadConstructed());
        DoubleClick(new(1.5f, .1f));
        Assert.Equal((standing, left + 3, false), (stage.Blocks.Count, palette.GetCount("plank"), Controller.IsRoadConstructed()));

        Controller.TryToRevert();                                   // all as the level gave it
        Assert.Equal((given, left), (stage.Blocks.Count, palette.GetCount("plank")));

        void AddPlank(int x)
        {
            LevelTemplate.Place(new(BlockKind.Find("plank")!, new(x, 0)), stage.Transform).InitSelf(stage);
            stage.Controller!.FullRefreshPath();
            Play(.1f);
        }
    }

    /// <summary>Through a gap with a rock in its middle, and from high up.</summary>
    [Theory]
    [InlineData("tutorial_chain_lvl_02"), InlineData("clouds_chain_lvl_01")]
    public void AFallReachesTheWaterBeforeTheRespawn(string level)
    {
        const float water = -4;
        Env.Instance.Overrides.FallVariantOverride = 0;
        var player = LevelPlayer.Make();
        player.Choice = static stage => stage.Mistake.Blocks;
        Enter(level);
        WaitFor(State.Falling);
        var hero = Controller.CharController!;
        var cart = Controller.Transport!;
        WaitFor(() => cart.Transform.Position.Y < water, 2);
        Assert.NotEqual(hero.Faces.FunnyDead, hero.face.CurrentFace);       // he is still in the air
        WaitFor(() => hero.headBone.Transform.Position.Y < water, 2);
        Assert.Equal(State.Falling, Controller.RoomState!.CurrentState);

        // The puff comes out of the water, not out of the air where he lost his footing.
        WaitFor(State.Building);
        var puff = World.Current.Scenes.FindAll<Particles>().Find(static particles => particles.Name == "Puff" && particles.IsAlive())!;
        Assert.InRange(puff.Transform.Position.Y, water - 1, water + 1);
    }

    [Fact]
    public void TheViewStaysWhereHeFellWhileHisCartRollsOn()
    {
        LevelPlayer.Make().Choice = static stage => stage.Mistake.Blocks;
        Enter("harbour_chain_lvl_01");
        WaitFor(State.Falling);
        float view = Controller.CameraController.Transform.Position.X;
        Play(2.5f);
        Assert.Equal(State.Falling, Controller.RoomState!.CurrentState);
        Assert.Equal(view, Controller.CameraController.Transform.Position.X);
    }

    [Fact]
    public void PassingAnUnfinishedRoadMarksItsEndsAndStartsNoRide()
    {
        Enter(TwoPlanks);
        WaitFor(State.Building);
        Play(1);
        Assert.False(Controller.IsRoadConstructed());
        Room.UI!.buttonPassTheRoadInvalide.Click();
        Assert.True(Controller.CharController!.bubble.badWordsBubble.ActiveSelf);
        WaitFor(() => CountMarkers() > 0, 5);
        WaitFor(() => CountMarkers() == 0, 5);
        Assert.Equal((State.Building, 0), (Controller.RoomState!.CurrentState, Session.Attempts));

        static int CountMarkers() => Controller.Transform.Children
            .Count(child => child.SceneObject.ActiveSelf && child.Name.StartsWith(Controller.UnconnectedPointsFX!.Name));
    }

    [Fact]
    public void ALevelWithoutStarsIsLostAndStartsAfresh()
    {
        Env.Instance.ABTestData.alwaysThreeStars = false;
        Enter(TwoStages);
        var session = Session;
        for (int stage = 0; stage < 2; stage++)
        {
            WaitFor(State.Building);
            session.UpdateSublevelQuality(0);
            Controller.ForceFinishSublevel();
        }
        WaitForLobby();
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Failed, LastResult());
        Assert.Equal((NumberOf(TwoStages), false), (Env.Instance.Inventory.Level, session.HasSave));
    }

    [Fact]
    public void AReplayKeepsTheLevelAndTheSave()
    {
        var saved = new Gameplay.GameplaySession { Sublevel = 1, LevelID = "tutorial_chain_lvl_05" };
        saved.SaveToPrefs();
        Enter(TwoPlanks, new() { Level = 0 });
        LevelPlayer.Make();
        WaitForLobby(seconds: 120);
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Completed, LastResult());
        Assert.Equal((NumberOf(TwoPlanks), true), (Env.Instance.Inventory.Level, saved.LoadFromPrefs(saved.LevelID)));
    }

    [Fact]
    public void ALevelThatDoesNotExistLeadsBackToTheLobby()
    {
        var line = new LevelChainConfig.LevelChainLineConfig("tutorial", "chain_tutorial", []);
        var lost = new LevelChain.LevelChainItemInstance(1, 0, line, new("no_such_level", "chest", ""), 1);
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(lost, null), replaceExisting: true);
        Env.Instance.SDKFlow.ExecuteTransition(Modules.UiKit.FlowKit.Transition.ToGameplay);
        WaitFor(() => SystemPopup.Current != null);
        WaitForLobby();
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Aborted, LastResult());
        Assert.Contains("Can not load level! There is no level \"no_such_level\".", TakeErrors());
    }

    void Drag(Vector2 from, Vector2 to, bool isTouch = false)
    {
        for (int i = 0; i <= 10; i++) Touch(Vector2.Lerp(from, to, i / 10f), true, isTouch);
        Touch(to, false, isTouch);
        Play(.4f);
    }

    void DoubleClick(Vector2 place)
    {
        Click(place);
        Play(.35f);                                 // unhurried
        Click(place);
    }

    void Click(Vector2 place)
    {
        Touch(place, true);
        Touch(place, false);
    }

    void Touch(Vector2 place, bool isDown, bool isTouch = false)
    {
        var seen = Controller.GameplayCamera.WorldToScreen(new(place, 0));
        Pointers.Report(0, new(seen.X, seen.Y), isDown, isTouch: isTouch);
        Play();
    }

    static MetagameRoomContext.GameplaySessionResult? LastResult() =>
        (Env.Instance.Rooms.CurrentRoom as MetagameRoom)?.Context.GameplayResult;
}
