using System.Collections;
using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

public enum BuilderSwipeType { Horizontal = 0, Vertical = 1 }

/// <summary>
/// A pager. The content follows a drag, with rubber resistance past its ends; a flick or a step of the wheel turns one page; then the
/// content glides to the current page. Its object needs a <see cref="RectMask"/>, and an <see cref="Image"/> to catch the pointer.
/// </summary>
public class UiBuilderSwipe : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    [Authored] public BuilderSwipeType swipeType = BuilderSwipeType.Horizontal;
    [Authored] public float elasticRubberFactor = .1f;

    /// <summary>A flick ends within this many seconds of the drag's start.</summary>
    [Authored] public float swipeTime = .5f;

    /// <summary>A flick covers more than this many pixels.</summary>
    [Authored] public int swipeVelocityThreshold = 50;
    [Authored] public bool maskContent = true;

    /// <summary>For subclasses; the pager itself starts on <see cref="CurrentScreen"/>.</summary>
    [Authored] public int startingScreen;

    /// <summary>A drag starts more than this many pixels from the press.</summary>
    [Authored] public float dragSensitivity = 7;
    [Authored] public bool isInteractable = true;

    /// <summary>Seconds of a glide.</summary>
    [Authored] public float tweenTime = .5f;

    /// <summary>Gets the content's anchored position too.</summary>
    [Authored] public RectTransform? contentFollower;

    /// <summary>The progress of a glide over its normalised time.</summary>
    [Authored] public Curve ease = Curve.Linear;

    [Authored] RectTransform content = null!;
    [Authored] int currentScreen;
    [Authored] float spacing = 20;

    double startTime;
    bool isSwipe, isDragBegin;

    /// <summary>The pointer's displacement since the drag's start, in pixels.</summary>
    Vector2 velocity;
    RectMask? _mask;
    Image? _maskImage;
    List<RectTransform> screens = [];

    /// <summary>In the pager's local space.</summary>
    Rect contentBounds, viewBounds;

    /// <summary>The point of the content that the pointer holds.</summary>
    Vector2 pointerStartLocalCursor;
    Vector2 dragStartPos;
    Routine? tweenPageCoroutine;

    /// <summary>Raised with the new page when the player has turned one.</summary>
    public event Action<int>? OnScreenChanged;

    public event Action? OnSwipeBegin;

    /// <summary>Raised when a glide has arrived.</summary>
    public event Action? OnSwipeEnd;

    /// <summary>Raised for every page whenever the content is placed, with the share of it that has left the view vertically.</summary>
    public event Action<int, float>? OnPageHid;

    public RectTransform rectTransform => (RectTransform)Transform;

    public RectMask Mask => _mask ??= SceneObject.GetOrAddComponent<RectMask>();

    public Image MaskImage => _maskImage ??= SceneObject.GetOrAddComponent<Image>();

    public int CurrentScreen => currentScreen;

    public int ScreenCount => screens.Count;

    public RectTransform Content { get => content; set => content = value; }

    /// <summary>The gap between pages, in canvas units; negative where they overlap. Setting it lays the pages out again.</summary>
    public float Spacing
    {
        get => spacing;
        set
        {
            spacing = value;
            SetScreenPositionsAndContentWidth();
        }
    }

    /// <summary>The index of the paging axis in a vector.</summary>
    int Axis => (int)swipeType;

    bool IsGliding => tweenPageCoroutine is { IsRunning: true };

    public void Initialize(List<BuilderRoom> rooms)
    {
        screens = rooms.ConvertAll(static room => (RectTransform)room.Transform);
        SetScreenPositionsAndContentWidth();
    }

    public void Deinitialize()
    {
        Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);
        tweenPageCoroutine?.Stop();
        isSwipe = false;
        isDragBegin = false;
    }

    /// <summary>Gives each page the pager's size and its place in the row. At rest, the content then stands on the current page.</summary>
    public void SetScreenPositionsAndContentWidth()
    {
        if (content == null) return;
        var size = rectTransform.Size;
        var anchor = swipeType == BuilderSwipeType.Horizontal ? Anchors.Left : Anchors.Bottom;
        float step = size[Axis] + spacing;
        for (int i = 0; i < screens.Count; i++)
        {
            screens[i].Anchor(anchor, anchor, anchor).SizeDelta = size;
            screens[i].LocalScale = Vector3.One;
            screens[i].AnchoredPosition = AlongAxis(i * step);
        }
        size[Axis] = step * screens.Count - spacing;
        content.Anchor(anchor, anchor, anchor).SizeDelta = size;
        if (!isDragBegin && !IsGliding && IsWithinScreenCount(currentScreen))
            SetContentAnchoredPosition(-screens[currentScreen].AnchoredPosition);
    }

    public bool IsWithinScreenCount(int index) => index >= 0 && index < screens.Count;

    /// <summary>Glides to a page. While the pager is inactive, the page only becomes current.</summary>
    public void GoToScreen(int screenNumber)
    {
        if (!IsWithinScreenCount(screenNumber))
        {
            Log.Error($"Invalid screen number '{screenNumber}'. Must be between 0 and {ScreenCount - 1}", this);
            return;
        }
        currentScreen = screenNumber;
        if (!IsActive) return;

        // A finger that is still down takes hold again with its next move.
        isDragBegin = false;
        tweenPageCoroutine?.Stop();
        tweenPageCoroutine = StartRoutine(TweenPage(screens[screenNumber]));
    }

    public void GoToNextScreen()
    {
        if (IsWithinScreenCount(currentScreen + 1)) GoToScreen(currentScreen + 1);
    }

    public void GoToPreviousScreen()
    {
        if (IsWithinScreenCount(currentScreen - 1)) GoToScreen(currentScreen - 1);
    }

    public void TriggerDragBegin() => OnSwipeBegin?.Invoke();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!Accepts(e)) return;
        dragStartPos = e.PressPosition;
        startTime = Time.Game;
        e.TryGetLocal(content, out pointerStartLocalCursor);

        // Measured from the press: a mouse moves only a pixel or two in each event.
        if (Vector2.Distance(e.Position, e.PressPosition) <= dragSensitivity) return;
        tweenPageCoroutine?.Stop();
        isDragBegin = true;
        TriggerDragBegin();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDragBegin) OnBeginDrag(e);
        else if (Accepts(e))
        {
            DragContent(e);
            isSwipe = SwipeValidator(e.Position);
        }
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (!Accepts(e) || !isDragBegin) return;
        ScreenChangeValidate();
        GoToScreen(currentScreen);
        isSwipe = false;
        isDragBegin = false;
    }

    public virtual void OnScroll(PointerEvent e)
    {
        int target = currentScreen + Math.Sign(swipeType == BuilderSwipeType.Vertical ? e.Scroll.Y : -e.Scroll.Y);
        if (!isInteractable || isDragBegin || IsGliding || target == currentScreen || !IsWithinScreenCount(target)) return;
        TriggerDragBegin();
        GoToScreen(target);
        OnScreenChanged?.Invoke(target);
    }

    protected override void OnCreated() => Mask.Enabled = maskContent;

    /// <summary>Whether the drag so far is a flick: quick, long enough, and mostly along the paging axis.</summary>
    protected virtual bool SwipeValidator(Vector2 currentPosition)
    {
        velocity = currentPosition - dragStartPos;
        float along = MathF.Abs(velocity[Axis]), across = MathF.Abs(velocity[1 - Axis]);
        return along > across && along > swipeVelocityThreshold && Time.Game - startTime < swipeTime;
    }

    protected virtual void ScreenChangeValidate()
    {
        int target = currentScreen + (velocity[Axis] < 0 ? 1 : -1);
        if (!isSwipe || !IsWithinScreenCount(target)) return;
        currentScreen = target;
        OnScreenChanged?.Invoke(target);
    }

    protected virtual IEnumerator TweenPage(RectTransform toPage)
    {
        // The target is read in each frame, because the pages may be laid out again meanwhile.
        var from = content.AnchoredPosition;
        for (float t = 0; t < 1; t += Time.Delta / MathF.Max(tweenTime, float.Epsilon))
        {
            SetContentAnchoredPosition(Vector2.Lerp(from, -toPage.AnchoredPosition, ease.Evaluate(t)));
            yield return null;
        }
        SetContentAnchoredPosition(-toPage.AnchoredPosition);
        tweenPageCoroutine = null;
        OnSwipeEnd?.Invoke();
    }

    protected virtual void DragContent(PointerEvent e)
    {
        if (!e.TryGetLocal(content, out var local)) return;
        UpdateContentBounds();
        var delta = local - pointerStartLocalCursor;
        var offset = CalculateOffset(delta);
        var stretch = new Vector2(RubberDelta(offset.X, viewBounds.Width), RubberDelta(offset.Y, viewBounds.Height));
        SetContentAnchoredPosition(content.AnchoredPosition + delta + offset - stretch);
    }

    /// <summary>Moves the content along the paging axis only.</summary>
    protected virtual void SetContentAnchoredPosition(Vector2 position)
    {
        position[1 - Axis] = content.AnchoredPosition[1 - Axis];
        for (int i = 0; i < screens.Count; i++)
        {
            float height = screens[i].Height;
            OnPageHid?.Invoke(i, Math.Clamp((MathF.Abs(position.Y) - MathF.Abs(height) * i) / height, 0, 1));
        }
        if (position == content.AnchoredPosition) return;
        content.AnchoredPosition = position;
        if (contentFollower != null) contentFollower.AnchoredPosition = position;
        UpdateContentBounds();
    }

    protected virtual void UpdateContentBounds()
    {
        viewBounds = rectTransform.Rect;
        contentBounds = GetContentBounds();
        float missing = viewBounds.Width - contentBounds.Width;
        if (missing > 0) contentBounds = contentBounds with { X = contentBounds.X - missing * content.Pivot.X, Width = viewBounds.Width };
    }

    protected virtual Rect GetContentBounds() => content.BoundsIn(Transform);

    /// <summary>How far the content would have to move back to leave no gap in the view, after a shift.</summary>
    protected virtual Vector2 CalculateOffset(Vector2 pointerDelta)
    {
        float atStart = MathF.Min((viewBounds.Min - contentBounds.Min - pointerDelta)[Axis], 0);
        float atEnd = MathF.Max((viewBounds.Max - contentBounds.Max - pointerDelta)[Axis], 0);

        // With a gap at both ends, the left edge wins, or the top.
        bool isStartFirst = swipeType == BuilderSwipeType.Horizontal ? atStart != 0 : atEnd == 0;
        return AlongAxis(isStartFirst ? atStart : atEnd);
    }

    protected virtual float RubberDelta(float overStretching, float viewSize) =>
        ScrollView.RubberBand(overStretching, viewSize, elasticRubberFactor);

    bool Accepts(PointerEvent e) => e.Button == 0 && isInteractable;

    Vector2 AlongAxis(float distance) => swipeType == BuilderSwipeType.Horizontal ? new(distance, 0) : new(0, distance);
}
