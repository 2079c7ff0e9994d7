using static Modules.Trellis.Io.Base64.Base64CharSet;

namespace Modules.Trellis.Io.Base64;

/// <summary>Decodes a stream of Base64 text. It is strict: no white space, whole groups only, and padding only at the end.</summary>
public sealed class Base64Reader(Stream inputStream, bool autoDisposeBaseStream = false) : IDisposable
{
    uint buffer;

    /// <summary>How many low bits of the buffer are unread.</summary>
    int bufferLength;

    bool isDisposed;

    public Stream BaseStream => inputStream;

    public bool AutoDisposeBaseStream => autoDisposeBaseStream;

    /// <returns>The next byte, or -1 at the end.</returns>
    /// <exception cref="FormatException">A character is not of the alphabet, or a group is too short to hold a byte.</exception>
    /// <exception cref="EndOfStreamException">The text ends inside a group.</exception>
    public int ReadByte()
    {
        ThrowIfDisposed();
        if (bufferLength < BitsPerByte && !ReadGroup()) return -1;
        bufferLength -= BitsPerByte;
        return (byte)(buffer >> bufferLength);
    }

    /// <returns>The number of bytes stored; fewer than asked for only at the end.</returns>
    public int Read(byte[] buffer, int offset, int count)
    {
        ThrowIfDisposed();
        var target = buffer.AsSpan(offset, count);
        int stored = 0;
        while (stored < count && ReadByte() is >= 0 and var value) target[stored++] = (byte)value;
        return stored;
    }

    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        if (AutoDisposeBaseStream) BaseStream.Dispose();
    }

    /// <returns>False at the end of the text.</returns>
    bool ReadGroup()
    {
        for (int i = 0; i < GroupCharacters; i++)
        {
            int character = BaseStream.ReadByte();
            if (character < 0) return i == 0 ? false : throw new EndOfStreamException("Unexpected end of stream.");
            if (character == PadCharacter) continue;
            byte value = DecodeLookup[character];
            if (value >= MaxSize) throw InvalidCharacter();
            buffer = buffer << BitsPerCharacter | value;
            bufferLength += BitsPerCharacter;
        }
        if (bufferLength < BitsPerByte) throw InvalidCharacter();
        return true;
    }

    static FormatException InvalidCharacter() => new("Non-valid character in base64");

    void ThrowIfDisposed()
    {
        if (isDisposed) throw new ObjectDisposedException(nameof(Base64Reader));
    }
}
