using Art;
using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Registers the templates of the grid, the path highlight, the balloon marker and the blocks' particle effects.</summary>
static class ConstructionEffects
{
    const string Folder = "Construction/";

    public const string Placing = Folder + "Placing", Removing = Folder + "Removing", Chips = Folder + "Chips",
        LocalChips = Folder + "LocalChips", MetalChips = Folder + "MetalChips";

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
        Assets.Register(LocalChips, root => Splinters(root, 7));
        Assets.Register(MetalChips, Rivets);
    }

    static void Grid(SceneObject root)
    {
        root.AddComponent<MeshRenderer>(renderer =>
        {
            renderer.Material = new(grid, "Grid");
            renderer.SortingOrder = Materials.SignalOrder;
            renderer.IsFlat = true;
            renderer.CastsShadow = false;
        });
        root.AddComponent<ConstructionGridView>();
    }

    static void Trail(SceneObject root)
    {
        var line = new SceneObject("Line", root.Transform);
        line.AddComponent<TrailRenderer>(trail =>
        {
            trail.Lifetime = .45f;
            trail.StartWidth = .26f;
            trail.EndWidth = 0;
            trail.SortingOrder = Materials.GlowOrder;
            trail.StartColor = Palette.Cream.WithAlpha(.95f);
            trail.EndColor = Palette.Gold.WithAlpha(0);
        });
        Add(line.Transform, "Sparks", sparks =>
        {
            sparks.IsLooping = true;
            sparks.Rate = 60;
            sparks.Lifetime = (.25f, .6f);
            sparks.Size = (.06f, .16f);
            sparks.Shape = EmitterShape.Sphere;
            sparks.ShapeSize = new(.08f, 0, 0);
            sparks.Speed = (.2f, .9f);
            sparks.StartColor = Palette.Gold;
            sparks.IsAdditive = true;
            sparks.Gravity = new(0, -1.5f, 0);
        });
        var light = new SceneObject("Light", root.Transform);
        light.Transform.Glow(default, .55f, Palette.Gold.WithAlpha(.8f));
        root.AddComponent<WandySpline>(spline =>
        {
            spline.speed = 7;
            spline.lineFX = line;
            spline.lineMainNode = light;
            spline.greenPuffFX = Puff("Whole", Palette.Go);
            spline.redPuffFX = Puff("Broken", Palette.Coat);
        });

        Particles Puff(string name, Color color) => Add(root.Transform, name, puff =>
        {
            puff.PlaysOnEnable = false;
            puff.Bursts = [new(0, 16)];
            puff.Lifetime = (.35f, .7f);
            puff.Size = (.1f, .26f);
            puff.Shape = EmitterShape.Sphere;
            puff.ShapeSize = new(.1f, 0, 0);
            puff.Speed = (1.2f, 2.6f);
            puff.Drag = 2.5f;
            puff.StartColor = color;
            puff.OtherColor = Palette.Cream;
            puff.IsAdditive = true;
        });
    }

    /// <summary>A green ring that pulses where a balloon or weight can be tied on.</summary>
    static void BalloonPoint(SceneObject root)
    {
        var balloon = Ring("Balloon", Palette.Go.Lighter(.15f));
        var weight = Ring("Weight", Palette.Go.Lighter(.15f));
        root.AddComponent<BalloonConnectionTarget>(target =>
        {
            target.meshRendererBalloon = balloon;
            target.meshRendererWeight = weight;
            target.startingScaleCurve = new(new CurveKey(0, 0), new(.18f, 1.25f), new(.28f, 1));
            target.startingAlphaCurve = Curve.Line(0, 0, .15f, 1);
            target.idleScaleCurve = new(new CurveKey(0, 1), new(.5f, 1.14f), new(1, 1)) { After = CurveWrap.Loop };
            target.destroyingScaleCurve = Curve.Line(0, 1, .16f, .4f);
            target.destroyingAlphaCurve = Curve.Line(0, 1, .16f, 0);
        });

        MeshRenderer Ring(string name, Color color) => root.Transform.Show(name, mesh =>
        {
            mesh.Matrix = MeshBuilder.Rotation(90, 0, 0);
            mesh.Paint(color).Ring(default, .2f, .045f);
        }, new Material(Materials.Toy(1.8f, .6f)));
    }

    static Particles Dust(SceneObject root, int count, Color color, float speed) => Add(root.Transform, "Dust", dust =>
    {
        dust.Bursts = [new(0, count)];
        dust.Lifetime = (.3f, .65f);
        dust.Size = (.18f, .42f);
        dust.SizeOverLifetime = Curve.Line(0, .4f, 1, 1.2f);
        dust.Shape = EmitterShape.Sphere;
        dust.ShapeSize = new(.12f, 0, 0);
        dust.Speed = (.4f * speed, speed);
        dust.Drag = 4;
        dust.StartColor = color.WithAlpha(.8f);
    });

    static void Splinters(SceneObject root, int count) =>
        AddChips(root, "Splinters", count, new(static mesh => mesh.Paint(Palette.WoodLight).Box(.5f, .16f, .12f, .03f), "Splinter"));

    /// <summary>Rivets that pop out of a fixed block, with a spray of sparks.</summary>
    static void Rivets(SceneObject root)
    {
        var rivets = AddChips(root, "Rivets", 5, new(static mesh => mesh.Paint(Palette.Metal, .4f).Box(.3f, .3f, .3f, .1f), "Rivet"));
        Add(rivets.Transform, "Sparks", static sparks =>
        {
            sparks.Bursts = [new(0, 12)];
            sparks.Lifetime = (.2f, .45f);
            sparks.Size = (.05f, .11f);
            sparks.Shape = EmitterShape.Sphere;
            sparks.ShapeSize = new(.08f, 0, 0);
            sparks.Speed = (1.8f, 4);
            sparks.Gravity = new(0, -6, 0);
            sparks.StartColor = Palette.Gold;
            sparks.OtherColor = Palette.Cream;
            sparks.IsAdditive = true;
        });
    }

    static Particles AddChips(SceneObject root, string name, int count, MeshShape shape) => Add(root.Transform, name, chips =>
    {
        chips.Mesh = shape;
        chips.Material = Materials.Toy(1.6f);
        chips.Bursts = [new(0, count)];
        chips.Lifetime = (.5f, 1);
        chips.Size = (.14f, .34f);
        chips.Shape = EmitterShape.Cone;
        chips.ShapeSize = new(.1f, 0, 0);
        chips.Angle = 70;
        chips.Speed = (1.4f, 3.4f);
        chips.Gravity = new(0, -9, 0);
        chips.StartRotation = (0, 360);
        chips.Spin = (-500, 500);
    });

    static Particles Add(Transform parent, string name, Action<Particles> settings) =>
        new SceneObject(name, parent).AddComponent<Particles>(particles =>
    {
        particles.Duration = 1;
        particles.SortingOrder = Materials.GlowOrder;
        settings(particles);
    });
}
