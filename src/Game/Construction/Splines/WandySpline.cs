using Engine;

namespace Gameplay.Construction;

/// <summary>A light that runs along the road.</summary>
public sealed class WandySpline : Component
{
    /// <summary>Called on the template.</summary>
    public WandySpline Create(Transform parent, IReadOnlyList<Vector3> points, IReadOnlyList<bool> inTeleport, bool incompleted, Action? onFinish)
    {
        var copy = Instantiate(this, parent);
        onFinish?.Invoke();
        return copy;
    }
}
