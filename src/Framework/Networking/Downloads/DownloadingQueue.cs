namespace Modules.Networking;

/// <summary>A queue that downloads files one after another, each with one retry. Main thread only.</summary>
public sealed class DownloadingQueue(IHttpClient httpClient)
{
    readonly Queue<DownloadFileRequest> requests = new();
    CancellationToken executionCancellation;

    public bool InProgress { get; private set; }

    /// <summary>Sets the token for later runs. It aborts the running download, and cancels those that wait.</summary>
    public void SetExecutionCancellationToken(CancellationToken cancellation) => executionCancellation = cancellation;

    /// <summary>Returns at once; await <see cref="DownloadFileRequest.Task"/>.</summary>
    public void Enqueue(DownloadFileRequest request)
    {
        requests.Enqueue(request);
        if (!InProgress) _ = Run(executionCancellation);
    }

    async Task Run(CancellationToken cancellation)
    {
        InProgress = true;
        while (requests.TryDequeue(out var request))
        {
            var download = Download(request, cancellation);
            await ((Task)download).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
            request.Complete(download);
        }
        InProgress = false;
    }

    async Task<DownloadFileResponse> Download(DownloadFileRequest request, CancellationToken cancellation)
    {
        cancellation.ThrowIfCancellationRequested();
        var response = await httpClient.DownloadFile(request.Url, request.Path).IfNonMatch(request.ETag).AddUniformRepeater()
            .SendAsync(cancellation);
        return response.ResponseCode switch
        {
            HttpResponseCode.Ok => new(response.ResponseCode, response.OutputPath, response.ETag),
            HttpResponseCode.NotModified => new(response.ResponseCode, ETag: response.ETag),
            _ => new(response.ResponseCode),
        };
    }
}
