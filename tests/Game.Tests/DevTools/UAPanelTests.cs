/*
 * Drives the developer menu inside the running game, mostly by setting widgets and clicking
 * buttons found by their visible captions. The constructor starts the game and waits for the first
 * level, so each test begins in a gameplay room. From there the tests change overrides, save,
 * reset and load them, or jump between levels, lobby, builder and reward screens. The overrides
 * and the inventory belong to `Env.Instance` and outlast a room, whereas cameras and room UI must
 * be fetched again after a switch. `WaitFor` has to follow a press that changes the room.
 */
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Engine.Rendering;
using Gameplay;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using StartUp;
using UaMenu.V2;
using Utils;

namespace Game.Tests.DevTools;

/// <summary>The panels in the running game, which a fresh save starts in its first level.</summary>
public sealed class UAPanelTests : WorldTest
{
    public UAPanelTests()
    {
        // Developer mode is set before the scene starts, since startup is where the launch options
        // are read.
        LaunchOptions.Current = new() { IsDev = true };
        MainScene.Start();
        WaitFor<GameplayRoom>();
    }

    /// <summary>
    /// These are looked up on each use, so a test keeps no stale instance after a room switch.
    /// </summary>
    static DevContent Menu => DevContent.Instance;
    static CheatOverrides Overrides => Env.Instance.Overrides;
    static Inventory Inventory => Env.Instance.Inventory;

    [Fact]
    public void OverridesShowAtOnceAndAreReset()
    {
        var camera = GameplayRoom.Current!.Controller!.GameplayCamera;
        // Kept as the baseline, because the camera slider is a factor: 2 must give twice this
        // size, and a reset must give it back.
        float size = camera.Size;
        Widget<SliderModel>("Камера").Value = 2;
        // A negative mass must not get through, as the check below on the block mass shows.
        Widget<FloatInputModel>("Road").Value = -1;
        // Entry 0 means no override, so the entries are shifted by one: 2 selects variant 1, and 0
        // gives null.
        Widget<DropdownModel>("Fall animation variant").Value = 2;
        Assert.Equal((size * 2, 1), (camera.Size, Overrides.FallVariantOverride));
        Assert.True(Overrides.RoadBlockMass > 0);
        Widget<DropdownModel>("Fall animation variant").Value = 0;
        Assert.Null(Overrides.FallVariantOverride);
        var sky = GameplayRoom.Current.Controller.cameraController.skybox!.Material!;
        Press("Остановить облака");
        Assert.Equal(0, sky.GetFloat(Skybox.SpeedProperty));
        // Saved before the reset, so that loading can bring the doubled camera back. The water
        // color was never chosen and must load as null, not as some default color.
        Menu.SaveData();
        Press("Сбросить всё");
        Assert.Equal((size, 1), (camera.Size, sky.GetFloat(Skybox.SpeedProperty)));
        // Resetting must not make the tutorial text appear in a level that is not showing it.
        Assert.Equal(0, GameplayRoom.Current.RoomUI!.GetComponentInChildren<Gameplay.TutorialHoldText>()!.canvasGroup.Alpha);
        Menu.LoadData();
        Assert.Equal((size * 2, null), (camera.Size, Overrides.WaterColor));
    }

    [Theory]
    [InlineData("Sky 1")]
    [InlineData("Sky 3")]
    [InlineData("Sky 4")]
    [InlineData("Sky Full")]
    [InlineData("Water")]
    public void RevertingOrLoadingBringsTheLevelsOwnColorBack(string caption)
    {
        // The presets are compared by value. The save is made before a color is touched, so
        // loading it has to restore the level's own look just as the revert button does.
        var original = SceneLighting.Current!.Preset;
        Menu.SaveData();
        var widget = Widget<ColorModel>(caption);
        foreach (var undo in (Action[])[((ColorView)widget.widgetInstance!).RevertColor, Menu.LoadData])
        {
            widget.Value = Color.Red;
            // Without this check the undo would pass even if the widget had no effect.
            Assert.NotEqual(original, SceneLighting.Current.Preset);
            undo();
            Assert.Equal(original, SceneLighting.Current.Preset);
        }
    }

    [Fact]
    public void WhiteCanBeChosenAndSaved()
    {
        var water = Widget<OptionalColorModel>("Water");
        water.Value = Color.Red;
        // Red comes first so that white is a real change. White must be kept as a choice of its
        // own and not be taken for "no color", which is null.
        water.Value = Color.White;
        Menu.SaveData();
        water.Revert();
        Assert.Null(Overrides.WaterColor);
        Menu.LoadData();
        Assert.Equal((Color.White, null), (Overrides.WaterColor, Overrides.UITextColor));
    }

    [Fact]
    public void OnlyALevelThatIsPlayedCanSkipAStage()
    {
        // The press needs a level in the building state, as the last line expects that state to be
        // unchanged.
        WaitFor(() => GameplayRoom.CurrentState == GameplayRoomState.State.Building);
        Press("Roulette room");
        Play(2);
        // The roulette has taken over from the level by now, so the skip must be ignored instead
        // of moving the level on underneath.
        Press("Пропустить саблевел");
        Play(2);
        Assert.Equal(GameplayRoomState.State.Building, GameplayRoom.CurrentState);
    }

    [Fact]
    public void OverridesOutliveTheLevelAndStillRevertToTheBuiltInValues()
    {
        Widget<ColorModel>("Character R").Value = Color.Blue;
        Widget<TumblerModel>("Показывать партиклы").Value = false;
        Widget<SliderModel>("Камера").Value = 2;
        Menu.SaveData();
        Press("Запустить левел");
        WaitFor<GameplayRoom>();
        // The new level has its own camera, which must pick up the particle setting made in the
        // level before.
        var camera = GameplayRoom.Current!.Controller!.GameplayCamera;
        Assert.False(camera.ShowsParticles);
        ((ColorView)Widget<ColorModel>("Character R").widgetInstance!).RevertColor();
        // The menu was built anew while blue was in force. Reverting must still give the built-in
        // red, not the value found at that moment.
        Assert.Equal(Color.Red, Overrides.BodyColorR);
        Press("Сбросить всё");
        Assert.True(camera.ShowsParticles);
        Menu.LoadData();
        Assert.Equal(2, Overrides.CameraScale);
    }

    [Fact]
    public void TheTapTipComesBackAfterAWaveThatIsShorterThanItsFadeOut()
    {
        GoToLobby();
        var tip = ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.tapToPlayTip;
        // A fade-out of 5 is far longer than the wave. After .5 the tip has begun to fade but is
        // still more than half visible, and then it must return to full alpha instead of finishing
        // the fade.
        Widget<SliderModel>("TAP TO START: Время скрытия").Value = 5;
        Press("Запустить волну в заборе уровней");
        Play(.5f);
        Assert.InRange(tip.Alpha, .5f, .99f);
        Play(5);
        Assert.Equal(1, tip.Alpha);
    }

    [Fact]
    public void JumpsLeaveTheBuilder()
    {
        // The builder needs something affordable to unlock, and the first cartoon must count as
        // seen so that it doesn't get in the way.
        Inventory.Stars.TryAdd(100);
        Inventory.IsFirstCartoonShowed = true;
        // The second visit proves that leaving through the roulette did not leave the builder half
        // open.
        for (int visit = 0; visit < 2; visit++)
        {
            Press("Построить что-нибудь");
            Play(3);
            Assert.Equal(BuilderMode.NewUnlock, BuilderService.Service!.Mode);
            Press("Roulette room");
            Play(2);
            Assert.Equal(UiScreenType.Roulette, Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()?.ItemType.screenType);
        }
        Env.Instance.SDKFlow.SetState(Env.Instance.SDKFlow.GetState(State.Main));
        WaitFor<MetagameRoom>();
        // The first jump ends in the lobby and the second in a level, hence the wait for any
        // `Room`. The order matters: the second round needs the lobby's builder button, and the
        // last check expects the game state.
        foreach (string jump in (string[])["Пройти уровень", "Запустить левел"])
        {
            ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.buttonBuilder.Click();
            Play(2);
            Assert.Equal(BuilderMode.FreeLook, BuilderService.Service!.Mode);
            Press(jump);
            WaitFor<Room>();
            Assert.Equal(BuilderMode.None, BuilderService.Service.Mode);
        }
        Assert.Equal(State.Game, Env.Instance.SDKFlow.CurrentState!.StateAlias);
    }

    [Fact]
    public void TheGameRunsWithEverySliderAtEitherEnd()
    {
        TryBothEnds();
        GoToLobby();
        TryBothEnds();

        // Runs once per room, because the menu offers other widgets in the lobby than in a level.
        // All sliders move together to their minimum and then to their maximum, and the game plays
        // on after each move.
        void TryBothEnds()
        {
            foreach (bool isMax in (bool[])[false, true])
            {
                foreach (var slider in Menu.Widgets.OfType<SliderModel>()) slider.Value = isMax ? slider.Max : slider.Min;
                // The level chain and its wave exist in the lobby alone.
                if (Env.Instance.Rooms.CurrentRoom is MetagameRoom) Press("Запустить волну в заборе уровней");
                Play(1);
            }
            Assert.Empty(TakeErrors());
        }
    }

    [Fact]
    public void TheLobbyResetsWhatIsSavedAndRunsTheUALevel()
    {
        GoToLobby();
        // Created before the reset, so the detector must notice that its stored names are gone.
        var announced = new NewNamesDetector("NewBlocksAnnouncer") { ExistingNames = ["Road"] };
        Press("Reset Announcers");
        Assert.Empty(announced.ExistingNames);

        var chain = ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.levelChainView.levelChainViewAnimation.Transform;
        var place = chain.Position;
        Widget<SliderModel>("Стартовое положение забора уровней").Value = 2000;
        Press("Сбросить всё");
        Assert.Equal(place, chain.Position);

        // Shown explicitly, so that the check below proves that the button hides the menu.
        Menu.SetActive(true);
        Press("ShowMediationDebugger");
        Assert.False(Menu.IsShown);

        Env.Instance.UI.Messages.CloseAll();
        Press("MsgBoxes DEBUG");
        Assert.NotNull(World.Scenes.Find<UIMessageBoxesCollection>());

        Inventory.SetTemporaryTransport("transport_02");
        var transports = Widget<DropdownModel>("Транспорт");
        // Choosing a transport for good must also clear the temporary one, which would otherwise
        // hide the choice.
        transports.Value = transports.Options.Length - 1;
        Assert.Equal((transports.Options[^1], null), (Inventory.Transport.GetCurrent(), Inventory.TemporaryTranport));

        // The UA level must start as level 1 whatever the player's progress, here 5.
        Inventory.SetLevel(5);
        Press("Запустить UA левел");
        WaitFor<GameplayRoom>();
        Assert.Equal(1, GameplayRoom.Current!.Context!.Level);

        Preferences.SetInt("progress", 1);
        Press("Удалить сохранения");
        Assert.False(Preferences.HasKey("progress"));
    }

    [Fact]
    public void EachRoomGetsItsOwnMenuAndItsOwnSavedValues()
    {
        Widget<SliderModel>("Камера").Value = 2;
        Menu.SaveData();
        GoToLobby();
        float chainScale = Overrides.LevelChainViewFinalScale;
        // The save made in the level must not leak into the lobby: the chain scale stays as it
        // was. Saving here must in turn leave the level's values alone, which the last line
        // checks.
        Menu.LoadData();
        Menu.SaveData();
        Assert.Equal((3, chainScale), (Menu.tabs.Count, Overrides.LevelChainViewFinalScale));

        // Clears the camera scale, so the 2 at the end can only come from the level's save.
        Overrides.Reset();
        // Level 0 means the current one, so after 7 it starts 7 again. The order of the three
        // numbers matters.
        foreach (int level in (int[])[7, 0, 3])
        {
            Widget<IntInputModel>("Номер левела").Value = level;
            Press("Запустить левел");
            WaitFor<GameplayRoom>();
            Assert.Equal((level == 0 ? 7 : level, 4), (GameplayRoom.Current!.Context!.Level, Menu.tabs.Count));
        }
        Menu.LoadData();
        Assert.Equal(2, Overrides.CameraScale);
    }

    [Fact]
    public void RewardScreensOpenOneAfterAnotherAndALevelCanFollow()
    {
        (string Button, string Screen)[] jumps =
        [
            ("Nine Chest room", UiScreenType.ChestRoom), ("PowerMeter room", UiScreenType.PowerMeter),
            ("ThreeItemShop room", UiScreenType.ThreeItemShop), ("Roulette room", UiScreenType.Roulette),
            ("Single chest", UiScreenType.SingleChest),
        ];
        // Each button is pressed while the previous screen is still open, so each jump has to
        // replace what is there.
        foreach (var (button, screen) in jumps)
        {
            Press(button);
            Play(2);
            Assert.Equal(screen, Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()?.ItemType.screenType);
        }
        Press("Запустить левел");
        WaitFor<GameplayRoom>();
        Assert.False(Env.Instance.UIKitScreens.IsAnyItemsShown);
        Press("Построить что-нибудь");
        Play(2);
        Assert.Equal(State.BuilderUnlock, Env.Instance.SDKFlow.CurrentState!.StateAlias);
    }

    [Fact]
    public void TheLobbysShortcutsWork()
    {
        GoToLobby();
        Press("Пройти уровень");
        WaitFor<MetagameRoom>();
        var lobby = (MetagameRoom)Env.Instance.Rooms.CurrentRoom!;
        // Passing the level counts as a full win: the fresh save moves from level 1 to 2 and gains
        // three stars.
        Assert.Equal((2, 3), (Inventory.Level, Inventory.Stars.Count));
        Assert.Equal(MetagameRoomContext.GameplaySessionResult.Completed, lobby.Context.GameplayResult);

        Env.Instance.UI.Messages.CloseAll();
        Press("Показать второй мультик");
        Assert.NotNull(World.Scenes.Find<UIMessageBoxSecondCartoon>());
        // Nobody closes the cartoon, so it has to end by itself.
        WaitFor(() => World.Scenes.Find<UIMessageBoxSecondCartoon>() == null);
        Widget<TumblerModel>("Показывать ли UI?").Value = false;
        Assert.Equal(0, lobby.UI!.GetComponent<CanvasGroup>()!.Alpha);
    }

    /// <summary>
    /// `Single` throws if the caption is missing or appears twice among widgets of this type, so a
    /// renamed label fails here and not later.
    /// </summary>
    static T Widget<T>(string caption) where T : WidgetModel =>
        Menu.Widgets.OfType<T>().Single(widget => widget.widgetInstance!.label!.Text == caption);

    static void Press(string caption) => ((ButtonView)Widget<ButtonModel>(caption).widgetInstance!).button.Click();

    void GoToLobby()
    {
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToMain);
        WaitFor<MetagameRoom>();
    }

    void WaitFor<T>() where T : Room
    {
        // The old room may be of the same type, as when a level is started from a level. Without
        // this pause the condition could be met before the switch begins.
        Play(.2f);
        WaitFor(() => Env.Instance?.Rooms is { CurrentRoom: T, IsSwitching: false });
        // Gives the new room time to finish its opening before a test touches it.
        Play(2);
    }
}
