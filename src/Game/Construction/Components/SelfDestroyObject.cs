using Engine;

namespace Gameplay;

/// <summary>Destroys its object after a delay, in seconds of game time.</summary>
public sealed class SelfDestroyObject : Component
{
    [Authored] public float delayTime;

    protected override void OnStarted() => Destroy(SceneObject, delayTime);
}
