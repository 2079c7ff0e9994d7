using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// The game's text styles. Those with a dark outline are legible on any background; label and body need a plain panel. No text is
/// smaller than 18.
/// </summary>
public static class TextStyles
{
    public static readonly Color Brown = Color.Hex(0x5B3B2E);

    public static readonly TextStyle
        Title = new(76, Color.White, Palette.Gold) { OutlineColor = Palette.Ink, OutlineWidth = 6.5f, Drop = 6, Shadow = .45f },
        Heading = new(44, Color.White, Palette.Cream) { OutlineColor = Palette.Ink, OutlineWidth = 4.5f, Drop = 3.5f, Shadow = .35f },
        Button = new(36, Color.White, Palette.Cream) { OutlineColor = Palette.Ink, OutlineWidth = 3.8f, Drop = 2.5f },
        ButtonOff = new(36, Color.Hex(0xE9E0D6), Color.Hex(0xD8CCC0))
        {
            OutlineColor = Color.Hex(0x655856),
            OutlineWidth = 3.8f,
            Drop = 2.5f,
        },
        Count = new(30, Color.White) { OutlineColor = Palette.Ink, OutlineWidth = 3.6f, Drop = 2 },
        Label = new(28, Brown),
        Body = new(25, Brown) { Font = Font.Plain, LineHeight = 1.32f };
}
