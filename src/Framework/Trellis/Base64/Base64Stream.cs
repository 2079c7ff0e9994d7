namespace Modules.Trellis.Io.Base64;

public enum Base64StreamMode { Encode = 0, Decode = 1 }

/// <summary>
/// A stream that encodes what is written to it, or decodes what is read from it, over a stream of Base64 text. The base stream stays open.
/// </summary>
public sealed class Base64Stream : Stream
{
    readonly Stream baseStream;
    readonly Base64Reader? reader;
    readonly Base64Writer? writer;
    bool isDisposed;

    public Base64Stream(Stream baseStream, Base64StreamMode mode)
    {
        this.baseStream = baseStream;
        if (mode == Base64StreamMode.Encode) writer = new Base64Writer(baseStream);
        else if (mode == Base64StreamMode.Decode) reader = new Base64Reader(baseStream);
        else throw new NotImplementedException($"There is no mode {mode}.");
    }

    public override bool CanRead => !isDisposed && reader != null && baseStream.CanRead;

    public override bool CanWrite => !isDisposed && writer != null && baseStream.CanWrite;

    public override bool CanSeek => false;

    public override long Length => throw Unsupported();

    public override long Position
    {
        get => throw Unsupported();
        set => throw Unsupported();
    }

    Base64Reader Reader => CanRead ? reader! : throw Unsupported();

    Base64Writer Writer => CanWrite ? writer! : throw Unsupported();

    public override int ReadByte() => Reader.ReadByte();

    public override int Read(byte[] buffer, int offset, int count) => Reader.Read(buffer, offset, count);

    public override void WriteByte(byte value) => Writer.Write(value);

    public override void Write(byte[] buffer, int offset, int count) => Writer.Write(buffer, offset, count);

    public override void Flush()
    {
        Writer.Flush();
        baseStream.Flush();
    }

    public override long Seek(long offset, SeekOrigin origin) => throw Unsupported();

    public override void SetLength(long value) => throw Unsupported();

    protected override void Dispose(bool disposing)
    {
        isDisposed = true;
        if (disposing)
        {
            reader?.Dispose();
            writer?.Dispose();
        }
        base.Dispose(disposing);
    }

    Exception Unsupported() =>
        isDisposed ? new ObjectDisposedException(nameof(Base64Stream)) : new NotSupportedException(nameof(Base64Stream));
}
