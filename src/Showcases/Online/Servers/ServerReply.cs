using System.Security.Cryptography;
using System.Text;

namespace Showcases.Online;

/// <summary>What a <see cref="LoopbackServer"/> does with a request.</summary>
public sealed record ServerReply(int Code, byte[] Body)
{
    const int Megabyte = 1 << 20;

    /// <summary>Keeps the connection open and says nothing.</summary>
    public static ServerReply Hang { get; } = Status(0) with { Hangs = true };

    /// <summary>200, with half the body that it announces.</summary>
    public static ServerReply CutShort { get; } = Text("""{"config":{""") with { IsCutShort = true };

    /// <summary>200, with 100 MB of zeros.</summary>
    public static ServerReply Flood => new(200, new byte[Megabyte]) { Repetitions = 100 };

    /// <summary>Further header lines, such as "ETag: \"abc\"".</summary>
    public string[] Headers { get; init; } = [];

    bool Hangs { get; init; }
    bool IsCutShort { get; init; }
    int Repetitions { get; init; } = 1;

    public static ServerReply Status(int code) => new(code, []);

    public static ServerReply Text(string body, int code = 200) => new(code, Encoding.UTF8.GetBytes(body));

    /// <summary>Answers as a static web server does: the file with its entity tag, or 304 if the request names that tag.</summary>
    public static ServerReply File(ServerRequest request, byte[] content)
    {
        string tag = $"\"{Convert.ToHexStringLower(SHA256.HashData(content), 0, 8)}\"";
        return (request.Header("If-None-Match") == tag ? Status(304) : new(200, content)) with { Headers = [$"ETag: {tag}"] };
    }

    internal async Task Write(Stream stream, CancellationToken stop)
    {
        if (Hangs) await Task.Delay(Timeout.Infinite, stop);
        long announced = (long)Body.Length * Repetitions * (IsCutShort ? 2 : 1);
        string[] head = [$"HTTP/1.1 {Code} Reply", "Connection: close", $"Content-Length: {announced}", .. Headers, "", ""];
        await stream.WriteAsync(Encoding.Latin1.GetBytes(string.Join("\r\n", head)), stop);
        for (int i = 0; i < Repetitions; i++) await stream.WriteAsync(Body, stop);
    }
}
