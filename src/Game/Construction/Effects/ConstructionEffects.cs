using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>What lights up, flies and splashes while a road is built and ridden, as templates: "Construction/Trail" and so on.</summary>
static class ConstructionEffects
{
    const string Folder = "Construction/";

    public const string Placing = Folder + "Placing", Removing = Folder + "Removing", Chips = Folder + "Chips",
        LocalChips = Folder + "LocalChips";

    static readonly Shader grid = Shader.Add("Grid", "Grid.frag", "Grid.vert", typeof(ConstructionEffects).Assembly);

    public static void Register()
    {
        Assets.Register(Folder + "Grid", Grid);
        Assets.Register(Folder + "Trail", Trail);
        Assets.Register(Folder + "BalloonPoint", BalloonPoint);
        // Blocks play it at an eighth of its size.
        Assets.Register(Placing, root => Dust(root, 6, Palette.Cream, 1.6f).Transform.LocalScale = new(8));
        Assets.Register(Removing, root => Dust(root, 14, Palette.Sand, 2.6f));
        Assets.Register(Chips, root => Splinters(root, 9));
        Assets.Register(LocalChips, root => Splinters(root, 5));
    }

    static void Grid(SceneObject root)
    {
        root.AddComponent<MeshRenderer>(shown =>
        {
            (shown.Material, shown.SortingOrder) = (new(grid, "Grid"), Materials.SignalOrder);
            (shown.IsFlat, shown.CastsShadow) = (true, false);
        });
        root.AddComponent<ConstructionGridView>();
    }

    static void Trail(SceneObject root)
    {
        var line = new SceneObject("Line", root.Transform);
        line.AddComponent<TrailRenderer>(trail =>
        {
            (trail.Lifetime, trail.StartWidth, trail.EndWidth, trail.SortingOrder) = (.45f, .26f, 0, Materials.GlowOrder);
            (trail.StartColor, trail.EndColor) = (Palette.Cream.WithAlpha(.95f), Palette.Gold.WithAlpha(0));
        });
        Add(line.Transform, "Sparks", sparks =>
        {
            (sparks.IsLooping, sparks.Rate, sparks.Lifetime, sparks.Size) = (true, 60, (.25f, .6f), (.06f, .16f));
            (sparks.Source, sparks.SourceSize, sparks.Speed) = (ParticleSource.Ball, new(.08f, 0, 0), (.2f, .9f));
            (sparks.StartColor, sparks.IsAdditive, sparks.Gravity) = (Palette.Gold, true, new(0, -1.5f, 0));
        });
        var light = new SceneObject("Light", root.Transform);
        light.Transform.Glow(default, .55f, Palette.Gold.WithAlpha(.8f));
        root.AddComponent<WandySpline>(spline =>
        {
            (spline.speed, spline.lineFX, spline.lineMainNode) = (7, line, light);
            (spline.greenPuffFX, spline.redPuffFX) = (Puff("Whole", Palette.Go), Puff("Broken", Palette.Coat));
        });

        Particles Puff(string name, Color color) => Add(root.Transform, name, puff =>
        {
            (puff.PlaysAtOnce, puff.Bursts, puff.Lifetime, puff.Size) = (false, [new(0, 16)], (.35f, .7f), (.1f, .26f));
            (puff.Source, puff.SourceSize, puff.Speed, puff.Drag) = (ParticleSource.Ball, new(.1f, 0, 0), (1.2f, 2.6f), 2.5f);
            (puff.StartColor, puff.OtherColor, puff.IsAdditive) = (color, Palette.Cream, true);
        });
    }

    /// <summary>A ring that breathes where a balloon or weight can be tied on.</summary>
    static void BalloonPoint(SceneObject root)
    {
        var (balloon, weight) = (Ring("Balloon", Palette.Coat), Ring("Weight", Palette.FarBlue));
        root.AddComponent<BalloonConnectionTarget>(target =>
        {
            (target.meshRendererBalloon, target.meshRendererWeight) = (balloon, weight);
            target.startingScaleCurve = new(new CurveKey(0, 0), new(.18f, 1.25f), new(.28f, 1));
            target.startingAlphaCurve = Curve.Line(0, 0, .15f, 1);
            target.idleScaleCurve = new(new CurveKey(0, 1), new(.5f, 1.14f), new(1, 1)) { After = CurveWrap.Loop };
            (target.destroyingScaleCurve, target.destroyingAlphaCurve) = (Curve.Line(0, 1, .16f, .4f), Curve.Line(0, 1, .16f, 0));
        });

        MeshRenderer Ring(string name, Color color) => root.Transform.Show(name, mesh =>
        {
            mesh.At = MeshBuilder.Turned(90, 0, 0);
            mesh.Paint(color).Ring(default, .2f, .045f);
        }, new Material(Materials.Toy(1.8f, .6f)));
    }

    static Particles Dust(SceneObject root, int count, Color color, float speed) => Add(root.Transform, "Dust", dust =>
    {
        (dust.Bursts, dust.Lifetime, dust.Size, dust.Growth) = ([new(0, count)], (.3f, .65f), (.18f, .42f), Curve.Line(0, .4f, 1, 1.2f));
        (dust.Source, dust.SourceSize, dust.Speed, dust.Drag) = (ParticleSource.Ball, new(.12f, 0, 0), (.4f * speed, speed), 4);
        dust.StartColor = color.WithAlpha(.8f);
    });

    static void Splinters(SceneObject root, int count) => Add(root.Transform, "Splinters", chips =>
    {
        chips.Mesh = new(static mesh => mesh.Paint(Palette.WoodLight).Box(.5f, .16f, .12f, .03f), "Splinter");
        chips.Material = Materials.Toy(1.6f);
        (chips.Bursts, chips.Lifetime, chips.Size) = ([new(0, count)], (.5f, 1), (.14f, .34f));
        (chips.Source, chips.SourceSize, chips.Angle, chips.Speed) = (ParticleSource.Cone, new(.1f, 0, 0), 70, (1.4f, 3.4f));
        (chips.Gravity, chips.StartRotation, chips.Spin) = (new(0, -9, 0), (0, 360), (-500, 500));
    });

    static Particles Add(Transform parent, string name, Action<Particles> settings) =>
        new SceneObject(name, parent).AddComponent<Particles>(one =>
    {
        (one.Duration, one.SortingOrder) = (1, Materials.GlowOrder);
        settings(one);
    });
}
