using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The row of counters and corner buttons along the top edge, which keep their places from screen to screen.</summary>
public static class TopBar
{
    /// <summary>The centre line, in canvas units from the top edge.</summary>
    public const float Y = -54;

    /// <summary>The size of a corner button, and the distance of its centre from the screen's side.</summary>
    public const float ButtonSize = 72, ButtonInset = 56;

    /// <summary>The distance of the coin counter's centre from the left side.</summary>
    public const float CounterX = 112;

    /// <summary>Adds a gradient that darkens the sky behind the bar.</summary>
    public static Surface AddShade(Transform screen, float height = 190)
    {
        var shade = Kit.Backdrop(screen, Surfaces.TopShade);
        shade.Rect.StretchAlong(Anchors.Top, height);
        shade.IsHitTestable = false;
        return shade;
    }

    /// <summary>Adds a round button in the right corner.</summary>
    public static Button AddButton(Transform screen, string icon)
    {
        var button = Kit.RoundButton(screen, icon, Tone.Water, ButtonSize);
        button.Rect.At(Anchors.TopRight, -ButtonInset, Y);
        return button;
    }

    /// <summary>Adds the red close button in the right corner.</summary>
    public static Button AddCloseButton(Transform screen)
    {
        var button = Kit.RoundButton(screen, "close", Tone.Danger, ButtonSize, iconScale: .6f);
        button.Rect.At(Anchors.TopRight, -ButtonInset, Y);
        return button;
    }
}
