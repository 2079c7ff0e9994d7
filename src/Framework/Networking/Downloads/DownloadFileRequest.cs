namespace Modules.Networking;

/// <summary>An entry of a <see cref="DownloadingQueue"/>.</summary>
public sealed class DownloadFileRequest
{
    readonly CancellationTokenRegistration registration;
    readonly TaskCompletionSource<DownloadFileResponse> completion = new();

    /// <param name="url">Absolute, or following the client's endpoint.</param>
    /// <param name="path">The file to write.</param>
    /// <param name="eTag">The entity tag of the copy that the caller holds, or null.</param>
    /// <param name="cancellation">Ends the caller's wait only: the download goes on, and its result is dropped.</param>
    public DownloadFileRequest(string url, string path, string? eTag, CancellationToken cancellation = default)
    {
        Url = url;
        Path = path;
        ETag = eTag;
        CancellationToken = cancellation;
        registration = cancellation.Register(() => completion.TrySetCanceled(cancellation));
    }

    public string Url { get; }
    public string Path { get; }
    public string? ETag { get; }
    public CancellationToken CancellationToken { get; }
    public Task<DownloadFileResponse> Task => completion.Task;

    /// <summary>Ends as a finished task did: with its result, its exception, or cancelled.</summary>
    internal void Complete(Task<DownloadFileResponse> outcome)
    {
        registration.Dispose();
        completion.TrySetFromTask(outcome);
    }
}

/// <param name="ResponseCode">The HTTP status, or 0 without an answer.</param>
/// <param name="Path">The written file; null unless the code is 200.</param>
/// <param name="ETag">The server's entity tag; null unless the code is 200 or 304.</param>
public sealed record DownloadFileResponse(int ResponseCode, string? Path = null, string? ETag = null);
