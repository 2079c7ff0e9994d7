using Engine.Rendering;

namespace Gameplay;

/// <summary>A kind of thing in the palette.</summary>
/// <param name="Item">What it is known by.</param>
/// <param name="Count">How many are left.</param>
/// <param name="Icon">Its picture.</param>
public sealed record BlockObjectItem(object Item, int Count, Sprite? Icon)
{
    public int Count { get; set; } = Count;
}
