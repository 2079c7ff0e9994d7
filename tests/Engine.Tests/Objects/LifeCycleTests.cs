namespace Engine.Tests.Objects;

public sealed class LifeCycleTests : WorldTest
{
    static readonly List<string> calls = [];

    public LifeCycleTests() => calls.Clear();

    class Witness : Component
    {
        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        protected override void OnPhysicsStep() => Note("step");
        protected override void OnFrame() => Note("frame");
        protected override void OnLateFrame() => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");

        void Note(string what) => calls.Add($"{Name}.{what}");
    }

    [CallOrder(-1)]
    sealed class Early : Witness;

    sealed class Faulty : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("by design");
    }

    static string TakeCalls()
    {
        string all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    [Fact]
    public void HooksComeInOrder()
    {
        var template = Template.Make("a", root =>
        {
            root.AddComponent<Witness>();
            new SceneObject("b", root.Transform).AddComponent<Witness>();
        });
        Assert.Equal("", TakeCalls());

        var copy = EngineObject.Instantiate(template, prepare: c => c.Transform.Children[0].SceneObject.Name = "b2");
        copy.Name = "a2";
        Assert.Equal("a(Clone).created b2.created a(Clone).enabled b2.enabled", TakeCalls());

        World.Advance(1 / 60f);
        Assert.Equal("a2.started b2.started a2.step b2.step a2.frame b2.frame a2.late b2.late", TakeCalls());

        EngineObject.Destroy(copy);
        Assert.True(copy != null);
        World.Advance(0);
        Assert.Equal("a2.frame b2.frame a2.late b2.late a2.disabled b2.disabled a2.destroyed b2.destroyed", TakeCalls());
        Assert.True(copy == null && copy.IsNullOrDestroyed());
    }

    [Fact]
    public void CallOrderGoesBeforeCreationOrder()
    {
        new SceneObject("old").AddComponent<Witness>();
        new SceneObject("new").AddComponent<Early>();
        World.Advance(0);
        Assert.EndsWith("new.frame old.frame new.late old.late", TakeCalls());
    }

    [Fact]
    public void AnExceptionIsLoggedAndOtherComponentsStillRun()
    {
        new SceneObject("bad").AddComponent<Faulty>();
        new SceneObject("good").AddComponent<Witness>();
        World.Advance(0);
        string[] errors = TakeErrors();
        Assert.Contains("good.frame", TakeCalls());
        Assert.Contains("by design", Assert.Single(errors));
        Assert.StartsWith("bad (Faulty)", errors[0]);
    }

    [Fact]
    public async Task ASceneIsUnloadedBeforeTheNextIsLoaded()
    {
        World.Scenes.Register("next", () => new SceneObject("fresh").AddComponent<Witness>());
        new SceneObject("stale").AddComponent<Witness>();
        var lasting = new SceneObject("lasting");
        lasting.AddComponent<Witness>();
        lasting.KeepAcrossScenes();
        calls.Clear();
        var loading = World.Scenes.Load("next");
        World.Advance(0);
        await loading;
        string all = TakeCalls();
        Assert.EndsWith("stale.disabled stale.destroyed fresh.created fresh.enabled", all);
        Assert.DoesNotContain("lasting.disabled", all);
    }
}
