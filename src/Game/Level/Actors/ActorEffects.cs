using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>Dust, puffs and splashes.</summary>
static class ActorEffects
{
    public const string Dust = "effects/Dust", Spawn = "effects/Spawn", WaterSplash = "effects/WaterSplash";

    static readonly PerWorld<MeshShape> star = new(() => new(Treasure.Star));

    public static MeshShape Star => star.Value;

    public static void Register()
    {
        Assets.Register(Dust, root =>
        {
            root.AddComponent<MovingDustEffect>();
            Add(root, "Puffs", dust =>
            {
                dust.Transform.LocalPosition = new(-.42f, .05f, 0);
                (dust.IsLooping, dust.Rate, dust.Lifetime, dust.Size) = (true, 11, (.35f, .7f), (.14f, .34f));
                (dust.Source, dust.SourceSize, dust.Angle, dust.Speed, dust.Drag) = (ParticleSource.Cone, new(.08f, 0, 0), 50, (.2f, .6f), .9f);
                (dust.StartColor, dust.Growth) = (Palette.Mix(Palette.Sand, Palette.Cream, .5f).WithAlpha(.55f), Curve.Line(0, .5f, 1, 1.3f));
            });
        });
        Assets.Register(Spawn, root =>
        {
            Add(root, "Puff", puff =>
            {
                (puff.Bursts, puff.Lifetime, puff.Size) = ([new(0, 16)], (.35f, .7f), (.35f, .75f));
                (puff.Source, puff.SourceSize, puff.Speed, puff.Drag) = (ParticleSource.Ball, new(.3f, 0, 0), (.8f, 2.2f), .95f);
                (puff.StartColor, puff.Picture, puff.Growth) = (Palette.Cream, Dots.Disc, Curve.Line(0, 1, 1, .1f));
                puff.Transform.LocalPosition = new(0, .6f, 0);
            });
            Add(root, "Sparks", sparks =>
            {
                (sparks.Bursts, sparks.Lifetime, sparks.Size, sparks.Spin) = ([new(.05f, 9)], (.5f, .9f), (.9f, 1.8f), (-300, 300));
                (sparks.Source, sparks.SourceSize, sparks.Speed, sparks.Pull) = (ParticleSource.Ball, new(.2f, 0, 0), (1.5f, 3.5f), new(0, -4, 0));
                (sparks.Mesh, sparks.Material, sparks.Transform.LocalPosition) = (Star, Looks.Toy(), new(0, .7f, 0));
            });
        });
        Assets.Register(WaterSplash, root =>
        {
            Add(root, "Column", column =>
            {
                (column.Bursts, column.Lifetime, column.Size) = ([new(0, 26), new(.12f, 10)], (.7f, 1.25f), (.14f, .34f));
                (column.Source, column.SourceSize, column.Angle, column.Speed) = (ParticleSource.Cone, new(.3f, 0, 0), 24, (3.5f, 8));
                (column.Pull, column.Stretch, column.Picture) = (new(0, -11, 0), .03f, Dots.Disc);
                (column.StartColor, column.OtherColor, column.Fade) = (Palette.Foam, Palette.Lighter(Palette.Water, .35f), Gradient.FadeOut);
            });
            Add(root, "Rings", rings =>
            {
                (rings.Bursts, rings.Lifetime, rings.Size, rings.Speed) = ([new(0, 1), new(.22f, 1), new(.45f, 1)], 1.2f, 1.6f, 0);
                (rings.Picture, rings.StartColor, rings.Growth) = (Dots.Ring, Palette.Foam.WithAlpha(.8f), Curve.Line(0, .2f, 1, 1.6f));
                rings.Transform.LocalScale = new(1, .32f, 1);
            });
        });
    }

    static void Add(SceneObject root, string name, Action<Particles> settings) => new SceneObject(name, root.Transform).AddComponent<Particles>(effect =>
    {
        (effect.Duration, effect.SortingOrder) = (1, Looks.GlowOrder);
        settings(effect);
    });
}
