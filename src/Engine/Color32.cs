namespace Engine;

/// <summary>An RGBA colour with one byte per channel.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Color(Color32 color) => Color.Bytes(color.R, color.G, color.B, color.A);

    /// <summary>Clamps each channel and rounds it to the nearest byte.</summary>
    public static explicit operator Color32(Color color)
    {
        uint bytes = color.ToBytes();
        return new((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24));
    }
}
