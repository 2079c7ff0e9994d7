using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>
/// Base of the modules of an ad service: one kind of ad, and the events that report on it. Raise them on the main thread. A full-screen
/// show must end in exactly one <see cref="OnAdHide"/> or one failed <see cref="OnAdShow"/>; until then no other ad can start.
/// </summary>
public abstract class EventAdsImplementor(IAdvertisingService service) : IEventAds
{
    protected readonly IAdvertisingService advertisingService = service;

    public virtual event Action<IAdvertisingService, AdModule, string, string, float>? OnImpressionDataReceive;
    public virtual event Action<IAdvertisingService, AdModule, string>? OnAdRequested;
    public virtual event Action<IAdvertisingService, AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    public virtual event Action<IAdvertisingService, AdModule, AdActionResultType, int, string, string>? OnAdShow;
    public virtual event Action<IAdvertisingService, AdModule, AdActionResultType, string, string>? OnAdHide;
    public virtual event Action<IAdvertisingService, AdModule, string>? OnAdClick;
    public virtual event Action<IAdvertisingService, AdModule, int, string>? OnAdExpire;

    public abstract AdModule AdModule { get; }

    public virtual void Invoke_OnImpressionDataReceive(string impressionJsonData, string adIdentifier, float revenue) =>
        OnImpressionDataReceive?.Invoke(advertisingService, AdModule, impressionJsonData, adIdentifier, revenue);

    public virtual void Invoke_OnAdRequested(string adIdentifier) => OnAdRequested?.Invoke(advertisingService, AdModule, adIdentifier);

    public virtual void Invoke_OnAdRespond(int delay, AdActionResultType result, string errorDescription, string adIdentifier) =>
        OnAdRespond?.Invoke(advertisingService, AdModule, delay, result, errorDescription, adIdentifier);

    public virtual void Invoke_OnAdShow(AdActionResultType result, int delay, string errorDescription, string adIdentifier) =>
        OnAdShow?.Invoke(advertisingService, AdModule, result, delay, errorDescription, adIdentifier);

    public virtual void Invoke_OnAdHide(AdActionResultType result, string errorDescription, string adIdentifier) =>
        OnAdHide?.Invoke(advertisingService, AdModule, result, errorDescription, adIdentifier);

    public virtual void Invoke_OnAdClick(string adIdentifier) => OnAdClick?.Invoke(advertisingService, AdModule, adIdentifier);

    public virtual void Invoke_OnAdExpire(int delay, string adIdentifier) =>
        OnAdExpire?.Invoke(advertisingService, AdModule, delay, adIdentifier);
}
