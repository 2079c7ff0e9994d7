/*
 * Ties template paths to the methods that build them. Methods are handed over rather than finished
 * objects, so registering builds no view here, and each path has to be the one under which its
 * view is looked up.
 */
using Engine;
using Modules.Advertising.HouseAds;
using Modules.Advertising.Simulator;
using Modules.CrossPromo;

namespace Metagame.Advertising;

/// <summary>Registers the view templates of the ad services, which don't depend on the art themselves.</summary>
sealed class AdvertisingContent : ContentModule
{
    public override void Register()
    {
        Assets.Register(HouseAdLibrary.SpotTemplate, SpotLayout.Build);
        Assets.Register(HouseAdLibrary.BannerTemplate, SpotBanner.Build);
        // Each pass of the loop has its own spot variable, so every stored lambda builds the set
        // of its own spot.
        foreach (var spot in Spot.All) Assets.Register(spot.SetTemplate, () => SpotSets.Build(spot));
        Assets.Register(AdvertisingEditorCanvas.TemplatePath, AdSimulatorLayout.Build);
        Assets.Register(InterstitialViewController.TemplatePath, CrossPromoLayouts.BuildInterstitial);
        Assets.Register(AdWebView.TemplatePath, CrossPromoLayouts.BuildWebView);
        Assets.Register(CrossPromoLayouts.PanelTemplate, CrossPromoLayouts.BuildPanel);
    }
}
