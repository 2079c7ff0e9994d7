namespace Engine.Interface;

/// <summary>
/// The UI event system, which routes pointer input to elements. A press or drag is captured by the element that received it,
/// wherever the pointer moves, until that element is hidden or destroyed.
/// </summary>
public static class EventSystem
{
    static readonly PerWorld<PointerDispatcher> dispatcher = new(() => new());

    /// <summary>Whether the UI receives input. Disabling it releases pressed elements without a click.</summary>
    public static bool Enabled
    {
        get => dispatcher.Value.Enabled;
        set => dispatcher.Value.Enabled = value;
    }

    /// <summary>The focused object (the last one pressed, or the one being typed in), or null.</summary>
    public static SceneObject? Selected => dispatcher.Value.Selected;

    public static void Select(SceneObject? target, PointerEvent? e = null) => dispatcher.Value.Select(target, e ?? MakeEvent());

    /// <summary>Creates an event at the primary pointer's position, for events sent from code.</summary>
    public static PointerEvent MakeEvent() => new(0) { Position = Pointers.Primary.Position };

    /// <summary>Calls every active component of type T on an object; a null target is ignored.</summary>
    public static void Send<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target == null || !target.IsActive) return;
        var components = target.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not T receiver || !components[i].IsActive) continue;
            var component = components[i];
            try
            {
                call(receiver, e);
            }
            catch (Exception error)
            {
                Log.Unhandled(error, component);
            }
        }
    }

    /// <summary>
    /// The nearest object with an active T component, from a transform up through its ancestors; null if there is no such object.
    /// </summary>
    public static SceneObject? FindReceiver<T>(Transform? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            var components = at.SceneObject.Components;
            for (int i = 0; i < components.Count; i++) if (components[i] is T && components[i].IsActive) return at.SceneObject;
        }
        return null;
    }

    /// <summary>
    /// Announces that a cover which lets pointers through has faded so far that what lies behind it can be recognized. Who was
    /// clicking there all the time takes none of that before he has seen it.
    /// </summary>
    public static void Reveal() => dispatcher.Value.Reveal();

    internal static void Start() => _ = dispatcher.Value;
}
