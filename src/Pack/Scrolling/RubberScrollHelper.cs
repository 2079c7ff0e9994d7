using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>What the elements of a scrolled list may ask of it.</summary>
public interface IScrollHelper
{
    Canvas MainCanvas { get; }

    RectTransform ViewportRectTransform { get; }

    /// <summary>Logs an error, and adds nothing, unless the list's event trigger knows that kind of event.</summary>
    void AddCallback(Action<PointerEvent> callback, EventKind eventTriggerType);

    void RemoveCallback(Action<PointerEvent> callback, EventKind eventTriggerType);

    void AddOnValueChangedCallback(Action<Vector2> callback);

    void RemoveOnValueChangedCallback(Action<Vector2> callback);

    /// <summary>The target's position in the viewport's local space.</summary>
    Vector3 GetElementViewPosition(Transform target);
}

/// <summary>A screen's handle on its <see cref="RubberScrollRect"/>: scripted scrolling, snap positions and pointer callbacks.</summary>
public class RubberScrollHelper(RubberScrollRect scrollRect, Canvas mainCanvas, EventTrigger? eventTrigger = null) : IScrollHelper
{
    readonly Rect mainCanvasRect = mainCanvas.Rect.Rect;

    public Canvas MainCanvas => mainCanvas;

    public RectTransform ViewportRectTransform => scrollRect.View;

    /// <summary>The anchored position at which the content's top edge meets the canvas's.</summary>
    public Vector3 ScrollTopPosition
    {
        get
        {
            float anchorY = (Content.AnchorMin.Y + Content.AnchorMax.Y) / 2;
            return new(Content.AnchoredPosition.X, (1 - anchorY) * mainCanvasRect.Height - (1 - Content.Pivot.Y) * Content.Height, 0);
        }
    }

    public Vector3 ScrollBottomPosition => ScrollTopPosition + new Vector3(0, Content.Height - scrollRect.Rect.Height, 0);

    RectTransform Content => scrollRect.Content!;

    public void ToggleScroll(bool isActive) => scrollRect.Enabled = isActive;

    public void AddCallback(Action<PointerEvent> callback, EventKind eventTriggerType)
    {
        if (HasEntry(eventTriggerType)) eventTrigger!.Add(eventTriggerType, callback);
    }

    public void RemoveCallback(Action<PointerEvent> callback, EventKind eventTriggerType)
    {
        if (HasEntry(eventTriggerType)) eventTrigger!.Remove(eventTriggerType, callback);
    }

    public void AddOnValueChangedCallback(Action<Vector2> callback) => scrollRect.onValueChanged.AddListener(callback);

    public void RemoveOnValueChangedCallback(Action<Vector2> callback) => scrollRect.onValueChanged.RemoveListener(callback);

    /// <summary>The content position that brings the target to the view's origin.</summary>
    public Vector3 GetSnapPosition(Transform target) =>
        scrollRect.Transform.ToLocal(Content.Position) - scrollRect.Transform.ToLocal(target.Position);

    /// <summary>The same, half a canvas higher.</summary>
    public Vector3 GetCentredSnapPosition(Transform target) => new(0, GetSnapPosition(target).Y + mainCanvasRect.Height / 2, 0);

    public Vector3 GetElementViewPosition(Transform target) => ViewportRectTransform.ToLocal(target.Position);

    /// <summary>Moves the content between two anchored positions. The view ignores input until the tween ends or is killed.</summary>
    /// <param name="beginPosition">Set at once.</param>
    /// <param name="endPosition">Where it stops.</param>
    /// <param name="animation">Its begin and end values are overwritten.</param>
    /// <param name="handler">The tween's id.</param>
    /// <param name="callback">Called on arrival.</param>
    /// <param name="onScroll">Gets each position.</param>
    public void Scroll(Vector3 beginPosition, Vector3 endPosition, VectorAnimation animation, object? handler, Action? callback = null,
        Action<Vector3>? onScroll = null)
    {
        ToggleScroll(false);
        Content.AnchoredPosition = beginPosition.AsVector2();
        animation.SetupBeginValue(beginPosition);
        animation.SetupEndValue(endPosition);
        animation.Start(Step, handler, Resume + callback, isReversed: false).OnKill(Resume);

        void Step(Vector3 position)
        {
            Content.AnchoredPosition = position.AsVector2();
            onScroll?.Invoke(position);
        }

        void Resume()
        {
            if (scrollRect != null) ToggleScroll(true);
        }
    }

    /// <summary>Makes the content as high as the layout group, and adds a size to that.</summary>
    public void ExpandContent(VerticalLayoutGroup centralLineLayout, Vector2 additionalSizeDelta) =>
        Content.SizeDelta = new Vector2(Content.SizeDelta.X, centralLineLayout.Rect.Height) + additionalSizeDelta;

    bool HasEntry(EventKind kind)
    {
        if (eventTrigger == null) Log.Error("Event Trigger was not setted");
        else if (eventTrigger.Kinds.Contains(kind)) return true;
        else Log.Error($"Can't find EventTriggerType {kind} in {string.Join(", ", eventTrigger.Kinds)}");
        return false;
    }
}
