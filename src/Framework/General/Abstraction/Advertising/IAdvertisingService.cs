using Modules.General.ServicesInitialization;

namespace Modules.General.Abstraction;

/// <summary>A source of ads.</summary>
public interface IAdvertisingService : IInitializable
{
    bool IsSupportedByCurrentPlatform { get; }
    string ServiceName { get; }
    List<IEventAds> SupportedAdsModules { get; }
}

/// <summary>
/// One ad module of a service, and its events. Every event passes the service and the module first; delays are in milliseconds.
/// </summary>
public interface IEventAds
{
    /// <summary>The record of an impression as JSON, the ad's identifier, the revenue.</summary>
    event Action<IAdvertisingService, AdModule, string, string, float>? OnImpressionDataReceive;
    /// <summary>The ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, string>? OnAdRequested;
    /// <summary>The delay, the result, the error description, the ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    /// <summary>The result, the delay, the error description, the ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, AdActionResultType, int, string, string>? OnAdShow;
    /// <summary>The result, the error description, the ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, AdActionResultType, string, string>? OnAdHide;
    /// <summary>The ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, string>? OnAdClick;
    /// <summary>The delay, the ad's identifier.</summary>
    event Action<IAdvertisingService, AdModule, int, string>? OnAdExpire;

    void Invoke_OnImpressionDataReceive(string impressionJsonData, string adIdentifier, float revenue);
    void Invoke_OnAdRequested(string adIdentifier);
    void Invoke_OnAdRespond(int delay, AdActionResultType result, string errorDescription, string adIdentifier);
    void Invoke_OnAdShow(AdActionResultType result, int delay, string errorDescription, string adIdentifier);
    void Invoke_OnAdHide(AdActionResultType result, string errorDescription, string adIdentifier);
    void Invoke_OnAdClick(string adIdentifier);
    void Invoke_OnAdExpire(int delay, string adIdentifier);
}
