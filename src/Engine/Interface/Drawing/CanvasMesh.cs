using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// The batched mesh of a canvas. Each frame a hash over the hierarchy detects changes; only then are the vertices rebuilt, from
/// the quads that the graphics have cached.
/// </summary>
sealed class CanvasMesh
{
    static readonly Painter painter = new();

    readonly CanvasBuffer buffer = new();
    readonly CanvasTexture cache = new();
    readonly List<BoundingBox> changed = [];
    List<Graphic> shown = [], previous = [];
    ulong lastHash;
    int generation, lastOrder;

    public void Draw(Canvas canvas, DrawContext context)
    {
        Update(canvas);
        // A world camera moves too often for caching to pay off.
        if (canvas.IsInWorld) buffer.Draw(context);
        else cache.Draw(buffer, context, changed);
        changed.Clear();
    }

    /// <summary>Frees the cached texture of a canvas that is disabled or destroyed.</summary>
    public void Release() => cache.Release();

    /// <summary>Rebuilds the mesh if needed, without drawing it.</summary>
    public void Update(Canvas canvas)
    {
        IconAtlas.Update();
        bool isClipped = Screen.Margin != default && canvas.Root is { IsInWorld: false, FillsWindow: false };
        var inherited = ElementContext.Of(canvas.Rect, isClipped ? canvas.Root.Rect : null);
        ulong now = UpdateAndHash(canvas.Rect, Mix(inherited.GetHashCode(), 1), isCanvas: true);
        if (now != lastHash)
        {
            lastHash = now;
            Collect(canvas, inherited);
        }
    }

    /// <summary>Repaints dirty graphics and hashes everything that the mesh depends on.</summary>
    static ulong UpdateAndHash(RectTransform at, ulong hash, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return hash;
        at.Graphic?.Update(painter);
        hash = Mix(at.InstanceId, Mix(at.Version, hash));
        if (at.Graphic is not null) hash = Mix(at.Graphic.Revision, hash);
        if (at.Group is not null) hash = Mix(at.Group.Alpha.GetHashCode(), hash);
        if (at.Mask is not null) hash = Mix(HashCode.Combine(at.Size, at.Mask.Radius), hash);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++) if (children[i] is RectTransform child) hash = UpdateAndHash(child, hash);
        return hash;
    }

    static ulong Mix(int value, ulong hash) => (hash ^ (uint)value) * 0x9E3779B97F4A7C15 ^ hash >> 29;

    void Collect(Canvas canvas, in ElementContext inherited)
    {
        (shown, previous) = (previous, shown);
        shown.Clear();
        buffer.Clear();
        generation++;
        lastOrder = -1;
        Collect(canvas.Rect, inherited, isCanvas: true);
        foreach (var removed in previous)
            if (removed.LastDraw.Mesh == this && removed.LastDraw.Generation != generation) Invalidate(removed.LastDraw.Box);
    }

    void Collect(RectTransform at, in ElementContext inherited, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return;
        var here = isCanvas ? inherited : inherited.Below(at);
        if (here.Alpha <= 0) return;
        if (at.Graphic is { QuadCount: > 0 } graphic) Add(graphic, here);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++) if (children[i] is RectTransform child) Collect(child, here);
    }

    /// <summary>Adds a graphic, and marks its area dirty if its appearance, position or order has changed.</summary>
    void Add(Graphic graphic, in ElementContext element)
    {
        ref var last = ref graphic.LastDraw;
        ulong look = Mix(graphic.Rect.Version, Mix(graphic.Revision, Mix(element.GetHashCode(), 7)));
        bool isUnclipped = element.IsScreen && (graphic.Bleeds || graphic.IgnoresScreenClip);
        var box = buffer.Add(graphic, isUnclipped ? element with { Mask = default } : element);
        bool isSame = last.Mesh == this && last.Generation == generation - 1 && last.Hash == look && last.Order > lastOrder;
        if (last.Mesh == this && last.Generation == generation - 1) lastOrder = Math.Max(lastOrder, last.Order);
        if (!isSame)
        {
            if (last.Mesh == this) Invalidate(last.Box);
            Invalidate(box);
        }
        last = new() { Mesh = this, Generation = generation, Order = shown.Count, Hash = look, Box = box };
        shown.Add(graphic);
    }

    void Invalidate(in BoundingBox box)
    {
        if (!box.IsEmpty) changed.Add(box);
    }
}
