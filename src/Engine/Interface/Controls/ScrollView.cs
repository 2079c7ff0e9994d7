namespace Engine.Interface;

public enum ScrollLimit { Unrestricted, Elastic, Clamped }

/// <summary>
/// A scroll view: content that is dragged inside a viewport, with elastic edges and inertia. Subclasses may override every drag
/// handler and the late update; <see cref="EndDrag"/> ends a drag before the pointer is released.
/// </summary>
public class ScrollView : Component, IPressBeforeDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float ScrollStep = 40, MinSpeed = 1;

    Vector2 pressPoint, contentAtPress, lastPosition, lastSize, lastViewSize;
    PointerEvent? dragEvent;
    bool isScrolling;

    [Authored] public RectTransform? Content { get; set; }

    /// <summary>The viewport that the content moves in; null uses this object's own rectangle.</summary>
    [Authored] public RectTransform? Viewport { get; set; }

    [Authored] public bool Horizontal { get; set; } = true;
    [Authored] public bool Vertical { get; set; } = true;
    [Authored] public ScrollLimit Limit { get; set; } = ScrollLimit.Elastic;

    /// <summary>How far the content follows the pointer beyond its edge: lower is stiffer.</summary>
    [Authored] public float RubberFactor { get; set; } = .55f;

    /// <summary>The time in seconds to spring back from beyond the edge.</summary>
    [Authored] public float Elasticity { get; set; } = .1f;

    /// <summary>Whether the content keeps moving after release.</summary>
    [Authored] public bool Inertia { get; set; } = true;

    /// <summary>The fraction of the velocity that remains after one second.</summary>
    [Authored] public float DecelerationRate { get; set; } = .135f;

    [Authored] public float ScrollSensitivity { get; set; } = 1;
    [Authored] public Scrollbar? HorizontalScrollbar { get; set => Replace(ref field, value, MoveToX); }
    [Authored] public Scrollbar? VerticalScrollbar { get; set => Replace(ref field, value, MoveToY); }

    /// <summary>Whether the scrollbars are hidden while the content fits.</summary>
    [Authored] public bool HidesScrollbars { get; set; } = true;

    /// <summary>Raised after the content has moved, with the normalized position: (0, 0) is the lower left.</summary>
    public event Action<Vector2>? Changed;

    public RectTransform Rect => (RectTransform)Transform;

    public RectTransform View => Viewport != null ? Viewport : Rect;

    /// <summary>The scroll velocity, in canvas units per second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging => dragEvent != null;

    public Vector2 NormalizedPosition
    {
        get => new(GetNormalized(0), GetNormalized(1));
        set
        {
            SetNormalized(0, value.X);
            SetNormalized(1, value.Y);
        }
    }

    /// <summary>
    /// The rubber band displacement for a pull beyond the edge. It approaches, but never reaches, the size of the view.
    /// </summary>
    public static float RubberBand(float overstretch, float size, float factor) =>
        size <= 0 ? 0 : MathF.Sign(overstretch) * (1 - 1 / (MathF.Abs(overstretch) * factor / size + 1)) * size;

    public virtual void OnPressBeforeDrag(PointerEvent e) => Velocity = default;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Content == null || e.Button != 0 || !e.TryGetLocal(View, out pressPoint)) return;
        contentAtPress = Content.AnchoredPosition;
        dragEvent = e;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (dragEvent == null || Content == null || !e.TryGetLocal(View, out var point)) return;
        var position = contentAtPress + point - pressPoint;
        var offset = EdgeOffset(position - Content.AnchoredPosition);
        position += offset;
        if (Limit == ScrollLimit.Elastic) position -= new Vector2(RubberBand(offset.X, View.Width), RubberBand(offset.Y, View.Height));
        MoveContent(position);
    }

    public virtual void OnEndDrag(PointerEvent e) => dragEvent = null;

    public virtual void OnScroll(PointerEvent e)
    {
        if (Content == null) return;
        var shift = new Vector2(e.Scroll.X, -e.Scroll.Y);
        if (!Horizontal && MathF.Abs(shift.X) > MathF.Abs(shift.Y)) shift = new(0, shift.X);
        // Wheeling down goes on in a row as in a column: the content moves to the left.
        if (!Vertical && MathF.Abs(shift.Y) > MathF.Abs(shift.X)) shift = new(-shift.Y, 0);
        isScrolling = true;
        var position = Content.AnchoredPosition + shift * ScrollSensitivity * ScrollStep;
        if (Limit == ScrollLimit.Clamped) position += EdgeOffset(position - Content.AnchoredPosition);
        MoveContent(position);
    }

    /// <summary>Ends a drag while the pointer is still down; the content keeps its inertia.</summary>
    public void EndDrag()
    {
        if (dragEvent is not { } e) return;
        OnEndDrag(e);
        if (e.Dragged == SceneObject) e.Dragged = null;
        dragEvent = null;
    }

    protected internal override void OnEnabled()
    {
        if (HorizontalScrollbar != null) HorizontalScrollbar.Changed += MoveToX;
        if (VerticalScrollbar != null) VerticalScrollbar.Changed += MoveToY;
    }

    protected internal override void OnDisabled()
    {
        if (HorizontalScrollbar != null) HorizontalScrollbar.Changed -= MoveToX;
        if (VerticalScrollbar != null) VerticalScrollbar.Changed -= MoveToY;
        dragEvent = null;
        Velocity = default;
    }

    protected internal override void OnLateFrame()
    {
        if (Content == null) return;
        float delta = Time.UnscaledDelta;
        if (!IsDragging) Coast(delta);
        else if (Inertia && delta > 0)
            Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - lastPosition) / delta, MathF.Min(delta * 10, 1));
        if (Content.AnchoredPosition != lastPosition || Content.Size != lastSize || View.Size != lastViewSize)
        {
            lastPosition = Content.AnchoredPosition;
            lastSize = Content.Size;
            lastViewSize = View.Size;
            Show(HorizontalScrollbar, 0);
            Show(VerticalScrollbar, 1);
            Changed?.Invoke(NormalizedPosition);
        }
        isScrolling = false;
    }

    protected virtual void MoveContent(Vector2 position)
    {
        var now = Content!.AnchoredPosition;
        position = new(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
        if (position != now) Content.AnchoredPosition = position;
    }

    /// <summary>The offset that would bring the content back within bounds, after a hypothetical shift.</summary>
    protected Vector2 EdgeOffset(Vector2 shift)
    {
        if (Limit == ScrollLimit.Unrestricted) return default;
        var view = View.Rect;
        var content = ContentBounds();
        Vector2 offset = default, min = content.Min + shift, max = content.Max + shift;
        if (Horizontal) offset.X = view.Min.X < min.X ? view.Min.X - min.X : view.Max.X > max.X ? view.Max.X - max.X : 0;
        if (Vertical) offset.Y = view.Max.Y > max.Y ? view.Max.Y - max.Y : view.Min.Y < min.Y ? view.Min.Y - min.Y : 0;
        return offset;
    }

    void Coast(float delta)
    {
        var offset = EdgeOffset(default);
        if (offset == default && Velocity == default || delta <= 0) return;
        var position = Content!.AnchoredPosition;
        var speed = Velocity;
        for (int axis = 0; axis < 2; axis++)
        {
            float axisSpeed = speed[axis];
            if (Limit == ScrollLimit.Elastic && offset[axis] != 0)
            {
                float time = Elasticity * (isScrolling ? 3 : 1);
                position[axis] = Damper.SmoothDamp(position[axis], position[axis] + offset[axis], ref axisSpeed, time, delta);
                if (MathF.Abs(axisSpeed) < MinSpeed) axisSpeed = 0;
            }
            else if (Inertia)
            {
                axisSpeed *= MathF.Pow(DecelerationRate, delta);
                if (MathF.Abs(axisSpeed) < MinSpeed) axisSpeed = 0;
                position[axis] += axisSpeed * delta;
            }
            else axisSpeed = 0;
            speed[axis] = axisSpeed;
        }
        if (Limit == ScrollLimit.Clamped) position += EdgeOffset(position - Content.AnchoredPosition);
        Velocity = speed;
        MoveContent(position);
    }

    /// <summary>The content's bounds in the viewport's space, expanded to at least the viewport's size.</summary>
    Rect ContentBounds()
    {
        var content = Content!;
        var bounds = content.BoundsIn(View);
        var missing = Vector2.Max(View.Size - bounds.Size, default);
        return new(bounds.Min - missing * content.Pivot, bounds.Size + missing);
    }

    float RubberBand(float overstretch, float size) => RubberBand(overstretch, size, RubberFactor);

    float GetNormalized(int axis)
    {
        if (Content == null) return 0;
        var view = View.Rect;
        var content = ContentBounds();
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden > .01f ? (view.Min[axis] - content.Min[axis]) / hidden : view.Min[axis] > content.Min[axis] ? 1 : 0;
    }

    void SetNormalized(int axis, float normalized)
    {
        if (Content == null) return;
        var view = View.Rect;
        var content = ContentBounds();
        float shift = view.Min[axis] - (content.Size[axis] - view.Size[axis]) * normalized - content.Min[axis];
        if (MathF.Abs(shift) <= .01f) return;
        var position = Content.AnchoredPosition;
        var speed = Velocity;
        position[axis] += shift;
        speed[axis] = 0;
        Content.AnchoredPosition = position;
        Velocity = speed;
    }

    void MoveToX(float normalized) => SetNormalized(0, normalized);

    void MoveToY(float normalized) => SetNormalized(1, normalized);

    /// <summary>While the view is active, the new scrollbar moves it at once.</summary>
    void Replace(ref Scrollbar? bar, Scrollbar? next, Action<float> move)
    {
        bar?.Changed -= move;
        bar = next;
        if (IsRunning) next?.Changed += move;
        // Has the next late update show the position on it. Until then the content's size may be that of a layout in progress.
        lastSize = new(float.NaN);
    }

    void Show(Scrollbar? bar, int axis)
    {
        if (bar == null) return;
        float length = ContentBounds().Size[axis], size = View.Size[axis];
        bar.Set(GetNormalized(axis), length <= 0 ? 1 : (size - MathF.Abs(EdgeOffset(default)[axis])) / length);
        if (HidesScrollbars) bar.SceneObject.SetActive(length > size + .01f);
    }
}
