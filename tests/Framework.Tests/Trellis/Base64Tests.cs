using System.IO.Compression;
using System.Text;
using Modules.Trellis.Io.Base64;

namespace Framework.Tests.Trellis;

public sealed class Base64Tests
{
    /// <summary>The vectors of RFC 4648, section 10.</summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("f", "Zg==")]
    [InlineData("fo", "Zm8=")]
    [InlineData("foo", "Zm9v")]
    [InlineData("foob", "Zm9vYg==")]
    [InlineData("fooba", "Zm9vYmE=")]
    [InlineData("foobar", "Zm9vYmFy")]
    public void TheStandardsVectorsHoldAlsoOverAStreamThatCannotSeek(string data, string text)
    {
        var packed = new MemoryStream();
        using (var writer = new Base64Writer(new GZipStream(packed, CompressionMode.Compress), autoDisposeBaseStream: true))
            writer.Write(Encoding.ASCII.GetBytes(data), 0, data.Length);
        Assert.Equal(text, new StreamReader(new GZipStream(new MemoryStream(packed.ToArray()), CompressionMode.Decompress)).ReadToEnd());
        Assert.Equal(data, new StreamReader(Decoder(text)).ReadToEnd());
    }

    [Fact]
    public void RandomDataInRandomChunksAgreesWithTheStandardLibraryAfterEveryFlush()
    {
        var random = new Random(4648);
        for (int round = 0; round < 200; round++)
        {
            byte[] data = new byte[random.Next(100)];
            random.NextBytes(data);
            var text = new MemoryStream();
            using (var encoder = new Base64Stream(text, Base64StreamMode.Encode))
            {
                for (int written = 0; written < data.Length;)
                {
                    int count = Math.Min(random.Next(8), data.Length - written);
                    encoder.Write(data, written, count);
                    written += count;
                    if (random.Next(2) == 0) continue;
                    encoder.Flush();
                    Assert.Equal(Convert.ToBase64String(data, 0, written), Encoding.ASCII.GetString(text.ToArray()));
                }
            }
            Assert.Equal(Convert.ToBase64String(data), Encoding.ASCII.GetString(text.ToArray()));
            Assert.Equal(text.Length, text.Position);

            var decoder = Decoder(Convert.ToBase64String(data));
            var decoded = new List<byte>();
            byte[] chunk = new byte[8];
            while (decoder.Read(chunk, 1, random.Next(1, 8)) is > 0 and var count) decoded.AddRange(chunk.AsSpan(1, count));
            Assert.Equal(data, decoded);
        }
    }

    [Theory]
    [InlineData("YW", "Unexpected end of stream.")]
    [InlineData("YW J", "Non-valid character in base64")]
    [InlineData("Y===", "Non-valid character in base64")]
    public void MalformedTextIsRefused(string text, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => Decoder(text).ReadByte()).Message);

    [Fact]
    public void AStreamGoesOneWayUntilItIsDisposed()
    {
        var decoder = Decoder("");
        Assert.Equal("Base64Stream", Assert.Throws<NotSupportedException>(() => decoder.WriteByte(1)).Message);
        decoder.Dispose();
        Assert.Equal("Base64Stream", Assert.Throws<ObjectDisposedException>(() => decoder.ReadByte()).ObjectName);
    }

    static Base64Stream Decoder(string text) => new(new MemoryStream(Encoding.ASCII.GetBytes(text)), Base64StreamMode.Decode);
}
