using Engine;

namespace Gameplay;

/// <summary>Overlay with the choice between two goblin scenes. Only the first choice counts.</summary>
public sealed class FinalSceneGoblinUI : Component
{
    /// <summary>Raised with the chosen window's number, which also removes all handlers.</summary>
    public event Action<int>? forceScene;

    public void Choose(int number)
    {
        var handlers = forceScene;
        forceScene = null;
        handlers?.Invoke(number);
    }
}
