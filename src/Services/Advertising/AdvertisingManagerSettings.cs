using Modules.General.Abstraction;

namespace Modules.Advertising;

public sealed class AdvertisingManagerSettings : IAdvertisingManagerSettings
{
    public IAdvertisingService[] AdServices { get; set; } = [];
    public IAdvertisingNecessaryInfo AdvertisingInfo { get; set; } = new AdsNecessaryInfoServiceImplementation();
    public IAdvertisingAbTestData[] AbTestData { get; set; } = [];
    public List<AdAvailabilityParameter>? AdAvailabilityParameters { get; set; }
    public List<AdPlacementModel>? AdvertisingPlacements { get; set; }
}
