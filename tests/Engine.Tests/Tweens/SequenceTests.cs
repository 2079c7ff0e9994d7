namespace Engine.Tests;

public sealed class SequenceTests : WorldTest
{
    readonly List<string> calls = [];
    float a, b;

    Action Note(string what) => () => calls.Add(what);

    Tween A(float to, float seconds) => Tween.Value(() => a, v => a = v, to, seconds).Eased(Ease.Linear);
    Tween B(float to, float seconds) => Tween.Value(() => b, v => b = v, to, seconds).Eased(Ease.Linear);

    Sequence Build() => new Sequence().Append(A(1, 1).OnComplete(Note("a1"))).Join(B(2, .5f)).Wait(.5f).Call(Note("half"))
        .Append(A(3, 1).OnComplete(Note("a3"))).CallAt(.25f, Note("early")).OnComplete(Note("done"));

    [Fact]
    public void PlaysItsPartsInTime()
    {
        var all = Build();
        Assert.Equal(2.5f, all.Length);
        World.Run(.5f);
        Assert.Equal((.5f, 2f, "early"), (MathF.Round(a, 2), b, string.Join(" ", calls)));
        World.Run(.75f);
        Assert.Equal(1, a);
        World.Run(1.5f);
        Assert.Equal((3, "early a1 half a3 done"), (a, string.Join(" ", calls)));
    }

    [Fact]
    public void CompletesAtOnceWithAllCallbacksInOrder()
    {
        Build().WithId("all");
        Tweens.Kill("all", complete: true);
        Assert.Equal((3, 2, "early a1 half a3 done"), (a, b, string.Join(" ", calls)));
    }

    [Fact]
    public void YoyoWalksBackAndRestartBeginsAnew()
    {
        var there = Build().Looped(0, LoopKind.Yoyo);
        World.Run(4.5f);
        Assert.Equal((.5f, 2f), (MathF.Round(a, 2), MathF.Round(b, 2)));
        World.Run(.5f);
        Assert.Equal((0, 0), (MathF.Round(a, 3), MathF.Round(b, 3)));
        there.Kill();

        Build().Looped();
        World.Run(2.75f);
        Assert.Equal((.25f, 1f), (MathF.Round(a, 2), MathF.Round(b, 2)));
    }

    [Fact]
    public void IncrementalGoesOnFromWhereItArrived()
    {
        new Sequence().Append(A(1, 1)).Looped(3, LoopKind.Incremental);
        World.Run(2.5f);
        Assert.Equal(2.5f, a, 2);
        World.Run(1);
        Assert.Equal(3, a, 4);
    }

    [Fact]
    public void StartsInTheMiddleAndRewindsWithItsDelay()
    {
        var all = Build().Delayed(1).StartedAt(1.5f);
        Assert.Equal((.5f, 2f, 0), (MathF.Round(a, 2), b, calls.Count));
        all.Rewind();
        Assert.Equal((0, 0), (a, b));
        World.Run(.9f);
        Assert.Equal(0, a);
        World.Run(.6f);
        Assert.Equal(.5f, a, 2);
    }

    [Fact]
    public void WaitsUntilPlayed()
    {
        var later = Build().Paused();
        World.Run(1);
        Assert.Equal(0, a);
        later.IsPaused = false;
        World.Run(3);
        Assert.Equal(3, a);
    }
}
