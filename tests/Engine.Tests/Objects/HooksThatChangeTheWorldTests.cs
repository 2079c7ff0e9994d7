namespace Engine.Tests;

/// <summary>Any hook may add, move, switch off or destroy anything.</summary>
public sealed class HooksThatChangeTheWorldTests : WorldTest
{
    /// <summary>Counts its calls, and does something to the world in one of them.</summary>
    sealed class Actor : Component
    {
        public Hook When;
        public Action<Actor>? Act;
        public readonly List<Hook> Calls = [];

        protected override void OnCreated() => Note(Hook.Created);
        protected override void OnEnabled() => Note(Hook.Enabled);
        protected override void OnStarted() => Note(Hook.Started);
        protected override void OnPhysicsStep() => Note(Hook.Step);
        protected override void OnFrame() => Note(Hook.Frame);
        protected override void OnLateFrame() => Note(Hook.Late);
        protected override void OnDisabled() => Note(Hook.Disabled);
        protected override void OnDestroyed() => Note(Hook.Destroyed);

        void Note(Hook hook)
        {
            Calls.Add(hook);
            if (hook != When || Act is not { } act) return;
            Act = null;
            act(this);
        }
    }

    public enum Hook { Created, Enabled, Started, Step, Frame, Late, Disabled, Destroyed }

    static Actor Make(string name, Transform? parent = null, Hook when = Hook.Created, Action<Actor>? act = null) =>
        new SceneObject(name, parent).AddComponent<Actor>(actor =>
        {
            actor.When = when;
            actor.Act = act;
        });

    public static TheoryData<Hook> Hooks => [.. Enum.GetValues<Hook>()];

    [Theory]
    [MemberData(nameof(Hooks))]
    public void OtherComponentsKeepTheirHookOrder(Hook hook)
    {
        var holder = new SceneObject("holder");
        var before = Make("before", holder.Transform);
        Actor? child = null, sibling = null;
        var actor = Make("actor", holder.Transform, hook, self =>
        {
            sibling = self.AddComponent<Actor>();
            child = Make("child", self.Transform);
            before.SceneObject.SetActive(false);
            EngineObject.Destroy(before.SceneObject);
            self.Transform.SetParent(null);
            self.SceneObject.SetActive(false);
            self.SceneObject.SetActive(true);
            self.Enabled = false;
        });
        var after = Make("after", holder.Transform);
        Play();
        if (hook is Hook.Disabled or Hook.Destroyed) EngineObject.Destroy(actor.SceneObject);
        Play(.05f);

        Assert.NotNull(child);
        Assert.True(before.IsNullOrDestroyed());
        Assert.Equal(Hook.Destroyed, before.Calls[^1]);
        Assert.Equal(Hook.Late, after.Calls[^1]);
        foreach (var one in new[] { before, actor, child, sibling!, after }) AssertSound(one);
        Assert.Equal(hook is Hook.Disabled or Hook.Destroyed, actor == null);
    }

    /// <summary>Asserts that no hook runs before creation, after destruction, or while disabled.</summary>
    static void AssertSound(Actor actor)
    {
        bool isOn = false, hasStarted = false;
        for (int i = 0; i < actor.Calls.Count; i++)
        {
            var call = actor.Calls[i];
            Assert.Equal(i == 0, call == Hook.Created);
            if (call == Hook.Enabled) Assert.False(isOn);
            if (call is Hook.Disabled or Hook.Started or Hook.Step or Hook.Frame or Hook.Late) Assert.True(isOn);
            if (call is Hook.Step or Hook.Frame or Hook.Late) Assert.True(hasStarted);
            if (call == Hook.Destroyed) Assert.True(!isOn && i == actor.Calls.Count - 1);
            isOn = call is not (Hook.Created or Hook.Disabled) && (isOn || call == Hook.Enabled);
            hasStarted |= call == Hook.Started;
        }
    }

    [Fact]
    public void ReparentedChildrenSurviveTheirParentsDestruction()
    {
        var parent = Make("pool", null, Hook.Destroyed, self => self.Transform.Find("kept")!.SetParent(null));
        var kept = Make("kept", parent.Transform);
        var lost = Make("lost", parent.Transform);
        Play();
        EngineObject.Destroy(parent.SceneObject);
        Play();
        Play();
        Assert.True(parent == null && lost == null && kept != null);
        Assert.Equal(Hook.Late, kept.Calls[^1]);
        AssertSound(kept);
    }

    [Fact]
    public void ADestroyedParentCountsAsNull()
    {
        var parent = new SceneObject("parent");
        EngineObject.Destroy(parent);
        Play();
        var child = new SceneObject("child", parent.Transform);
        child.Transform.SetParent(parent.Transform);
        Assert.True(child.IsActive && child.Transform.Parent == null);
    }
}
