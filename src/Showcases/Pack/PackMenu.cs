using Art.Events;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.LiveOps;
using MainMenuScreen = Modules.UiKit.FlowKit.Tessel.MainMenuScreen;
using MainMenuSettings = Modules.UiKit.FlowKit.Tessel.MainMenuSettings;

namespace Showcases.Pack;

/// <summary>Fills the main menu, and keeps its icons in step with the events' clocks while it is open.</summary>
sealed class PackMenu(PackGame game)
{
    const int LevelsPerLand = 8;

    static readonly string[] lands = ["chain-meadow", "chain-canyon", "chain-clouds", "chain-harbour"];

    readonly Dictionary<LiveOpsType, ILiveOpsSmallIconSettings> icons = [];
    (bool Board, bool Season, bool HappyHours) shownPhase;

    static (bool, bool, bool) Phase => (PackBoard.IsOpen, SeasonEventService.IsSeasonEventInProgress(), SeasonEventService.IsHappyHours);

    public MainMenuSettings Settings()
    {
        StartDueEvents();
        RefreshIcons();
        int finished = PackLevel.Number - 1, land = finished / LevelsPerLand;
        return new()
        {
            CurrentLevelText = $"LEVEL {PackLevel.Number}",
            LiveOpsSmallIconSettings = icons,
            OnPlayClicked = Go(Transition.ToGameplay),
            OnRouletteClicked = Go(Transition.ToRoulette),
            OnBuilderClicked = Go(Transition.ToBuilder),
            OnSettingsClicked = Go(Transition.ToSettings),
            OnCharacterSkinsClicked = () => game.OpenCollection(PackPrizes.Heroes),
            OnWeaponSkinsClicked = () => game.OpenCollection(PackPrizes.Weapons),
            OnPetsClicked = () => game.OpenCollection(PackPrizes.Pets),
            GetLevelsCount = static () => LevelsPerLand,
            GetLevelsFinishedCount = () => finished,
            GetCurrentProgressBackgroundSprite = () => EventSprites.Of(lands[land % lands.Length]),
            GetNextProgressBackgroundSprite = () => EventSprites.Of(lands[(land + 1) % lands.Length]),
        };
    }

    /// <summary>Called a few times a second. The menu adds one icon for each request, so they come in one after the other.</summary>
    public void Update()
    {
        var ui = game.Host.Ui;
        if (ui.ScreenManager.GetActiveScreen<MainMenuScreen>() is not { } menu) return;
        if (ui.PopupManager.IsAnyItemsShown || ui.IsFadedIn(PackGame.Cover)) return;
        StartDueEvents();
        if (Phase == shownPhase) menu.InitializeLiveOperations();
        else
        {
            RefreshIcons();
            menu.RefreshLiveOperations();
        }
    }

    void StartDueEvents()
    {
        game.Board.Update();
        PackSeason.Update();
    }

    void RefreshIcons()
    {
        shownPhase = Phase;
        SetIcon(LiveOpsType.Monopoly, new()
        {
            ShouldRootActive = shownPhase.Board,
            WaitTime = PackBoard.SecondsLeft,
            AlertActive = shownPhase.Board && game.Host.Balance(CurrencyKeys.Rolls) > 0,
            OnClick = shownPhase.Board ? Go(PackGame.ToBoard) : null,
        });
        SetIcon(LiveOpsType.SeasonEvent, new()
        {
            ShouldRootActive = shownPhase.Season,
            WaitTime = PackSeason.SecondsLeft,
            AlertActive = shownPhase.Season && game.Season.IsAnythingWaiting,
            ShouldHappyHours = shownPhase.Season && shownPhase.HappyHours,
            HappyHoursPointsMultiplier = PackSeason.HappyHoursMultiplier,
            // A new season presents itself when the player first has points for it.
            ShouldForceOpen = shownPhase.Season && !game.Season.WasAnnounced && game.Season.HasLevelUp,
            OnClick = shownPhase.Season ? OpenSeason : null,
            OnForceOpenedClick = OpenSeason,
        });
    }

    void SetIcon(LiveOpsType type, LiveOpsSmallIconSettings settings)
    {
        // The events' own clocks decide, not a timer that was made for an earlier phase.
        game.Host.Timers.ForgetTimer(LiveOpsSmallIcon.TimerNameOf(type));
        icons[type] = settings;
    }

    void OpenSeason() => Go(game.Season.WasAnnounced ? PackGame.ToSeason : PackGame.ToSeasonPreview)();

    Action Go(string transition) => () =>
    {
        // An icon that presses itself may also be pressed by the player.
        if (!game.Host.Ui.IsFadedIn(PackGame.Cover)) game.Flow.ExecuteTransition(transition);
    };
}
