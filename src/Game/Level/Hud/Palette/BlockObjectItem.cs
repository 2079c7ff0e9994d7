using Engine.Rendering;

namespace Gameplay;

/// <summary>One kind of block in the palette.</summary>
/// <param name="Item">The key of the kind; the game uses the block's id.</param>
/// <param name="Count">The number of blocks left.</param>
/// <param name="Icon">The card's icon, or null.</param>
public sealed record BlockObjectItem(object Item, int Count, Sprite? Icon)
{
    public int Count { get; set; } = Count;
}
