using Engine;

namespace Art.Controls;

/// <summary>The colours of a solid control: lit top, face, and the lip below that gives it thickness.</summary>
public sealed record Tone(Color Light, Color Face, Color Lip)
{
    public static readonly Tone
        Go = Of(0x93DB66, 0x6CC04A, 0x3B8130),
        Gold = Of(0xFFDC82, 0xF3B441, 0xB9701D),
        Danger = Of(0xF58365, 0xE0533F, 0xA13428),
        Water = Of(0x5CC3D6, 0x2E9FB8, 0x1E6F8E),
        Teal = Of(0x4FA3A6, 0x2F7F86, 0x1F5960),
        Cream = Of(0xFFFFFF, 0xFBE8C6, 0xC99B73),
        Wood = Of(0xE2AC72, 0xC4854F, 0x83512F),
        Night = Of(0x6E5A96, 0x54437C, 0x3A2E57),
        Stone = Of(0xC9BDB0, 0xAA9C92, 0x7D6F6B);

    static Tone Of(int light, int face, int lip) => new(Color.Hex(light), Color.Hex(face), Color.Hex(lip));
}
