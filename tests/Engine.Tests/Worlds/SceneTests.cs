namespace Engine.Tests;

public sealed class SceneTests : WorldTest
{
    static readonly List<string> calls = [];

    public SceneTests() => calls.Clear();

    /// <summary>Recreates itself when it is destroyed, as a singleton may.</summary>
    sealed class Phoenix : Component
    {
        protected override void OnCreated() => calls.Add($"{Name} created");

        protected override void OnDestroyed()
        {
            calls.Add($"{Name} destroyed");
            new SceneObject(Name + "'").AddComponent<Phoenix>();
        }
    }

    [Fact]
    public void ObjectsCreatedDuringAnUnloadStartInTheNextScene()
    {
        World.Scenes.Register("next", () => new SceneObject("next").AddComponent<Phoenix>());
        new SceneObject("a").AddComponent<Phoenix>();
        new SceneObject("b").AddComponent<Phoenix>();
        var loading = World.Scenes.Load("next");
        Play();
        Assert.True(loading.IsCompletedSuccessfully);
        Assert.Equal(["a created", "b created", "b destroyed", "a destroyed", "b' created", "a' created", "next created"], calls);
        Assert.Equal(3, World.Scenes.FindAll<Phoenix>().Count);
    }

    [Fact]
    public void AdditiveScenesStandBesideTheFirst()
    {
        World.Scenes.Register("more", () => new SceneObject("more"));
        World.Scenes.Register("faulty", () => throw new InvalidOperationException("by design"));
        var first = new SceneObject("first");
        World.Scenes.Load("more", additive: true);
        Play();
        Assert.True(World.Scenes.Find("more")!.Scene!.IsLoaded);
        Assert.NotEqual(first.Scene, World.Scenes.Find("more")!.Scene);
        Assert.Equal(first.Scene, new SceneObject("second").Scene);

        World.Scenes.Load("faulty");
        Play();
        Assert.Contains("by design", Assert.Single(TakeErrors()));
        Assert.True(first == null && World.Scenes.Find("more") == null);
    }
}
