/*
 * Declares the data of a promotion and the tracker that receives it with each impression, click or
 * show, so that callers depend on no particular attribution service.
 */
namespace Modules.General.Abstraction;

/// <summary>One promotion of another game.</summary>
public interface ICrossPromoAdData
{
    /// <summary>
    /// These strings are declared non-null, so an implementer without a value must return some
    /// string, such as an empty one.
    /// </summary>
    string AppId { get; }
    string AppName { get; }
    string StoreId { get; }
    string StoreUrl { get; }
    string DeepLink { get; }
    string VideoPortraitUrl { get; }
    string VideoLandscapeUrl { get; }
    string CampaignName { get; }
    string CampainId { get; }
    string ClickLookbackPeriod { get; }
    string ViewthroughLookbackPeriod { get; }
    string MediaSource { get; }
    string PortraitContentName { get; }
    string PromotionId { get; }
    string PromotionName { get; }
    string LandscapeContentName { get; }
    string CurrentAppId { get; }
}

/// <summary>Tells the attribution service about promotions.</summary>
public interface ICrossPromoTracker
{
    /// <summary>Empty until it is known.</summary>
    string CampaignName { get; }

    void Initialize();
    void TrackImpression(ICrossPromoAdData adData, string placement, string version);
    void TrackClickAndOpenStore(ICrossPromoAdData adData, string placement, string version);
    void TrackAdShow(string eventName, string status, ICrossPromoAdData adData, string? value);
    /// <summary>
    /// Carries no data, so a handler has to read what it needs from the tracker.
    /// </summary>
    event Action? OnConversionDataReceived;
}
