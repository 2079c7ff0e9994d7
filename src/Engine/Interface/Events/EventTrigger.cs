namespace Engine.Interface;

/// <summary>What can happen to an element; stored by number.</summary>
public enum EventKind { Enter, Exit, Down, Up, Click, Drag, Scroll = 8, Select, Deselect = 10, PressBeforeDrag = 12, BeginDrag, EndDrag }

/// <summary>
/// Hands pointer events to callbacks, kind by kind, for code that is no component. It knows the kinds it was made with; like
/// any receiver, it keeps all events from what lies above it.
/// </summary>
public sealed class EventTrigger : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IPressBeforeDrag,
    IBeginDrag, IDrag, IEndDrag, IScroll, ISelect, IDeselect
{
    readonly Dictionary<EventKind, Action<PointerEvent>> callbacks = [];

    [Authored] public List<EventKind> Kinds { get; set; } = [];

    /// <summary>False if it was not made for this kind.</summary>
    public bool Add(EventKind kind, Action<PointerEvent> callback)
    {
        if (!Kinds.Contains(kind)) return false;
        callbacks[kind] = callbacks.GetValueOrDefault(kind) + callback;
        return true;
    }

    public bool Remove(EventKind kind, Action<PointerEvent> callback)
    {
        if (!Kinds.Contains(kind)) return false;
        if (callbacks.GetValueOrDefault(kind) - callback is { } left) callbacks[kind] = left;
        else callbacks.Remove(kind);
        return true;
    }

    public void OnPointerEnter(PointerEvent e) => Tell(EventKind.Enter, e);
    public void OnPointerExit(PointerEvent e) => Tell(EventKind.Exit, e);
    public void OnPointerDown(PointerEvent e) => Tell(EventKind.Down, e);
    public void OnPointerUp(PointerEvent e) => Tell(EventKind.Up, e);
    public void OnPointerClick(PointerEvent e) => Tell(EventKind.Click, e);
    public void OnPressBeforeDrag(PointerEvent e) => Tell(EventKind.PressBeforeDrag, e);
    public void OnBeginDrag(PointerEvent e) => Tell(EventKind.BeginDrag, e);
    public void OnDrag(PointerEvent e) => Tell(EventKind.Drag, e);
    public void OnEndDrag(PointerEvent e) => Tell(EventKind.EndDrag, e);
    public void OnScroll(PointerEvent e) => Tell(EventKind.Scroll, e);
    public void OnSelect(PointerEvent e) => Tell(EventKind.Select, e);
    public void OnDeselect(PointerEvent e) => Tell(EventKind.Deselect, e);

    void Tell(EventKind kind, PointerEvent e) => callbacks.GetValueOrDefault(kind)?.Invoke(e);
}
