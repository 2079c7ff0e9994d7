/*
 * Returns changed copies of a colour and derives its HSL values from the largest and smallest of
 * red, green and blue. Alpha plays no part in brightness or saturation.
 */
using Engine;

/// <summary>Copies of colours with changed channels, and their HSL values.</summary>
public static class ColorExtension
{
    public static Color Set(this Color color, float r, float g, float b, float a) => new(r, g, b, a);
    public static Color SetR(this Color color, float r) => color with { R = r };
    public static Color SetG(this Color color, float g) => color with { G = g };
    public static Color SetB(this Color color, float b) => color with { B = b };
    public static Color SetA(this Color color, float a) => color with { A = a };

    /// <summary>Adds the amount to red, green and blue, clamped to 0..1; alpha is kept.</summary>
    public static Color Shift(this Color color, float amount) =>
        new((color.R + amount).Clamp(0, 1), (color.G + amount).Clamp(0, 1), (color.B + amount).Clamp(0, 1), color.A);

    /// <summary>"#RRGGBBAA".</summary>
    public static string ToHex(this Color color) => ((Color32)color).ToHex();

    public static Color RandomColor() => new(GameRandom.Value, GameRandom.Value, GameRandom.Value);

    /// <summary>
    /// The HSL lightness, midway between the extreme channels: pure red gives 0.5 and white gives
    /// 1.
    /// </summary>
    public static float GetBrightness(this Color color) => (MaxChannel(color) + MinChannel(color)) / 2;

    public static float GetSaturation(this Color color)
    {
        float sum = MaxChannel(color) + MinChannel(color);
        float spread = MaxChannel(color) - MinChannel(color);
        // The spread is divided by the largest one possible at this lightness. For (0.8, 0.4, 0.4)
        // the sum is 1.2 and the spread 0.4, so the result is 0.4 / 0.8 = 0.5. Greys return early,
        // which also keeps black and white from dividing by zero.
        return spread < 1e-6f ? 0 : spread / (sum <= 1 ? sum : 2 - sum);
    }

    /// <summary>In degrees from red; 0 for grey.</summary>
    public static float GetHue(this Color color) => color.Hue;

    static float MaxChannel(Color color) => MathF.Max(color.R, MathF.Max(color.G, color.B));

    static float MinChannel(Color color) => MathF.Min(color.R, MathF.Min(color.G, color.B));
}
