namespace Engine.Interface;

/// <summary>
/// The transform of everything in the interface: a rectangle that holds on to its parent's by two anchors (shares of the
/// parent's width and height). Where both anchors are one point the rectangle keeps its size; where they lie apart it
/// stretches. Positions count from the pivot, y up. Moving <see cref="Transform.LocalPosition"/> moves the anchored position too.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 half = new(.5f);

    Vector2 anchorMin = half, anchorMax = half, pivot = half, sizeDelta = new(100), anchored, size = new(100);
    Vector2 placed;         // the local position that "anchored" stands for; another one means that somebody moved the transform

    /// <summary>What stands on this object, for the walks that draw it and look for what lies under a pointer.</summary>
    internal Graphic? Graphic;
    internal CanvasGroup? Group;
    internal Canvas? Canvas;
    internal RectMask? Mask;

    /// <summary>Raised when <see cref="Rect"/> has changed: its size or its pivot.</summary>
    public event Action? RectChanged;

    /// <summary>Makes an object that has a rectangle.</summary>
    public static RectTransform Make(string name, Transform? parent = null)
    {
        var made = new RectTransform();
        _ = new SceneObject(name, made, parent);
        return made;
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set { if (anchorMin != value) Change(value, anchorMax, pivot, sizeDelta); }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set { if (anchorMax != value) Change(anchorMin, value, pivot, sizeDelta); }
    }

    /// <summary>The point of the rectangle that stands at its position and that it turns about, as shares of its size.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set { if (pivot != value) Change(anchorMin, anchorMax, value, sizeDelta); }
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set { if (sizeDelta != value) Change(anchorMin, anchorMax, pivot, value); }
    }

    /// <summary>Where the pivot is, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            NoticeMove();
            return anchored;
        }
        set
        {
            anchored = value;
            Place();
        }
    }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The real size, whatever the anchors. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - ParentRect.Size * (anchorMax - anchorMin);
    }

    public float Width { get => size.X; set => Size = new(value, size.Y); }

    public float Height { get => size.Y; set => Size = new(size.X, value); }

    /// <summary>The rectangle in its own space: the pivot is at zero.</summary>
    public Rect Rect => new(-size * pivot, size);

    Rect ParentRect => Parent is RectTransform above ? above.Rect : default;

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var min = Rect.Min;
        var max = Rect.Max;
        var world = World;
        corners[0] = Vector3.Transform(new Vector3(min, 0), world);
        corners[1] = Vector3.Transform(new Vector3(min.X, max.Y, 0), world);
        corners[2] = Vector3.Transform(new Vector3(max, 0), world);
        corners[3] = Vector3.Transform(new Vector3(max.X, min.Y, 0), world);
    }

    /// <summary>The smallest upright rectangle around this one, in another transform's local space.</summary>
    public Rect BoundsIn(Transform space)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        GetWorldCorners(corners);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in corners)
        {
            var local = space.ToLocal(corner).AsVector2();
            min = Vector2.Min(min, local);
            max = Vector2.Max(max, local);
        }
        return new(min, max - min);
    }

    /// <summary>Middle of the rectangle in the world, where things fly to.</summary>
    public Vector3 WorldCenter => ToWorld(new Vector3(Rect.Center, 0));

    /// <summary>Sets both anchors, and pivot if given, in one go.</summary>
    public RectTransform Anchor(Vector2 min, Vector2 max, Vector2? newPivot = null)
    {
        Change(min, max, newPivot ?? pivot, sizeDelta);
        return this;
    }

    /// <summary>Fills the parent up to a margin.</summary>
    public RectTransform Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public RectTransform Fill(float left, float top, float right, float bottom)
    {
        Change(Vector2.Zero, Vector2.One, pivot, sizeDelta);
        SetOffsets(new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>Stands with its pivot at a point of its parent (see <see cref="Anchors"/>), moved by x and y.</summary>
    public RectTransform At(Vector2 anchor, float x, float y) => At(anchor, x, y, size.X, size.Y);

    public RectTransform At(Vector2 anchor, float x, float y, float width, float height)
    {
        Change(anchor, anchor, pivot, new(width, height));
        AnchoredPosition = new(x, y);
        return this;
    }

    protected override void OnParentChanged(bool keptWorldPose)
    {
        if (keptWorldPose) placed = new(float.NaN);
        Change(anchorMin, anchorMax, pivot, sizeDelta);
    }

    protected internal override Transform MakeAlike() => new RectTransform();

    protected internal override void CopyFrom(Transform original)
    {
        base.CopyFrom(original);
        var from = (RectTransform)original;
        anchored = from.AnchoredPosition;
        placed = new(LocalPosition.X, LocalPosition.Y);
        Change(from.anchorMin, from.anchorMax, from.pivot, from.sizeDelta);
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        NoticeMove();
        anchored = min + (max - min) * pivot;
        Change(anchorMin, anchorMax, pivot, max - min);
    }

    void Change(Vector2 newMin, Vector2 newMax, Vector2 newPivot, Vector2 newDelta)
    {
        NoticeMove();
        foreach (var child in Children) (child as RectTransform)?.NoticeMove();

        var before = Rect;
        anchorMin = newMin;
        anchorMax = newMax;
        pivot = newPivot;
        sizeDelta = newDelta;
        size = sizeDelta + ParentRect.Size * (anchorMax - anchorMin);
        Place();
        if (Rect == before) return;
        for (int i = 0; i < Children.Count; i++) (Children[i] as RectTransform)?.FollowParent();
        RectChanged?.Invoke();
    }

    void FollowParent() => Change(anchorMin, anchorMax, pivot, sizeDelta);

    /// <summary>Where the anchors are in the parent's space, at this rectangle's pivot.</summary>
    Vector2 Reference()
    {
        var above = ParentRect;
        return above.Min + above.Size * Vector2.Lerp(anchorMin, anchorMax, pivot);
    }

    void Place()
    {
        placed = Reference() + anchored;
        var now = LocalPosition;
        if (now.X != placed.X || now.Y != placed.Y) LocalPosition = new(placed, now.Z);
    }

    void NoticeMove()
    {
        var now = new Vector2(LocalPosition.X, LocalPosition.Y);
        if (now == placed) return;
        anchored = now - Reference();
        placed = now;
    }
}
