/*
 * Packs samples behind a fixed 44-byte header and unpacks them by the same fixed offsets, so a
 * change to the header's layout in one method must be matched in the other.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Sound.Synthesis;

/// <summary>Writes 16-bit WAV data, and reads what it has written.</summary>
static class WaveFile
{
    const int HeaderSize = 44;

    public static byte[] Bytes(Samples samples)
    {
        var channels = samples.Channels;
        var size = samples.Values.Length * 2;
        using var memory = new MemoryStream(HeaderSize + size);
        using var writer = new BinaryWriter(memory);
        // The RIFF size leaves out its own first 8 bytes: 100 bytes of samples give 136.
        writer.Write("RIFF"u8); writer.Write(HeaderSize - 8 + size); writer.Write("WAVEfmt "u8);
        writer.Write(16); writer.Write((short)1); writer.Write((short)channels);
        writer.Write(Clock.Rate); writer.Write(Clock.Rate * channels * 2); writer.Write((short)(channels * 2)); writer.Write((short)16);
        writer.Write("data"u8); writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes(samples.Values.AsSpan()));
        return memory.ToArray();
    }

    /// <summary>None if the data is damaged.</summary>
    public static Samples? Read(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < HeaderSize || !bytes.StartsWith("RIFF"u8)) return null;
        int channels = bytes[22], size = BinaryPrimitives.ReadInt32LittleEndian(bytes[40..]);
        // The data must fill the rest exactly, which rejects truncated files and ones with further
        // chunks, and must end on a whole frame, 4 bytes in stereo.
        if (channels is not (1 or 2) || size != bytes.Length - HeaderSize || size % (channels * 2) != 0) return null;
        return new Samples(MemoryMarshal.Cast<byte, short>(bytes[HeaderSize..]).ToArray(), channels);
    }
}
