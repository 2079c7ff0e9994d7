namespace Modules.Trellis.Io.Base64;

/// <summary>The standard alphabet of RFC 4648.</summary>
public static class Base64CharSet
{
    public const int MaxSize = 64;
    public const byte PadCharacter = (byte)'=';
    public const string EncodeLookup = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

    internal const int BitsPerCharacter = 6;
    internal const int BitsPerByte = 8;

    /// <summary>A group is three bytes, or four characters.</summary>
    internal const int GroupBytes = 3;
    internal const int GroupCharacters = 4;

    const byte NotInAlphabet = 66;

    static readonly byte[] decodeLookup = [.. Enumerable.Range(0, byte.MaxValue + 1)
        .Select(code => EncodeLookup.IndexOf((char)code) is >= 0 and var value ? (byte)value : NotInAlphabet)];

    /// <summary>The value of each character by its code; one beyond <see cref="MaxSize"/> for those outside the alphabet.</summary>
    public static ReadOnlySpan<byte> DecodeLookup => decodeLookup;
}
