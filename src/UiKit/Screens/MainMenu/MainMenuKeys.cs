using Engine;

namespace Modules.UiKit;

/// <summary>A row of keys, of which as many show as the player has.</summary>
public sealed class MainMenuKeys : Component
{
    [Authored] public SceneObject[] keys = [];

    public void Initialize(int keysCount)
    {
        for (int i = 0; i < keys.Length; i++) keys[i].SetActive(i < keysCount);
    }
}
