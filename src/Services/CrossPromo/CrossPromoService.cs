/*
 * Takes promotions from connection to display. Initialize wires the tracker, the API client, the
 * cache and the ad sources, and the tracker's answer triggers Connect. Each configuration that
 * arrives goes through ConfigureSourcesAsync to the affected sources, whose directors then load
 * media through the one contentProvider; ReloadWaterfall does the same on demand for all sources.
 * OnDisconnecting stops the directors and leaves their ending in shutdown, which the next
 * configuration awaits.
 */
using Engine;
using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Networking;

namespace Modules.CrossPromo;

public enum AdType { Interstitial = 0, InGameVideo = 1 }

/// <summary>
/// The hub of cross-promotion. It connects to the API, feeds the two ad sources with each configuration, and shows their promotions.
/// Main thread only; its events are posted, so they never run inside the call that causes them.
/// </summary>
public sealed class CrossPromoService
{
    public const string CacheFolderName = "xpromo-cache";

    /// <summary>
    /// A service registered with Services takes precedence; a new one is made only if there is
    /// none.
    /// </summary>
    static readonly PerWorld<CrossPromoService> instance = new(() => Services.GetService<CrossPromoService>() ?? new());

    readonly List<AdSourceDirector> adSourceDirectors = [];
    /// <summary>
    /// Doubles as the mark of initialization. It is set after the collaborators are checked, so an
    /// Initialize that throws before that can be called again.
    /// </summary>
    IApiClient? apiClient;
    ContentProvider contentProvider = null!;
    /// <summary>
    /// Covers only the requests of ReloadWaterfall; the loading cycles are ended through their
    /// directors.
    /// </summary>
    CancellationTokenSource cancellationTokenSource = new();
    /// <summary>
    /// Starts out completed, so the first configuration has nothing to wait for.
    /// </summary>
    Task shutdown = Task.CompletedTask;

    public event Action<AdType>? AdAvailable, AdStarted;
    public event Action<AdType, AdImpressionResult>? AdClosed;

    public static CrossPromoService Instance => instance.Value;

    /// <summary>This and the next two are null before <see cref="Initialize"/>.</summary>
    public IAdvertisingNecessaryInfo? GameData { get; private set; }
    public ICrossPromoAbTestData? AbTestData { get; private set; }
    public ICrossPromoTracker? Tracker { get; private set; }

    public bool IsInitialized => apiClient != null;

    public ConnectionStatus ConnectionStatus => apiClient?.Status ?? ConnectionStatus.Disconnected;

    /// <summary>Connects as soon as the tracker knows the player's campaign. A second call only logs.</summary>
    /// <exception cref="NullReferenceException">A collaborator or a setting is missing.</exception>
    public void Initialize(ICrossPromoSettings settings, IAdvertisingNecessaryInfo gameData, ICrossPromoAbTestData abTestData,
        ICrossPromoTracker crossPromoTracker)
    {
        if (IsInitialized)
        {
            CrossPromoDebug.Log("Cross-promo service is already initialized.");
            return;
        }
        GameData = gameData ?? throw Missing("to IAdvertisingNecessaryInfo");
        AbTestData = abTestData ?? throw Missing("to ICrossPromoAbTestData");
        Tracker = crossPromoTracker ?? throw Missing("to CrossPromoTracker");

        // Subscribed first: a tracker may answer inside its start, also with an empty campaign.
        bool hasConversionData = false;
        // Stays false until everything is wired. A tracker that answers inside its start finds
        // apiClient still null, so Connect would do nothing and the answer would be lost; instead
        // hasConversionData records it and the end of Initialize calls the handler again. A later
        // answer finds isWaiting true and connects at once.
        bool isWaiting = false;
        crossPromoTracker.OnConversionDataReceived += OnConversionDataReceived;
        crossPromoTracker.Initialize();
        apiClient = settings.CreateApiClient() ?? throw Missing("ApiClient");
        contentProvider = new(Path.Combine(DataFolders.Persistent, CacheFolderName), apiClient);
        // Leaving here keeps the source list empty and isWaiting false: ads are reported as
        // unavailable, and a later answer of the tracker doesn't connect.
        if (!contentProvider.IsReady)
        {
            CrossPromoDebug.Log("Content provider is not ready.");
            return;
        }
        apiClient.AdSourcesConfigurationReceived += configuration => _ = ConfigureSourcesAsync(configuration);
        apiClient.Disconnecting += OnDisconnecting;
        adSourceDirectors.AddRange([new(new InterstitialAdSource()), new(new InGameVideoAdSource())]);
        isWaiting = true;
        if (hasConversionData || !string.IsNullOrEmpty(crossPromoTracker.CampaignName)) OnConversionDataReceived();

        void OnConversionDataReceived()
        {
            // Keeps a further answer from connecting again. Removing it a second time is harmless.
            crossPromoTracker.OnConversionDataReceived -= OnConversionDataReceived;
            hasConversionData = true;
            if (isWaiting) Connect();
        }

        static NullReferenceException Missing(string what) => new($"Failed to initialize cross-promo service due {what} is null.");
    }

    public void ShowAd(AdType adType, string placement, Action<AdImpressionResult>? callback)
    {
        // Without a source, as before Initialize, the callback gets NotSupported at once, inside
        // this call.
        if (GetAdSource(adType) is { } source) source.ShowAd(placement, callback);
        else callback?.Invoke(new(AdImpressionStatus.NotSupported, placement));
    }

    /// <summary>
    /// The type's name serves as the placement, for example "InGameVideo".
    /// </summary>
    public void ShowAd(AdType adType, Action<AdImpressionResult>? callback) => ShowAd(adType, adType.ToString(), callback);

    public bool IsAdAvailable(AdType adType) => GetAdSource(adType)?.IsAdAvailable ?? false;

    /// <summary>Null before <see cref="Initialize"/>.</summary>
    public IAdSource? GetAdSource(AdType adType) => GetAdSourceDirector(adType)?.AdSource;

    public AdSourceDirector? GetAdSourceDirector(AdType adType)
    {
        foreach (var director in adSourceDirectors) if (director.AdSource.AdType == adType) return director;
        return null;
    }

    public AdSourceDirector? GetAdSourceDirector(string identifier) => adSourceDirectors.Find(director =>
        string.Equals(director.AdSource.Identifier, identifier, StringComparison.InvariantCultureIgnoreCase));

    public void Connect() => apiClient?.Connect();

    public void Disconnect() => apiClient?.Disconnect();

    /// <summary>Asks the API for the promotions again. Without an answer the sources keep those that they have.</summary>
    public void ReloadWaterfall()
    {
        CrossPromoDebug.Log(CrossPromoDebug.ServiceTag, "ReloadWaterfall.");
        // The token is taken now, so a disconnection cancels this request but none that starts
        // after it.
        if (apiClient is { IsReady: true }) _ = ReloadWaterfallAsync(apiClient, cancellationTokenSource.Token);
    }

    public void RaiseAdAvailableEvent(AdType adType) => AdAvailable.PostToMainThread(adType);

    public void RaiseAdStartedEvent(AdType adType) => AdStarted.PostToMainThread(adType);

    public void RaiseAdClosedEvent(AdType adType, AdImpressionResult result) => AdClosed.PostToMainThread(adType, result);

    async Task ReloadWaterfallAsync(IApiClient client, CancellationToken cancellation)
    {
        try
        {
            var configuration = await client.GetAdSourcesConfigurationAsync(cancellation);
            // Checked again after the wait, because a client may still return a result once
            // cancelled; the sources must not change then.
            if (configuration == null || cancellation.IsCancellationRequested) return;
            foreach (var director in adSourceDirectors)
            {
                director.AdSource.Refresh(configuration);
                director.StartLoadingCycle(contentProvider);
            }
        }
        catch (Exception error)
        {
            // Nobody awaits this task, so an error not logged here would go unseen. Cancellation
            // is the normal end on disconnecting and is left out.
            if (error is not OperationCanceledException) Log.Exception(error);
        }
    }

    async Task ConfigureSourcesAsync(IAdSourcesConfigurationContext configuration)
    {
        CrossPromoDebug.Log("[CrossPromoService] Ad sources configuration data received.");
        // After a quick reconnect the cycles of the last connection may still be ending.
        await shutdown;
        // The connection may have dropped during the wait, and loading must not start without one.
        if (ConnectionStatus != ConnectionStatus.Connected) return;
        foreach (var adType in configuration.AffectedAdTypes)
        {
            // An unknown type is skipped, so that the remaining ones are still configured.
            if (GetAdSourceDirector(adType) is not { } director)
            {
                CrossPromoDebug.Log($"Missing ad source with type '{adType}'");
                continue;
            }
            CrossPromoDebug.Log($"[CrossPromoService] Received data for ad source of type: {adType}");
            director.AdSource.Configure(configuration);
            director.StartLoadingCycle(contentProvider);
        }
    }

    void OnDisconnecting(IApiClient client)
    {
        CrossPromoDebug.Log("[CrossPromoService] Disconnecting.");
        cancellationTokenSource.Cancel();
        // A cancelled source can't be reset, so reloads after a reconnect need a new one.
        cancellationTokenSource = new();
        // ConvertAll calls every director right away; only the wait for their ending is left to
        // ConfigureSourcesAsync.
        shutdown = Task.WhenAll(adSourceDirectors.ConvertAll(director => director.ShutdownLoadingCycle()));
        // Forced, because a save within five minutes of the last would otherwise be skipped.
        contentProvider.SaveContext(force: true);
    }
}
