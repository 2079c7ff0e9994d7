using Modules.AbTest;
using Modules.Advertising;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;
using Modules.UiKit.FlowKit.Tessel.Builder;
using Showcases.Advertising;

namespace Showcases.Pack;

/// <summary>
/// A game made of the pack alone: the pack's flow graph on a sequencer of its own, with states for the two events added and with
/// <see cref="PackLevel"/> for its levels. Every state gets fresh settings as it is entered.
/// </summary>
public sealed class PackGame
{
    public const string BoardState = "board", SeasonState = "season", SeasonPreviewState = "season_preview";
    public const string ToBoard = "to_board", ToSeason = "to_season", ToSeasonPreview = "to_season_preview";

    /// <summary>The index of the UI manager's full-screen fade.</summary>
    internal const int Cover = 0;

    const float MenuUpdateSeconds = .4f;

    static readonly TimeSpan collectionVideoInterval = TimeSpan.FromHours(6);

    readonly PackScenery scenery = new();
    readonly PackMenu menu;
    readonly IBuilderService builder;
    string collection = PackPrizes.Heroes;

    /// <param name="offers">The placement table of an advertising manager that is registered already; null starts the real one.</param>
    public PackGame(Dictionary<string, RewardedVideoShowingAdsState>? offers = null)
    {
        Host = new(() => offers ??= ShowcaseAds.Start().Offers);
        StartTuning(offers!);
        Host.StartWith(CurrencyKeys.Soft, 500);
        Host.StartWith(CurrencyKeys.Hard, 150);
        Host.StartWith(CurrencyKeys.Rolls, 7);
        builder = CottageHost.Start(Host);
        PackScreens.Register(Host.Ui.ScreenManager);
        PackStore.Register(Host.Ui.ScreenManager);
        Prizes = new(Host, Tuning);
        Board = new(Host, Prizes, Tuning);
        Season = new(Host, Prizes);
        Level = new(this);
        menu = new(this);
        Board.Update();
        PackSeason.Update();
        BuildFlow();
        Scheduler.Instance.ScheduleMethod(this, menu.Update, MenuUpdateSeconds);
    }

    public PackHost Host { get; }
    public TesselFlowAbTestData Tuning { get; } = new();
    public FlowSequencer Flow { get; } = new();
    public PackPrizes Prizes { get; }
    public PackBoard Board { get; }
    public PackSeason Season { get; }
    public PackLevel Level { get; }

    /// <summary>Enters the flow. Any other state than the loader is entered as if from the main menu, and leads back there.</summary>
    public void Start(string state = State.Loader) => Flow.SetState(state);

    /// <summary>From the main menu.</summary>
    internal void OpenCollection(string list)
    {
        collection = list;
        Flow.ExecuteTransition(Transition.ToCollection);
    }

    /// <summary>The real A/B service without a server, and the offers of the pack's presets at the player's level.</summary>
    void StartTuning(Dictionary<string, RewardedVideoShowingAdsState> offers)
    {
        Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>();
        var abTests = new AbTestService();
        Services.CreateServiceSingleton<IAbTestService, AbTestService>(abTests);
        abTests.Initialize(new AbTestServiceSettings(null) { Endpoint = "", TestData = [Tuning] }, null);

        var presets = Tuning.GetRewardsSettings();
        var placements =
            new AdsRewardedVideoPlacementsController(presets.ToDictionary(plan => plan.PlacementName, plan => plan.RvSettings));
        Services.StatisticsManager!.OnCurrentLevelChanged += ApplyPresets;
        ApplyPresets(PackLevel.Number);

        void ApplyPresets(int level)
        {
            foreach (var preset in presets)
                offers[preset.PlacementName] = placements.GetPlacementSettings(preset.PlacementName, level).showAdsState;
        }
    }

    void BuildFlow()
    {
        FlowKitBuilder.BuildTessel(Flow);
        var main = Flow.GetState(State.Main)!;
        var season = Flow.CreateState(SeasonState, UiScreenType.SeasonEvent).GoesTo(main);
        var preview = Flow.CreateState(SeasonPreviewState, UiScreenType.SeasonPreview).GoesTo(season);
        var board = Flow.CreateState(BoardState, UiScreenType.Monopoly).GoesTo(main);
        main.GoesTo(season, ToSeason).GoesTo(preview, ToSeasonPreview).GoesTo(board, ToBoard);
        Flow.GetState(State.Game)!.GoesTo(main, Transition.ToMain);
        Flow.GetState(State.Collection)!.GoesTo(main);
        foreach (string alias in (string[])[Transition.ToGameplay, Transition.ToBuilder, ToSeason, ToSeasonPreview, ToBoard])
            Flow.GetTransitionsWithAlias(alias).ForEach(static transition => transition.SetTransitionViewIndex(Cover));

        // The services are up already, and neither the pack nor the kit has screens of the types "VipShop" and "Lottery".
        Flow.GetState(State.Loader)!.StateSkip = StateSkipType.Exit;
        foreach (string state in (string[])[State.VipShop, State.Lottery]) Flow.GetState(state)!.StateSkip = StateSkipType.Skip;
        Flow.GetState(State.ResultWin)!.PrefabAlias = UiPopupType.Congratulation;

        // The guards read these before their states are entered.
        Flow.GetState(State.Roulette)!.Settings = Prizes.DailyWheel();
        Flow.GetState(State.PowerMeter)!.Settings = Prizes.PowerMeter(isSingleStrike: false);
        Flow.GetState(State.ItemStore)!.Settings = Prizes.Store();
        Flow.OnEnterState += Prepare;
    }

    void Prepare(ISequencerState state)
    {
        // A popup leaves the state that it suspends as it is.
        if (!state.IsExclusiveUI) return;
        scenery.Show(isLevel: state.StateAlias is State.Game or State.Lose or State.ResultWin or State.PowerMeter or State.BuilderUnlock
            or State.ItemStore);
        Level.Show(state.StateAlias == State.Game);
        if (state.StateAlias == BoardState) Board.Start();
        if (state.StateAlias == SeasonPreviewState) Season.WasAnnounced = true;
        state.Settings = state.StateAlias switch
        {
            State.Main => menu.Settings(),
            State.Game => Level.HudSettings(),
            State.Lose => PackLevel.LoseSettings(),
            State.ResultWin => Level.ResultSettings(),
            State.Collection => CollectionSettings(collection),
            State.BuilderFreeLook => CottageHost.SettingsForVisit(builder),
            State.BuilderUnlock => new BuilderScreenSettings { EnterType = BuilderEnterType.Unlock },
            BoardState => Board.Settings(),
            SeasonState => Season.Settings(),
            SeasonPreviewState => Season.Preview(),
            _ => state.Settings,
        };
    }

    CollectionsSettings CollectionSettings(string list)
    {
        if (Host.Pool.GetSelectedItem(list) == null && Host.Pool.Rewards[list].Find(entry => Host.Pool.IsReceived(entry.Id)) is { } first)
            Host.Pool.SetSelectedItem(list, first.Id);
        return new()
        {
            ItemsList = list,
            RvAvailabilityInterval = collectionVideoInterval,
            OnUnlocked = Prizes.Credit,
            OnSelected = id => Host.Pool.SetSelectedItem(list, id),
        };
    }
}
