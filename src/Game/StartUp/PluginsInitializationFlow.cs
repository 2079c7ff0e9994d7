/*
 * Creates the objects for tunable values, registers the settings of the analytics, A/B test and
 * advertising services around them, then runs the initialization queue. The settings and the final
 * callback share the same instances, so values that a service writes into them reach the caller
 * without copying. The settings are registered before the queue is applied, so that they are in
 * place when services start. Starter calls this once the environment exists and takes over again
 * in its own Finish.
 */
using Engine;
using Engine.Hosting;
using Modules;
using Modules.AbTest;
using Modules.Advertising;
using Modules.Advertising.Simulator;
using Modules.Analytics;
using Modules.AppsFlyer;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.General.Utilities;
using Modules.Max;
using Modules.UiKit.FlowKit;

/// <summary>Gives the services their settings, and starts them.</summary>
public static class PluginsInitializationFlow
{
    /// <summary>
    /// The first names the placement, the second the parameter that decides its availability. The
    /// parameter's definition and the placement's list must use the same string, or the placement
    /// would refer to a parameter that isn't defined.
    /// </summary>
    const string BetweenSublevels = "InterstitialBetweenSublevels", BetweenSublevelsParameter = "InterstitialBetweenSublevelsOtherName";

    /// <param name="abTestProjectName">Names the manifest with the tunable values.</param>
    /// <param name="onFinish">
    /// Called once: with true when every service has started, with false when one has failed. The objects with the tunable values
    /// are filled by then.
    /// </param>
    public static void StartInitialization(string abTestProjectName,
        Action<bool, AbTestData, AbTestADSettingsData, IAdvertisingNecessaryInfo, CustomRVSettingsAbTestData, QuarrowAbTestData> onFinish)
    {
        // These instances must not be replaced further down: the settings hold references to them,
        // and Finish captures them.
        var abTestData = new AbTestData();
        var advertisingTestData = new AbTestADSettingsData();
        var customRVSettingsAbTestData = new CustomRVSettingsAbTestData();
        var flowKitAbTestData = new QuarrowAbTestData();
        var advertisingNecessaryInfo = new AdsNecessaryInfoServiceImplementation();

        Services.CreateServiceSingleton<IAnalyticsManagerSettings, AnalyticsManagerSettings>(new AnalyticsManagerSettings
        {
            Services = [new AppsFlyerAnalyticsServiceImplementor(QvAppsFlyerSettings.GetAppsFlyerSettings(false))],
        });
        // The object for remote availability is filled along with the others but isn't handed to
        // onFinish, so it needs no variable.
        Services.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(new AbTestServiceSettings
        {
            ProjectName = abTestProjectName,
            TestData = [abTestData, advertisingTestData, customRVSettingsAbTestData, flowKitAbTestData, new RemoteAvailabilityAbTestData()],
        });
        // Two of the A/B test objects are listed here again, as the same instances. The
        // availability lambda reads its flag when it is called, so a value that arrives after this
        // registration still counts; a bool copied here would keep its default.
        Services.CreateServiceSingleton<IAdvertisingManagerSettings, AdvertisingManagerSettings>(new AdvertisingManagerSettings
        {
            AdServices =
                [new EditorAdvertisingServiceImplementor(AdvertisingEditorSettings.Instance), new MaxAdvertisingServiceImplementor()],
            AbTestData = [advertisingTestData, customRVSettingsAbTestData],
            AdvertisingInfo = advertisingNecessaryInfo,
            AdAvailabilityParameters =
                [new(AdModule.Interstitial, BetweenSublevelsParameter, _ => abTestData.isNeedShowInterstitialBetweenSublevels)],
            AdvertisingPlacements =
                [new(AdModule.Interstitial, BetweenSublevels, AdPlacementType.DefaultPlacement, [BetweenSublevelsParameter])],
        });

        // This exit shows the notice itself and doesn't call onFinish, so Starter.Finish doesn't
        // run and the loader isn't hidden.
        if (!InitializationQueueConfiguration.DoesInstanceExist)
        {
            Log.Error($"There is no {nameof(InitializationQueueConfiguration)}, so the game can't start.");
            StartUp.FailureNotices.SayCannotGoOn(null);
            return;
        }
        // Without a server nothing does, not even the videos.
        if (OnlineServers.NeedNetwork) Network.FollowMachine();
        // Must come before Apply, which starts the queue with whatever is marked by then.
        MarkOptionalServices(InitializationQueue.Instance);
        // Every reported error is logged, but only the status Failed ends the start with false;
        // after any other status the queue's completion can still report true.
        InitializationQueue.Instance.SetOnComplete(() => Finish(true)).SetOnError((service, status) =>
        {
            Log.Error($"Error has occured while intialization: {service} status: {status}");
            if (status == InitializationStatus.Failed) Finish(false);
        }).Apply(InitializationQueueConfiguration.Instance);

        // Success and failure pass the same objects, because Starter may go on after a failure if
        // the UI manager has started.
        void Finish(bool isSuccess) => onFinish(isSuccess, abTestData, advertisingTestData, advertisingNecessaryInfo,
            customRVSettingsAbTestData, flowKitAbTestData);
    }

    /// <summary>A service that only telemetry or advertising needs never stops the game.</summary>
    static void MarkOptionalServices(InitializationQueue queue) => queue
        .SetOptional<IAdvertisingIdentifier>().SetOptional<IServerTimeChecker>().SetOptional<IAbTestService>()
        .SetOptional<IAnalyticsManager>().SetOptional<IAnalyticsProcessor>().SetOptional<IEventsSamplingService>()
        .SetOptional<IAtTrackingManager>().SetOptional<IAdvertisingManager>()
        // Without a privacy manager the back-ends would take the player's consent for granted.
        .SetOptional<IPrivacyManager>(isKeptAfterFailure: true);
}
