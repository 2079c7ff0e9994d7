using Art.Controls;
using Engine;
using Engine.Hosting;
using Modules.Analytics;
using Modules.AppsFlyer;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.Utilities;
using Modules.Libraries;
using Modules.Privacy;

namespace Showcases.Online;

/// <summary>
/// The consent flow from its first popup to the deletion of the player's data, against a user server on loopback. The deletion is real:
/// it wipes a folder given with "--save".
/// </summary>
public sealed class ConsentShowcase : Showcase
{
    public override void Build()
    {
        var server = new UserServer();
        var attribution = (RecordingAttributionLibrary)ClientLibraries.Current.Attribution;
        var engineAnalytics = (RecordingEngineAnalytics)ClientLibraries.Current.EngineAnalytics;
        bool hasStarted = false;

        var board = StatusBoard.Make("Consent");
        board.AddSheet("Who knows what", 3, () =>
        [
            $"The game: {(hasStarted ? "has started" : "waits for the player")}",
            $"The attribution library: {Describe(attribution.Consent)}",
            $"The user server: {Describe(server.Targeting)}, {server.Status}",
        ]);
        board.AddServer("Requests to the user server", 5, server.Http);
        board.AddSheet("Events", 8, () => engineAnalytics.Events.Concat(attribution.Events.Select(sent => sent.Name)));
        ShowcaseMenu.Add(
            ("Withdraw", Tone.Gold, () => ChangeWhileAway(() => server.Targeting = false)),
            ("Delete data", Tone.Danger, () => ChangeWhileAway(() => server.Status = "DELETED")));

        Services.CreateServiceSingleton<IAnalyticsManagerSettings, AnalyticsManagerSettings>(
            new() { Services = [new AppsFlyerAnalyticsServiceImplementor(QvAppsFlyerSettings.GetAppsFlyerSettings())] });
        InitializationQueue.Instance.SetOnComplete(() => hasStarted = true)
            .AddService<AdvertisingIdentifierService>().AddService<AnalyticsManager>().AddService<SystemPopupService>()
            .AddService<AtTrackingManager>().AddService<QvPrivacyManager>().AddService<AnalyticsProcessor>().Apply();
    }

    static string Describe(bool? consent) => consent switch { true => "consent given", false => "consent denied", null => "not told yet" };

    /// <summary>The player does this on the server's web page, and the game learns of it when it is resumed.</summary>
    static void ChangeWhileAway(Action change)
    {
        Visibility.IsVisible = false;
        change();
        Visibility.IsVisible = true;
    }
}
