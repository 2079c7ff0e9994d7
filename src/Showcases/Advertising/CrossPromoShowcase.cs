/*
 * Wires a cross-promotion service to two loopback servers and shows its ads in two ways. Build
 * only posts Start to the main thread, and Start does the rest in dependency order: statistics,
 * attribution and consent, then the servers, then the ad service, then the board and the panel.
 * One settings object is handed to both the ad service and the advertising manager, so both work
 * from the same values.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Metagame.Advertising;
using Modules.Advertising;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Libraries;

namespace Showcases.Advertising;

/// <summary>Cross-promotion against servers on loopback: the in-game panel, and promotions in the place of interstitials.</summary>
public sealed class CrossPromoShowcase : Showcase
{
    const float PanelY = 480;

    // The service's asynchronous work has to begin inside a frame.
    public override void Build() => MainThread.Post(Start);

    static void Start()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        ((RecordingAttributionLibrary)ClientLibraries.Current.Attribution).CampaignName = "showcase";
        QvAppsFlyerManager.SetUserConsent(true);
        // The constructor also points the API endpoint setting at loopback, so it runs before the
        // ad service is created.
        var servers = new PromotionServers();
        var data = new CrossPromoAbTestData
        {
            xPromoFirstInterstitialShowNumber = 1,
            xPromoIntersititalPresentationOffset = 1,
            xPromoInterstitialMaxPerDay = int.MaxValue,
        };
        var layout = data.crossPromoInGameSettings[Placement.MainMenu];
        layout.windowSize = new(320, 440);
        layout.buttonColor = "gold";
        layout.header.size = 24;

        var service = new CrossPromoAdvertisingServiceImplementor(new AdsNecessaryInfoServiceImplementation(), data,
            new AppsFlyerCrossPromoTracker());
        var board = new AdBoard("Cross-promotion", ShowcaseAds.Start(service, data), visibleLines: 2);
        board.Page.AddServer("The API", 1, servers.Api);
        board.Page.AddServer("The media", 1, servers.Media);

        var panel = EngineObject.Instantiate(Assets.Load<InGameVideoViewController>(CrossPromoLayouts.PanelTemplate)!,
            Kit.DesignFrame(board.Page.Transform));
        panel.window.At(Anchors.Bottom, 0, PanelY);
        // The panel only reports that an ad is ready; without this handler nothing here would
        // start playback.
        panel.AdReady += ready => ready.Play();
        board.AddRequest("Interstitial", AdModule.Interstitial);
        board.AddButton("Next in the panel", () => panel.CloseAd(destroying: false));
    }
}
