using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The elements of a currency counter.</summary>
public sealed class Counter : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    [Authored] public Label Amount { get; set; } = null!;

    /// <summary>The icon, which coins fly to and from.</summary>
    [Authored] public Image Icon { get; set; } = null!;

    [Authored] public Button? MoreButton { get; set; }
}
