/*
 * Walks the game's flow as a player would, from menu to level, result, shop, events and back, and
 * checks which screen or popup comes next. Tests prepare the store, tuning or level number before
 * the state that reads them is entered. Screens are looked up by class after each step, so a wrong
 * turn shows up as a failed wait or a null. Further tests show single screens with their own
 * settings to check pooling, icons, collections and damaged saves.
 */
using System.Reflection;
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Builder;
using Modules.UiKit.FlowKit.Tessel.LiveOps;
using Showcases.Pack;
using MainMenuScreen = Modules.UiKit.FlowKit.Tessel.MainMenuScreen;

namespace Pack.Tests;

public sealed class PackFlowTests : PackGameTest
{
    /// <summary>
    /// Null while another screen is active, so checks for null on it tell whether the flow has come
    /// back to the menu.
    /// </summary>
    MainMenuScreen Menu => Screen<MainMenuScreen>()!;

    [Fact]
    public void TheGraphHasItsEighteenStatesAndThirtyFiveTransitions()
    {
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildTessel(flow);
        Assert.Equal((18, 35), (flow.States.Count, flow.States.Sum(state => state.Transitions.Count)));
        // The sequences are compared in order, so moving a transition within the Game state fails
        // here as well as adding or renaming one.
        Assert.Equal(["to_builder_unlock", "to_vip_shop", "to_lottery", "to_shop", "to_power_meter", "to_result", "to_lose", "to_rate_us"],
            flow.GetState(State.Game)!.Transitions.Select(transition => transition.Alias));
    }

    [Fact]
    public void ALostAndTwoWonLevelsLeadThroughTheWheelAndTheNewSeasonBackToTheMenu()
    {
        Game.Start();
        Tap(Menu.playButton);
        Tap(Game.Level.Lose);
        var offer = Screen<LoseScreen>()!.rewardedVideoButton;
        // A skipped video must leave the lose screen open. Only the skip button then leads back
        // into the level.
        Ads.Answer = AdActionResultType.Skip;
        Tap(offer.rewardButton);
        Assert.NotNull(Screen<LoseScreen>());
        Tap(offer.skipButton);
        Tap(Screen<TesselInGameScreen>()!.pauseButton);
        Tap(Popup<UiPopupPause>()!.resumeButton);
        Win();

        Until(() => Popup<TesselRoulettePopup>() != null);
        Tap(Popup<TesselRoulettePopup>()!.closeButton);
        Until(() => Screen<SeasonEventPreviewScreen>() != null);
        Tap(Screen<SeasonEventPreviewScreen>()!.nextButton);
        var track = Screen<UiSeasonEventScreen>()!;
        // The first reward to become ready is the last child of the root, not the first.
        Tap(track.simpleElementsRoot.Children[^1].GetComponent<UiSeasonEventRewardElement>()!.receiveRewardButton);
        // The fade has to be gone before the track is closed and the menu is inspected.
        Until(() => !track.fadeImage.IsActive);
        Tap(track.closeButton);
        // Fails if the menu icon's button still carries a Canvas after the season was visited.
        Assert.Null(Icon(LiveOpsType.SeasonEvent).openButton!.GetComponent<Canvas>());

        Game.Host.Store.Set(SeasonEventRewardsController.PointsKey, 0);
        Tap(Menu.playButton);
        Win();
        // The loss does not advance the number, so two wins lead from level 1 to level 3.
        Assert.Equal("LEVEL 3", Menu.currentLevelText.Text);
    }

    [Fact]
    public void TheStoreOpensAfterTheSeventhWinAndLeadsOnToTheResult()
    {
        // The number is static and must be set before the Game state begins the level.
        PackLevel.Number = 7;
        Game.Start(State.Game);
        Tap(Game.Level.Win);
        Until(() => Screen<ThreeItemShopScreenBase>() != null);
        // Read only once the store is open, so the difference below is the price of 150 alone and
        // not what the win paid.
        int coins = Balance(CurrencyKeys.Soft);
        var store = Screen<ThreeItemShopScreenBase>()!;
        Tap(store.slots[0].priceButton);
        Assert.Equal((coins - 150, RewardType.Content), (Balance(CurrencyKeys.Soft), Credits[^1].Type));
        FinishPopups();
        Tap(store.buttonClose);
        Until(() => Popup<CongratulationPopup>() != null);
    }

    [Fact]
    public void ALevelGoesOnAfterTheQuestionForARating()
    {
        PackLevel.Number = 3;
        Game.Start(State.Game);
        Game.Flow.ExecuteTransition(Transition.ToRateUs);       // without a store page there is no popup
        // The field is not public, so reflection fills it in. With an address present, the same
        // flow now stops at the rating popup after a win.
        typeof(RateUsSettings).GetField("urlAndroid", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(RateUsSettings.Instance, "https://store.example/game");
        Tap(Game.Level.Win);
        Until(() => Popup<RateUsPopup>() != null);
        Tap(Popup<RateUsPopup>()!.closePopupButton);
        Until(() => Popup<CongratulationPopup>() != null);
    }

    [Fact]
    public void TheHudPassesOnAReplayAndEveryResultOfItsVideo()
    {
        List<string> calls = [];
        Ui.Show(UiScreenType.Ingame, new InkvaleInGameSettings
        {
            IsBonusLevel = static () => true,
            RewardedVideoPlacement = RewardedVideoPlacements.InGameSkipLevel,
            OnReplayClicked = () => calls.Add("Replay"),
            OnSkipClicked = result => calls.Add(result.ToString()),
        }, null);
        var hud = Screen<TesselInGameScreen>()!;
        Assert.True(hud.uiCurrencyHud.IsActive && !hud.commonLevelHeader.IsActive);
        Tap(hud.replayButton);
        // The callback receives the result of the video whether or not it was watched, so both
        // answers have to reach the list, after the replay.
        foreach (var answer in new[] { AdActionResultType.Skip, AdActionResultType.Success })
        {
            Ads.Answer = answer;
            Tap(hud.skipButton.rewardButton);
        }
        Assert.Equal(["Replay", "Skip", "Success"], calls);
    }

    [Fact]
    public void EachScreenComesBackAsItFirstCame()
    {
        // The check skips a day, and the season's tutorial ends with the first claim.
        Game.Tuning.SeasonEventDurationSeconds = 7 * 24 * 3600;
        // Runs after the duration is set, and before the season's settings are read.
        PackSeason.Update();
        var season = Game.Season.Settings();
        new SeasonEventRewardsController(season).OnClaimedReaward(SeasonEventRewardCategory.Simple, 1);
        // Enough for three levels, so the season screen has progress to show both times.
        Game.Host.Add(SeasonEventRewardsController.PointsKey, 3 * PackSeason.PointsPerLevel);
        // The settings are all built before the first check, and each check receives the very
        // object made here.
        Dictionary<string, IScreenSettings> all = new()
        {
            [UiScreenType.SeasonPreview] = Game.Season.Preview(),
            [UiPopupType.RoulettePopup] = Game.Prizes.DailyWheel(),
            [UiPopupType.PowerMeter] = Game.Prizes.PowerMeter(isSingleStrike: false),
            [UiScreenType.Builder2D] = new BuilderScreenSettings { EnterType = BuilderEnterType.FreeLook },
            [UiScreenType.Collections] = new CollectionsSettings { ItemsList = PackPrizes.Heroes },
            [UiScreenType.SeasonEvent] = season,
            [UiScreenType.Monopoly] = Game.Board.Settings(),
        };
        foreach (var (type, settings) in all) SecondShowing.Check(Ui, type, settings);
    }

    [Fact]
    public void APooledPopupCallsBackOnlyForTheShowingThatAsked()
    {
        int hides = 0;
        for (int showing = 0; showing < 2; showing++)
        {
            Ui.Show(UiPopupType.Info, new InfoPopupSettings(), null);
            // Only the first showing registers a callback. If the popup kept it when shown again,
            // the second close would raise the count to 2.
            if (showing == 0) Popup<InfoPopup>()!.Initialize(() => hides++);
            Play(1);
            Tap(Popup<InfoPopup>()!.closeButton);
            Play(1);
        }
        Assert.Equal((1, false), (hides, Ui.PopupManager.IsAnyItemsShown));
    }

    [Fact]
    public void TheCottageOpensFromTheMenuAndAfterAWinWithEnoughHammers()
    {
        Game.Start();
        Tap(Menu.buttons[ButtonType.Builder]);
        Until(() => Screen<UiBuilderScreen>() != null);
        Tap(Screen<UiBuilderScreen>()!.closeButton);

        // The base constructor sets hammers to zero, so the visit above came from the menu button
        // alone. These 20 make the win lead to the cottage before the result.
        Game.Host.Add(CurrencyKeys.Hammers, 20);
        Tap(Menu.playButton);
        Tap(Game.Level.Win);
        Until(() => Screen<UiBuilderScreen>() != null);
        Tap(Screen<UiBuilderScreen>()!.closeButton);
        Assert.NotNull(Popup<CongratulationPopup>());
    }

    [Fact]
    public void TheWheelTheSettingsAndTheSeasonsInfoOpenByPointerAndLeadBack()
    {
        // A first claim ends the season's tutorial, which would otherwise get in the way of the
        // taps below.
        new SeasonEventRewardsController(Game.Season.Settings()).OnClaimedReaward(SeasonEventRewardCategory.Simple, 1);
        // Lets the icon lead straight to the season screen instead of its preview.
        Game.Season.WasAnnounced = true;
        Game.Start();
        Tap(Menu.buttons[ButtonType.Roulette]);
        Tap(Popup<TesselRoulettePopup>()!.closeButton);
        Until(() => Menu != null);

        Tap(Menu.settingsButton);
        // The class is only the common base, so the popup type has to identify the settings.
        Assert.Equal(UiPopupType.Settings, Popup<UiPopup>()!.ItemType.popupType);
        Ui.Hide(UiPopupType.Settings, null, null);

        Tap(Icon(LiveOpsType.SeasonEvent).openButton);
        Until(() => Screen<UiSeasonEventScreen>() != null);
        Tap(Screen<UiSeasonEventScreen>()!.infoButton);
        Tap(Popup<InfoPopup>()!.retryButton);
        Tap(Screen<UiSeasonEventScreen>()!.closeButton);
        Assert.NotNull(Menu);
    }

    [Fact]
    public void IconsComeOneByOneRunOutWaitAndComeBack()
    {
        // With ten seconds each, 13 seconds of play fall into the cooldown and 23 lie beyond it.
        // The values must be in place before the start.
        Game.Tuning.MonopolyEventDurationSeconds = 10;
        Game.Tuning.MonopolyEventCooldownSeconds = 10;
        Game.Start();
        var board = Icon(LiveOpsType.Monopoly);
        // The icons appear in turn: the board's is there at once, while the season's has yet to
        // come.
        Assert.Equal((true, false), (board.IsShowed, Icon(LiveOpsType.SeasonEvent).IsShowed));
        Play(13);
        Assert.True(board.reloadRoot!.IsActive && !board.openButton!.Interactable && Icon(LiveOpsType.SeasonEvent).SceneObject.IsActive);
        Play(10);
        Tap(board.openButton);
        Until(() => Screen<UiMonopolyScreen>() != null);
    }

    [Fact]
    public void AnIconWhoseTimeRanOutWhileTheGameWasClosedReloadsWithoutFinishing()
    {
        Game.Start();
        var icon = Icon(LiveOpsType.League);
        // Creates the timer under the icon's own name and lets it expire before the icon is
        // initialized, as if the game had been closed meanwhile.
        Game.Host.Timers.CreateTimer(LiveOpsSmallIcon.TimerNameOf(LiveOpsType.League), 60, 1);
        Skip(61);
        // Set before Initialize, because finding the expired timer must not raise the callback.
        icon.OnTimerFinished = () => Assert.Fail("It finished.");
        icon.Initialize(new LiveOpsSmallIconSettings { WaitTime = 60 }, LiveOpsType.League, Menu);
        Assert.True(icon.reloadRoot!.ActiveSelf && !icon.openButton!.Interactable && !icon.IsActive);

        // With ShouldRootActive false and a click handler, the same expired timer still shows the
        // reload root, but the icon stays active and can be pressed.
        icon.Initialize(new LiveOpsSmallIconSettings { WaitTime = 60, ShouldRootActive = false, OnClick = () => { } },
            LiveOpsType.League, Menu);
        Assert.True(icon.reloadRoot.ActiveSelf && icon.openButton!.Interactable && icon.IsActive);
    }

    /// <summary>
    /// The strip shows the remainder: 13 finished of 10 leaves 3 completed lines, and 10 of 10
    /// leaves 0. With no levels there are no lines, and the call must still succeed.
    /// </summary>
    [Theory]
    [InlineData(10, 13, 3)]
    [InlineData(10, 10, 0)]
    [InlineData(0, 4, 0)]
    public void TheStripBeginsAnewWhenItIsFull(int levels, int finished, int completed)
    {
        Game.Start();
        var strip = Menu.uiModeProgress!;
        strip.Initialization(levels, finished, null, null);
        var lines = strip.linesParent.GetComponentsInChildren<Image>();
        // Lines are told apart by colour only, so the colour set for Completed is the one to
        // count.
        var done = strip.stateInfo.Single(info => info.state == UiModeProgress.State.Completed).color;
        Assert.Equal((levels, completed), (lines.Count, lines.Count(line => line.Color == done)));
    }

    [Fact]
    public void ACollectionGivesOneItemInEachIntervalAndNoOfferOnceItIsComplete()
    {
        Game.Start();
        Tap(Menu.buttons[ButtonType.Pets]);
        var pets = Screen<CollectionsScreen>()!;
        Tap(pets.rvButton.rewardButton);
        FinishPopups();
        // The prefix accepts the first ten seconds of a six-hour countdown, since closing the
        // popups takes time.
        Assert.StartsWith("05:59:5", pets.cooldownText.Text);
        Tap(pets.container.GetComponentsInChildren<CollectionsItem>()[1].selectButton);
        Assert.Equal("pet_frog", Game.Host.Pool.GetSelectedItem(PackPrizes.Pets));

        // Jumps over the whole interval, which makes the video button take input again.
        Skip(6 * 3600);
        Tap(pets.rvButton.rewardButton);
        FinishPopups();
        Assert.Equal(["pet_frog", "pet_beaver"], Credits.Select(reward => reward.Id));
        // The second pet completes the collection, so neither the offer nor its countdown may
        // remain.
        Assert.False(pets.rvButton.IsActive || pets.cooldownButton.IsActive);
        Tap(pets.closeButton);
        Assert.NotNull(Menu);
    }

    [Fact]
    public void OnlyAPremiumItemHasThePremiumCard()
    {
        Game.Host.Pool.MarkAsReceived("weapon_horn");
        Game.Start();
        Tap(Menu.buttons[ButtonType.WeaponsSkins]);
        Play(1);
        var cards = Screen<CollectionsScreen>()!.container.GetComponentsInChildren<CollectionsItem>();
        // Each tuple holds the id, the common background of the active set and the premium
        // background of the inactive set. Both flags are needed, because a card may use either
        // set.
        Assert.Equal([("weapon_sword", true, false), ("weapon_horn", false, true)],
            cards.Select(card => (card.Id, card.activeBackgrounds.common.IsActive, card.inactiveBackgrounds.premium.IsActive)));
    }

    /// <summary>
    /// One value is below any valid count or index. The other is the largest int, where adding one
    /// wraps to a negative number by default.
    /// </summary>
    [Theory]
    [InlineData(-7)]
    [InlineData(int.MaxValue)]
    public void DamagedNumbersInTheSaveDoNotKeepTheEventsFromOpening(int value)
    {
        string[] keys =
        [
            "season_event_points", "season_event_level", "season_event_points_last_time_open_screen", "Simple", "Pass", "Main", "Bonus",
            "season_event_launch_index", "season_event_current_main_reward_index", "board_pending_moves", "pack_board_moves",
        ];
        foreach (string key in keys) Game.Host.Store.Set(key, value);
        SeasonEventService.ClearDataResetDirtyFlag();
        foreach (string state in new[] { PackGame.SeasonState, PackGame.BoardState })
        {
            Game.Flow.SetState(state);
            // Gives each event time to work through the damaged numbers, not merely to open.
            Play(10);
        }
        // The tap needs the board on screen and its button responding, so it proves that the event
        // opened.
        Tap(Screen<UiMonopolyScreen>()!.closeButton);
        Assert.NotNull(Menu);
    }

    LiveOpsSmallIcon Icon(LiveOpsType type) => Menu.liveOpsSmallIcons![type];

    /// <summary>
    /// Wins the current level and claims the result, leaving the flow to choose what follows. The
    /// cottage may come first when there are enough hammers, and has to be closed before the result
    /// popup can be reached.
    /// </summary>
    void Win()
    {
        Tap(Game.Level.Win);
        Until(() => Screen<TesselInGameScreen>() == null);
        if (Screen<UiBuilderScreen>() is { } cottage) Tap(cottage.closeButton);
        Tap(Popup<CongratulationPopup>()!.claimButton);
    }
}
