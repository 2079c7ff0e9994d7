/*
 * Builds four particle templates and registers each under its id constant; each callback fills the
 * root it is given with child objects. The particle children come from Add, which sets shared
 * defaults and then runs the child's own settings, while the rings of WaterSplash are sprites
 * moved by an Animator. Dust loops, and its MovingDustEffect switches the emission on and off; the
 * other three throw bursts within the first tenth of a second. HeroEffectsContent calls Register
 * and copies Spawn into its own template, and LevelChainContent loads the two splashes by their
 * ids.
 */
using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>The templates of the actors' particle effects: dust, spawn puffs and splashes.</summary>
static class ActorEffects
{
    public const string Dust = "effects/Dust", Spawn = "effects/Spawn", WaterSplash = "effects/WaterSplash";
    public const string CloudSplash = "effects/CloudSplash";

    static readonly PerWorld<MeshShape> star = new(() => new(Treasure.Star));

    public static MeshShape Star => star.Value;

    public static void Register()
    {
        Assets.Register(Dust, root =>
        {
            root.AddComponent<MovingDustEffect>();
            Add(root, "Puffs", dust =>
            {
                // The puffs start .42 to the negative x side of the root and just above its
                // origin, so the root's facing decides where the trail lies.
                dust.Transform.LocalPosition = new(-.42f, .05f, 0);
                dust.IsLooping = true;
                // At 11 puffs a second that live .35 to .7 s, about six are alive at once. Raising
                // the rate or the lifetime thickens the trail in proportion.
                dust.Rate = 11;
                dust.Lifetime = (.35f, .7f);
                dust.Size = (.14f, .34f);
                dust.Shape = EmitterShape.Cone;
                dust.ShapeSize = new(.08f, 0, 0);
                dust.Angle = 50;
                dust.Speed = (.2f, .6f);
                dust.Drag = .9f;
                dust.StartColor = Palette.Mix(Palette.Sand, Palette.Cream, .5f).WithAlpha(.55f);
                dust.SizeOverLifetime = Curve.Line(0, .5f, 1, 1.3f);
            });
        });
        Assets.Register(Spawn, root =>
        {
            Add(root, "Puff", puff =>
            {
                puff.Mesh = new(static mesh => mesh.Paint(Palette.Cream).Lump(default, new(.5f), 3, .12f), "Puff");
                puff.Material = Materials.Toy(1.6f, .45f);
                puff.Bursts = [new(0, 11)];
                puff.Lifetime = (.3f, .65f);
                puff.Size = (.3f, .8f);
                puff.Shape = EmitterShape.Sphere;
                puff.ShapeSize = new(.35f, 0, 0);
                puff.Speed = (1, 2.8f);
                puff.Drag = .95f;
                // Keys are pairs of life share and size factor. A puff of size .8 that lives .6 s
                // starts at .4, reaches .8 after .15 s and shrinks to .04, so it doesn't pop out
                // of view at the end.
                puff.SizeOverLifetime = new(new CurveKey(0, .5f), new(.25f, 1), new(1, .05f));
                puff.Spin = (-120, 120);
                puff.Transform.LocalPosition = new(0, .7f, 0);
            });
            // Large enough to hide a cart from the first frame on, so that it doesn't visibly vanish.
            Add(root, "Cloud", cloud =>
            {
                cloud.Mesh = new(static mesh => mesh.Paint(Palette.Cream).Ball(default, new(.5f)), "Cloud");
                cloud.Material = Materials.Toy(1.6f, .15f);
                cloud.Bursts = [new(0, 20)];
                cloud.Lifetime = (.6f, 1);
                cloud.Size = (.55f, .9f);
                cloud.Shape = EmitterShape.Box;
                cloud.ShapeSize = new(1.4f, .5f, .5f);
                cloud.Speed = (.2f, .7f);
                // The cloud opens at 80% of its size and still has 85% at half its life. With the
                // shortest life of .6 s, it therefore covers well for .3 s before it shrinks.
                cloud.SizeOverLifetime = new(new CurveKey(0, .8f), new(.2f, 1), new(.5f, .85f), new(1, .02f));
                cloud.Transform.LocalPosition = new(0, .4f, -.3f);
            });
            Add(root, "Sparks", sparks =>
            {
                // The sparks come .05 s after the puff and the cloud, which both burst at 0, and
                // with speeds up to 3.5 they fly out of them.
                sparks.Bursts = [new(.05f, 9)];
                sparks.Lifetime = (.5f, .9f);
                sparks.Size = (.9f, 1.8f);
                sparks.Spin = (-300, 300);
                sparks.Shape = EmitterShape.Sphere;
                sparks.ShapeSize = new(.2f, 0, 0);
                sparks.Speed = (1.5f, 3.5f);
                sparks.Gravity = new(0, -4, 0);
                sparks.Mesh = Star;
                sparks.Material = Materials.Toy();
                sparks.Transform.LocalPosition = new(0, .7f, 0);
            });
        });
        Assets.Register(CloudSplash, root => Add(root, "Puffs", puffs =>
        {
            puffs.Mesh = new(static mesh => mesh.Paint(Palette.Foam).Ball(default, new(.5f)), "Puff");
            puffs.Material = Materials.Toy(0, .65f);
            // Two bursts, 15 puffs in all; the second follows after .08 s, so the splash swells
            // instead of appearing in one piece.
            puffs.Bursts = [new(0, 9), new(.08f, 6)];
            puffs.Lifetime = (.6f, 1.1f);
            puffs.Size = (.45f, 1);
            puffs.Shape = EmitterShape.Cone;
            puffs.ShapeSize = new(.45f, 0, 0);
            puffs.Angle = 38;
            puffs.Speed = (2, 5);
            puffs.Drag = .95f;
            puffs.SizeOverLifetime = new(new CurveKey(0, .5f), new(.25f, 1), new(1, .05f));
        }));
        Assets.Register(WaterSplash, root =>
        {
            // A crown of water, and drops that fly on from it.
            Add(root, "Crown", crown =>
            {
                crown.Mesh = new(static mesh => mesh.Paint(Palette.Lighter(Palette.Water, .45f), .6f)
                    .Lump(default, new(.5f, .8f, .5f), 2, .06f), "Water");
                crown.Material = Materials.Toy(1.4f, .35f);
                crown.Bursts = [new(0, 12), new(.08f, 8)];
                crown.Lifetime = (.45f, .85f);
                crown.Size = (.16f, .42f);
                crown.Shape = EmitterShape.Cone;
                crown.ShapeSize = new(.35f, 0, 0);
                crown.Angle = 26;
                crown.Speed = (3, 6.5f);
                // The pull is the same as for the drops below, so both parts fall alike. A piece
                // thrown straight up at 6.5 reaches its top after 6.5 / 13 = .5 s, about 1.6 units
                // up.
                crown.Gravity = new(0, -13, 0);
                crown.SizeOverLifetime = new(new CurveKey(0, 1), new(.6f, .8f), new(1, .1f));
            });
            Add(root, "Drops", drops =>
            {
                drops.Bursts = [new(0, 26)];
                // A drop thrown straight up at 8 would need 2 * 8 / 13 = 1.23 s to come back down,
                // longer than its life of at most .85 s, so the fastest ones end in the air.
                drops.Lifetime = (.45f, .85f);
                drops.Size = (.06f, .15f);
                drops.Stretch = .05f;
                drops.Shape = EmitterShape.Cone;
                drops.ShapeSize = new(.25f, 0, 0);
                drops.Angle = 34;
                drops.Speed = (4, 8);
                drops.Gravity = new(0, -13, 0);
                drops.Texture = Dots.Disc;
                drops.StartColor = Palette.Foam;
            });
            var ripples = new SceneObject("Ripples", root.Transform);
            // Flat on the water and depth-tested, so that a bank hides them; narrow enough for the canyon's river.
            ripples.Transform.LocalPosition = new(0, .03f, 0);
            // The quarter turn about x lays the upright sprites flat. The scale below then
            // squeezes their local y, which now runs along the depth of the scene, to 65%.
            ripples.Transform.LocalAngles = new(-90, 0, 0);
            ripples.Transform.LocalScale = new(1, .65f, 1);
            // Both rings share this one material, so a change to it shows on both.
            var material = new Material(Material.Of(Dots.Ring)) { IsDepthTested = true };
            foreach (string name in new[] { "Ring1", "Ring2" })
                new SceneObject(name, ripples.Transform).AddComponent<SpriteRenderer>(ring =>
                {
                    // Half the texture's width makes one unit, so the ring is 2 units wide at any
                    // resolution: 128 pixels at 64 per unit. Its radius at scale 1 is thus 1, and
                    // an animated scale reads as a radius.
                    ring.Sprite = new(Dots.Ring) { PixelsPerUnit = Dots.Ring.Width / 2f };
                    ring.Material = material;
                    ring.Color = Palette.Foam;
                    ring.SortingOrder = Materials.SignalOrder;
                });
            ripples.AddComponent<Animator>(player => player.Controller = Assets.Load<AnimatorController>("Animation/Splash"));
        });
    }

    /// <summary>
    /// Adds a child with a particle system to the root. The settings run after the defaults, so
    /// they can override the duration and the sorting order, and they may move the child, which
    /// otherwise stays at the root's origin.
    /// </summary>
    static void Add(SceneObject root, string name, Action<Particles> settings) =>
        new SceneObject(name, root.Transform).AddComponent<Particles>(effect =>
    {
        effect.Duration = 1;
        effect.SortingOrder = Materials.GlowOrder;
        settings(effect);
    });
}
