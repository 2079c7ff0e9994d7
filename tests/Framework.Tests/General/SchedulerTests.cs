using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Framework.Tests.General;

public sealed class SchedulerTests : WorldTest
{
    readonly List<string> calls = [];
    readonly IScheduler scheduler;

    public SchedulerTests() => scheduler = Scheduler.Instance;

    [Fact]
    public void ACallThatFellBehindCatchesUpOnceAFrame()
    {
        scheduler.ScheduleMethod(this, Call, .02f, isNeedUnscaledDeltaTime: true);
        World.Advance(.07f);
        Assert.Single(calls);
        World.Advance(0);
        World.Advance(0);
        World.Advance(0);
        Assert.Equal(3, calls.Count);
    }

    [Fact]
    public void DelaysOfGameTimeWaitWhileItStandsStillAndOthersGoOn()
    {
        Time.Scale = 0;
        scheduler.CallMethodWithDelay(this, () => calls.Add("game"), .1f);
        scheduler.CallMethodWithDelay(this, () => calls.Add("real"), .1f, isNeedUnscaledDeltaTime: true);
        Play(1);
        Assert.Equal(["real"], calls);
        Time.Scale = 1;
        Play(1);
        Assert.Equal(["real", "game"], calls);
    }

    [Fact]
    public void WhatACallSchedulesComesInTheNextFrame()
    {
        scheduler.CallMethodWithDelay(this, () => scheduler.CallMethodWithDelay(this, Call, 0), 0);
        Play();
        Assert.Empty(calls);
        Play();
        Play();
        Assert.Single(calls);
    }

    [Fact]
    public void UnschedulingCountsFromTheNextFrameAndPausingAtOnce()
    {
        scheduler.ScheduleMethod(this, () =>
        {
            scheduler.UnscheduleMethod(this, Unscheduled);
            scheduler.PauseMethod(this, Paused);
        });
        scheduler.ScheduleMethod(this, Unscheduled);
        scheduler.ScheduleMethod(this, Paused);
        Play();
        Play();
        Assert.Equal(["unscheduled"], calls);

        void Unscheduled() => calls.Add("unscheduled");
        void Paused() => calls.Add("paused");
    }

    [Fact]
    public void ACallCanBeUnscheduledAndScheduledAnewInOneFrame()
    {
        scheduler.ScheduleMethod(this, Call);
        scheduler.UnscheduleMethod(this, Call);
        Play();
        Assert.Empty(calls);

        scheduler.ScheduleMethod(this, Call);
        Play();
        scheduler.UnscheduleMethod(this, Call);
        scheduler.ScheduleMethod(this, Call);
        Play();
        Play();
        Assert.Equal(3, calls.Count);
    }

    [Fact]
    public void AnErrorInOneCallKeepsNoOtherFromRunning()
    {
        scheduler.ScheduleMethod(this, () => throw new InvalidOperationException("broken call"));
        scheduler.ScheduleMethod(this, Call);
        Play();
        Assert.Single(calls);
        Assert.Contains("broken call", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void CallsFromManyThreadsAllArriveOnTheMainThread()
    {
        int arrived = 0;
        Parallel.For(0, 1000, _ => scheduler.CallMethodWithDelay(this, () => arrived += MainThread.IsCurrent ? 1 : 0, 0));
        Play();
        Assert.Equal(1000, arrived);
    }

    [Fact]
    public void TenThousandWaitingCallsAllocateNothing()
    {
        for (int i = 0; i < 10_000; i++) scheduler.CallMethodWithDelay(this, Call, 1000);
        Play();
        PlayWithoutAllocating();
    }

    [Fact]
    public void APausedTargetsDelayStandsStillWhileOtherTargetsGoOn()
    {
        var task = scheduler.CallMethodWithDelay(this, Call, 1);
        scheduler.CallMethodWithDelay(new object(), () => calls.Add("other"), 1);
        Play(.5f);
        scheduler.PauseAllMethodForTarget(this);
        Play(2);
        Assert.Equal(["other"], calls);
        Assert.Equal(.5f, task.GetRemainingTime(), .02f);
        scheduler.UnpauseMethod(this, Call);
        Play(.3f);
        scheduler.PauseMethod(this, Call);
        scheduler.UnpauseAllMethodForTarget(this);
        Play(.3f);
        Assert.Equal(["other", "call"], calls);
    }

    void Call() => calls.Add("call");
}
