using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>
/// The palette: a strip of cards that is dragged sideways, and blocks are taken out of upwards. Arrows at its ends tell that
/// there is more.
/// </summary>
public sealed class BlocksScroll : ScrollView
{
    const string visibleAnimationId = "BlocksScrollVisible";
    const float FadeTime = .15f, StepTime = .1f;

    /// <summary>How steep a drag must be to take a block: the share of its way that goes up.</summary>
    const float Steepness = .6f;

    /// <summary>A finger goes at least this way, in canvas units, before its direction counts again; less is a tremble.</summary>
    const float ShortestWay = 5;

    /// <summary>As many slots as this, and the strip begins at its left end; fewer stand in the middle.</summary>
    const int ManyItems = 4;

    readonly List<ScrollItem> scrollItems = [];

    [Authored] public ScrollItem scrollItemPrefab = null!;
    [Authored] public RectTransform slotPrefab = null!;
    [Authored] public Button LeftArrow = null!, RightArrow = null!;

    /// <summary>The least movement, in pixels, that lets the strip scroll.</summary>
    [Authored] public float dragThresholdDelta = .1f;

    Action<object>? onBlockStartDragging;
    CanvasGroup? canvasGroup;
    Vector2 judgedAt;
    int nearestItemOnDragStart;
    bool isDragItem, lastVisibleValue = true;

    /// <param name="items">One for each kind of block.</param>
    /// <param name="onBlockStartDragging">Told which kind the player takes.</param>
    public void Init(IReadOnlyList<BlockObjectItem> items, Action<object> onBlockStartDragging)
    {
        this.onBlockStartDragging = onBlockStartDragging;
        foreach (var old in scrollItems)
        {
            old.Slot.SceneObject.SetActive(false);  // it takes up room until the end of the frame
            Destroy(old.Slot.SceneObject);
        }
        scrollItems.Clear();
        foreach (var item in items)
        {
            var made = Instantiate(scrollItemPrefab, Instantiate(slotPrefab.SceneObject, Content).Transform);
            made.Init(item);
            scrollItems.Add(made);
        }
        Tweens.Kill(Content);
        Velocity = default;
        AlignContent();
        Layout.Rebuild(Content!);
        Content!.AnchoredPosition = default;
        ShowArrows();
    }

    /// <summary>None of a kind that the palette doesn't have.</summary>
    public int GetCount(object item) => Find(item)?.GetCount() ?? 0;

    public void SetCount(object item, int count, bool withAnimation) => Find(item)?.SetCount(count, withAnimation);

    /// <summary>The card of a kind, or null.</summary>
    public ScrollItem? Find(object item)
    {
        foreach (var one in scrollItems) if (one.HasItem(item)) return one;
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
        lastVisibleValue = canvasGroup.BlocksTouches = value;
        Tweens.Kill(visibleAnimationId);
        canvasGroup.FadeTo(value ? 1 : 0, FadeTime).Eased(Ease.Linear).Unscaled().WithId(visibleAnimationId);
    }

    public void PressLeft() => Step(NearestTo(CornerOfView(3)), -1, last: 1);

    public void PressRight() => Step(NearestTo(CornerOfView(0)), 1, last: scrollItems.Count - 1);

    public override void OnBeginDrag(PointerEvent e)
    {
        Tweens.Kill(Content);
        judgedAt = e.PressPosition;
        nearestItemOnDragStart = Picking.TryGetLocal(Rect, e.PressPosition, out var press) ? NearestTo(Rect.ToWorld(new(press, 0))) : 0;
        if (e.Delta.Length() > dragThresholdDelta) base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (isDragItem) return;
        var way = e.Position - judgedAt;
        bool isJudged = way.Length() >= ShortestWay * Canvas.PixelsPerUnit;
        if (isJudged) judgedAt = e.Position;
        if (isJudged && way.Y / way.Length() > Steepness || IsAboveTray(e)) TakeItem(e);
        else base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        ForgetItem();
        base.OnEndDrag(e);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LeftArrow.Clicked += PressLeft;
        RightArrow.Clicked += PressRight;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LeftArrow.Clicked -= PressLeft;
        RightArrow.Clicked -= PressRight;
        ForgetItem();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (scrollItems.Count > 0) AlignContent();
        ShowArrows();
    }

    protected override void OnDestroyed() => Tweens.Kill(visibleAnimationId);

    /// <summary>In a wide window the straight way from a card to the grid can be too flat to count as upwards.</summary>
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

    void ForgetItem()
    {
        isDragItem = false;
        Inertia = true;
        foreach (var item in scrollItems) item.HideGlow();
    }

    void Step(int from, int way, int last)
    {
        if (isDragItem || scrollItems.Count == 0) return;
        Tweens.Kill(Content, complete: true);
        Velocity = default;
        int to = from;
        for (int i = from + way; way < 0 ? i >= last : i <= last; i += way)
        {
            if (!IsItemActive(i) || scrollItems[i].IsAnimating) continue;
            to = i;
            break;
        }
        float distance = MathF.Abs(scrollItems[to].Slot.AnchoredPosition.X - scrollItems[from].Slot.AnchoredPosition.X);
        var content = Content!;
        content.AnchoredMoveTo(content.AnchoredPosition - new Vector2(way * distance, 0), StepTime).Unscaled().WithId(content);
    }

    /// <summary>Growing cards don't count. An empty slot does, or a grab at it would take its neighbour.</summary>
    int NearestTo(Vector3 place)
    {
        int nearest = 0;
        float least = float.MaxValue;
        for (int i = 0; i < scrollItems.Count; i++)
        {
            var item = scrollItems[i];
            if (!item.Slot.SceneObject.ActiveSelf || item.IsAnimating && item.GetCount() > 0) continue;
            float distance = Vector3.DistanceSquared(item.Slot.Position, place);
            if (distance < least) (nearest, least) = (i, distance);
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
        LeftArrow.SceneObject.SetActive(first is not null && first.Transform.Position.X < CornerOfView(0).X);
        RightArrow.SceneObject.SetActive(last is not null && last.Transform.Position.X > CornerOfView(3).X);
    }

    void AlignContent()
    {
        int slots = 0;
        foreach (var item in scrollItems) if (item.Slot.SceneObject.ActiveSelf) slots++;
        var hold = new Vector2(slots < ManyItems ? .5f : 0, .5f);
        if (Content!.Pivot == hold) return;
        // It stays where it is; what is wrong with that swings back by itself.
        float left = Content.LocalPosition.X + Content.Rect.Min.X;
        Content.Anchor(hold, hold, hold);
        Content.LocalPosition += new Vector3(left - Content.LocalPosition.X - Content.Rect.Min.X, 0, 0);
    }

    Vector3 CornerOfView(int index)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        View.GetWorldCorners(corners);
        return corners[index];
    }
}
