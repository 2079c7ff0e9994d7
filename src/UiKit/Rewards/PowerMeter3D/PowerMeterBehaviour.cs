using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>The state behaviour whose exit ends a strike. A controller must leave exactly one such state for each strike.</summary>
public sealed class PowerMeterBehaviour : StateBehaviour
{
    static readonly PerWorld<Action?> listeners = new(() => null);

    /// <summary>Raised by every instance.</summary>
    public static event Action? OnAnimationEnded
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    protected override void OnLeave() => listeners.Value?.Invoke();
}
