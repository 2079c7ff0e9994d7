using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Frames the level: a middle and a height that must be seen.</summary>
public sealed class GameplayCameraController : Component
{
    [Authored] public Camera Camera = null!;

    [Authored] CameraShaker? shaker;

    public CameraShaker? Shaker => shaker;
}
