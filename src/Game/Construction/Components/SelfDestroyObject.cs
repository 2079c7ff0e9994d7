using Engine;

namespace Gameplay;

/// <summary>Ends its object after a while.</summary>
public sealed class SelfDestroyObject : Component
{
    [Authored] public float delayTime;

    protected override void OnStarted() => Destroy(SceneObject, delayTime);
}
