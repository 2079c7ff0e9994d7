namespace Engine.Interface;

/// <summary>The bookkeeping of a <see cref="CanvasTexture"/>, in pixels: what is out of date, and what the canvas covers.</summary>
public sealed class CanvasRegions
{
    readonly DirtyRegions dirty = new(), occupied = new();
    Matrix4x4 view;
    Vector2 size;

    /// <summary>The regions to redraw. They add up until <see cref="MarkRedrawn"/>.</summary>
    public ReadOnlySpan<Rect> Dirty => dirty.Areas;

    /// <summary>The regions that the canvas covers; only those are composited.</summary>
    public ReadOnlySpan<Rect> Occupied => occupied.Areas;

    public void MarkRedrawn() => dirty.Clear();

    /// <summary>Makes the next update mark the whole screen as dirty.</summary>
    public void Invalidate() => size = default;

    /// <summary>Takes in a frame's changes, and gives the batches their screen bounds if anything is to be redrawn.</summary>
    /// <returns>The fraction of the screen that changed in this frame; overlaps count twice.</returns>
    public float Update(List<CanvasBatch> batches, List<BoundingBox> changed, in Matrix4x4 viewProjection, Vector2 screenSize)
    {
        if (view != viewProjection || size != screenSize)
        {
            view = viewProjection;
            size = screenSize;
            dirty.Clear();
            dirty.Add(new(Vector2.Zero, size));
            LocateBatches(batches);
            return 1;
        }
        float changedArea = 0;
        foreach (var box in changed)
        {
            var area = ToPixels(box);
            changedArea += area.Width * area.Height;
            dirty.Add(area);
        }
        // Also without visible changes: a graphic that moves outside its mask rebuilds the batches, which resets their bounds.
        if (changed.Count > 0 || Dirty.Length > 0) LocateBatches(batches);
        return changedArea / (size.X * size.Y);
    }

    void LocateBatches(List<CanvasBatch> batches)
    {
        occupied.Clear();
        for (int i = 0; i < batches.Count; i++)
        {
            batches[i] = batches[i] with { Pixels = ToPixels(batches[i].Box) };
            occupied.Add(batches[i].Pixels);
        }
    }

    /// <summary>The screen rectangle around a box, with one pixel of padding.</summary>
    Rect ToPixels(in BoundingBox box)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 8; i++)
        {
            var side = new Vector3(i & 1, i >> 1 & 1, i >> 2);
            var corner = box.Min + (box.Max - box.Min) * side;
            var clip = Vector4.Transform(corner, view);
            var pixel = (new Vector2(clip.X, clip.Y) / MathF.Max(clip.W, 1e-6f) + Vector2.One) / 2 * size;
            low = Vector2.Min(low, pixel);
            high = Vector2.Max(high, pixel);
        }
        low = Vector2.Clamp(new(MathF.Floor(low.X) - 1, MathF.Floor(low.Y) - 1), default, size);
        high = Vector2.Clamp(new(MathF.Ceiling(high.X) + 1, MathF.Ceiling(high.Y) + 1), default, size);
        return new(low, high - low);
    }
}
