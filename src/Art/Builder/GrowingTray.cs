using Engine;
using Engine.Interface;

namespace Art.Builder;

/// <summary>
/// A tray that widens to show all of its row, as far as its parent allows. It never gets narrower than it was made. A wide parent
/// keeps room for a <see cref="TraySideButton"/>.
/// </summary>
public sealed class GrowingTray : Component
{
    float minWidth;

    [Authored] public RectTransform Row { get; set; } = null!;

    /// <summary>The room on each side of the row within the tray, in canvas units.</summary>
    [Authored] public float Padding { get; set; }

    /// <summary>The room on each side of the tray within its parent, in canvas units.</summary>
    [Authored] public float Margin { get; set; }

    RectTransform Rect => (RectTransform)Transform;

    protected override void OnCreated() => minWidth = Rect.Width;

    protected override void OnLateFrame()
    {
        var parent = (RectTransform)Transform.Parent!;
        float available = parent.Width - 2 * (TraySideButton.Fits(parent) ? TraySideButton.Room : Margin);
        float width = MathF.Max(minWidth, MathF.Min(Row.Width + 2 * Padding, available));
        if (Rect.Width != width) Rect.Width = width;
    }
}
