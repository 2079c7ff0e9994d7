using Engine;
using Modules.UiKit;

namespace UiKit.Tests.Timers;

public sealed class TimerServiceTests : WorldTest
{
    readonly TimerService service;
    readonly List<string> calls = [];

    public TimerServiceTests()
    {
        Time.UtcNow = new(2030, 1, 1);
        service = new SceneObject("Timers").AddComponent<TimerService>();
    }

    TimerService.Timer Make(long wait, int period = 1)
    {
        var timer = service.CreateTimer("offer", wait, period);
        timer.onTimerFinished += () => calls.Add("finished");
        timer.onTimerClosed += () => calls.Add("closed");
        return timer;
    }

    [Fact]
    public void ItTicksWarnsOnceAndEnds()
    {
        var timer = Make(10, 4);
        timer.onTimerTicked += () => calls.Add("tick");
        timer.AddNotifyBeforeListener(3, () => calls.Add("soon"));
        timer.AddNotifyBeforeListener(60, () => calls.Add("never"));
        Assert.Throws<ArgumentException>(() => Make(5));
        timer.Start();
        Play(12);
        Assert.Equal(["tick", "soon", "tick", "finished", "closed"], calls);
        Assert.Equal(0, timer.RemainingTime);
        Assert.Null(service.GetTimer("offer"));
        Assert.Equal(20, Make(20).RemainingTime, 1.0);
    }

    /// <summary>A second service stands for the next start of the program.</summary>
    [Fact]
    public void ItGoesOnWhileTheProgramIsClosed()
    {
        var first = Make(100, 7);
        first.Start();
        Assert.Equal($$"""{"checkPeriod":7,"finishTime":{{first.FinishTime}},"name":"offer"}""",
            Preferences.GetString("uikit_timer_offer", ""));
        Play(30);
        var next = new SceneObject("Next").AddComponent<TimerService>();
        var timer = next.CreateTimer("offer", 5000, 1);
        Assert.Equal(7, timer.CheckPeriod);
        Assert.Equal(70, timer.RemainingTime, 2.0);
        Play(80);
        calls.Clear();
        timer.onTimerFinished += () => calls.Add("finished");
        timer.onTimerClosed += () => calls.Add("closed");
        timer.Start();
        Assert.Equal(["closed"], calls);
    }

    [Fact]
    public void AWarningThatWasSleptThroughDoesNotComeLate()
    {
        var timer = Make(100);
        timer.AddNotifyBeforeListener(93, () => calls.Add("in the pause"));
        timer.AddNotifyBeforeListener(91, () => calls.Add("at its end"));
        timer.AddNotifyBeforeListener(10, () => calls.Add("ten seconds"));
        timer.Start();
        Play(5);
        timer.Pause();
        Play(4);
        timer.Unpause();
        Play(2);
        Time.UtcNow = Time.UtcNow.AddHours(1);
        Play(2);
        Assert.Equal(["at its end", "finished", "closed"], calls);
    }

    /// <summary>A frame counts as a tenth of a second at most, so the checks are further apart then.</summary>
    [Fact]
    public void EveryWarningComesOnceAtThreeFramesASecond()
    {
        var timer = Make(60);
        string[] expected = [.. Enumerable.Range(1, 59).Reverse().Select(static left => $"{left}")];
        foreach (string left in expected.Reverse()) timer.AddNotifyBeforeListener(int.Parse(left), () => calls.Add(left));
        for (int second = 0; second < 70; second++)
        {
            timer.Unpause();                                // also if it is running, as by a view that opens
            World.Current.Run(1, framesPerSecond: 3);
        }
        Assert.Equal([.. expected, "finished", "closed"], calls);
    }

    [Fact]
    public void AStoppedTimerIsSilentButKeepsItsEnd()
    {
        var timer = Make(5);
        Action removed = () => calls.Add("removed");
        timer.AddNotifyBeforeListener(2, removed);
        timer.RemoveNotifyBeforeListener(2, removed);
        timer.Start();
        timer.Stop();
        Play(10);
        Assert.Empty(calls);
        timer.Unpause();
        Play(1.1f);
        Assert.Equal(["finished", "closed"], calls);
    }
}
