using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Modules.UiKit;

namespace Metagame.Advertising;

/// <summary>The sets of the spots: floating islands about four units wide, with their ground at height 0.</summary>
static class SpotSets
{
    const float IslandRadius = 2.05f;

    public static SceneObject Build(Spot spot)
    {
        var set = new SceneObject(spot.Name);
        spot.BuildSet(set.Transform);
        Booth.DrawAboveScreen(set);
        foreach (var renderable in set.GetComponentsInChildren<Renderable>(includeInactive: true))
            renderable.SortingOrder += SpotView.SortingOrder;
        foreach (var actor in set.GetComponentsInChildren<Animator>(includeInactive: true)) actor.IsUnscaled = true;
        set.AddComponent<Skeleton>(skeleton =>
        {
            skeleton.Clips = Assets.Load<ClipSet>($"Animation/Spots/{spot.Name}");
            skeleton.IsUnscaled = true;
        });
        return set;
    }

    public static void Planks(Transform set)
    {
        const float bank = 1.62f, plank = .7f;
        AddIsland(set, -bank, .66f);
        AddIsland(set, bank, .66f);
        AddProp(set, "Tree", new(bank + .2f, 0, .4f), static mesh => Nature.Pine(mesh, default, 1.7f, 2));
        for (int i = 1; i <= 3; i++)
        {
            int seed = i;
            AddProp(set, $"Plank{i}", new((i - 2) * plank, 0, 0), mesh => Blocks.Plank(mesh, new(-plank / 2, 0), new(plank / 2, 0), seed));
        }
        AddActor(set, "Beaver", "Beaver", -bank, 18);
    }

    public static void Airline(Transform set)
    {
        AddMeadow(set);
        AddActor(set, "Pilot", "Optimist", -1.3f, 16);
        AddActor(set, "Goblin", "GoblinThief", .15f, -10);
        AddProp(set, "Balloons", new(.15f, .75f, .3f), static mesh =>
        {
            Blocks.Balloon(mesh, default, .7f, Palette.Gold, -.38f);
            Blocks.Balloon(mesh, default, .95f, Palette.Coat, 0);
            Blocks.Balloon(mesh, default, .7f, Palette.Go, .38f);
        });
    }

    public static void Bank(Transform set)
    {
        AddMeadow(set);
        AddProp(set, "Gold", new(1.05f, 0, 0), static mesh => Treasure.Heap(mesh, default, 1.1f, .8f, .5f));
        AddActor(set, "Goblin", "GoblinThief", -1.4f, 24);
        AddActor(set, "Pig", "PigBank", 0, -8, 1.45f).LocalPosition += new Vector3(0, 0, -.25f);
    }

    public static void Kettle(Transform set)
    {
        AddMeadow(set);
        AddProp(set, "Tree", new(1.5f, 0, 0), static mesh => Nature.Tree(mesh, default, 1.75f, 4));
        AddRider(AddActor(set, "Kettle", "Kettle", -1.1f, 0, 1.25f), "Sleepwalker");
    }

    public static void Taxi(Transform set)
    {
        AddMeadow(set);
        AddActor(set, "Princess", "Princess", 1.15f, -18);
        AddRider(AddActor(set, "Frog", "Frog", -1.2f, 0, 1.15f), "PotKnight");
    }

    static void AddMeadow(Transform set)
    {
        AddIsland(set, 0, IslandRadius);
        AddProp(set, "Plants", default, static mesh =>
        {
            Nature.Pine(mesh, new(-1.45f, 0, -1.1f), 1.5f, 1);
            Nature.Bush(mesh, new(-.6f, 0, -1.6f), .5f, 2);
            Nature.Bush(mesh, new(1.2f, 0, -1.35f), .42f, 3);
            Nature.Mushroom(mesh, new(-1.05f, 0, 1.35f), .9f);
            Nature.Flower(mesh, new(.75f, 0, 1.6f), Palette.Cream);
            Nature.Flower(mesh, new(1.1f, 0, 1.35f), Palette.Gold);
        });
    }

    static void AddIsland(Transform set, float x, float radius) => AddProp(set, "Island", new(x, 0, 0), mesh =>
    {
        mesh.Paint(Palette.Rock).Lathe(9, false, new(0, -1.35f), new(radius * .45f, -1.1f), new(radius * .85f, -.6f), new(radius, -.18f));
        mesh.Paint(Palette.GrassLight).Lathe(28, true, new(0, -.22f), new(radius, -.22f), new(radius + .06f, -.11f), new(radius, -.01f),
            new(radius - .1f, 0), new(0, 0));
    });

    static void AddProp(Transform set, string name, Vector3 position, Action<MeshBuilder> build)
    {
        var prop = new SceneObject(name, set).Transform;
        prop.LocalPosition = position;
        prop.Show("Shape", build, Materials.Toy());
    }

    /// <summary>Instantiates a rig; the yaw turns it from the viewer to the right, in degrees.</summary>
    static Transform AddActor(Transform parent, string name, string rigName, float x, float yaw, float size = 1.15f)
    {
        var actor = EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{rigName}")!, parent).Transform;
        actor.Name = name;
        actor.LocalPosition = new(x, 0, 0);
        actor.LocalAngles = new(0, -yaw, 0);
        actor.LocalScale = new(size);
        return actor;
    }

    static void AddRider(Transform vehicle, string rigName) => AddActor(vehicle.GetComponent<Vehicle>()!.Seat, "Rider", rigName, 0, 0, 1)
        .GetComponent<Animator>()!.Controller = Assets.Load<AnimatorController>("Animation/HeroRiding");
}
