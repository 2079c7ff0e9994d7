using System.Text;

namespace Modules.Networking;

/// <summary>One exchange with a server. A body that is cut short or too large counts as no answer.</summary>
static class HttpTransfer
{
    const long MaxFileBytes = 64 << 20;
    const int BufferBytes = 64 << 10;
    const string WeakTagStart = "W/\"";

    public readonly record struct Answer(int Code, IReadOnlyDictionary<string, string>? Headers, string? Body);

    public static Task<Answer> ReadText(HttpRequestMessage? message, CancellationToken cancellation) =>
        Send(message, async content =>
        {
            using var body = new MemoryStream();
            await Copy(content, body, WebTransport.MaxTextBytes, cancellation);
            body.Position = 0;
            return new StreamReader(body, Encoding.UTF8).ReadToEnd();
        }, cancellation);

    /// <summary>Gives up after <see cref="WebTransport.DownloadIdleTimeout"/>, or one silent server would block a whole queue.</summary>
    /// <exception cref="IOException">The file can't be written.</exception>
    public static async Task<Answer> WriteFile(HttpRequestMessage? message, string path, CancellationToken cancellation)
    {
        var timeout = WebTransport.DownloadIdleTimeout;
        using var idle = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        idle.CancelAfter(timeout);
        try
        {
            return await Send(message, async content =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
                await using var file = File.Create(path);
                await Copy(content, file, MaxFileBytes, idle.Token, onProgress: () => idle.CancelAfter(timeout));
                return null;
            }, idle.Token);
        }
        catch (OperationCanceledException) when (!cancellation.IsCancellationRequested)
        {
            return NoAnswer();
        }
    }

    static async Task<Answer> Send(HttpRequestMessage? message, Func<HttpContent, Task<string?>> readBody, CancellationToken cancellation)
    {
        if (message == null) return NoAnswer();
        var client = WebTransport.Client;
        try
        {
            var answer = await Task.Run(async () =>
            {
                using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancellation);
                return new Answer((int)response.StatusCode, HeadersOf(response), await readBody(response.Content));
            }, cancellation);
            // No caller accepts another code, such as 204, or a redirect that was not followed.
            if (answer.Code is not (HttpResponseCode.Ok or HttpResponseCode.NotModified))
                RequestLog.Failed(message, $"the answer was {answer.Code}");
            return answer;
        }
        catch (OperationCanceledException)
        {
            RequestLog.Failed(message, "there was no answer in time");
            throw;
        }
        // The other two come from a redirect to an address that isn't one of the web.
        catch (Exception error) when (error is HttpRequestException or UriFormatException or NotSupportedException)
        {
            cancellation.ThrowIfCancellationRequested();
            RequestLog.Failed(message, error);
            return NoAnswer();
        }
        finally
        {
            message.Dispose();
        }
    }

    static Answer NoAnswer()
    {
        CustomDebug.LogError("Network exception");
        return new(HttpResponseCode.NoAnswer, null, null);
    }

    static async Task Copy(HttpContent content, Stream target, long limit, CancellationToken cancellation, Action? onProgress = null)
    {
        await using var source = await content.ReadAsStreamAsync(cancellation);
        byte[] buffer = new byte[BufferBytes];
        for (int count; (count = await Receive(source, buffer, cancellation)) > 0;)
        {
            if (target.Position + count > limit) throw new HttpRequestException($"The body is larger than {limit} bytes.");
            target.Write(buffer, 0, count);
            onProgress?.Invoke();
        }
    }

    /// <summary>
    /// Replaces the connection's I/O errors, those of TLS and of decompression too, to tell them from the disk's, which the caller
    /// handles.
    /// </summary>
    static async ValueTask<int> Receive(Stream source, byte[] buffer, CancellationToken cancellation)
    {
        try
        {
            return await source.ReadAsync(buffer, cancellation);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or InvalidOperationException)
        {
            throw new HttpRequestException($"The body is incomplete or damaged. {error.Message}");
        }
    }

    static Dictionary<string, string> HeadersOf(HttpResponseMessage response)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
            headers[name] = values.ToString();
        // "If-None-Match" compares weakly, so a weak tag revalidates without its prefix.
        if (headers.TryGetValue(HttpHeaderName.ETag, out string? tag))
            headers[HttpHeaderName.ETag] = tag.Replace(WeakTagStart, "").Trim('"');
        return headers;
    }
}
