using Engine.Rendering;
using SkiaSharp;

namespace Engine.Video;

/// <summary>The gate between downloaded files and the native decoders: only known formats of a bounded size get through.</summary>
public static class UntrustedImage
{
    public const int MaxBytes = 16 << 20, MaxSide = 2048, MaxFrames = 3600;

    /// <summary>Reads a JPEG, PNG or WebP file.</summary>
    /// <exception cref="InvalidDataException">It is missing, too large, damaged, or of another format.</exception>
    public static Texture LoadStill(string path)
    {
        byte[] file = Read(path);
        if (!(file is [0xFF, 0xD8, 0xFF, ..] || file is [0x89, (byte)'P', (byte)'N', (byte)'G', ..] || IsWebP(file)))
            throw new InvalidDataException("The file is no JPEG, PNG or WebP image.");
        OpenBounded(file).Dispose();
        return Texture.FromFile(file, Path.GetFileName(path));
    }

    /// <summary>Opens a GIF or WebP file.</summary>
    /// <inheritdoc cref="LoadStill" path="/exception"/>
    internal static SKCodec OpenAnimation(string path)
    {
        byte[] file = Read(path);
        return file.AsSpan().StartsWith("GIF8"u8) || IsWebP(file) ? OpenBounded(file)
            : throw new InvalidDataException("Only animated GIF and WebP files can be played.");
    }

    static bool IsWebP(ReadOnlySpan<byte> file) => file.Length > 12 && file.StartsWith("RIFF"u8) && file[8..].StartsWith("WEBP"u8);

    static byte[] Read(string path)
    {
        try
        {
            return new FileInfo(path).Length <= MaxBytes ? File.ReadAllBytes(path)
                : throw new InvalidDataException("The file is too large.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new InvalidDataException("The file can't be read.", error);
        }
    }

    static SKCodec OpenBounded(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        var codec = SKCodec.Create(data) ?? throw new InvalidDataException("The file is damaged.");
        if (codec.Info is { Width: > 0 and <= MaxSide, Height: > 0 and <= MaxSide } && codec.FrameCount <= MaxFrames) return codec;
        codec.Dispose();
        throw new InvalidDataException("The image is too large.");
    }
}
