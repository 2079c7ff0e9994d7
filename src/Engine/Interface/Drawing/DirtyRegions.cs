using System.Runtime.InteropServices;

namespace Engine.Interface;

/// <summary>The regions of a render target that must be redrawn, in pixels. Touching regions are merged.</summary>
sealed class DirtyRegions
{
    const int MaxRegions = 6;

    readonly List<Rect> areas = [];

    public ReadOnlySpan<Rect> Areas => CollectionsMarshal.AsSpan(areas);

    public void Clear() => areas.Clear();

    public void Add(Rect area)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        for (int i = areas.Count - 1; i >= 0; i--)
        {
            if (!Touches(areas[i], area) && areas.Count < MaxRegions) continue;
            var min = Vector2.Min(areas[i].Min, area.Min);
            var max = Vector2.Max(areas[i].Max, area.Max);
            area = new(min, max - min);
            areas.RemoveAt(i);
            i = areas.Count;        // the larger one may touch others
        }
        areas.Add(area);
    }

    public static bool Touches(Rect a, Rect b) =>
        a.X <= b.X + b.Width && b.X <= a.X + a.Width && a.Y <= b.Y + b.Height && b.Y <= a.Y + a.Height;
}
