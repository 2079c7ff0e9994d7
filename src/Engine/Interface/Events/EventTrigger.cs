namespace Engine.Interface;

/// <summary>The kinds of pointer event. The numeric values are stored.</summary>
public enum EventKind { Enter, Exit, Down, Up, Click, Drag, Scroll = 8, Select, Deselect = 10, PressBeforeDrag = 12, BeginDrag, EndDrag }

/// <summary>
/// Forwards pointer events to callbacks, for code that is not a component. Only the listed <see cref="Kinds"/> can be subscribed
/// to, but like any receiver it stops all events from reaching its ancestors.
/// </summary>
public sealed class EventTrigger : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IPressBeforeDrag,
    IBeginDrag, IDrag, IEndDrag, IScroll, ISelect, IDeselect
{
    readonly Dictionary<EventKind, Action<PointerEvent>> callbacks = [];

    [Authored] public List<EventKind> Kinds { get; set; } = [];

    /// <summary>Subscribes a callback; false if the kind is not in <see cref="Kinds"/>.</summary>
    public bool Add(EventKind kind, Action<PointerEvent> callback)
    {
        if (!Kinds.Contains(kind)) return false;
        callbacks[kind] = callbacks.GetValueOrDefault(kind) + callback;
        return true;
    }

    public bool Remove(EventKind kind, Action<PointerEvent> callback)
    {
        if (!Kinds.Contains(kind)) return false;
        if (callbacks.GetValueOrDefault(kind) - callback is { } remaining) callbacks[kind] = remaining;
        else callbacks.Remove(kind);
        return true;
    }

    public void OnPointerEnter(PointerEvent e) => Raise(EventKind.Enter, e);
    public void OnPointerExit(PointerEvent e) => Raise(EventKind.Exit, e);
    public void OnPointerDown(PointerEvent e) => Raise(EventKind.Down, e);
    public void OnPointerUp(PointerEvent e) => Raise(EventKind.Up, e);
    public void OnPointerClick(PointerEvent e) => Raise(EventKind.Click, e);
    public void OnPressBeforeDrag(PointerEvent e) => Raise(EventKind.PressBeforeDrag, e);
    public void OnBeginDrag(PointerEvent e) => Raise(EventKind.BeginDrag, e);
    public void OnDrag(PointerEvent e) => Raise(EventKind.Drag, e);
    public void OnEndDrag(PointerEvent e) => Raise(EventKind.EndDrag, e);
    public void OnScroll(PointerEvent e) => Raise(EventKind.Scroll, e);
    public void OnSelect(PointerEvent e) => Raise(EventKind.Select, e);
    public void OnDeselect(PointerEvent e) => Raise(EventKind.Deselect, e);

    void Raise(EventKind kind, PointerEvent e) => callbacks.GetValueOrDefault(kind)?.Invoke(e);
}
