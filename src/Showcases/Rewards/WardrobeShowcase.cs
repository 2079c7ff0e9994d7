using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;

namespace Showcases;

/// <summary>All skins play the same clips in turn, and at last fall over; below, all transports go by with riders.</summary>
public sealed class WardrobeShowcase : Showcase
{
    const float Depth = .45f, RideSize = 1.05f, RideSpeed = .9f, RoadHalfLength = 3.9f;

    static readonly float[] ledges = [3.9f, 1.1f, -2.3f, -5.7f];

    static readonly string[] skins =
    [
        "Traveller", "PotKnight", "Sleepwalker", "Beaver", "Pessimist", "Optimist",
        "ConeWizard", "Chicken", "Sunflower", "Clockwork", "Captain", "SharkSnack",
    ];

    static readonly (string Vehicle, int Rider)[] rides =
        [("Soapbox", 3), ("HighWheel", 5), ("Kettle", 9), ("Boots", 7), ("Frog", 10), ("Carpet", 6), ("Cloud", 8), ("Bath", 4)];

    static readonly string[] acts = ["Idle", "Win", "Walk", "ScaredBig", "DanceChest2", "Fall1"];

    public override void Build()
    {
        var lens = new Lens { Tilt = .30f, PlayDepth = 40, Horizon = -6.5f };
        Diorama.AddCamera(LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.40f, .62f, -.68f)) }, default, 6.95f, lens,
            light => light.ShadowSize = 17);
        var set = new SceneObject("Set").Transform;
        set.Show("Ledges", BuildLedges, Materials.Scenery, Materials.SceneryOrder, shadow: false, isStatic: true);
        foreach (float floor in ledges)
            new SceneObject("Floor").AddComponent<BoxCollider>(box =>
            {
                box.Size = new(20, .4f, 4);
                box.Center = new(0, floor - .2f, 0);
            });

        var cycler = set.AddComponent<ClipCycler>();
        for (int i = 0; i < skins.Length; i++)
            cycler.Actors.Add(Diorama.AddActor(skins[i], new((i % 6 - 2.5f) * 1.25f, ledges[i / 6], Depth), 0, 1.05f));
        for (int i = 0; i < rides.Length; i++)
        {
            var ride = Diorama.AddActor(rides[i].Vehicle, new(i % 4 * 1.95f - 3.5f, ledges[2 + i / 4], Depth), 0, RideSize, "Movement");
            ride.AddComponent<Drifting>(drift =>
            {
                drift.Speed = RideSpeed;
                drift.From = -RoadHalfLength;
                drift.To = RoadHalfLength;
            });
            var seat = ride.GetComponent<Vehicle>()!.Seat;
            var rider = EngineObject.Instantiate(Assets.Load<Animator>($"Rigs/{skins[rides[i].Rider]}")!, seat);
            if (ride.GetComponent<Footwear>() != null) rider.Play("Walk");
            else rider.Controller = Assets.Load<AnimatorController>("Animation/HeroRiding");
        }
    }

    static void BuildLedges(MeshBuilder set)
    {
        foreach (float y in ledges)
            set.Paint(Palette.GrassLight).Box(12, .2f, 2, .08f, new(0, y - .1f, -.6f)).Paint(Palette.Rock)
                .Box(12, .3f, 1.8f, .05f, new(0, y - .3f, -.6f));
    }

    sealed class ClipCycler : Component
    {
        public readonly List<Animator> Actors = [];

        int act;
        float wait = 1;

        protected override void OnFrame()
        {
            wait -= Time.Delta;
            if (wait > 0) return;
            act = (act + 1) % (acts.Length + 1);
            wait = act == acts.Length - 1 ? 1 : 2;
            foreach (var actor in Actors)
            {
                var ragdoll = actor.GetComponent<Ragdoll>()!;
                if (ragdoll.IsLimp) ragdoll.Recover();
                if (act < acts.Length) actor.Play(acts[act], .2f);
                else ragdoll.GoLimp();
            }
        }
    }
}
