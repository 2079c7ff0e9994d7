using Engine;
using Engine.Rendering;

namespace Modules.CrossPromo;

/// <summary>The source of full-screen promotions.</summary>
public sealed class InterstitialAdSource : CommonAdSource<InterstitialAdContent, IInterstitialAdData>
{
    readonly InterstitialViewController? viewTemplate = Assets.Load<InterstitialViewController>(InterstitialViewController.TemplatePath);

    public override string Identifier => "Interstitial";
    public override AdType AdType => AdType.Interstitial;

    public override void Configure(IAdSourcesConfigurationContext context) => ImpressionQueue = QueueOf(context);

    public override void Refresh(IAdSourcesConfigurationContext context) => RefreshQueue(QueueOf(context));

    protected override async Task<InterstitialAdContent> LoadAdContentAsync(IInterstitialAdData adData, ContentProvider contentProvider,
        CancellationToken cancellation)
    {
        bool isPortrait = Screen.Height > Screen.Width;
        var content = new InterstitialAdContent(adData)
        {
            VideoFile = await Request(adData.VideoPortraitUrl, adData.VideoLandscapeUrl, "mp4"),
            PlayableAdFile = await Request(adData.PlayableAdPortraitUrl, adData.PlayableAdLandscapeUrl, "html"),
            ImageFile = await Request(adData.BannerPortraitUrl, adData.BannerLandscapeUrl, "jpg"),
        };
        content.RetainReferences();
        return content;

        Task<IContentFileDescriptor?> Request(string portrait, string landscape, string extension) =>
            RequestFileAsync(contentProvider, isPortrait ? portrait : landscape, extension, cancellation);
    }

    protected override void ShowAdContent(string placement, InterstitialAdContent content)
    {
        CrossPromoDebug.Log(CrossPromoDebug.InterstitialTag, $"Show interstitial '{content.AdData.PromotionName}'");
        content.Placement = placement;
        if (viewTemplate == null)
        {
            content.SetImpressionResult(new(AdImpressionStatus.NotSupported, placement));
            return;
        }
        var view = EngineObject.Instantiate(viewTemplate);
        view.SceneObject.KeepAcrossScenes();
        view.ShowAd(content);
        CrossPromoService.Instance.ReloadWaterfall();
    }

    static IAdImpressionQueue<IInterstitialAdData> QueueOf(IAdSourcesConfigurationContext context) =>
        (context.Interstitial ?? new([])).CreateAdImpressionQueue();
}
