/*
 * Defines the base colours by hex value and derives the named tints from them through Mix, on
 * which Lighter and Darker also rest. The lighting presets and the models blend these colours
 * further, so a change to one base colour shifts each tint and preset mixed from it.
 */
using Engine;

namespace Art;

/// <summary>The shared colours. Everything in the world is one of these or a tint of one.</summary>
public static class Palette
{
    public static readonly Color Sky = Color.Hex(0x7FC4E8), Horizon = Color.Hex(0xFFE3C2);
    public static readonly Color FarBlue = Color.Hex(0x8FB6CE), FarGreen = Color.Hex(0x6FA58F);
    public static readonly Color GrassLight = Color.Hex(0x9CC552), Grass = Color.Hex(0x7FAE45), GrassDark = Color.Hex(0x55903F);
    public static readonly Color RockLight = Color.Hex(0xC99B73), Rock = Color.Hex(0xA97759), RockDark = Color.Hex(0x7D5B57);
    public static readonly Color WoodLight = Color.Hex(0xD3965B), Wood = Color.Hex(0xB87A4C), WoodDark = Color.Hex(0x9A6440);
    public static readonly Color Water = Color.Hex(0x2E9FB8), WaterDeep = Color.Hex(0x1E6F8E), Foam = Color.Hex(0xE8F6F2);
    public static readonly Color Coat = Color.Hex(0xE0533F), Gold = Color.Hex(0xF6C253), GoldDark = Color.Hex(0xE0962E),
        Hat = Color.Hex(0x2F7F86);
    public static readonly Color Go = Color.Hex(0x6CC04A), GoDark = Color.Hex(0x4C9A3A);
    public static readonly Color Ink = Color.Hex(0x2B2430), Cream = Color.Hex(0xFFF6E3), Night = Color.Hex(0x3A2E57);

    // Tints used often enough to deserve a name.
    public static readonly Color Skin = Mix(Horizon, RockLight, .30f);
    /// <summary>
    /// Static fields are set in textual order, so the tints must stay below the base colours they
    /// blend.
    /// </summary>
    public static readonly Color Metal = Mix(FarBlue, Night, .30f), MetalDark = Mix(FarBlue, Night, .62f);
    public static readonly Color Sand = Mix(RockLight, Horizon, .45f);
    public static readonly Color Rosy = Mix(Coat, Horizon, .52f);

    public static Color Mix(Color a, Color b, float t) => Color.Lerp(a, b, t);
    public static Color Lighter(this Color c, float t = .25f) => Mix(c, Cream, t);
    /// <summary>
    /// Goes towards Night, not black. MetalDark is .62 Night already, so Darker() makes it 1 - .38
    /// * .75 = .715 Night.
    /// </summary>
    public static Color Darker(this Color c, float t = .25f) => Mix(c, Night, t);
}
