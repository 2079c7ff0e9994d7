namespace Engine.Rendering;

/// <summary>
/// All mipmap levels of an RGBA8 image in one buffer, largest first. It can be built on a worker thread, whereas a driver that
/// renders in software generates mipmaps slowly and on the main thread.
/// </summary>
sealed class MipChain
{
    const int Channels = 4;

    /// <param name="pixels">With premultiplied alpha, or transparent pixels would bleed into their neighbours.</param>
    public MipChain(ReadOnlySpan<byte> pixels, int width, int height)
    {
        Levels = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        Bytes = new byte[Enumerable.Range(0, Levels).Sum(level => Side(width, level) * Side(height, level) * Channels)];
        pixels.CopyTo(Bytes);
        var rest = Bytes.AsSpan();
        for (int level = 0; level < Levels - 1; level++)
        {
            int length = Side(width, level) * Side(height, level) * Channels;
            Halve(rest[..length], Side(width, level), Side(height, level), rest[length..]);
            rest = rest[length..];
        }
    }

    public int Levels { get; }

    public byte[] Bytes { get; }

    static int Side(int fullSide, int level) => Math.Max(fullSide >> level, 1);

    /// <summary>A box filter. Positions are scaled, not doubled, so that a level with an odd side doesn't shift the image.</summary>
    static void Halve(ReadOnlySpan<byte> source, int width, int height, Span<byte> target)
    {
        int halfWidth = Side(width, 1);
        int halfHeight = Side(height, 1);
        int index = 0;
        for (int y = 0; y < halfHeight; y++)
        {
            int top = FirstSource(y, height, halfHeight);
            var upper = source[(top * width * Channels)..];
            var lower = source[(Math.Min(top + 1, height - 1) * width * Channels)..];
            for (int x = 0; x < halfWidth; x++)
            {
                int column = FirstSource(x, width, halfWidth);
                int left = column * Channels;
                int right = Math.Min(column + 1, width - 1) * Channels;
                for (int i = 0; i < Channels; i++)
                    target[index++] = (byte)((upper[left + i] + upper[right + i] + lower[left + i] + lower[right + i] + 2) / 4);
            }
        }

        static int FirstSource(int position, int side, int halfSide) => (position * side + halfSide / 2) / halfSide;
    }
}
