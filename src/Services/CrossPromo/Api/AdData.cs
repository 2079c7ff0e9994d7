using Modules.General.Abstraction;

namespace Modules.CrossPromo;

public interface IPrioritizedAdData
{
    /// <summary>Lower ones are served first.</summary>
    int Priority { get; }
}

public interface IInGameVideoAdData : ICrossPromoAdData, IPrioritizedAdData;

/// <summary>A promotion with the further creatives of an interstitial. An address is empty where there is no such creative.</summary>
public interface IInterstitialAdData : ICrossPromoAdData, IPrioritizedAdData
{
    string AppDescription { get; }
    string BannerPortraitUrl { get; }
    string BannerLandscapeUrl { get; }
    string PlayableAdPortraitUrl { get; }
    string PlayableAdLandscapeUrl { get; }
}

/// <summary>Base of the records of promotions: the API's model under the module's own names.</summary>
/// <param name="promotion">From the reply.</param>
/// <param name="video">The creative that counts as its video, or null.</param>
public abstract class PromotionAdData(PromotionModel promotion, ArtItemModel? video) : ICrossPromoAdData, IPrioritizedAdData
{
    public string AppId => promotion.AppBundleId;
    public string AppName => promotion.AppName;
    public string StoreId => promotion.StoreId;
    public string StoreUrl => promotion.AppStoreUrl;
    public string DeepLink => promotion.AppDeepLink;
    public string VideoPortraitUrl => video?.PortraitUrl ?? "";
    public string VideoLandscapeUrl => video?.LandscapeUrl ?? "";
    public int Priority => promotion.Priority;
    public string CampaignName => promotion.CampaignName;
    public string CampainId => promotion.CampainId;
    public string PromotionId => promotion.PromotionId;
    public string PromotionName => promotion.PromotionName;
    public string ClickLookbackPeriod => promotion.AfClickLookback;
    public string ViewthroughLookbackPeriod => promotion.AfViewthroughLookback;
    public string MediaSource => promotion.MediaSource;
    public string CurrentAppId => promotion.CurrentAppId;
    public string PortraitContentName => video?.PortraitContentName ?? "";
    public string LandscapeContentName => video?.LandscapeContentName ?? "";
}

public sealed class InGameVideoAdData(PromotionModel promotion, ArtItemModel video) : PromotionAdData(promotion, video), IInGameVideoAdData;

/// <summary>Takes the first creative of each type.</summary>
public sealed class InterstitialAdData(PromotionModel promotion)
    : PromotionAdData(promotion, FirstArt(promotion, ArtItemModel.Video)), IInterstitialAdData
{
    readonly ArtItemModel? image = FirstArt(promotion, ArtItemModel.Image), playable = FirstArt(promotion, ArtItemModel.Playable);

    public string AppDescription { get; } = FirstArt(promotion, ArtItemModel.Video)?.Text ?? "";
    public string BannerPortraitUrl => image?.PortraitUrl ?? "";
    public string BannerLandscapeUrl => image?.LandscapeUrl ?? "";
    public string PlayableAdPortraitUrl => playable?.PortraitUrl ?? "";
    public string PlayableAdLandscapeUrl => playable?.LandscapeUrl ?? "";

    static ArtItemModel? FirstArt(PromotionModel promotion, string type) => promotion.Arts?.FirstOrDefault(art => art.ContentType == type);
}
