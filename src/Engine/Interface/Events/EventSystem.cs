namespace Engine.Interface;

/// <summary>
/// Brings pointers to the elements of the interface. What an element begins it also ends: the press and the drag stay with
/// who took them, wherever the pointer goes, until that one hides or ends.
/// </summary>
public static class EventSystem
{
    static readonly PerWorld<PointerDispatcher> deliverer = new(() => new());

    /// <summary>Off: the interface gets nothing at all, and what was pressed is let go without a click.</summary>
    public static bool Enabled
    {
        get => deliverer.Value.Enabled;
        set => deliverer.Value.Enabled = value;
    }

    /// <summary>What was touched last, or is being typed in.</summary>
    public static SceneObject? Selected => deliverer.Value.Selected;

    public static void Select(SceneObject? target, PointerEvent? e = null) => deliverer.Value.Select(target, e ?? MakeEvent());

    /// <summary>A fresh record at the place of the first pointer, for events that code sends by itself.</summary>
    public static PointerEvent MakeEvent() => new(0) { Position = Pointers.Primary.Position };

    /// <summary>Calls every active component of one kind on an object.</summary>
    public static void Send<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target == null || !target.IsActive) return;
        var parts = target.Components;
        for (int i = 0; i < parts.Count; i++)
        {
            if (parts[i] is not T receiver || !parts[i].IsActive) continue;
            var part = parts[i];
            try
            {
                call(receiver, e);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, part);
            }
        }
    }

    /// <summary>The nearest object from an element upwards that takes part in an event.</summary>
    public static SceneObject? FindReceiver<T>(Transform? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            var parts = at.SceneObject.Components;
            for (int i = 0; i < parts.Count; i++) if (parts[i] is T && parts[i].IsActive) return at.SceneObject;
        }
        return null;
    }

    internal static void Start() => _ = deliverer.Value;
}
