using Engine;

namespace Gameplay;

/// <summary>Marker that deactivates its object unless the game runs in developer mode.</summary>
public sealed class DeveloperOnly : Component
{
    protected override void OnCreated()
    {
        if (!Env.IsUABuild) SceneObject.SetActive(false);
    }
}
