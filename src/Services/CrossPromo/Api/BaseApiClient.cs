/*
 * Runs the life of a connection: Connect starts a main cycle that requests the configuration until
 * one arrives, and then raises Connected and hands the configuration out. Disconnect cancels the
 * token that the cycle and the downloads share. Status moves from Disconnected through Connecting,
 * Connected and Disconnecting back to Disconnected, though Connecting may go straight to
 * Disconnecting. Handlers run inside these steps and may call back in, so the code checks Status
 * again after raising events.
 */
using Engine;
using Modules.Networking;
using TaskExtensions = Modules.Networking.TaskExtensions;

namespace Modules.CrossPromo;

/// <summary>Base of the API's clients: the states of the connection, its retries, and the queue of downloads.</summary>
public abstract class BaseApiClient : IApiClient
{
    const int FirstRetryMilliseconds = 1000, MaxRetryMilliseconds = 60_000;

    protected readonly IHttpClient httpClient;

    readonly DownloadingQueue downloadingQueue;
    CancellationTokenSource mainCycleCancellationTokenSource = new();
    /// <summary>
    /// Starts out completed, so that Disconnect never waits for a cycle that was not begun.
    /// </summary>
    Task mainCycleTask = Task.CompletedTask;

    protected BaseApiClient(string endpoint, string appId, string secretKey)
    {
        httpClient = new EngineHttpClient(endpoint);
        // Without both values the requests go out with no authorization.
        if (!string.IsNullOrEmpty(appId) && !string.IsNullOrEmpty(secretKey)) httpClient.SetBasicAuthorization(appId, secretKey);
        downloadingQueue = new(httpClient);
    }

    public event Action<IAdSourcesConfigurationContext>? AdSourcesConfigurationReceived;
    public event Action<IApiClient>? Connected, Connecting, Disconnected, Disconnecting;

    public ConnectionStatus Status { get; private set; }

    public bool IsReady => Status == ConnectionStatus.Connected;

    public void Connect()
    {
        if (Status == ConnectionStatus.Disconnecting) throw new InvalidOperationException("Cannot perform connect while disconnecting.");
        if (Status != ConnectionStatus.Disconnected) return;
        // A cancelled source can't be reset, so each connection gets a new one, and the queue gets
        // its token.
        mainCycleCancellationTokenSource = new();
        var cancellation = mainCycleCancellationTokenSource.Token;
        downloadingQueue.SetExecutionCancellationToken(cancellation);
        Enter(ConnectionStatus.Connecting, Connecting);
        mainCycleTask = RunMainCycleAsync(cancellation);
    }

    public void Disconnect()
    {
        BeginDisconnect();
        // Once connected, the cycle is over and nobody else would finish the disconnect. While it
        // still runs, it does so itself at its end.
        if (mainCycleTask.IsCompleted) EndDisconnect();
    }

    public async Task<DownloadFileResponse> DownloadFileAsync(string url, string path, string? eTag, CancellationToken cancellation)
    {
        if (!IsReady) throw new InvalidOperationException("Connection is not ready.");
        // Either the caller or a disconnect cancels the download. The request is awaited here, as
        // returning its task would dispose the linked source too early.
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellation, mainCycleCancellationTokenSource.Token);
        var request = new DownloadFileRequest(url, path, eTag, linked.Token);
        downloadingQueue.Enqueue(request);
        return await request.Task;
    }

    public abstract Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken cancellation);

    /// <summary>Requests the configuration until it arrives, doubling the pause between attempts.</summary>
    protected async Task<IAdSourcesConfigurationContext> RequestAdSourcesConfigurationAsync(CancellationToken cancellation)
    {
        // The pauses are 1, 2, 4, 8, 16 and 32 seconds, then 60, because 64 exceeds the limit.
        for (int delay = FirstRetryMilliseconds; ; delay = Math.Min(delay * 2, MaxRetryMilliseconds))
        {
            cancellation.ThrowIfCancellationRequested();
            await TaskExtensions.WaitForInternetReachableAsync(cancellation);
            if (await GetAdSourcesConfigurationAsync(cancellation) is { } configuration) return configuration;
            CrossPromoDebug.Log(CrossPromoDebug.ApiClientTag, "Failed to get cross-promo promotion data.");
            // Cancellation during the pause is turned into an exception by the check at the head
            // of the loop.
            await TaskExtensions.DelayWithoutException(delay, cancellation);
        }
    }

    /// <summary>
    /// A handler's exception is logged and doesn't break the change of state, but the handlers
    /// after it in the same list are skipped.
    /// </summary>
    static void Raise<T>(Action<T>? handlers, T argument)
    {
        try
        {
            handlers?.Invoke(argument);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    async Task RunMainCycleAsync(CancellationToken cancellation)
    {
        try
        {
            var configuration = await RequestAdSourcesConfigurationAsync(cancellation);
            cancellation.ThrowIfCancellationRequested();
            Enter(ConnectionStatus.Connected, Connected);
            // A Connected handler may have disconnected already; the configuration is then
            // withheld.
            if (IsReady) Raise(AdSourcesConfigurationReceived, configuration);
        }
        catch (Exception error)
        {
            if (error is not OperationCanceledException) Log.Exception(error);
            BeginDisconnect();
        }
        // Reached after a failure as well, because BeginDisconnect has cancelled this same token.
        if (cancellation.IsCancellationRequested) EndDisconnect();
    }

    void BeginDisconnect()
    {
        if (Status is not (ConnectionStatus.Connecting or ConnectionStatus.Connected)) return;
        Enter(ConnectionStatus.Disconnecting, Disconnecting);
        mainCycleCancellationTokenSource.Cancel();
    }

    void EndDisconnect()
    {
        if (Status == ConnectionStatus.Disconnecting) Enter(ConnectionStatus.Disconnected, Disconnected);
    }

    void Enter(ConnectionStatus status, Action<IApiClient>? handlers)
    {
        // Set first, so handlers see the new state.
        Status = status;
        Raise(handlers, this);
    }
}
