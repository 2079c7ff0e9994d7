using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>An ad service that has started, with its module of one kind.</summary>
public sealed class AdvertisingServiceInfo<T>(IAdvertisingService service, T module) where T : EventAdsImplementor
{
    public readonly IAdvertisingService advertisingService = service;
    public readonly T controlledElement = module;

    /// <summary>The identifier of the last ad that was loaded; empty before the first.</summary>
    public string unitId = "";
}
