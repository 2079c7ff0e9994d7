using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>The API's reply: the promotions for this device, grouped by the kind of ad.</summary>
public sealed class AdSourcesConfigurationModel
{
    [JsonProperty("xPromo_Cord")] public PromotionModel[]? Cord;
    [JsonProperty("xPromo_Inter")] public PromotionModel[]? Interstitial;
    [JsonProperty("xPromo_Window")] public PromotionModel[]? InGameVideo;
}

/// <summary>One promotion of the reply. The names are the API's.</summary>
public sealed class PromotionModel
{
    public string AppBundleId = "", AppName = "", AppDeepLink = "", StoreId = "", AppStoreUrl = "";
    public int Priority;
    public string CampainId = "", CampaignName = "", PromotionId = "", PromotionName = "";
    public string AfClickLookback = "", AfViewthroughLookback = "", MediaSource = "", CurrentAppId = "";
    public ArtItemModel[]? Arts;
}

/// <summary>One creative of a promotion, in both orientations.</summary>
public sealed class ArtItemModel
{
    public const string Image = "IMAGE", Video = "VIDEO", Playable = "PLAYABLE";

    public string ContentType = "", LandscapeContentName = "", LandscapeUrl = "", PortraitContentName = "", PortraitUrl = "", Text = "";
}
