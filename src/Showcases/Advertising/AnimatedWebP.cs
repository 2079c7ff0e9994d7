using System.Buffers.Binary;
using SkiaSharp;

namespace Showcases.Advertising;

/// <summary>An encoder of animated WebP files: it wraps the image library's still frames in the format's container.</summary>
public static class AnimatedWebP
{
    const int Quality = 75, FileHeaderLength = 12, ChunkHeaderLength = 8;
    const byte AnimationFlag = 2, NoBlendingFlag = 2;

    /// <param name="size">In pixels.</param>
    /// <param name="frames">How many.</param>
    /// <param name="frameMilliseconds">The duration of each.</param>
    /// <param name="paint">Paints the whole of an opaque frame, given its number.</param>
    public static byte[] Encode(SKSizeI size, int frames, int frameMilliseconds, Action<SKCanvas, int> paint)
    {
        byte[] extent = [.. UInt24(size.Width - 1), .. UInt24(size.Height - 1)];
        // The animation's chunk: a transparent background, and endless repetition.
        List<byte> body = [.. "WEBP"u8, .. Chunk("VP8X"u8, [AnimationFlag, 0, 0, 0, .. extent]), .. Chunk("ANIM"u8, new byte[6])];
        using var bitmap = new SKBitmap(size.Width, size.Height, isOpaque: true);
        using var canvas = new SKCanvas(bitmap);
        for (int frame = 0; frame < frames; frame++)
        {
            paint(canvas, frame);
            using var still = bitmap.Encode(SKEncodedImageFormat.Webp, Quality);
            body.AddRange(Chunk("ANMF"u8,
                [.. UInt24(0), .. UInt24(0), .. extent, .. UInt24(frameMilliseconds), NoBlendingFlag, .. PixelChunkOf(still.AsSpan())]));
        }
        return Chunk("RIFF"u8, [.. body]);
    }

    static byte[] UInt24(int value) => [(byte)value, (byte)(value >> 8), (byte)(value >> 16)];

    /// <summary>A name, a length, and the payload padded to an even length.</summary>
    static byte[] Chunk(ReadOnlySpan<byte> name, byte[] payload) =>
        [.. name, .. UInt24(payload.Length), 0, .. payload, .. new byte[payload.Length % 2]];

    static byte[] PixelChunkOf(ReadOnlySpan<byte> still)
    {
        for (var rest = still[FileHeaderLength..]; ;)
        {
            int length = ChunkHeaderLength + (BinaryPrimitives.ReadInt32LittleEndian(rest[4..]) + 1) / 2 * 2;
            if (rest.StartsWith("VP8 "u8)) return rest[..length].ToArray();
            rest = rest[length..];
        }
    }
}
