using Engine;

namespace Gameplay.Construction;

/// <summary>A kind of block in a stage's palette, and how many the player still has of it.</summary>
[Authored]
public sealed class AvailableBlocksInfo
{
    public ConstructionBlock Block = null!;
    public int Count;
}
