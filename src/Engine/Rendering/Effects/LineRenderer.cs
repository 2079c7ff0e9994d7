using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>A renderer for a polyline, such as a rope or a path.</summary>
public sealed class LineRenderer : Renderable
{
    readonly List<Vector3> shown = [];
    Gradient? outlineColors;

    /// <summary>The points, in local space unless <see cref="InWorld"/>.</summary>
    [Authored] public List<Vector3> Points { get; private set; } = [];

    [Authored] public bool InWorld { get; set; }

    /// <summary>Whether the last point is connected to the first.</summary>
    [Authored] public bool IsClosed { get; set; }

    [Authored] public float StartWidth { get; set; } = .1f;

    [Authored] public float EndWidth { get; set; } = .1f;

    [Authored] public Gradient Colors { get; set; } = new((0, Color.White));

    /// <summary>The width of the dark outline on each side, in world units.</summary>
    [Authored] public float OutlineWidth { get; set; }

    [Authored] public Color OutlineColor { get; set; } = Color.Hex(0x2B2430);

    public Color StartColor
    {
        get => Colors.Evaluate(0);
        set => Colors = new((0, value), (1, EndColor));
    }

    public Color EndColor
    {
        get => Colors.Evaluate(1);
        set => Colors = new((0, StartColor), (1, value));
    }

    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    protected internal override void Draw(DrawContext context)
    {
        shown.Clear();
        var at = Transform.RenderMatrix;
        foreach (var point in Points) shown.Add(InWorld ? point : Vector3.Transform(point, at));
        var points = CollectionsMarshal.AsSpan(shown);
        var material = Material ?? Material.Of(Texture.White);
        if (OutlineWidth > 0)
        {
            outlineColors ??= new((0, OutlineColor));
            Ribbon.Draw(context, material, points, StartWidth + 2 * OutlineWidth, EndWidth + 2 * OutlineWidth, outlineColors, IsClosed);
        }
        Ribbon.Draw(context, material, points, StartWidth, EndWidth, Colors, IsClosed);
    }
}
