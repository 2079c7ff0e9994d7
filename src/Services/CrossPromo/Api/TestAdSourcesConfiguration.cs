/*
 * Builds the interstitial and in-game video configurations from a JSON text instead of a server's
 * reply. Each entry is read into an Item and converted to the API's own model, so the same ad data
 * classes serve test data and real replies. Everything happens in the constructor, and the result
 * doesn't change afterwards.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.CrossPromo;

/// <summary>
/// A configuration from hand-written test data, for a client that asks no server: "adSources" holds "interstitial" and "inGameVideo",
/// each with a "waterfall" and its "items". Items have no priority, so the queues keep their order.
/// </summary>
public sealed class TestAdSourcesConfiguration : IAdSourcesConfigurationContext
{
    /// <exception cref="JsonException">The text is no such JSON.</exception>
    public TestAdSourcesConfiguration(string json)
    {
        var sources = JObject.Parse(json)["adSources"];
        Interstitial = new([.. ItemsOf("interstitial").Select(item => new InterstitialAdData(item.ToPromotion()))]);
        // The in-game video takes the item's AdUrl for both orientations, while the interstitial
        // above uses the separate portrait and landscape addresses.
        InGameVideo = new([.. ItemsOf("inGameVideo").Select(item => new InGameVideoAdData(item.ToPromotion(), item.Video(item.AdUrl)))]);

        // Items are taken from "waterfall" if that is an object, otherwise from the type's own
        // node: both {"waterfall":{"items":[…]}} and {"items":[…]} work. A missing node gives an
        // empty array, and so a configuration without promotions.
        Item[] ItemsOf(string type) => (sources?[type]?["waterfall"] is JObject waterfall ? waterfall : sources?[type])?["items"]
            ?.ToObject<Item[]>(JsonSerializer.Create(AdSourcesConfiguration.JsonSettings)) ?? [];
    }

    /// <summary>
    /// Both types are listed even if their lists are empty, unlike in AdSourcesConfiguration, which
    /// names only types with promotions.
    /// </summary>
    public IReadOnlyList<AdType> AffectedAdTypes { get; } = [AdType.Interstitial, AdType.InGameVideo];
    public InterstitialAdSourceConfiguration Interstitial { get; }
    public InGameVideoAdSourceConfiguration InGameVideo { get; }

    sealed class Item
    {
        /// <summary>
        /// Texts that are absent or null in the JSON stay empty, since the shared settings ignore
        /// nulls.
        /// </summary>
        public string AppId = "", AppName = "", AppDescription = "", StoreId = "", StoreUrl = "";
        public string PortraitContentName = "", LandscapeContentName = "", AdUrl = "", VideoPortraitUrl = "", VideoLandscapeUrl = "";
        public string BannerPortraitUrl = "", BannerLandscapeUrl = "", PlayableAdPortraitUrl = "", PlayableAdLandscapeUrl = "";
        public string CampaignName = "", CampainId = "", PromotionId = "", PromotionName = "";
        public string ClickLookbackPeriod = "", ViewthroughLookbackPeriod = "", MediaSource = "", CurrentAppId = "";

        /// <param name="url">For both orientations; if null, each has its own.</param>
        public ArtItemModel Video(string? url) => new()
        {
            ContentType = ArtItemModel.Video,
            PortraitUrl = url ?? VideoPortraitUrl,
            LandscapeUrl = url ?? VideoLandscapeUrl,
            PortraitContentName = PortraitContentName,
            LandscapeContentName = LandscapeContentName,
            Text = AppDescription,
        };

        /// <summary>
        /// Priority is left at 0 for each item, and the equal values preserve the written order.
        /// The app id also serves as the deep link. The three creatives are present even when their
        /// addresses are empty, which InterstitialAdData shows just like a missing creative. The
        /// description travels as the video's Text, because that is where InterstitialAdData reads
        /// it.
        /// </summary>
        public PromotionModel ToPromotion() => new()
        {
            AppBundleId = AppId,
            AppDeepLink = AppId,
            AppName = AppName,
            StoreId = StoreId,
            AppStoreUrl = StoreUrl,
            CampaignName = CampaignName,
            CampainId = CampainId,
            PromotionId = PromotionId,
            PromotionName = PromotionName,
            AfClickLookback = ClickLookbackPeriod,
            AfViewthroughLookback = ViewthroughLookbackPeriod,
            MediaSource = MediaSource,
            CurrentAppId = CurrentAppId,
            Arts =
            [
                Video(null),
                new() { ContentType = ArtItemModel.Image, PortraitUrl = BannerPortraitUrl, LandscapeUrl = BannerLandscapeUrl },
                new() { ContentType = ArtItemModel.Playable, PortraitUrl = PlayableAdPortraitUrl, LandscapeUrl = PlayableAdLandscapeUrl },
            ],
        };
    }
}
