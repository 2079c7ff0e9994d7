using System.Globalization;

namespace Engine;

/// <summary>An RGBA colour, each channel normally from 0 to 1. Content files write it as "#RRGGBB".</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0), Red = new(1, 0, 0),
        Green = new(0, 1, 0), Blue = new(0, 0, 1);

    public Color(Vector3 rgb, float a = 1) : this(rgb.X, rgb.Y, rgb.Z, a) { }

    public Vector3 Rgb => new(R, G, B);

    /// <summary>The hue in degrees (red 0, green 120, blue 240); 0 for grey.</summary>
    public float Hue
    {
        get
        {
            float max = MathF.Max(R, MathF.Max(G, B)), span = max - MathF.Min(R, MathF.Min(G, B));
            if (span < 1e-6f) return 0;
            float sixth = R == max ? (G - B) / span : G == max ? (B - R) / span + 2 : (R - G) / span + 4;
            return sixth < 0 ? sixth * 60 + 360 : sixth * 60;
        }
    }

    /// <summary>Creates a colour from an integer like 0xFF8800.</summary>
    public static Color Hex(int rgb, float a = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, a);

    public static Color Bytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Parses "#RGB", "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParse(string text, out Color color)
    {
        color = default;
        if (!text.StartsWith('#')) return false;
        string digits = text.Length == 4 ? $"{text[1]}{text[1]}{text[2]}{text[2]}{text[3]}{text[3]}" : text[1..];
        if (digits.Length == 6) digits += "FF";
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture,
            out uint all)) return false;
        color = Hex((int)(all >> 8), (all & 255) / 255f);
        return true;
    }

    public static Color Lerp(Color a, Color b, float t) => (Color)Vector4.Lerp(a, b, Math.Clamp(t, 0, 1));

    public Color WithAlpha(float a) => new(R, G, B, a);

    /// <summary>This colour with its alpha multiplied by a factor.</summary>
    public Color Fade(float factor) => new(R, G, B, A * factor);

    /// <summary>The colour packed as RGBA8 for textures and vertices, with red in the lowest byte.</summary>
    public uint ToBytes()
    {
        return Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

        static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + .5f);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Scales RGB and leaves alpha unchanged.</summary>
    public static Color operator *(Color color, float light) => new(color.R * light, color.G * light, color.B * light, color.A);

    public static implicit operator Vector4(Color color) => new(color.R, color.G, color.B, color.A);

    public static explicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public override string ToString() => $"#{(uint)System.Net.IPAddress.HostToNetworkOrder((int)ToBytes()):X8}";
}
