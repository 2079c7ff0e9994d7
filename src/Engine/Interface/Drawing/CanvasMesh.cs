using Engine.Rendering;

namespace Engine.Interface;

/// <summary>
/// Everything that a canvas shows as one list of corners. A short walk each frame tells whether anything has moved or
/// changed; only then is the list made anew, from what the graphics have painted before.
/// </summary>
sealed class CanvasMesh
{
    static readonly Painter painter = new();

    readonly CanvasBuffer buffer = new();
    readonly CanvasTexture picture = new();
    readonly List<Box> changed = [];
    List<Graphic> shown = [], before = [];
    ulong seen;
    int number, lastOrder;

    public void Draw(Canvas canvas, DrawContext context)
    {
        Update(canvas);
        // A camera of the world moves too often to keep what it sees.
        if (canvas.IsInWorld) buffer.Draw(context);
        else picture.Draw(buffer, context, changed);
        changed.Clear();
    }

    /// <summary>For a canvas that is switched off or ends.</summary>
    public void Release() => picture.Release();

    /// <summary>All but the drawing.</summary>
    public void Update(Canvas canvas)
    {
        IconAtlas.Update();
        bool isClipped = Screen.Margin != default && canvas.Root is { IsInWorld: false, FillsWindow: false };
        var above = ElementContext.Of(canvas.Rect, isClipped ? canvas.Root.Rect : null);
        ulong now = Look(canvas.Rect, Mix(above.GetHashCode(), 1), isCanvas: true);
        if (now != seen)
        {
            seen = now;
            Gather(canvas, above);
        }
    }

    /// <summary>Paints what is new, and makes one number of all that the picture depends on.</summary>
    static ulong Look(RectTransform at, ulong sum, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return sum;
        at.Graphic?.Update(painter);
        sum = Mix(at.InstanceId, Mix(at.Version, sum));
        if (at.Graphic is not null) sum = Mix(at.Graphic.Revision, sum);
        if (at.Group is not null) sum = Mix(at.Group.Alpha.GetHashCode(), sum);
        if (at.Mask is not null) sum = Mix(HashCode.Combine(at.Size, at.Mask.Radius), sum);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++) if (children[i] is RectTransform child) sum = Look(child, sum);
        return sum;
    }

    static ulong Mix(int value, ulong sum) => (sum ^ (uint)value) * 0x9E3779B97F4A7C15 ^ sum >> 29;

    void Gather(Canvas canvas, in ElementContext above)
    {
        (shown, before) = (before, shown);
        shown.Clear();
        buffer.Clear();
        number++;
        lastOrder = -1;
        Gather(canvas.Rect, above, isCanvas: true);
        foreach (var gone in before)
            if (gone.Shown.By == this && gone.Shown.Picture != number) Renew(gone.Shown.Box);
    }

    void Gather(RectTransform at, in ElementContext above, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return;
        var here = isCanvas ? above : above.Below(at);
        if (here.Alpha <= 0) return;
        if (at.Graphic is { QuadCount: > 0 } graphic) Show(graphic, here);
        var children = at.Children;
        for (int i = 0; i < children.Count; i++) if (children[i] is RectTransform child) Gather(child, here);
    }

    /// <summary>Adds a graphic, and notes where it looks, lies or is different from the last picture.</summary>
    void Show(Graphic graphic, in ElementContext around)
    {
        ref var last = ref graphic.Shown;
        ulong look = Mix(graphic.Rect.Version, Mix(graphic.Revision, Mix(around.GetHashCode(), 7)));
        var box = buffer.Add(graphic, graphic.Bleeds && around.IsScreen ? around with { Mask = default } : around);
        bool isSame = last.By == this && last.Picture == number - 1 && last.Look == look && last.Order > lastOrder;
        if (last.By == this && last.Picture == number - 1) lastOrder = Math.Max(lastOrder, last.Order);
        if (!isSame)
        {
            if (last.By == this) Renew(last.Box);
            Renew(box);
        }
        last = new() { By = this, Picture = number, Order = shown.Count, Look = look, Box = box };
        shown.Add(graphic);
    }

    void Renew(in Box box)
    {
        if (!box.IsEmpty) changed.Add(box);
    }
}
