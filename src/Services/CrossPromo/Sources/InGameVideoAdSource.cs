namespace Modules.CrossPromo;

/// <summary>The source of the videos that the in-game panel takes for itself.</summary>
public sealed class InGameVideoAdSource : CommonAdSource<InGameVideoAdContent, IInGameVideoAdData>
{
    public override string Identifier => "InGameVideo";
    public override AdType AdType => AdType.InGameVideo;

    public override void Configure(IAdSourcesConfigurationContext context) => ImpressionQueue = QueueOf(context);

    public override void Refresh(IAdSourcesConfigurationContext context) => RefreshQueue(QueueOf(context));

    /// <summary>Null if one is being shown or none is ready.</summary>
    public InGameVideoAdContent? CheckoutAdContentToShowInternal(string placement) => CheckoutAdContentToShow(placement, null);

    protected override async Task<InGameVideoAdContent> LoadAdContentAsync(IInGameVideoAdData adData, ContentProvider contentProvider,
        CancellationToken cancellation)
    {
        string url = string.IsNullOrEmpty(adData.VideoPortraitUrl) ? adData.VideoLandscapeUrl : adData.VideoPortraitUrl;
        return new(adData, await RequestFileAsync(contentProvider, url, "mp4", cancellation));
    }

    /// <exception cref="InvalidOperationException">Always, after the content has gone back, so that the source isn't left busy.</exception>
    protected override void ShowAdContent(string placement, InGameVideoAdContent content)
    {
        content.SetImpressionResult(new(AdImpressionStatus.NotSupported, placement));
        throw new InvalidOperationException("Cannot show ad of this type by direct invokation.");
    }

    static IAdImpressionQueue<IInGameVideoAdData> QueueOf(IAdSourcesConfigurationContext context) =>
        (context.InGameVideo ?? new([])).CreateAdImpressionQueue();
}
