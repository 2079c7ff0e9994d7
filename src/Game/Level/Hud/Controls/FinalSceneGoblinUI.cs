using Engine;

namespace Gameplay;

/// <summary>The choice between pictures before a scene with the goblin. Only the first choice counts.</summary>
public sealed class FinalSceneGoblinUI : Component
{
    /// <summary>Told the number of the picture, once.</summary>
    public event Action<int>? forceScene;

    public void Choose(int number)
    {
        var chosen = forceScene;
        forceScene = null;
        chosen?.Invoke(number);
    }
}
