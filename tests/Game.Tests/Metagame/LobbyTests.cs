using Engine;
using Engine.Hosting;
using Engine.Interface;
using Foundation;
using Gameplay.Character;
using Modules.Sound;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using StartUp;
using static MetagameRoomContext;

namespace Game.Tests.Metagame;

/// <summary>The lobby as the flow opens it.</summary>
public sealed class LobbyTests : WorldTest
{
    static MetagameRoom Lobby => (MetagameRoom)Env.Instance.Rooms.CurrentRoom!;
    static List<LevelChainItemStatus> Chain =>
        [.. Lobby.UI!.levelChainView.GetComponentsInChildren<LevelChainItem>().Select(item => item.Status)];

    static int FirstOfSecondLine => Env.Instance.LevelChains.Lines[0].Levels.Count + 1;

    static GameplaySessionResult Completed => GameplaySessionResult.Completed;

    void StartGame()
    {
        MainScene.Start();
        Play(1);
    }

    /// <summary>Ends a level that way, and waits for the lobby.</summary>
    void Enter(int level, GameplaySessionResult result = GameplaySessionResult.None)
    {
        if (Env.Instance == null) StartGame();
        Env.Instance!.Inventory.SetLevel(level);
        Env.Instance.Inventory.IsFirstCartoonShowed = Env.Instance.Inventory.IsSecondCartoonShowed = true;
        if (result != GameplaySessionResult.None) Env.Instance.Mailbox.AddMail<MetagameRoom>(new MetagameRoomContext(result, null), true);
        Env.Instance.SDKFlow.SetState(State.Main);
        WaitFor(() => ScriptedGame.IsInLobby);
        Play();
    }

    void Press(Button button)
    {
        button.SendClick();
        Play(.1f);
    }

    [Fact]
    public void TheCampIsBareUntilUpgradesAreSwitchedOnAndThenGrowsThroughAllStages()
    {
        Enter(3);
        var upgrades = Lobby.Controller!.Upgrades!;
        var coins = Env.Instance.Inventory.Coins;
        Assert.Empty(upgrades.CollectExistingUpgrades());
        Assert.False(Lobby.UI!.upgradeMeta!.SceneObject.IsActive);

        coins.Count = 1000;
        upgrades.Init(coins);
        // The last attempt finds no stage left, and must cost nothing.
        foreach (var _ in Env.Instance.Config.Upgrades.Stages)
        {
            bool isBuilt = false;
            Lobby.UI.MakeUpgrade(() => isBuilt = true);
            Play(1.5f);
            Assert.True(isBuilt);
        }
        Assert.Equal(1000 - 99 - 149 - 199, coins.Count);
        Assert.Equal(["camp_twin_lanterns", "camp_pumpkins", "camp_flag_mast"],
            upgrades.CollectExistingUpgrades().Select(decoration => decoration.Info.AssetID));
    }

    [Fact]
    public void TheChainShowsWhatIsDoneAndWhatComesNext()
    {
        Enter(3);
        Assert.Equal([LevelChainItemStatus.Completed, LevelChainItemStatus.Completed, LevelChainItemStatus.Current], Chain.Take(3));
        Assert.All(Chain.Skip(3), status => Assert.Equal(LevelChainItemStatus.Incompleted, status));
        Assert.Equal("关卡3", Lobby.UI!.levelText.Text);
        Assert.Equal(GameplaySessionResult.None, Lobby.Context.GameplayResult);
    }

    /// <summary>In a line whose second level ends with a trophy, and which is played again and again.</summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    [InlineData(3, true, true)]                                 // level 2 has paid the last one
    [InlineData(301, true, false)]
    [InlineData(303, true, false)]
    public void TheChainMarksATrophyOnlyWhereOneIsWon(int level, bool ownsAll, bool hasMark)
    {
        var tables = TableText.Read("""
            [sequence]
            sequencepart | all
            main         | x
            loop         | x
            [lines]
            line | visualconfig  | sheet
            x    | chain_harbour | levels
            [levels]
            chainline | levels | finalScene | history
            x         | first  | chest      |
            x         | second | artifact   |
            x         | third  | chest      |
            """, "small");
        Enter(1);
        var artifacts = Env.Instance.Inventory.Artifact;
        if (ownsAll) foreach (var item in artifacts.GetAllUnpurchased()) artifacts.TryAddPurchased(item.AssetInfo.AssetID);
        var view = Lobby.UI!.levelChainView;
        var chain = new LevelChainConfig(tables, "all").GetChain(level)!;
        view.Init(chain, level, null, null);
        var trophy = Env.Instance.Config.Usefulls.GetMappedSprite("levelicon_artifact_current");
        Assert.Equal(hasMark, view.GetItemSprites(chain.ChainItems.GetAt(1).Value).IconCurrent == trophy);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(1)]                                             // a new line begins with its sign
    public void AWaveBringsThePlayerToTheNextLevel(int place)
    {
        StartGame();
        Enter(FirstOfSecondLine + place - 1, Completed);
        Assert.DoesNotContain(LevelChainItemStatus.Current, Chain);
        var tip = Lobby.UI!.tapToPlayTip;
        Play(.5f);
        Assert.Equal(0, tip.Alpha);
        Play(3);
        Assert.Equal(LevelChainItemStatus.Current, Chain[place - 1]);
        Assert.Equal(1, tip.Alpha);
        float height = ((RectTransform)Lobby.UI.levelChainView.Transform).AnchoredPosition.Y;
        Assert.Equal(Env.Instance.Overrides.LevelChainVieStartPoistionY, height, .01);
        Assert.True(Lobby.UI.isGalleryButtonShowed.Value && Lobby.UI.buttonGallery.IsActive);
        Assert.False(Lobby.UI.buttonRoulette.IsActive);                 // the built-in presets never offer the wheel
    }

    [Fact]
    public void AResetInTheMiddleOfTheWavePutsEverythingBack()
    {
        Enter(4, Completed);
        Play(.15f);
        Lobby.UI!.levelChainView.StartDefaultAnimation();
        Play(3);
        Assert.Equal(LevelChainItemStatus.Current, Chain[3]);
        Assert.Equal(1, Lobby.UI.tapToPlayTip.Alpha);
    }

    [Fact]
    public void PlayStartsOneLevelHoweverOftenItIsPressed()
    {
        Enter(3);
        int entered = 0;
        Env.Instance.SDKFlow.GetState(State.Game)!.OnEnterEvent += () => entered++;
        var play = Lobby.UI!.buttonStart;
        for (int i = 0; i < 5; i++) Press(play);
        Play(2);
        Assert.Equal((1, 3), (entered, GameplayRoom.Current?.Context?.Level));
    }

    [Fact]
    public void SettingsOpenOverTheSameLobby()
    {
        Enter(3);
        var before = Lobby;
        Press(Lobby.UI!.buttonSettings);
        Play(.5f);
        var popup = Assert.IsType<CustomSettingsPopup>(Env.Instance.UIKitPopups.ActiveItems[^1]);
        Press(popup.closeButton);
        Play(.5f);
        Assert.Empty(Env.Instance.UIKitPopups.ActiveItems);
        Assert.Same(before, Lobby);
        Assert.Null(Env.Instance.UI.Overlay.CurrentActiveOverlay);
    }

    [Fact]
    public void AnotherSkinTakesThePlaceOfTheHero()
    {
        Enter(3);
        var pivot = Lobby.Controller!.characterPivot;
        var poof = Lobby.Controller.onHeroChangedParticle!;
        var hero = pivot.Children[0];
        Lobby.Controller.RefreshCharacter();
        Play();
        Assert.Same(hero, Assert.Single(pivot.Children));
        Env.Instance.Inventory.Skin.TrySetCurrent("skin_01");
        Lobby.Controller.RefreshCharacter();
        Play();
        Assert.Equal(("skin_01", true), (Assert.Single(pivot.Children).SceneObject.GetComponent<SkinAsset>()!.Info.AssetID, poof.IsActive));
        Lobby.Controller.SetSceneHidden(true);                  // a visit to the fair
        Lobby.Controller.SetSceneHidden(false);
        Assert.False(poof.IsActive);
    }

    [Fact]
    public void AFullPiggyBankPaysOutUnlessCoinsAreAtTheirMaximum()
    {
        Enter(3);
        var inventory = Env.Instance.Inventory;
        var pig = Lobby.UI!.piggyBankWidget;
        inventory.PiggyCoins.Count = Env.Instance.PiggyBank.MaxPiggyCoins;
        pig.Refresh();
        Assert.True(pig.fxShining.ActiveSelf);
        int coins = inventory.Coins.Count, full = inventory.PiggyCoins.Count;
        inventory.Coins.Count = int.MaxValue;
        Break();
        Assert.Equal((int.MaxValue, full), (inventory.Coins.Count, inventory.PiggyCoins.Count));
        inventory.Coins.Count = coins;
        Break();
        Assert.Equal((coins + full, 0), (inventory.Coins.Count, inventory.PiggyCoins.Count));
        Assert.False(pig.fxShining.ActiveSelf);

        void Break()
        {
            Press(pig.PiggyButton);
            var box = World.Scenes.Find<UIMessageBoxPiggyBankScreen>()!;
            Press(box.getButton.rewardButton!);
            Play(4);
        }
    }

    [Fact]
    public void TheRewardForReturningIsPaidOnceAndOnlyAfterHours()
    {
        Enter(3);                                               // the first time there is nothing to return from
        var inventory = Env.Instance.Inventory;
        Assert.Equal(0, inventory.PiggyCoins.Count);
        double first = inventory.LastRewardForReturnTime;
        Assert.True(first > 0);
        RewardForReturnController.IsItNewSession = true;
        Assert.False(new RewardForReturnController().TryGiveReward());
        Assert.Equal(first, inventory.LastRewardForReturnTime);

        // A clock that was once ahead must not hold the gift back for years.
        inventory.SetLastRewardForReturnTime(Time.Now.AddYears(30).Ticks);
        RewardForReturnController.IsItNewSession = true;
        Assert.False(new RewardForReturnController().TryGiveReward());
        Assert.Equal(Time.Now.Ticks, inventory.LastRewardForReturnTime, tolerance: TimeSpan.TicksPerMinute);

        inventory.SetLastRewardForReturnTime(first - TimeSpan.FromHours(4).Ticks);
        Lobby.Controller!.GiveRewardForReturn();                // this run has had its chance
        Assert.Equal(0, inventory.PiggyCoins.Count);
        RewardForReturnController.IsItNewSession = true;
        Lobby.Controller.GiveRewardForReturn();
        Lobby.Controller.GiveRewardForReturn();
        Assert.Equal(Env.Instance.ABTestData.passiveReward, inventory.PiggyCoins.Count);
        Play(2);
    }

    [Fact]
    public void TheRewardForReturningDoesNotHideACartoon()
    {
        Enter(3);
        var inventory = Env.Instance.Inventory;
        inventory.SetLastRewardForReturnTime(Time.Now.Ticks - TimeSpan.FromHours(9).Ticks);
        RewardForReturnController.IsItNewSession = true;
        inventory.SetLevel(FirstOfSecondLine);
        inventory.IsSecondCartoonShowed = false;
        Lobby.UI!.Init();
        Play(.1f);
        Assert.NotNull(World.Scenes.Find<UIMessageBoxCartoonScreen>());
        Assert.Null(World.Scenes.Find<UIMessageBoxRewardForReturnScreen>());
        Assert.Equal(0, inventory.PiggyCoins.Count);
    }

    [Fact]
    public void TheDevelopersButtonsFillAndEmptyThePiggyBank()
    {
        LaunchOptions.Current = new() { IsDev = true };
        Enter(3);
        var ui = Lobby.UI!;
        var piggyCoins = Env.Instance.Inventory.PiggyCoins;
        for (int i = 0; i < 6; i++) Press(ui.addPiggyCoinsButton!);
        Assert.Equal((50, 1f), (piggyCoins.Count, ui.PiggyBank.targetProgress));

        // Emptied in mid-bounce, the piggy bank must not stay in the air.
        var pig = ui.piggyBankWidget.fullPiggyBankAnimation.Transform;
        float height = pig.LocalPosition.Y;
        Press(ui.removePiggyCoinsButton!);
        Assert.Equal((0, Vector3.One), (piggyCoins.Count, pig.LocalScale));
        Assert.True(pig.LocalPosition.Y < height);

        Press(ui.giveRewardForReturnTimeMachineButton!);
        Press(ui.giveRewardForReturnButton!);
        Assert.Equal(Env.Instance.ABTestData.passiveReward, piggyCoins.Count);
    }

    [Fact]
    public void ARevealedButtonSettlesAndTheBuilderHidesTheLobby()
    {
        Enter(3);
        var ui = Lobby.UI!;
        ui.InitGalleryButton();
        ui.InitUpgradesButton();
        Play(1);
        Assert.Equal((true, 1f, false), (ui.buttonGallery.IsActive, ui.buttonGallery.Transform.LocalScale.X, ui.upgradeMeta!.IsActive));

        Env.Instance.Overrides.UIVisible = false;
        Env.Instance.UI.UpdateVisibility();
        Assert.Equal(0, ui.GetComponent<CanvasGroup>()!.Alpha);

        ui.OnBuilderClick();
        Play(2);
        Assert.Equal((false, false, true), (ui.IsActive, Lobby.Controller!.IsActive, Env.Instance.Storage.IsBuilderShowed.Value));
    }

    [Fact]
    public void AfterAVisitToTheBuilderTheFireBurnsAndTheHeroGoesOnWithHisKisses()
    {
        Enter(3);
        var hero = Lobby.Controller!.characterPivot.GetComponentInChildren<MetaCharController>()!;
        var fire = Lobby.Controller.itemAnimator!;
        WaitForKiss();
        Assert.Equal("LobbyKiss", fire.State!.Name);
        Lobby.UI!.OnBuilderClick();
        Play(2);
        BuilderService.Service!.HideBuilder();
        WaitFor(() => hero.animator.State!.Name == "Lobby", seconds: 5);
        Assert.Contains(World.Scenes.FindAll<AudioSourceWrapper>(), sound =>
            sound.Source is { IsPlaying: true, Clip.Name: var name } && name.StartsWith("FireCamp"));
        WaitForKiss();

        void WaitForKiss() => WaitFor(() => hero.animator.State!.Name == "LobbyKiss", seconds: 15);
    }
}
