using Engine;

namespace Gameplay;

/// <summary>Shakes a camera.</summary>
public sealed class CameraShaker : Component
{
    public void Shake(float amplitude) { }
}
