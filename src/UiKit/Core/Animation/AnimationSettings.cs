using Engine;

namespace Modules.UiKit;

/// <summary>A trigger, and how long its caller waits before acting on it.</summary>
[Authored]
public sealed class AnimationSettings
{
    public string triggerName = "";
    public float animationDelay;
}
