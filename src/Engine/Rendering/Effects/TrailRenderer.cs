using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Follows its object and fades behind it.</summary>
public sealed class TrailRenderer : Renderable
{
    readonly List<Vector3> points = [];                 // the oldest first
    readonly List<double> births = [];

    /// <summary>Seconds until a piece is gone.</summary>
    [Authored] public float Lifetime { get; set; } = .5f;

    /// <summary>How far the object moves before the trail gets another point.</summary>
    [Authored] public float MinDistance { get; set; } = .05f;

    /// <summary>At the object.</summary>
    [Authored] public float StartWidth { get; set; } = .2f;

    /// <summary>At the far end.</summary>
    [Authored] public float EndWidth { get; set; }

    /// <summary>From the object to the far end.</summary>
    [Authored] public Color StartColor { get; set; } = Color.White;

    [Authored] public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    [Authored] public bool IsEmitting { get; set; } = true;

    /// <summary>Goes on while game time stands still.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>How many points it has now.</summary>
    public int Count => points.Count;

    Gradient? colors;

    double Now => IsUnscaled ? Time.Real : Time.Game;

    public void Clear()
    {
        points.Clear();
        births.Clear();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected internal override void OnLateFrame()
    {
        int gone = 0;
        while (gone < births.Count && births[gone] < Now - Lifetime) gone++;
        points.RemoveRange(0, gone);
        births.RemoveRange(0, gone);
        var place = Transform.Position;
        if (!IsEmitting || points.Count > 0 && Vector3.Distance(points[^1], place) < MinDistance) return;
        points.Add(place);
        births.Add(Now);
    }

    protected internal override void Draw(DrawContext context)
    {
        if (points.Count == 0) return;
        if (colors == null || colors.Keys[0].Color != EndColor || colors.Keys[1].Color != StartColor)
            colors = new((0, EndColor), (1, StartColor));
        if (IsEmitting) points.Add(Transform.RenderMatrix.Translation);
        Ribbon.Draw(context, Material ?? Material.Of(Texture.White), CollectionsMarshal.AsSpan(points), EndWidth, StartWidth, colors);
        if (IsEmitting) points.RemoveAt(points.Count - 1);
    }
}
