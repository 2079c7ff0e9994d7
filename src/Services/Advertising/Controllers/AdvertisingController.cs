using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;

namespace Modules.Advertising;

/// <summary>
/// Base of the controllers of one kind of ad. It keeps the services that have started, and turns the events of their modules into
/// analytics, its own events and the one answer to the running request.
/// </summary>
public abstract class AdvertisingController<T> where T : EventAdsImplementor
{
    /// <summary>This service reports its loads, shows and clicks to the attribution tracker instead.</summary>
    const string CrossPromoServiceName = "crosspromo";

    /// <summary>In the order of preference. Replaced rather than changed, since a service may start on another thread.</summary>
    protected volatile List<AdvertisingServiceInfo<T>> advertisingServiceInfos = [];

    protected AdAnalyticsTracker analyticsTracker = null!;
    protected string advertisingPlacement = "EMPTY_PLACEMENT";

    /// <summary>The callback of the request that waits for its answer, or null.</summary>
    protected Action<AdActionResultType>? advertisingHideCallback;

    /// <summary>The module, the delay, the result, the error description, the ad's identifier.</summary>
    public event Action<AdModule, int, AdActionResultType, string, string>? OnAdRespond;

    /// <summary>The module, the result, the delay, the error description, the ad's identifier, the placement.</summary>
    public event Action<AdModule, AdActionResultType, int, string, string, string>? OnAdShow;

    /// <summary>The module, the result, the error description, the ad's identifier.</summary>
    public event Action<AdModule, AdActionResultType, string, string>? OnAdHide;

    /// <summary>The module, the ad's identifier, the placement.</summary>
    public event Action<AdModule, string, string>? OnAdClick;

    public bool IsShowing { get; set; }

    /// <summary>The placement of the current or last request.</summary>
    public string AdvertisingPlacement { get => advertisingPlacement; set => advertisingPlacement = value; }

    /// <summary>Whether a service with this kind of ad has started, whether or not it has one loaded.</summary>
    public bool HasService => advertisingServiceInfos.Count > 0;

    public void Initialize(IAdvertisingService[] advertisingServices, AdAnalyticsTracker adAnalyticsTracker)
    {
        analyticsTracker = adAnalyticsTracker;
        foreach (var service in advertisingServices)
        {
            if (ModuleOf(service) is not { } module) continue;
            service.OnServiceInitialized += Service_OnServiceInitialized;
            SubscribeOnServiceEvents(module);
        }
    }

    protected virtual void SubscribeOnServiceEvents(T module)
    {
        module.OnImpressionDataReceive += AdvertisingService_OnImpressionDataReceive;
        module.OnAdRequested += AdvertisingService_OnAdRequested;
        module.OnAdRespond += AdvertisingService_OnAdRespond;
        module.OnAdShow += AdvertisingService_OnAdShow;
        module.OnAdHide += AdvertisingService_OnAdHide;
        module.OnAdClick += AdvertisingService_OnAdClick;
        module.OnAdExpire += AdvertisingService_OnAdExpire;
    }

    protected virtual void AdvertisingService_OnAdShow(IAdvertisingService service, AdModule module, AdActionResultType result, int delay,
        string errorDescription, string adIdentifier)
    {
        if (IsTracked(service))
            analyticsTracker.SendAdShow(service, module, result, delay, errorDescription, adIdentifier, advertisingPlacement);
        CustomDebug.Log($"On {service.ServiceName} AdShow: AdType = {module}; AdId = {adIdentifier}; Result = {result}; "
            + $"Error: {errorDescription}; Delay = {delay}");
        if (result == AdActionResultType.Error) Finish(result, Raise);
        else Raise();

        void Raise() => OnAdShow?.Invoke(module, result, delay, errorDescription, adIdentifier, advertisingPlacement);
    }

    /// <summary>Takes the waiting callback out, so that no later event answers it again.</summary>
    protected Action<AdActionResultType>? TakeCallback()
    {
        var callback = advertisingHideCallback;
        advertisingHideCallback = null;
        return callback;
    }

    /// <summary>Asks a module to show its ad. One that throws has failed to, or this controller would stay busy for ever.</summary>
    protected void StartShow(T module, Action<AdActionResultType>? callback, Action show)
    {
        IsShowing = true;
        advertisingHideCallback = callback;
        try
        {
            show();
        }
        catch (Exception error) when (IsShowing)
        {
            Engine.Log.Exception(error);
            module.Invoke_OnAdShow(AdActionResultType.Error, 0, error.Message, "");
        }
    }

    static T? ModuleOf(IAdvertisingService service) => service.SupportedAdsModules.OfType<T>().FirstOrDefault();

    static bool IsTracked(IAdvertisingService service) => service.ServiceName != CrossPromoServiceName;

    /// <summary>Ends a show. The callback comes last, when banner and sound are back, and also if a listener throws.</summary>
    void Finish(AdActionResultType result, Action raiseEvent)
    {
        IsShowing = false;
        var callback = TakeCallback();
        try
        {
            raiseEvent();
        }
        finally
        {
            callback?.Invoke(result);
        }
    }

    void Service_OnServiceInitialized(IInitializable initializable, InitializationStatus status)
    {
        if (status != InitializationStatus.Success) return;
        var service = (IAdvertisingService)initializable;
        service.OnServiceInitialized -= Service_OnServiceInitialized;
        advertisingServiceInfos = [.. advertisingServiceInfos, new(service, ModuleOf(service)!)];
    }

    void AdvertisingService_OnAdRespond(IAdvertisingService service, AdModule module, int delay, AdActionResultType result,
        string errorDescription, string adIdentifier)
    {
        if (IsTracked(service)) analyticsTracker.SendAdRespond(service, module, delay, result, errorDescription, adIdentifier);
        if (result == AdActionResultType.Success && advertisingServiceInfos.Find(info => info.advertisingService == service) is { } loaded)
            loaded.unitId = adIdentifier;
        CustomDebug.Log($"On {service.ServiceName} AdRespond: AdType = {module}; AdId = {adIdentifier}; Result = {result}; "
            + $"Error: {errorDescription}; Delay = {delay}");
        OnAdRespond?.Invoke(module, delay, result, errorDescription, adIdentifier);
    }

    void AdvertisingService_OnAdHide(IAdvertisingService service, AdModule module, AdActionResultType result, string errorDescription,
        string adIdentifier)
    {
        CustomDebug.Log($"On {service.ServiceName} AdHide: AdType = {module}; AdId = {adIdentifier}; Result = {result}; "
            + $"Error: {errorDescription};");
        Finish(result, () => OnAdHide?.Invoke(module, result, errorDescription, adIdentifier));
    }

    void AdvertisingService_OnAdClick(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        if (IsTracked(service)) analyticsTracker.SendAdClick(service, module, adIdentifier, advertisingPlacement);
        CustomDebug.Log($"On {service.ServiceName} AdClick: AdType = {module}; AdId = {adIdentifier};");
        OnAdClick?.Invoke(module, adIdentifier, advertisingPlacement);
    }

    void AdvertisingService_OnAdExpire(IAdvertisingService service, AdModule module, int delay, string adIdentifier)
    {
        analyticsTracker.SendAdExpire(service, module, delay, adIdentifier);
        CustomDebug.Log($"On {service.ServiceName} AdExpire: AdType = {module}; AdId = {adIdentifier}; Delay = {delay}");
    }

    void AdvertisingService_OnAdRequested(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        analyticsTracker.SendAdRequested(service, module, adIdentifier);
        CustomDebug.Log($"On {service.ServiceName} AdRequested: AdType = {module}; AdId = {adIdentifier}");
    }

    void AdvertisingService_OnImpressionDataReceive(IAdvertisingService service, AdModule module, string json, string adIdentifier,
        float revenue)
    {
        analyticsTracker.SendImpressionDataReceive(service, module, json, adIdentifier, revenue);
        CustomDebug.Log($"On {service.ServiceName} ImpressionDataReceive: AdType = {module}; AdId = {adIdentifier};");
    }
}
