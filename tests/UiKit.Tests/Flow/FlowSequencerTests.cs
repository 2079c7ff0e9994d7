using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Flow;

public sealed class FlowSequencerTests : WorldTest
{
    readonly FlowSequencer flow = new();
    readonly List<string> calls = [];

    public FlowSequencerTests()
    {
        flow.OnEnterState += state => calls.Add("+" + state.StateAlias);
        flow.OnExitState += state => calls.Add("-" + state.StateAlias);
    }

    string TakeCalls()
    {
        string all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    [Fact]
    public void AnExitTakesTheFirstPassingTransitionByPriorityAndPassesSkippedStates()
    {
        var a = flow.CreateState("a");
        var b = flow.CreateState("b");
        var c = flow.CreateState("c");
        var d = flow.CreateState("d");
        c.StateSkip = StateSkipType.Exit;
        a.GoesTo(b).GoesTo(b, () => true).GoesTo(c, TransitionPriority.High, () => true);
        c.GoesTo(d);
        flow.SetEntryState("a");
        flow.Run();
        flow.CloseCurrentState();
        Assert.Equal("+a -a +d", TakeCalls());
    }

    [Fact]
    public void WithoutAPassingTransitionTheFlowStaysAndLogsAnError()
    {
        var a = flow.CreateState("a");
        var b = flow.CreateState("b");
        b.StateSkip = StateSkipType.Skip;
        a.GoesTo(b);
        flow.SetState("a");
        flow.CloseCurrentState();
        Assert.Contains("No suitable state found", Assert.Single(TakeErrors()));
        a.MakeTransition(b).SetIsDefault(true);
        flow.CloseCurrentState();
        Assert.Equal("Performing default transition", Assert.Single(TakeErrors()));
        Assert.Equal("+a -a", TakeCalls());
    }

    [Fact]
    public void ARollBackBringsTheStateBeforeBackAsItWas()
    {
        var lobby = flow.CreateState("lobby");
        var wheel = flow.CreateState("wheel");
        var menu = flow.CreateState("menu");
        lobby.GoesTo(wheel, "to_wheel", StateExitType.Rollback);
        lobby.MakeTransition(menu).SetAlias("to_menu").SetShouldSuspendState(true);
        flow.SetState("lobby");
        for (int i = 0; i < 60; i++)                    // more than the history holds
        {
            flow.ExecuteTransition("to_wheel");
            flow.CloseCurrentState();
        }
        calls.Clear();
        flow.ExecuteTransition("to_menu");
        Assert.True(lobby.IsSuspended);
        flow.CloseCurrentState();
        Assert.False(lobby.IsSuspended);
        Assert.Equal("+menu -menu", TakeCalls());
        flow.ExecuteTransition("unknown");
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void AReplacedStateKeepsItsPlaceInTheGraph()
    {
        var a = flow.CreateState("a");
        var old = flow.CreateState("old");
        var b = flow.CreateState("b");
        a.GoesTo(old);
        old.GoesTo(b);
        flow.ReplaceState(old, new SequencerState());
        flow.SetState("a");
        flow.CloseCurrentState();
        flow.CloseCurrentState();
        Assert.Equal("+a -a +old -old +b", TakeCalls());
    }

    [Fact]
    public void AStatesOwnTransitionBeatsAnAnyStateOneAndIgnoresItsGuards()
    {
        var a = flow.CreateState("a");
        flow.CreateState("own").GoesAfter(a, () => false);
        a.Transitions[0].Alias = "help";
        flow.CreateState("anywhere").GoesAfterAnyState("help");
        flow.CreateState("menu").GoesAfterAnyState("menu", StateExitType.Rollback);
        flow.SetState(a);
        flow.ExecuteTransition("help");
        flow.ExecuteTransition("help");
        flow.ExecuteTransition("menu");
        flow.CloseState(a);
        Assert.Equal("+a -a +own -own +anywhere -anywhere +menu", TakeCalls());
        flow.CloseState(flow.CurrentState!);
        Assert.Equal("-menu +anywhere", TakeCalls());
    }

    [Fact]
    public void StopExitsTheHistoryNewestFirst()
    {
        foreach (string alias in new[] { "a", "b" })
        {
            flow.CreateState(alias).OnExitEvent += () => calls.Add(alias);
            flow.SetState(alias);
        }
        calls.Clear();
        flow.Stop();
        Assert.Equal("b a", TakeCalls());
    }
}
