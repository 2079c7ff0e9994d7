namespace Engine.Interface;

public enum ScrollLimit { Unrestricted, Elastic, Clamped }

/// <summary>
/// Content that is dragged behind a window, with springy edges and swing. Views of their own kind derive from it: every
/// step of a drag and the late step may be overridden, and <see cref="EndDrag"/> lets go before the finger does.
/// </summary>
public class ScrollView : Component, IPressBeforeDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float ScrollStep = 40, SlowestSpeed = 1;

    Vector2 pressPoint, contentAtPress, lastPosition, lastSize, lastViewSize;
    PointerEvent? dragger;
    bool isScrolling;

    [Authored] public RectTransform? Content { get; set; }

    /// <summary>The window that the content moves behind; this object's own rectangle where there is none.</summary>
    [Authored] public RectTransform? Viewport { get; set; }

    [Authored] public bool Horizontal { get; set; } = true;
    [Authored] public bool Vertical { get; set; } = true;
    [Authored] public ScrollLimit Limit { get; set; } = ScrollLimit.Elastic;

    /// <summary>How far the content follows the finger beyond its edge: less is stiffer.</summary>
    [Authored] public float RubberFactor { get; set; } = .55f;

    /// <summary>Seconds of the way back from beyond the edge.</summary>
    [Authored] public float Elasticity { get; set; } = .1f;

    /// <summary>Goes on after release.</summary>
    [Authored] public bool Inertia { get; set; } = true;

    /// <summary>Share of the speed that is left after a second.</summary>
    [Authored] public float DecelerationRate { get; set; } = .135f;

    [Authored] public float ScrollSensitivity { get; set; } = 1;
    [Authored] public Scrollbar? HorizontalScrollbar { get; set; }
    [Authored] public Scrollbar? VerticalScrollbar { get; set; }

    /// <summary>Hides bars while everything fits.</summary>
    [Authored] public bool HidesScrollbars { get; set; } = true;

    /// <summary>After the content has moved, with the place as shares: 0, 0 is the lower left end.</summary>
    public event Action<Vector2>? Changed;

    public RectTransform Rect => (RectTransform)Transform;

    public RectTransform View => Viewport != null ? Viewport : Rect;

    /// <summary>In canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging => dragger != null;

    public Vector2 NormalizedPosition
    {
        get => new(GetShare(0), GetShare(1));
        set
        {
            SetShare(0, value.X);
            SetShare(1, value.Y);
        }
    }

    /// <summary>How far content follows a pull beyond its edge: ever less, and never by the whole size of the view.</summary>
    public static float Rubber(float overstretch, float size, float factor) =>
        size <= 0 ? 0 : MathF.Sign(overstretch) * (1 - 1 / (MathF.Abs(overstretch) * factor / size + 1)) * size;

    public virtual void OnPressBeforeDrag(PointerEvent e) => Velocity = default;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Content == null || e.Button != 0 || !e.TryGetLocal(View, out pressPoint)) return;
        contentAtPress = Content.AnchoredPosition;
        dragger = e;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (dragger == null || Content == null || !e.TryGetLocal(View, out var point)) return;
        var position = contentAtPress + point - pressPoint;
        var offset = EdgeOffset(position - Content.AnchoredPosition);
        position += offset;
        if (Limit == ScrollLimit.Elastic) position -= new Vector2(Rubber(offset.X, View.Width), Rubber(offset.Y, View.Height));
        MoveContent(position);
    }

    public virtual void OnEndDrag(PointerEvent e) => dragger = null;

    public virtual void OnScroll(PointerEvent e)
    {
        if (Content == null) return;
        var way = new Vector2(e.Scroll.X, -e.Scroll.Y);
        if (!Horizontal && MathF.Abs(way.X) > MathF.Abs(way.Y)) way = new(0, way.X);
        if (!Vertical && MathF.Abs(way.Y) > MathF.Abs(way.X)) way = new(way.Y, 0);
        isScrolling = true;
        var position = Content.AnchoredPosition + way * ScrollSensitivity * ScrollStep;
        if (Limit == ScrollLimit.Clamped) position += EdgeOffset(position - Content.AnchoredPosition);
        MoveContent(position);
    }

    /// <summary>Ends a drag while the finger is still down; the content swings on.</summary>
    public void EndDrag()
    {
        if (dragger is not { } e) return;
        OnEndDrag(e);
        if (e.Dragged == SceneObject) e.Dragged = null;
        dragger = null;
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
        dragger = null;
        Velocity = default;
    }

    protected internal override void OnLateFrame()
    {
        if (Content == null) return;
        float delta = Time.UnscaledDelta;
        if (!IsDragging) Swing(delta);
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

    /// <summary>How far the content must move to leave no gap, if it were shifted by a way first.</summary>
    protected Vector2 EdgeOffset(Vector2 way)
    {
        if (Limit == ScrollLimit.Unrestricted) return default;
        var view = View.Rect;
        var content = ContentBounds();
        Vector2 offset = default, min = content.Min + way, max = content.Max + way;
        if (Horizontal) offset.X = view.Min.X < min.X ? view.Min.X - min.X : view.Max.X > max.X ? view.Max.X - max.X : 0;
        if (Vertical) offset.Y = view.Max.Y > max.Y ? view.Max.Y - max.Y : view.Min.Y < min.Y ? view.Min.Y - min.Y : 0;
        return offset;
    }

    void Swing(float delta)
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
                position[axis] = Damper.Follow(position[axis], position[axis] + offset[axis], ref axisSpeed, time, delta);
                if (MathF.Abs(axisSpeed) < SlowestSpeed) axisSpeed = 0;
            }
            else if (Inertia)
            {
                axisSpeed *= MathF.Pow(DecelerationRate, delta);
                if (MathF.Abs(axisSpeed) < SlowestSpeed) axisSpeed = 0;
                position[axis] += axisSpeed * delta;
            }
            else axisSpeed = 0;
            speed[axis] = axisSpeed;
        }
        if (Limit == ScrollLimit.Clamped) position += EdgeOffset(position - Content.AnchoredPosition);
        Velocity = speed;
        MoveContent(position);
    }

    /// <summary>The content in the view's space, widened to the view where it is smaller.</summary>
    Rect ContentBounds()
    {
        var content = Content!;
        var bounds = content.BoundsIn(View);
        var missing = Vector2.Max(View.Size - bounds.Size, default);
        return new(bounds.Min - missing * content.Pivot, bounds.Size + missing);
    }

    float Rubber(float overstretch, float size) => Rubber(overstretch, size, RubberFactor);

    float GetShare(int axis)
    {
        if (Content == null) return 0;
        var view = View.Rect;
        var content = ContentBounds();
        float hidden = content.Size[axis] - view.Size[axis];
        return hidden > .01f ? (view.Min[axis] - content.Min[axis]) / hidden : view.Min[axis] > content.Min[axis] ? 1 : 0;
    }

    void SetShare(int axis, float share)
    {
        if (Content == null) return;
        var view = View.Rect;
        var content = ContentBounds();
        float way = view.Min[axis] - (content.Size[axis] - view.Size[axis]) * share - content.Min[axis];
        if (MathF.Abs(way) <= .01f) return;
        var position = Content.AnchoredPosition;
        var speed = Velocity;
        position[axis] += way;
        speed[axis] = 0;
        Content.AnchoredPosition = position;
        Velocity = speed;
    }

    void MoveToX(float share) => SetShare(0, share);

    void MoveToY(float share) => SetShare(1, share);

    void Show(Scrollbar? bar, int axis)
    {
        if (bar == null) return;
        float length = ContentBounds().Size[axis], size = View.Size[axis];
        bar.Set(GetShare(axis), length <= 0 ? 1 : (size - MathF.Abs(EdgeOffset(default)[axis])) / length);
        if (HidesScrollbars) bar.SceneObject.SetActive(length > size + .01f);
    }
}
