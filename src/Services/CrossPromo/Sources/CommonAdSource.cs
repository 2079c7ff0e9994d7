using static Modules.Networking.TaskExtensions;

namespace Modules.CrossPromo;

/// <summary>Base of the ad sources: the loading cycle with its retries, and the life cycle of a content (ready, shown, closed).</summary>
public abstract class CommonAdSource<TAdContent, TAdData> : IAdSource where TAdContent : class, IAdContent<TAdData> where TAdData : class
{
    const int PollMilliseconds = 1000, NextPromotionMilliseconds = 2000, RetryStepMilliseconds = 1000, MaxAttempts = 3;

    TAdContent? currentAdContent, nextAdContent;

    public abstract string Identifier { get; }
    public abstract AdType AdType { get; }

    public bool IsShowing => currentAdContent != null;
    public bool IsAdAvailable => nextAdContent != null;

    /// <summary>Null until the source is configured.</summary>
    public IAdImpressionQueue<TAdData>? ImpressionQueue { get; protected set; }

    public abstract void Configure(IAdSourcesConfigurationContext context);

    public abstract void Refresh(IAdSourcesConfigurationContext context);

    public async Task RunLoadingCycleAsync(ContentProvider contentProvider, CancellationToken cancellation)
    {
        if (ImpressionQueue is not { Count: > 0 })
        {
            Log("Shutdown loading cycle. Impression queue is empty.");
            return;
        }
        try
        {
            while (!cancellation.IsCancellationRequested)
            {
                if (IsAdAvailable) await DelayWithoutException(PollMilliseconds, cancellation);
                else if (ImpressionQueue.GetNextItem() is { } adData) await LoadNextAsync(adData, contentProvider, cancellation);
                else
                {
                    Log("Impression queue is empty.");
                    break;
                }
            }
        }
        finally
        {
            // The content on the screen is left to its own close, or its show would never end.
            Log("Exit from loading cycle.");
            nextAdContent?.Dispose();
            nextAdContent = null;
        }
        cancellation.ThrowIfCancellationRequested();
    }

    public void ShowAd(string placement, Action<AdImpressionResult>? callback)
    {
        if (CheckoutAdContentToShow(placement, callback) is not { } content) return;
        RaiseAdStartedEvent();
        ShowAdContent(placement, content);
    }

    /// <summary>Makes the ready content the shown one. Null, and an answer at once, if one is being shown or none is ready.</summary>
    public TAdContent? CheckoutAdContentToShow(string placement, Action<AdImpressionResult>? callback)
    {
        if (IsShowing || nextAdContent is not { } content)
        {
            callback?.Invoke(new(IsShowing ? AdImpressionStatus.Busy : AdImpressionStatus.NotAvailable, placement));
            return null;
        }
        currentAdContent = content;
        nextAdContent = null;
        content.AddImpressionCallback(OnImpressionResult);
        content.AddImpressionCallback(callback);
        return content;
    }

    public void RaiseAdAvailableEvent() => CrossPromoService.Instance.RaiseAdAvailableEvent(AdType);

    public void RaiseAdStartedEvent() => CrossPromoService.Instance.RaiseAdStartedEvent(AdType);

    public void RaiseAdClosedEvent(AdImpressionResult result) => CrossPromoService.Instance.RaiseAdClosedEvent(AdType, result);

    protected abstract Task<TAdContent> LoadAdContentAsync(TAdData adData, ContentProvider contentProvider, CancellationToken cancellation);

    protected abstract void ShowAdContent(string placement, TAdContent content);

    /// <summary>Feeds a new queue to the existing one; a source that has none yet takes it as it is.</summary>
    protected void RefreshQueue(IAdImpressionQueue<TAdData> queue)
    {
        ImpressionQueue?.RefreshQueue(queue);
        ImpressionQueue ??= queue;
    }

    /// <summary>Null for an empty address.</summary>
    protected async Task<IContentFileDescriptor?> RequestFileAsync(ContentProvider contentProvider, string url, string extension,
        CancellationToken cancellation)
    {
        if (!string.IsNullOrEmpty(url)) return await contentProvider.RequestFileAsync(url, extension, Identifier, cancellation);
        CrossPromoDebug.Log(CrossPromoDebug.AdSourceTag, $"Cross-Promo Type:[{Identifier}] Extension:[{extension}] Url is null.");
        return null;
    }

    /// <summary>Tries three times, each when there is a network.</summary>
    /// <exception cref="IOException">All attempts have failed.</exception>
    protected async Task<TAdContent> LoadAdContentInternalAsync(TAdData adData, ContentProvider contentProvider,
        CancellationToken cancellation)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                cancellation.ThrowIfCancellationRequested();
                await WaitForInternetReachableAsync(cancellation);
                return await LoadAdContentAsync(adData, contentProvider, cancellation);
            }
            catch (OperationCanceledException) when (cancellation.IsCancellationRequested)
            {
                Log("Cancel to download ad content.");
                throw;
            }
            catch (Exception error)
            {
                Log("Failed to download ad content.");
                if (attempt == MaxAttempts) throw new IOException("Failed to request ad content.", error);
            }
            await DelayWithoutException(attempt * RetryStepMilliseconds, cancellation);
        }
    }

    async Task LoadNextAsync(TAdData adData, ContentProvider contentProvider, CancellationToken cancellation)
    {
        try
        {
            nextAdContent = await LoadAdContentInternalAsync(adData, contentProvider, cancellation);
        }
        catch (IOException)
        {
            await DelayWithoutException(NextPromotionMilliseconds, cancellation);
            return;
        }
        Log("next ad content is available");
        RaiseAdAvailableEvent();
    }

    void OnImpressionResult(AdImpressionResult result)
    {
        Log($"ShowAdResult: {result}.");
        currentAdContent?.Dispose();
        currentAdContent = null;
        RaiseAdClosedEvent(result);
    }

    void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.AdSourceTag, $"[{Identifier}] {message}");
}
