using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;

namespace Showcases;

/// <summary>The characters in a row, playing all their states in turn below their silhouettes; vehicles drive by in front.</summary>
public sealed class RigsShowcase : Showcase
{
    const float Silhouettes = 2.95f, Line = -.35f, Road = -4.75f, Depth = .45f, RideSpeed = 1.1f, RoadHalfLength = 5;

    static readonly string[] everyone =
        ["Traveller", "PotKnight", "Sleepwalker", "Princess", "GoblinThief", "Goblin", "Shopkeeper", "PigBank"];

    static readonly (string Vehicle, string Rider)[] rides =
        [("Soapbox", "Traveller"), ("HighWheel", "PotKnight"), ("Kettle", "Sleepwalker")];

    public override void Build()
    {
        var lens = new Lens { Tilt = .30f, PlayDepth = 40, Horizon = -6.5f };
        var lighting = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.40f, .62f, -.68f)) };
        Diorama.AddCamera(lighting, Vector2.Zero, 6.95f, lens, light => light.ShadowSize = 17);
        new SceneObject("Set").Transform.Show("Ledges", BuildSet, Materials.Scenery, Materials.SceneryOrder, isStatic: true);

        foreach (float floor in new[] { Line, Silhouettes })
            new SceneObject("Floor").AddComponent<BoxCollider>(box =>
            {
                box.Size = new(20, 1, 4);
                box.Center = new(0, floor - .5f, 0);
            });

        var silhouette = new Material(Materials.Toy(0, 1));
        silhouette.SetVector("_Flat", Palette.Ink);
        for (int i = 0; i < everyone.Length; i++)
        {
            float x = (i - (everyone.Length - 1) / 2f) * .935f;
            var rehearsal = new SceneObject("Rehearsal").AddComponent<Rehearsal>();
            rehearsal.Add(Add(everyone[i], new(x, Line, Depth)));
            rehearsal.Add(Darken(Add(everyone[i], new(x, Silhouettes, Depth)), silhouette));
        }
        for (int i = 0; i < rides.Length; i++) AddRide(rides[i].Vehicle, rides[i].Rider, -2.45f + i * 2.36f);
    }

    static SceneObject Add(string name, Vector3 position) =>
        EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{name}")!, position, Quaternion.Identity);

    static SceneObject Darken(SceneObject actor, Material silhouette)
    {
        foreach (var renderer in actor.GetComponentsInChildren<MeshRenderer>(true))
        {
            renderer.Material = silhouette;
            renderer.CastsShadow = false;
        }
        var figure = actor.GetComponent<Figure>()!;
        figure.FaceFollowsClips = false;
        figure.Eyes.Enabled = false;
        figure.Mouth.Enabled = false;
        return actor;
    }

    static void AddRide(string vehicle, string rider, float x)
    {
        var ride = Add(vehicle, new(x, Road, Depth));
        ride.Transform.LocalScale = new(1.38f);
        ride.AddComponent<Drifting>(drift =>
        {
            drift.Speed = RideSpeed;
            drift.From = -RoadHalfLength;
            drift.To = RoadHalfLength;
        });
        ride.GetComponent<Animator>()!.Play("Movement");
        var hero = EngineObject.Instantiate(Assets.Load<SceneObject>($"Rigs/{rider}")!, ride.GetComponent<Vehicle>()!.Seat);
        hero.GetComponent<Animator>()!.Controller = Assets.Load<AnimatorController>("Animation/HeroRiding");
    }

    /// <summary>A board for the silhouettes, and two ledges of ground.</summary>
    static void BuildSet(MeshBuilder set)
    {
        foreach (float x in new[] { -2.9f, 2.9f }) set.Paint(Palette.WoodDark).Box(.26f, 4.6f, .2f, .06f, new(x, Line + 1.6f, -1.7f));
        set.Paint(Palette.Wood).Box(7.72f, 2.62f, .16f, .12f, new(0, Silhouettes + .42f, -1.58f));
        set.Paint(Palette.Mix(Palette.Horizon, Palette.Cream, .5f)).Box(7.45f, 2.35f, .2f, .1f, new(0, Silhouettes + .42f, -1.5f));
        Diorama.AddLedge(set, Line, -.75f);
        Diorama.AddLedge(set, Road, -2.6f);
    }

    /// <summary>Lets an actor and his silhouette act one state after the other. One that falls respawns after a while.</summary>
    sealed class Rehearsal : Component
    {
        const float Rest = 2.5f;

        readonly List<Animator> actors = [];
        int next = GameRandom.Range(0, 20);
        float wait;

        public void Add(SceneObject actor)
        {
            var animator = actor.GetComponent<Animator>()!;
            actors.Add(animator);
            animator.EventFired += happened =>
            {
                if (!happened.IsCall || !animator.State!.Name.StartsWith("Fall") || animator.Controller!.Find("Respawn") == null) return;
                animator.GetComponent<Ragdoll>()!.GoLimp();
            };
        }

        protected override void OnCreated() => wait = GameRandom.Range(1f, 4f);

        protected override void OnFrame()
        {
            wait -= Time.Delta;
            if (wait > 0) return;
            var states = actors[0].Controller!.States;
            var state = states[++next % states.Count];
            foreach (var actor in actors)
            {
                if (actor.GetComponent<Ragdoll>() is { IsLimp: true } doll)
                {
                    doll.Recover();
                    state = actor.Controller!.Find("Respawn")!;
                }
                actor.Play(state.Name, .2f);
            }
            wait = state.Clip.Length * (state.Clip.Loops ? 2 : 1) + (state.Name.StartsWith("Fall") ? Rest : .3f);
        }
    }
}
