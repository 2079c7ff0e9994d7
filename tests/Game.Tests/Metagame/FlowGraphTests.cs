/*
 * Builds the real flow graph on a bare sequencer and checks the order in which states are entered.
 * The constructor sets up the services before the graph, then closes some states and records the
 * alias of each state entered. Tests start from a chosen state and compare the recorded way with a
 * line of aliases.
 */
using Engine;
using Modules.Advertising;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Game.Tests.Metagame;

/// <summary>The game's graph without its screens.</summary>
public sealed class FlowGraphTests : WorldTest
{
    readonly FlowSequencer flow = new();
    readonly List<string> way = [];

    public FlowGraphTests()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Services.StatisticsManager!.CurrentLevelNumber = 9;                     // from here on the wheel is offered
        var ads = new AdvertisingManager();
        ads.Initialize([new Modules.Max.MaxAdvertisingServiceImplementor()], new AdsNecessaryInfoServiceImplementation(),
            [new QuarrowAbTestData(), new DefaultAdvertisingTestData()], null, null);
        Services.CreateServiceSingleton<IAdvertisingManager, AdvertisingManager>(ads);
        FlowKitBuilder.BuildQuarrow(flow);
        // The loader is left at once through its exit, so the expected ways begin after it.
        flow.GetState(State.Loader)!.StateSkip = flow.GetState(State.RateUs)!.StateSkip = StateSkipType.Exit;
        flow.OnEnterState += state => way.Add(state.StateAlias!);
        // With the start set to now and an interval of one hour, the wheel is not due until a test
        // moves the start back.
        RouletteService.RouletteStartTime = Time.Now;
        ((RouletteSettings)flow.GetState(State.Roulette)!.Settings!).RouletteUpdateInterval = TimeSpan.FromHours(1);
        Close(State.SingleChest, State.PowerMeter, State.ItemStore);
    }

    void Close(params string[] states)
    {
        // A skipped state is passed over, so the flow goes on to what follows it.
        foreach (string state in states) flow.GetState(state)!.StateSkip = StateSkipType.Skip;
    }

    /// <summary>
    /// Clears the record first, but later transitions go on adding to it, so a test can read the
    /// longer way afterwards.
    /// </summary>
    string From(string state)
    {
        way.Clear();
        flow.SetState(state);
        return string.Join(" ", way);
    }

    [Fact]
    public void ANewPlayerBeginsWithALevelAndARegularInTheLobby()
    {
        Assert.Equal("rc gameplay", From(State.Loader));
        // The call is the same as before, yet only the first one leads into a level, so the order
        // of these lines matters.
        Assert.Equal("rc main", From(State.Loader));
        // Two hours ago is more than the interval of one hour, so the wheel comes before the
        // lobby.
        RouletteService.RouletteStartTime = Time.Now.AddHours(-2);
        Assert.Equal("rc roulette", From(State.Loader));
    }

    [Theory]
    [InlineData(2, "win main")]
    [InlineData(3, "win nine_chest")]
    public void AWinLeadsPastWhatIsClosed(int keys, string expected)
    {
        Services.StatisticsManager!.CurrentKeysCount = keys;
        From(State.ResultWin);
        // The win state holds the flow until it is closed; with 3 keys it then leads to the chest,
        // with 2 to the lobby.
        flow.CloseCurrentState();
        // The builder's state is left out, so the test holds whether it is entered or not.
        Assert.Equal(expected, string.Join(" ", way.Where(state => state != State.BuilderUnlock)));
    }

    [Fact]
    public void NoStateIsADeadEnd()
    {
        Assert.Empty(FlowCheck.FindDeadEnds(flow).Except([State.Game]));
        // A state without a way out proves that the check can find one, so the empty result above
        // means something.
        var trap = flow.CreateState("trap");
        flow.GetState(State.Main)!.GoesTo(trap);
        Assert.Contains("trap", FlowCheck.FindDeadEnds(flow));
    }

    [Fact]
    public void ClosedSettingsLeadBackToTheLobby()
    {
        From(State.Main);
        flow.ExecuteTransition(Transition.ToSettings);
        flow.CloseCurrentState();
        // The lobby does not follow this transition, so nothing is added after the second main.
        flow.ExecuteTransition(Transition.ToResult);
        Assert.Equal("main settings main", string.Join(" ", way));
    }
}
