using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The elements of a window, for the screen that fills it.</summary>
public sealed class Window : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The content area of the window.</summary>
    [Authored] public RectTransform Sheet { get; set; } = null!;

    [Authored] public Label Title { get; set; } = null!;

    [Authored] public Button? CloseButton { get; set; }
}
