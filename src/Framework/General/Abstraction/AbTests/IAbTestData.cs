namespace Modules.General.Abstraction;

/// <summary>
/// The marker of objects that hold tunable values. They are constructed with their defaults, and the A/B-test service fills them in place:
/// their public member names are the manifest's keys.
/// </summary>
public interface IAbTestData;

/// <summary>Tunable values that the advertising manager reads.</summary>
public interface IAdvertisingAbTestData : IAbTestData;

/// <summary>Tunable values with plans for placements of rewarded videos.</summary>
public interface IAbTestRewardSettingsData : IAdvertisingAbTestData
{
    List<RvPlacementAbTestData> GetRewardsSettings();
}

public interface ICrossPromoAdvertisingAbTestData : IAdvertisingAbTestData
{
    int xPromoIntersititalPresentationOffset { get; set; }
    int xPromoInterstitialMaxPerDay { get; set; }
    int xPromoFirstInterstitialShowNumber { get; set; }
}
