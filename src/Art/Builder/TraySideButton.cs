using Art.Controls;
using Engine;
using Engine.Interface;

namespace Art.Builder;

/// <summary>
/// Places a button just above the tray at the bottom, or beside it in a window that is wide enough: there it covers nothing of the
/// island.
/// </summary>
public sealed class TraySideButton : Component
{
    public const float Width = 340, Height = 96;

    /// <summary>The width on each side of the tray that the button needs.</summary>
    public const float Room = Width + 2 * Gap;

    const float Gap = 26, AboveTray = 306, BesideTray = 118;

    bool? isBeside;

    public static bool Fits(RectTransform parent) => parent.Width >= Canvas.Width + 2 * Room;

    protected override void OnEnabled() => Place();

    protected override void OnLateFrame() => Place();

    void Place()
    {
        bool fits = Fits((RectTransform)Transform.Parent!);
        if (isBeside == fits) return;
        isBeside = fits;
        var button = (RectTransform)Transform;
        if (fits) button.At(Anchors.BottomRight, -Gap - Width / 2, BesideTray);
        else button.At(Anchors.Bottom, 0, AboveTray);
    }
}
