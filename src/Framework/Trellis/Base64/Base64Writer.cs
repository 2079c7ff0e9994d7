using static Modules.Trellis.Io.Base64.Base64CharSet;

namespace Modules.Trellis.Io.Base64;

/// <summary>Encodes bytes into a stream of Base64 text, which is complete and padded after every flush.</summary>
public sealed class Base64Writer(Stream outputStream, bool autoDisposeBaseStream = false) : IDisposable
{
    /// <summary>The current group of up to three bytes, the first one highest.</summary>
    int buffer;

    int bufferIndex;

    /// <summary>The position to which the last flush went back, before the characters of an incomplete group.</summary>
    long flushedPosition;

    bool isDisposed;
    bool isFlushed = true;

    public Stream BaseStream => outputStream;

    public bool AutoDisposeBaseStream => autoDisposeBaseStream;

    public void Write(byte value)
    {
        ThrowIfDisposed();
        bufferIndex++;
        buffer |= value << (GroupBytes - bufferIndex) * BitsPerByte;
        isFlushed = false;
        if (bufferIndex < GroupBytes) return;
        WriteGroup();
        buffer = 0;
        bufferIndex = 0;
    }

    public void Write(byte[] buffer, int offset, int count)
    {
        ThrowIfDisposed();
        foreach (byte value in buffer.AsSpan(offset, count)) Write(value);
    }

    /// <summary>
    /// Writes an incomplete group with padding and seeks back, so that further bytes overwrite it. That takes a seekable base stream.
    /// </summary>
    public void Flush()
    {
        ThrowIfDisposed();
        if (isFlushed) return;
        flushedPosition = BaseStream.Position;
        WriteGroup();
        BaseStream.Position = flushedPosition;
    }

    /// <summary>Writes the last group. The base stream is then at the end of the text, which nothing that follows overwrites.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        if (!isFlushed) WriteGroup();
        else if (bufferIndex > 0 && BaseStream.CanSeek && BaseStream.Position == flushedPosition) BaseStream.Position += GroupCharacters;
        isDisposed = true;
        if (AutoDisposeBaseStream) BaseStream.Dispose();
    }

    void WriteGroup()
    {
        Span<byte> characters = stackalloc byte[GroupCharacters];
        for (int i = 0; i < GroupCharacters; i++)
        {
            int value = (buffer >> (GroupCharacters - 1 - i) * BitsPerCharacter) % MaxSize;
            characters[i] = i <= bufferIndex ? (byte)EncodeLookup[value] : PadCharacter;
        }
        BaseStream.Write(characters);
        isFlushed = true;
    }

    void ThrowIfDisposed()
    {
        if (isDisposed) throw new ObjectDisposedException(nameof(Base64Writer));
    }
}
