using Engine;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Looks at the stage that is being played.</summary>
public sealed class GameplayCamera : Component
{
    Camera? camera;

    public Camera Camera => camera ??= SceneObject.GetOrAddComponent<Camera>();

    public Ray ScreenPointToRay(Vector2 point) => Camera.ScreenToRay(point);

    public Ray ViewportPointToRay(Vector2 point) => Camera.ViewportToRay(point);
}
