namespace Engine.Tests;

public sealed class TweenTests : WorldTest
{
    readonly List<string> calls = [];
    float value = -1;

    Action Note(string what) => () => calls.Add(what);

    Tween Run(float from, float to, float seconds) => Tween.Value(from, to, seconds, v => value = v).Eased(Ease.Linear);

    string TakeCalls()
    {
        string all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    [Fact]
    public void RunsForItsTimeAndEndsOnItsValue()
    {
        Run(2, 4, .5f).Delayed(.5f).OnStart(Note("start")).OnComplete(Note("done"));
        World.Run(.45f);
        Assert.Equal(-1, value);
        World.Run(.3f);
        Assert.Equal(3, value, 2);
        World.Run(.3f);
        Assert.Equal((4, "start done", 0), (value, TakeCalls(), Tweens.Count));
    }

    [Fact]
    public void ShowsItsFirstValueInTheFrameThatMadeIt()
    {
        MainThread.Post(() => Run(1, 0, .5f));
        World.Advance(.1f);
        Assert.Equal(1, value);
        Run(5, 0, .5f).StartedNow();
        Assert.Equal(5, value);
    }

    [Fact]
    public void FollowsTheTimeScaleUnlessUnscaled()
    {
        Time.Scale = 0;
        float real = 0;
        Run(0, 1, 1);
        Tween.Value(0, 1, 1, v => real = v).Eased(Ease.Linear).Unscaled();
        World.Run(.5f);
        Assert.Equal((0, .5f), (value, real), (a, b) => a.value == b.value && MathF.Abs(a.real - b.real) < .02f);
    }

    [Fact]
    public void IsFoundByIdOrTarget()
    {
        var target = new SceneObject("it").Transform;
        object id = new();
        Tween[] all =
        [
            target.MoveTo(Vector3.One, 1), target.ScaleTo(2, 1).WithId("si" + "ze"), Run(0, 1, 1).WithId(id), Run(0, 1, 1).WithId(7),
        ];
        Tweens.Kill(null);
        Assert.All(all, tween => Assert.True(tween.IsRunning));
        Assert.Same(all[1], Tweens.Find("size"));
        Tweens.Kill(7);
        Tweens.Kill(id);
        Assert.Equal([true, true, false, false], all.Select(tween => tween.IsRunning));
        Tweens.Kill(target);
        Assert.False(Tweens.AnyOf("size"));
    }

    [Theory]
    [InlineData("kill", -1f, "")]
    [InlineData("kill with completion", 4f, "start round done next")]
    [InlineData("complete without callbacks", 4f, "")]
    public void EndsEarlyInsideTheCall(string how, float expected, string heard)
    {
        Run(0, 4, 1).WithId("it").Delayed(3).OnStart(Note("start")).OnLoop(Note("round")).OnComplete(() =>
        {
            calls.Add("done");
            Run(9, 9, 1).WithId("it");
        });
        if (how.StartsWith("complete")) Tweens.Complete("it", false);
        else Tweens.Kill("it", how != "kill");
        if (Tweens.AnyOf("it")) calls.Add("next");
        Assert.Equal((expected, heard), (value, TakeCalls()));
    }

    [Fact]
    public void AnEndlessOneStopsWhereItIsEvenWhenToldToComplete()
    {
        var pulse = Run(0, 1, 1).Looped(0, LoopKind.Yoyo).OnComplete(Note("done"));
        World.Run(10.25f);
        pulse.Kill(complete: true);
        Assert.Equal(.25f, value, 2);
        Assert.Equal("", TakeCalls());
        Run(0, 1, 0).Looped();
        World.Run(.1f);
        Assert.Equal(0, Tweens.Count);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 1.25f, .25f, 1)]
    [InlineData(LoopKind.Yoyo, 1.25f, .75f, 0)]
    [InlineData(LoopKind.Incremental, 1.25f, 1.25f, 2)]
    public void Loops(LoopKind kind, float time, float then, float atTheEnd)
    {
        Run(0, 1, 1).Looped(2, kind).OnLoop(Note("round")).OnComplete(Note("done"));
        World.Run(time);
        Assert.Equal(then, value, 2);
        World.Run(1);
        Assert.Equal((atTheEnd, "round round done"), (value, TakeCalls()));
    }

    [Fact]
    public void StopsSilentlyWithItsTargetOrOwner()
    {
        var target = new SceneObject("it");
        target.Transform.ScaleTo(0, 1).OnComplete(Note("scaled"));
        Run(0, 1, 1).WithId(target.AddComponent<Owner>()).OnComplete(Note("ran"));
        World.Run(.5f);
        EngineObject.Destroy(target);
        World.Run(1);
        Assert.Equal(("", 0), (TakeCalls(), Tweens.Count));
        Assert.InRange(value, .4f, .6f);
    }

    sealed class Owner : Component;

    [Fact]
    public void AnErrorEndsOnlyItsOwnTween()
    {
        Tween.Value(0, 1, 1, _ => throw new InvalidOperationException("by design"));
        Run(0, 1, 1).OnUpdate(static () => { });
        World.Run(1);
        Assert.Single(TakeErrors());
        Assert.Equal(1, value);
    }

    [Fact]
    public void TurnsTheShortestWayOrAsOftenAsTold()
    {
        var near = new SceneObject("near").Transform;
        var far = new SceneObject("far").Transform;
        near.LocalAngles = new(0, 0, 350);
        near.LocalRotateTo(new(0, 0, 20), 1).Eased(Ease.Linear);
        far.SpinTo(new(0, 0, 720), 1).Eased(Ease.Linear);
        World.Run(.25f);
        Assert.Equal(357.5f, near.LocalAngles.Z, 0);
        Assert.Equal(180, far.LocalAngles.Z, 0);
    }

    [Fact]
    public void PunchesAndShakesReturnAndLeaveOtherTweensAlone()
    {
        var it = new SceneObject("it").Transform;
        it.LocalMoveXTo(4, 1).Eased(Ease.Linear);
        World.Run(.5f);
        it.PunchScale(new(.1f), .4f);
        it.ShakePosition(new(0, .2f, 0), .4f);
        it.MoveBy(new(0, 0, 3), .4f);
        float most = 0;
        for (int i = 0; i < 24; i++)
        {
            World.Advance(1 / 60f);
            most = MathF.Max(most, MathF.Abs(it.LocalPosition.Y));
        }
        World.Run(.2f);
        Assert.InRange(most, .03f, .2f);
        Assert.True((it.LocalPosition - new Vector3(4, 0, 3)).Length() < 1e-4f, $"{it.LocalPosition}");
        Assert.True((it.LocalScale - Vector3.One).Length() < 1e-4f);
    }

    [Fact]
    public void EveryEaseRunsFromZeroToOne()
    {
        foreach (var ease in Enum.GetValues<Ease>())
            Assert.Equal((0f, 1f), (MathF.Round(ease.Evaluate(0), 3), MathF.Round(ease.Evaluate(1), 3)));
        Assert.Equal((Ease.OutSine, Ease.OutElastic, Ease.OutQuad.Evaluate(.3f)), ((Ease)3, (Ease)24, Ease.Default.Evaluate(.3f)));
        Assert.Equal(.7071f, Ease.OutSine.Evaluate(.5f), 3);
        Assert.True(Ease.OutElastic.Evaluate(.15f) > 1.2f && Ease.OutBack.Evaluate(.6f) > 1.05f);
    }
}
