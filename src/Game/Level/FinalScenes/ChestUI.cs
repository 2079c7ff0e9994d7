using Engine;

namespace Gameplay;

/// <summary>The root of what is displayed over a chest.</summary>
public sealed class ChestUI : Component
{
    [Authored] public ChestHealthProgressBar chestHealthProgressBar = null!;

    public ChestHealthProgressBar ChestHealthProgressBar => chestHealthProgressBar;
}
