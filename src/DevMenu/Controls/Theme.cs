using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>The colours and sizes of all developer tools. Sizes are canvas units.</summary>
static class Theme
{
    /// <summary>Sorting order of the tools' canvases: above the game's screens and ads, below an open drop-down list.</summary>
    public const int CanvasOrder = 26000;

    public const float RowHeight = 50, BarHeight = 58, Gap = 4, Padding = 12, Radius = 6, IconSize = 30;

    /// <summary>The share of a row's width that its caption takes.</summary>
    public const float CaptionShare = .5f;

    // Background colours.
    public static readonly Color Panel = Color.Hex(0x14171C), Row = Color.Hex(0x1D222A, .82f), Heading = Color.Hex(0x0C0E12, .92f);
    public static readonly Color Control = Color.Hex(0x46536A), Field = Color.Hex(0x0B0D11);

    public static readonly Color Accent = Color.Hex(0x2F86EB), Muted = Color.Hex(0xB3BDCE);

    public static readonly TextStyle Text = new(20, Color.White) { Font = Font.Plain, LineHeight = 1.08f };
    public static readonly TextStyle Hint = Text.In(Muted);
    public static readonly TextStyle Title = Text.In(Color.Hex(0xFFD166));
}
