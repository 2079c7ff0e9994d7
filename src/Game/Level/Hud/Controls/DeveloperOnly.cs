using Engine;

namespace Gameplay;

/// <summary>Only there if the game was started for developers.</summary>
public sealed class DeveloperOnly : Component
{
    protected override void OnCreated()
    {
        if (!Env.IsUABuild) SceneObject.SetActive(false);
    }
}
