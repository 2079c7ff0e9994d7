/*
 * Registers four particle effects under the string keys declared here. Each registration pairs a
 * key with a builder that fills the root object it is given. The builders create their particle
 * children through Add, which sets shared defaults first and then runs the effect's own settings.
 * The water splash also builds two ring sprites, moved by an animator instead of particles.
 */
using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>Dust, puffs and splashes.</summary>
static class ActorEffects
{
    public const string Dust = "effects/Dust", Spawn = "effects/Spawn", WaterSplash = "effects/WaterSplash";
    public const string CloudSplash = "effects/CloudSplash";

    /// <summary>
    /// Star asks this holder on each read, so users should go through the property and not keep the
    /// mesh in a static of their own.
    /// </summary>
    static readonly PerWorld<MeshShape> star = new(() => new(Treasure.Star));

    public static MeshShape Star => star.Value;

    public static void Register()
    {
        // The only looping effect here: it emits at a steady rate, where the others set bursts. At
        // a rate of 11 per second and lifetimes of .35 to .7 seconds, roughly 4 to 8 puffs exist
        // at once.
        Assets.Register(Dust, root =>
        {
            root.AddComponent<MovingDustEffect>();
            Add(root, "Puffs", dust =>
            {
                // Puts the source behind the root's origin along x and just above its base.
                dust.Transform.LocalPosition = new(-.42f, .05f, 0);
                (dust.IsLooping, dust.Rate, dust.Lifetime, dust.Size) = (true, 11, (.35f, .7f), (.14f, .34f));
                (dust.Source, dust.SourceSize, dust.Angle, dust.Speed, dust.Drag) =
                    (ParticleSource.Cone, new(.08f, 0, 0), 50, (.2f, .6f), .9f);
                (dust.StartColor, dust.Growth) =
                    (Palette.Mix(Palette.Sand, Palette.Cream, .5f).WithAlpha(.55f), Curve.Line(0, .5f, 1, 1.3f));
            });
        });
        // Two layers around one centre: a burst of 11 soft puffs at once, then 9 stars .05 seconds
        // later, which fly faster and outlive most of the puffs.
        Assets.Register(Spawn, root =>
        {
            Add(root, "Puff", puff =>
            {
                (puff.Mesh, puff.Material) =
                    (new(static mesh => mesh.Paint(Palette.Cream).Lump(default, new(.5f), 3, .12f), "Puff"), Materials.Toy(1.6f, .45f));
                (puff.Bursts, puff.Lifetime, puff.Size) = ([new(0, 11)], (.3f, .65f), (.3f, .8f));
                (puff.Source, puff.SourceSize, puff.Speed, puff.Drag) = (ParticleSource.Ball, new(.35f, 0, 0), (1, 2.8f), .95f);
                (puff.Growth, puff.Spin) = (new(new CurveKey(0, .5f), new(.25f, 1), new(1, .05f)), (-120, 120));
                // The same height as the sparks below; move both together or the layers come
                // apart.
                puff.Transform.LocalPosition = new(0, .7f, 0);
            });
            Add(root, "Sparks", sparks =>
            {
                (sparks.Bursts, sparks.Lifetime, sparks.Size, sparks.Spin) = ([new(.05f, 9)], (.5f, .9f), (.9f, 1.8f), (-300, 300));
                (sparks.Source, sparks.SourceSize, sparks.Speed, sparks.Gravity) =
                    (ParticleSource.Ball, new(.2f, 0, 0), (1.5f, 3.5f), new(0, -4, 0));
                (sparks.Mesh, sparks.Material, sparks.Transform.LocalPosition) = (Star, Materials.Toy(), new(0, .7f, 0));
            });
        });
        // A single layer of 15 puffs, 9 at the start and 6 more after .08 seconds. The growth
        // curve swells from .5 to 1 in the first quarter and then shrinks to .05, so a puff
        // dwindles and does not vanish at full size.
        Assets.Register(CloudSplash, root => Add(root, "Puffs", puffs =>
        {
            puffs.Mesh = new(static mesh => mesh.Paint(Palette.Foam).Ball(default, new(.5f)), "Puff");
            puffs.Material = Materials.Toy(0, .65f);
            puffs.Bursts = [new(0, 9), new(.08f, 6)];
            puffs.Lifetime = (.6f, 1.1f);
            puffs.Size = (.45f, 1);
            puffs.Source = ParticleSource.Cone;
            puffs.SourceSize = new(.45f, 0, 0);
            puffs.Angle = 38;
            puffs.Speed = (2, 5);
            puffs.Drag = .95f;
            puffs.Growth = new(new CurveKey(0, .5f), new(.25f, 1), new(1, .05f));
        }));
        Assets.Register(WaterSplash, root =>
        {
            // A crown of water, and drops that fly on from it.
            Add(root, "Crown", crown =>
            {
                (crown.Mesh, crown.Material) =
                    (new(static mesh => mesh.Paint(Palette.Lighter(Palette.Water, .45f), .6f).Lump(default, new(.5f, .8f, .5f), 2, .06f),
                    "Water"), Materials.Toy(1.4f, .35f));
                (crown.Bursts, crown.Lifetime, crown.Size) = ([new(0, 12), new(.08f, 8)], (.45f, .85f), (.16f, .42f));
                (crown.Source, crown.SourceSize, crown.Angle, crown.Speed) = (ParticleSource.Cone, new(.35f, 0, 0), 26, (3, 6.5f));
                (crown.Gravity, crown.Growth) = (new(0, -13, 0), new(new CurveKey(0, 1), new(.6f, .8f), new(1, .1f)));
            });
            // Drops share the crown's downward pull of 13 but start faster, at 4 to 8 against 3 to
            // 6.5, and in a wider cone, which carries them out beyond it.
            Add(root, "Drops", drops =>
            {
                (drops.Bursts, drops.Lifetime, drops.Size, drops.Stretch) = ([new(0, 26)], (.45f, .85f), (.06f, .15f), .05f);
                (drops.Source, drops.SourceSize, drops.Angle, drops.Speed) = (ParticleSource.Cone, new(.25f, 0, 0), 34, (4, 8));
                (drops.Gravity, drops.Texture, drops.StartColor) = (new(0, -13, 0), Dots.Disc, Palette.Foam);
            });
            // The rings share this parent so that one scale flattens both: a height of .34 turns
            // each circle into an ellipse, as if seen lying on the water.
            var ripples = new SceneObject("Ripples", root.Transform);
            ripples.Transform.LocalScale = new(1, .34f, 1);
            // Half the texture's width as pixels per unit makes each ring 2 units wide, so radius
            // 1 at any resolution: 128 pixels at 64 per unit give 2.
            foreach (string name in new[] { "Ring1", "Ring2" })
                new SceneObject(name, ripples.Transform).AddComponent<SpriteRenderer>(ring =>
                    (ring.Sprite, ring.Color, ring.SortingOrder) =
                        (new(Dots.Ring) { PixelsPerUnit = Dots.Ring.Width / 2f }, Palette.Foam, Materials.SignalOrder));
            // Added last, when both rings already exist below it.
            ripples.AddComponent<Animator>(player => player.Controller = Assets.Load<AnimatorController>("Animation/Splash"));
        });
    }

    /// <summary>
    /// Creates a named child with a particle component.
    /// </summary>
    static void Add(SceneObject root, string name, Action<Particles> settings) =>
        new SceneObject(name, root.Transform).AddComponent<Particles>(effect =>
    {
        (effect.Duration, effect.SortingOrder) = (1, Materials.GlowOrder);
        // Runs after the defaults, so an effect can replace the duration or the sorting order by
        // setting it again.
        settings(effect);
    });
}
