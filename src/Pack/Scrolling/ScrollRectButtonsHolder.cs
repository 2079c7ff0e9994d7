using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A button inside a scrolled list. Each decides by itself whether an event concerns it.</summary>
public interface IScrollButton
{
    RectTransform ButtonRectTransform { get; }

    /// <param name="scale">The scale of the canvas.</param>
    Rect GetButtonWorldRect(Vector3 scale);

    void OnPointerUp(PointerEvent pointerEventData);

    void OnShouldClick(PointerEvent pointerEventData);
}

/// <summary>Lets a press that slips a little, and so drags the list, still click the button that it began and ended on.</summary>
public class ScrollRectButtonsHolder(IScrollHelper scrollHelper, IScrollButton[] scrollButtons)
{
    RectTransform? startDragRectTransform;
    Rect startDragRect;

    public void Initialize() => scrollHelper.AddCallback(OnDragScrollStarted, EventKind.BeginDrag);

    public void Deinitialize()
    {
        scrollHelper.RemoveCallback(OnDragScrollStarted, EventKind.BeginDrag);
        StopFollowing();
    }

    void OnDragScrollStarted(PointerEvent e)
    {
        if (startDragRectTransform is not null) StopFollowing();
        var pressed = CommonUtility.Find(scrollButtons, static button => button.ButtonRectTransform.SceneObject == EventSystem.Selected);
        if (pressed == null) return;
        startDragRectTransform = pressed.ButtonRectTransform;
        startDragRect = pressed.GetButtonWorldRect(scrollHelper.MainCanvas.Transform.LocalScale);
        scrollHelper.AddCallback(OnDragScroll, EventKind.Drag);
        scrollHelper.AddCallback(OnDragScrollEnded, EventKind.EndDrag);
    }

    void OnDragScroll(PointerEvent e)
    {
        if (IsInside(e)) return;
        foreach (var button in scrollButtons) button.OnPointerUp(e);
    }

    void OnDragScrollEnded(PointerEvent e)
    {
        StopFollowing();
        bool isInside = IsInside(e);
        foreach (var button in scrollButtons)
        {
            if (isInside) button.OnShouldClick(e);
            button.OnPointerUp(e);
        }
    }

    void StopFollowing()
    {
        startDragRectTransform = null;
        scrollHelper.RemoveCallback(OnDragScroll, EventKind.Drag);
        scrollHelper.RemoveCallback(OnDragScrollEnded, EventKind.EndDrag);
    }

    bool IsInside(PointerEvent e) => startDragRect.Contains(e.WorldPosition.AsVector2());
}
