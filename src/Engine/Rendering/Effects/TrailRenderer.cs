using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>A renderer for a fading trail behind its object.</summary>
public sealed class TrailRenderer : Renderable
{
    readonly List<Vector3> points = [];                 // the oldest first
    readonly List<double> pointTimes = [];

    /// <summary>The lifetime of each point, in seconds.</summary>
    [Authored] public float Lifetime { get; set; } = .5f;

    /// <summary>How far the object moves before the trail gets another point.</summary>
    [Authored] public float MinDistance { get; set; } = .05f;

    /// <summary>The width at the object, in world units.</summary>
    [Authored] public float StartWidth { get; set; } = .2f;

    /// <summary>The width at the tail, in world units.</summary>
    [Authored] public float EndWidth { get; set; }

    /// <summary>The colour at the object; it blends to EndColor at the tail.</summary>
    [Authored] public Color StartColor { get; set; } = Color.White;

    [Authored] public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    [Authored] public bool IsEmitting { get; set; } = true;

    /// <summary>Whether the trail runs on unscaled time.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>The current number of points.</summary>
    public int Count => points.Count;

    Gradient? colors;

    double Now => IsUnscaled ? Time.Real : Time.Game;

    public void Clear()
    {
        points.Clear();
        pointTimes.Clear();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected internal override void OnLateFrame()
    {
        int expired = 0;
        while (expired < pointTimes.Count && pointTimes[expired] < Now - Lifetime) expired++;
        points.RemoveRange(0, expired);
        pointTimes.RemoveRange(0, expired);
        var position = Transform.Position;
        if (!IsEmitting || points.Count > 0 && Vector3.Distance(points[^1], position) < MinDistance) return;
        points.Add(position);
        pointTimes.Add(Now);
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
