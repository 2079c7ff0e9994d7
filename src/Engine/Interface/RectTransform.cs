namespace Engine.Interface;

/// <summary>
/// The transform of UI elements: a rectangle attached to its parent's by two normalized anchors. Where the anchors coincide it
/// keeps its size; where they differ it stretches. Positions refer to the pivot, with y up. Setting
/// <see cref="Transform.LocalPosition"/> also updates the anchored position.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 half = new(.5f);

    Vector2 anchorMin = half, anchorMax = half, pivot = half, sizeDelta = new(100), anchored, size = new(100);

    /// <summary>The local position that matches the anchored one; if it differs, the transform was moved directly.</summary>
    Vector2 placed;

    /// <summary>Cached components of this object, for drawing and hit testing.</summary>
    internal Graphic? Graphic;
    internal CanvasGroup? Group;
    internal Canvas? Canvas;
    internal RectMask? Mask;

    /// <summary>Raised when <see cref="Rect"/> has changed: its size or its pivot.</summary>
    public event Action? RectChanged;

    /// <summary>Creates an object with a rect transform.</summary>
    public static RectTransform Make(string name, Transform? parent = null)
    {
        var created = new RectTransform();
        _ = new SceneObject(name, created, parent);
        return created;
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

    /// <summary>The normalized point of the rectangle that it is positioned by, and rotates and scales about.</summary>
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

    /// <summary>The position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            SyncAnchoredPosition();
            return anchored;
        }
        set
        {
            anchored = value;
            Place();
        }
    }

    /// <summary>The offset of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The offset of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The actual size in canvas units. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - ParentRect.Size * (anchorMax - anchorMin);
    }

    public float Width { get => size.X; set => Size = new(value, size.Y); }

    public float Height { get => size.Y; set => Size = new(size.X, value); }

    /// <summary>The rectangle in local space, with the pivot at the origin.</summary>
    public Rect Rect => new(-size * pivot, size);

    Rect ParentRect => Parent is RectTransform parentRect ? parentRect.Rect : default;

    /// <summary>Writes the four corners in world space: lower left, upper left, upper right, lower right.</summary>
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

    /// <summary>The axis-aligned bounds of this rectangle in another transform's local space.</summary>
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

    /// <summary>The rectangle's centre in world space.</summary>
    public Vector3 WorldCenter => ToWorld(new Vector3(Rect.Center, 0));

    /// <summary>Sets both anchors and, unless null, the pivot.</summary>
    public RectTransform Anchor(Vector2 min, Vector2 max, Vector2? newPivot = null)
    {
        Change(min, max, newPivot ?? pivot, sizeDelta);
        return this;
    }

    /// <summary>Stretches the rectangle over its parent, inset by a margin.</summary>
    public RectTransform Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public RectTransform Fill(float left, float top, float right, float bottom)
    {
        Change(Vector2.Zero, Vector2.One, pivot, sizeDelta);
        SetOffsets(new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>
    /// Anchors the rectangle to one point of its parent (see <see cref="Anchors"/>), with its pivot offset by x and y.
    /// </summary>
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

    protected internal override Transform CreateOfSameType() => new RectTransform();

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
        SyncAnchoredPosition();
        anchored = min + (max - min) * pivot;
        Change(anchorMin, anchorMax, pivot, max - min);
    }

    void Change(Vector2 newMin, Vector2 newMax, Vector2 newPivot, Vector2 newDelta)
    {
        SyncAnchoredPosition();
        foreach (var child in Children) (child as RectTransform)?.SyncAnchoredPosition();

        var previous = Rect;
        anchorMin = newMin;
        anchorMax = newMax;
        pivot = newPivot;
        sizeDelta = newDelta;
        size = sizeDelta + ParentRect.Size * (anchorMax - anchorMin);
        Place();
        if (Rect == previous) return;
        for (int i = 0; i < Children.Count; i++) (Children[i] as RectTransform)?.FollowParent();
        RectChanged?.Invoke();
    }

    void FollowParent() => Change(anchorMin, anchorMax, pivot, sizeDelta);

    /// <summary>The anchor reference point in the parent's space: the anchors interpolated by the pivot.</summary>
    Vector2 Reference()
    {
        var parentRect = ParentRect;
        return parentRect.Min + parentRect.Size * Vector2.Lerp(anchorMin, anchorMax, pivot);
    }

    void Place()
    {
        placed = Reference() + anchored;
        var now = LocalPosition;
        if (now.X != placed.X || now.Y != placed.Y) LocalPosition = new(placed, now.Z);
    }

    void SyncAnchoredPosition()
    {
        var now = new Vector2(LocalPosition.X, LocalPosition.Y);
        if (now == placed) return;
        anchored = now - Reference();
        placed = now;
    }
}
