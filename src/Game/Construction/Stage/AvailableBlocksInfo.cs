using Engine;

namespace Gameplay.Construction;

/// <summary>A palette entry: a block template, and how many of it the player may still place.</summary>
[Authored]
public sealed class AvailableBlocksInfo
{
    public ConstructionBlock Block = null!;
    public int Count;
}
