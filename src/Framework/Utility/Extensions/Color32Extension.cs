/*
 * Changes channels on copies of a colour, packs colours into integers and back, and makes random
 * ones. The HSL values come from ColorExtension after a conversion to Color, so both colour types
 * share one calculation.
 */
using Engine;

/// <summary>The operations of <see cref="ColorExtension"/> for 32-bit colours, and their packing into integers.</summary>
public static class Color32Extension
{
    /// <summary>
    /// Takes nothing from the receiver; all four channels come from the arguments.
    /// </summary>
    public static Color32 Set(this Color32 color, byte r, byte g, byte b, byte a) => new(r, g, b, a);
    public static Color32 SetR(this Color32 color, byte r) => color with { R = r };
    public static Color32 SetG(this Color32 color, byte g) => color with { G = g };
    public static Color32 SetB(this Color32 color, byte b) => color with { B = b };
    public static Color32 SetA(this Color32 color, byte a) => color with { A = a };

    /// <summary>Packed as 0xAARRGGBB.</summary>
    public static uint ToUInt(this Color32 color) => (uint)color.ToInt();

    /// <inheritdoc cref="ToUInt"/>
    public static int ToInt(this Color32 color) => color.A << 24 | color.R << 16 | color.G << 8 | color.B;

    /// <summary>
    /// Each cast to byte keeps the lowest eight bits of the shifted value, so no masks are needed:
    /// 0x80FF4000 gives alpha 128, red 255, green 64 and blue 0.
    /// </summary>
    public static Color32 ToColor32(this uint argb) => new((byte)(argb >> 16), (byte)(argb >> 8), (byte)argb, (byte)(argb >> 24));

    /// <summary>Adds the amount to red, green and blue, clamped to 255; alpha is kept.</summary>
    public static Color32 Shift(this Color32 color, byte amount) => new(byte.CreateSaturating(color.R + amount),
        byte.CreateSaturating(color.G + amount), byte.CreateSaturating(color.B + amount), color.A);

    /// <summary>"#RRGGBBAA".</summary>
    public static string ToHex(this Color32 color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}{color.A:X2}";

    /// <summary>An opaque colour.</summary>
    public static Color32 RandomColor() => new(RandomByte(), RandomByte(), RandomByte());

    public static float GetBrightness(this Color32 color) => ((Color)color).GetBrightness();
    public static float GetHue(this Color32 color) => ((Color)color).GetHue();
    public static float GetSaturation(this Color32 color) => ((Color)color).GetSaturation();

    /// <summary>
    /// The upper bound is exclusive, so the added 1 makes 255 possible and the result still fits a
    /// byte.
    /// </summary>
    static byte RandomByte() => (byte)GameRandom.Range(0, byte.MaxValue + 1);
}
