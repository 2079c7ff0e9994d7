using Engine;
using Modules.Networking;
using Showcases.Online;

namespace ServiceTests.Networking;

public sealed class DownloadingQueueTests : OnlineTest
{
    [Fact]
    public void DownloadsRevalidateAndOutliveABadRequestAndACallerWhoLeft()
    {
        var server = Keep(new(request => ServerReply.File(request, [1, 2, 3])));
        var queue = Begin(() => new DownloadingQueue(new EngineHttpClient(server.Address)));

        var bad = Enqueue(queue, "");
        var abandoned = Enqueue(queue, "/left", cancellation: new(canceled: true));
        var fresh = Await(Enqueue(queue, "/a"));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(fresh.Path!));
        var revalidated = Await(Enqueue(queue, "/a", fresh.ETag));

        Assert.Equal((true, true, false), (bad.IsFaulted, abandoned.IsCanceled, queue.InProgress));
        Assert.Equal(new(304, null, fresh.ETag), revalidated);
        Assert.Equal(["/left", "/a", "/a"], server.Requests.Select(request => request.Path));
    }

    [Fact]
    public void OneRunsAtATimeAndTheExecutionTokenCancelsAll()
    {
        var server = Serve(ServerReply.Hang);
        using var execution = new CancellationTokenSource();
        var queue = Begin(() => new DownloadingQueue(new EngineHttpClient(server.Address)));
        queue.SetExecutionCancellationToken(execution.Token);
        var running = Enqueue(queue, "/a");
        var waiting = Enqueue(queue, "/b");
        WaitUntil(() => server.RequestCount > 0);

        execution.Cancel();
        WaitUntil(() => !queue.InProgress);

        Assert.True(running.IsCanceled && waiting.IsCanceled && Enqueue(queue, "/c").IsCanceled);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void ASilentServerCountsAsNoAnswerAndDoesNotBlockTheQueue()
    {
        var server = Keep(new(request => request.Path == "/silent" ? ServerReply.Hang : ServerReply.Text("video")));
        var queue = Begin(() => new DownloadingQueue(new EngineHttpClient(server.Address)));
        var usualTimeout = WebTransport.DownloadIdleTimeout;
        WebTransport.DownloadIdleTimeout = TimeSpan.FromMilliseconds(20);
        var silent = Enqueue(queue, "/silent");
        WebTransport.DownloadIdleTimeout = usualTimeout;

        Assert.Equal("video", File.ReadAllText(Await(Enqueue(queue, "/next")).Path!));
        Assert.Equal(new(HttpResponseCode.NoAnswer), Await(silent));
        Assert.Equal(["Network exception"], TakeErrors());
    }

    static Task<DownloadFileResponse> Enqueue(DownloadingQueue queue, string url, string? eTag = null,
        CancellationToken cancellation = default)
    {
        var request = new DownloadFileRequest(url, Path.Combine(Preferences.SaveFolder, Guid.NewGuid().ToString()), eTag, cancellation);
        queue.Enqueue(request);
        return request.Task;
    }
}
