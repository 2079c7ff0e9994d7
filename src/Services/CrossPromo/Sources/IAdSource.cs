namespace Modules.CrossPromo;

/// <summary>The supplier of one ad type: it keeps one promotion ready to be shown.</summary>
public interface IAdSource
{
    string Identifier { get; }
    AdType AdType { get; }
    bool IsShowing { get; }
    bool IsAdAvailable { get; }

    /// <summary>Starts a new rotation with the configuration's promotions.</summary>
    void Configure(IAdSourcesConfigurationContext context);

    /// <summary>Takes the configuration's promotions, and keeps the position of the rotation.</summary>
    void Refresh(IAdSourcesConfigurationContext context);

    /// <summary>Loads the next promotion whenever none is ready, until it is cancelled or has nothing to promote.</summary>
    Task RunLoadingCycleAsync(ContentProvider contentProvider, CancellationToken cancellation);

    void ShowAd(string placement, Action<AdImpressionResult>? callback);
}
