using Engine;

namespace Modules.UiKit;

/// <summary>
/// Turns an event of a clip ("@1.2 AnimationEvent()") into callbacks. Each is called once, at the next event of any clip
/// of this object; to hear the event after that, add it again.
/// </summary>
public sealed class AnimationEventsListener : Component
{
    Action onEvent = delegate { };

    /// <summary>A callback that is there already moves to the end.</summary>
    public void AddListener(Action onEvent)
    {
        RemoveListener(onEvent);
        this.onEvent += onEvent;
    }

    internal void RemoveListener(Action onEvent) => this.onEvent = this.onEvent - onEvent ?? delegate { };

    /// <summary>Called by the clips.</summary>
    public void AnimationEvent()
    {
        var callbacks = onEvent;
        onEvent = delegate { };
        callbacks();
    }
}
