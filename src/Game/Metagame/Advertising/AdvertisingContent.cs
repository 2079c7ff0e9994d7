using Engine;
using Modules.Advertising.HouseAds;
using Modules.Advertising.Simulator;

namespace Metagame.Advertising;

/// <summary>Gives the ad services, which know no art, their views.</summary>
sealed class AdvertisingContent : ContentModule
{
    public override void Register()
    {
        Assets.Register(HouseAdLibrary.SpotTemplate, SpotLayout.Build);
        Assets.Register(HouseAdLibrary.BannerTemplate, SpotBanner.Build);
        foreach (var spot in Spot.All) Assets.Register(spot.SetTemplate, () => SpotSets.Build(spot));
        Assets.Register(AdvertisingEditorCanvas.TemplatePath, AdSimulatorLayout.Build);
    }
}
