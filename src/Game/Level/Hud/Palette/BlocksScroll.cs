using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>
/// The block palette: a strip of cards that a sideways drag scrolls and an upward drag takes a block from. Arrows at its ends show that
/// there are more cards.
/// </summary>
public sealed class BlocksScroll : ScrollView
{
    const string visibleAnimationId = "BlocksScrollVisible";
    const float FadeTime = .15f, StepTime = .1f;

    /// <summary>A drag takes a block when the y of its direction is above this.</summary>
    const float TakeThreshold = .6f;

    /// <summary>Canvas units that the pointer must move before its direction is sampled again; less is jitter.</summary>
    const float DirectionSampleDistance = 5;

    /// <summary>From this many slots on the strip is left-aligned; fewer are centred.</summary>
    const int MinSlotsToAlignLeft = 4;

    // Indices into a rectangle's world corners.
    const int LowerLeft = 0, LowerRight = 3;

    readonly List<ScrollItem> scrollItems = [];

    [Authored] public ScrollItem scrollItemPrefab = null!;
    [Authored] public RectTransform slotPrefab = null!;
    [Authored] public Button LeftArrow = null!, RightArrow = null!;

    /// <summary>The minimum movement, in pixels, at which a drag starts to scroll.</summary>
    [Authored] public float dragThresholdDelta = .1f;

    Action<object>? onBlockStartDragging;
    CanvasGroup? canvasGroup;
    Vector2 lastDirectionSample;
    int nearestItemOnDragStart;
    bool isDragItem, lastVisibleValue = true;

    /// <param name="items">One for each kind of block.</param>
    /// <param name="onBlockStartDragging">Called with the item that the player takes.</param>
    public void Init(IReadOnlyList<BlockObjectItem> items, Action<object> onBlockStartDragging)
    {
        this.onBlockStartDragging = onBlockStartDragging;
        foreach (var old in scrollItems)
        {
            // Until the end of the frame it would still count in the layout.
            old.Slot.SceneObject.SetActive(false);
            Destroy(old.Slot.SceneObject);
        }
        scrollItems.Clear();
        foreach (var item in items)
        {
            var card = Instantiate(scrollItemPrefab, Instantiate(slotPrefab.SceneObject, Content).Transform);
            card.Init(item);
            scrollItems.Add(card);
        }
        Tweens.Kill(Content);
        Velocity = default;
        AlignContent();
        Layout.Rebuild(Content!);
        Content!.AnchoredPosition = default;
        ShowArrows();
    }

    /// <summary>The number of blocks left; 0 for a kind that the palette lacks.</summary>
    public int GetCount(object item) => Find(item)?.GetCount() ?? 0;

    public void SetCount(object item, int count, bool withAnimation) => Find(item)?.SetCount(count, withAnimation);

    /// <summary>The card of a kind, or null.</summary>
    public ScrollItem? Find(object item)
    {
        foreach (var card in scrollItems) if (card.HasItem(item)) return card;
        return null;
    }

    public bool IsAnyItemActive()
    {
        for (int i = 0; i < scrollItems.Count; i++) if (IsItemActive(i)) return true;
        return false;
    }

    public bool IsItemActive(int index) => scrollItems[index].IsActive;

    public void SetVisible(bool value)
    {
        if (value == lastVisibleValue) return;
        canvasGroup ??= GetComponent<CanvasGroup>()!;
        lastVisibleValue = value;
        canvasGroup.BlocksTouches = value;
        Tweens.Kill(visibleAnimationId);
        canvasGroup.FadeTo(value ? 1 : 0, FadeTime).Eased(Ease.Linear).Unscaled().WithId(visibleAnimationId);
    }

    public void PressLeft() => ScrollOneCard(NearestTo(CornerOfView(LowerRight)), direction: -1, last: 1);

    public void PressRight() => ScrollOneCard(NearestTo(CornerOfView(LowerLeft)), direction: 1, last: scrollItems.Count - 1);

    public override void OnBeginDrag(PointerEvent e)
    {
        Tweens.Kill(Content);
        lastDirectionSample = e.PressPosition;
        nearestItemOnDragStart = Picking.TryGetLocal(Rect, e.PressPosition, out var press) ? NearestTo(Rect.ToWorld(new(press, 0))) : 0;
        if (e.Delta.Length() > dragThresholdDelta) base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (isDragItem) return;
        var movement = e.Position - lastDirectionSample;
        bool hasDirection = movement.Length() >= DirectionSampleDistance * Canvas.PixelsPerUnit;
        if (hasDirection) lastDirectionSample = e.Position;
        if (hasDirection && movement.Y / movement.Length() > TakeThreshold || IsAboveTray(e)) TakeItem(e);
        else base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        ReleaseItem();
        base.OnEndDrag(e);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LeftArrow.Clicked += PressLeft;
        RightArrow.Clicked += PressRight;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReleaseItem();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (scrollItems.Count > 0) AlignContent();
        ShowArrows();
    }

    protected override void OnDestroyed() => Tweens.Kill(visibleAnimationId);

    /// <summary>In a wide window the straight line from a card to the grid can be too flat to count as upwards.</summary>
    bool IsAboveTray(PointerEvent e) => e.TryGetLocal(Rect, out var point) && point.Y > Rect.Rect.Max.Y;

    void TakeItem(PointerEvent e)
    {
        if (nearestItemOnDragStart >= scrollItems.Count) return;
        var item = scrollItems[nearestItemOnDragStart];
        if (item.GetCount() < 1) return;
        isDragItem = true;
        item.ShowGlow();
        Inertia = false;
        Velocity = default;
        base.OnEndDrag(e);
        onBlockStartDragging?.Invoke(item.Item);
    }

    void ReleaseItem()
    {
        isDragItem = false;
        Inertia = true;
        foreach (var item in scrollItems) item.HideGlow();
    }

    void ScrollOneCard(int from, int direction, int last)
    {
        if (isDragItem || scrollItems.Count == 0) return;
        Tweens.Kill(Content, complete: true);
        Velocity = default;
        int to = from;
        for (int i = from + direction; direction < 0 ? i >= last : i <= last; i += direction)
        {
            if (!IsItemActive(i) || scrollItems[i].IsAnimating) continue;
            to = i;
            break;
        }
        float distance = MathF.Abs(scrollItems[to].Slot.AnchoredPosition.X - scrollItems[from].Slot.AnchoredPosition.X);
        var content = Content!;
        content.AnchoredMoveTo(content.AnchoredPosition - new Vector2(direction * distance, 0), StepTime).Unscaled().WithId(content);
    }

    /// <summary>
    /// The index of the nearest slot, skipping growing cards. An empty slot counts, or a grab at it would take its neighbour.
    /// </summary>
    int NearestTo(Vector3 position)
    {
        int nearest = 0;
        float minDistance = float.MaxValue;
        for (int i = 0; i < scrollItems.Count; i++)
        {
            var item = scrollItems[i];
            if (!item.Slot.SceneObject.ActiveSelf || item.IsAnimating && item.GetCount() > 0) continue;
            float distance = Vector3.DistanceSquared(item.Slot.Position, position);
            if (distance >= minDistance) continue;
            nearest = i;
            minDistance = distance;
        }
        return nearest;
    }

    void ShowArrows()
    {
        ScrollItem? first = null, last = null;
        foreach (var item in scrollItems)
        {
            if (item.GetCount() <= 0) continue;
            first ??= item;
            last = item;
        }
        LeftArrow.SceneObject.SetActive(first is not null && first.Transform.Position.X < CornerOfView(LowerLeft).X);
        RightArrow.SceneObject.SetActive(last is not null && last.Transform.Position.X > CornerOfView(LowerRight).X);
    }

    void AlignContent()
    {
        int slots = 0;
        foreach (var item in scrollItems) if (item.Slot.SceneObject.ActiveSelf) slots++;
        var pivot = new Vector2(slots < MinSlotsToAlignLeft ? .5f : 0, .5f);
        if (Content!.Pivot == pivot) return;
        // Keeps its position, so that it springs to the new alignment instead of jumping.
        float left = Content.LocalPosition.X + Content.Rect.Min.X;
        Content.Anchor(pivot, pivot, pivot);
        Content.LocalPosition += new Vector3(left - Content.LocalPosition.X - Content.Rect.Min.X, 0, 0);
    }

    Vector3 CornerOfView(int index)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        View.GetWorldCorners(corners);
        return corners[index];
    }
}
