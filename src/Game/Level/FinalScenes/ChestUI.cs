using Engine;

namespace Gameplay;

/// <summary>The root of the world-space UI over a chest.</summary>
public sealed class ChestUI : Component
{
    [Authored] public ChestHealthProgressBar chestHealthProgressBar = null!;

    public ChestHealthProgressBar ChestHealthProgressBar => chestHealthProgressBar;
}
