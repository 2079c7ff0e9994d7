/*
 * Parses an HTTP request from a stream and keeps it as an immutable record. Read collects bytes
 * and hands everything so far to TryParse after each chunk, until that returns a request. The
 * server then stores a copy that carries the response code.
 */
using System.Globalization;
using System.Text;

namespace Showcases.Online;

/// <summary>A request as a <see cref="LoopbackServer"/> received it.</summary>
/// <param name="Method">"GET" or "POST".</param>
/// <param name="Target">Path and query, still escaped.</param>
/// <param name="Headers">Names ignore case.</param>
/// <param name="Body">Empty without one.</param>
public sealed record ServerRequest(string Method, string Target, IReadOnlyDictionary<string, string> Headers, string Body)
{
    /// <summary>
    /// Limits head and body together.
    /// </summary>
    const int MaxBytes = 64 << 10;

    public string Path => Target.Split('?')[0];

    /// <summary>What the server answered.</summary>
    public int ResponseCode { get; init; }

    /// <summary>
    /// Null if the request has no such header.
    /// </summary>
    public string? Header(string name) => Headers.GetValueOrDefault(name);

    public bool HasCredentials(string user, string password) =>
        Header("Authorization") == $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes($"{user}:{password}"))}";

    public override string ToString() => $"{Method} {Target}";

    /// <exception cref="IOException">The request is incomplete, malformed or too large.</exception>
    internal static async Task<ServerRequest> Read(Stream stream, CancellationToken stop)
    {
        byte[] buffer = new byte[MaxBytes];
        // A request that fills the buffer exactly is still parsed, as the limit is checked only
        // before the next read.
        for (int length = 0, count; length < MaxBytes && (count = await stream.ReadAsync(buffer.AsMemory(length), stop)) > 0;)
        {
            length += count;
            if (TryParse(buffer.AsSpan(0, length)) is { } request) return request;
        }
        throw new IOException("No complete request arrived.");
    }

    /// <summary>
    /// Null means "not yet": Read goes on until the client stops sending or the buffer is full.
    /// </summary>
    static ServerRequest? TryParse(ReadOnlySpan<byte> bytes)
    {
        var blankLine = "\r\n\r\n"u8;
        int headLength = bytes.IndexOf(blankLine);
        if (headLength < 0) return null;
        string[] lines = Encoding.Latin1.GetString(bytes[..headLength]).Split("\r\n");
        if (lines[0].Split(' ') is not [var method, var target, _]) return null;
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (string line in lines.Skip(1))
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var value]) headers[name] = value;
        var body = bytes[(headLength + blankLine.Length)..];
        // Content-Length counts bytes, so the length is compared before decoding.
        return body.Length < int.Parse(headers.GetValueOrDefault("Content-Length", "0"), CultureInfo.InvariantCulture)
            ? null : new(method, target, headers, Encoding.UTF8.GetString(body));
    }
}
