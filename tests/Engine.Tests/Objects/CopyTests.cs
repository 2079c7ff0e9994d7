using Engine.Rendering;

namespace Engine.Tests;

public sealed class CopyTests : WorldTest
{
    [Authored]
    sealed class Seat
    {
        public Part? Rider;
        public List<string> Names = [];
    }

    sealed class Shared
    {
        public int Value;
    }

    readonly record struct Link(Part? Other, float Weight);

    class Base : Component
    {
        [Authored] int hidden;

        public int Hidden { get => hidden; set => hidden = value; }
    }

    sealed class Part : Base
    {
        [Authored] public Part? Friend;
        [Authored] public SceneObject? Thing { get; set; }
        [Authored] public List<Transform> Places = [];
        [Authored] public Dictionary<string, Part> ByName = [];
        [Authored] public HashSet<Part> Crowd = [];
        [Authored] public Link[] Links = [];
        [Authored] public Seat Seat = new();
        [Authored] public Shared Shared = new();
        public int Counted;
    }

    static SceneObject Build(SceneObject root, Part outside)
    {
        var part = root.AddComponent<Part>();
        var child = new SceneObject("child", root.Transform);
        var other = child.AddComponent<Part>(it => it.Enabled = false);
        child.SetActive(false);
        part.Hidden = 3;
        part.Counted = 4;
        part.Friend = other;
        other.Friend = outside;
        part.Thing = child;
        part.Places = [root.Transform, child.Transform];
        part.ByName["other"] = other;
        part.Crowd.Add(other);
        part.Links = [new(other, 2), new(outside, 3)];
        part.Seat.Rider = other;
        part.Seat.Names.Add("one");
        return root;
    }

    sealed class Plan : SettingsAsset
    {
        public int Number = 1;
        public List<string> Steps = ["one"];
    }

    [Fact]
    public void AssetsGetCopiesThatChangeOnTheirOwn()
    {
        var plan = new Plan { Name = "Plan" };
        var copy = EngineObject.Instantiate(plan, prepare: it => it.Number = 2);
        copy.Steps.Add("two");
        Assert.Equal((1, 1, 2, 2), (plan.Number, plan.Steps.Count, copy.Number, copy.Steps.Count));
        Assert.NotEqual(plan.InstanceId, copy.InstanceId);

        var texture = new Texture(1, 1, [1, 2, 3, 4]);
        EngineObject.Instantiate(texture).Pixels[0] = 9;
        Assert.Equal(1, texture.Pixels[0]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ReferencesInsidePointIntoTheCopy(bool isTemplate)
    {
        var outside = new SceneObject("outside").AddComponent<Part>();
        var original = isTemplate ? Template.Make("root", root => Build(root, outside)) : Build(new SceneObject("root"), outside);
        var first = original.GetComponent<Part>()!;
        var copy = EngineObject.Instantiate(first);
        var child = copy.Transform.Children[0].SceneObject;
        var other = copy.Transform.Children[0].SceneObject.GetComponent<Part>()!;

        Assert.Equal((3, 0), (copy.Hidden, copy.Counted));
        Assert.True(other != first.Friend && !other.Enabled && !child.ActiveSelf);
        Assert.Same(other, copy.Friend);
        Assert.Same(outside, other.Friend);
        Assert.Same(child, copy.Thing);
        Assert.Equal([copy.Transform, child.Transform], copy.Places);
        Assert.Same(other, copy.ByName["other"]);
        Assert.Same(other, Assert.Single(copy.Crowd));
        Assert.Equal([new(other, 2), new(outside, 3)], copy.Links);
        Assert.Same(other, copy.Seat.Rider);
        Assert.Same(first.Shared, copy.Shared);

        copy.Seat.Names.Add("two");
        copy.Places.Clear();
        Assert.Single(first.Seat.Names);
        Assert.Equal(2, first.Places.Count);
    }
}
