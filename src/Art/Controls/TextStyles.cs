using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// The game's text styles. Those with a dark outline are legible on any background; label and body need a plain panel. For another
/// size, take one of <see cref="FontSizes"/>.
/// </summary>
public static class TextStyles
{
    public static readonly Color Brown = Color.Hex(0x5B3B2E);

    public static readonly TextStyle Title = new(FontSizes.DisplayLarge, Color.White, Palette.Gold)
    {
        OutlineColor = Palette.Ink,
        OutlineWidth = 6.5f,
        Drop = 6,
        Shadow = .45f,
    };

    public static readonly TextStyle ArchedTitle = Title with { Arch = .32f };

    public static readonly TextStyle Heading =
        new(FontSizes.XXLarge, Color.White, Palette.Cream) { OutlineColor = Palette.Ink, OutlineWidth = 4.5f, Drop = 3.5f, Shadow = .35f };

    public static readonly TextStyle Button =
        new(FontSizes.XLarge, Color.White, Palette.Cream) { OutlineColor = Palette.Ink, OutlineWidth = 4, Drop = 2.6f };

    public static readonly TextStyle ButtonOff =
        Button.In(Color.Hex(0xE9E0D6), Color.Hex(0xD8CCC0)) with { OutlineColor = Color.Hex(0x655856) };

    public static readonly TextStyle Count =
        new(FontSizes.Large, Color.White) { OutlineColor = Palette.Ink, OutlineWidth = 3.8f, Drop = 2.1f };

    public static readonly TextStyle Label = new(FontSizes.Medium, Brown);

    public static readonly TextStyle Body = new(FontSizes.Small, Brown) { Font = Font.Plain, LineHeight = 1.32f };
}
