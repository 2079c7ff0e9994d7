namespace Modules.General.Abstraction;

/// <summary>Tells the attribution service about promotions.</summary>
public interface ICrossPromoTracker
{
    /// <summary>Empty until it is known.</summary>
    string CampaignName { get; }

    void Initialize();
    void TrackImpression(ICrossPromoAdData adData, string placement, string version);
    void TrackClickAndOpenStore(ICrossPromoAdData adData, string placement, string version);
    void TrackAdShow(string eventName, string status, ICrossPromoAdData adData, string? value);
    event Action? OnConversionDataReceived;
}
