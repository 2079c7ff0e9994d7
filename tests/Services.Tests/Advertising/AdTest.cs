using Engine;
using Metagame.Advertising;
using Modules.AbTest;
using Modules.Advertising;
using Modules.Advertising.HouseAds;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Max;
using Newtonsoft.Json.Linq;
using Showcases.Advertising;

namespace ServiceTests;

/// <summary>Base of tests with the game's manager and rules, for a player at level 2.</summary>
public abstract class AdTest : OnlineTest
{
    protected AdTest() => Time.Now = new(2030, 6, 1, 12, 0, 0);

    protected AdvertisingManager Ads { get; } = new();
    protected AbTestADSettingsData Rules { get; } = new();
    protected PlayerFacts Player { get; } = new();

    /// <summary>What the callbacks of <see cref="Request"/> were told.</summary>
    protected List<AdActionResultType> Answers { get; } = [];

    protected static HouseAdLibrary Library => ShowcaseAds.Library;

    protected void Start(IAdvertisingService[] services, params IAdvertisingAbTestData[] data)
    {
        Services.CreateServiceSingleton<IAdvertisingManager, AdvertisingManager>(Ads);
        // Inside a frame, where asynchronous work finds the world's synchronization context.
        MainThread.Post(() => Ads.Initialize(services, Player, [Rules, .. data], null, null));
        Play();
    }

    /// <summary>Starts the mediation wrapper with all three modules, and lets them load.</summary>
    protected void StartMediation()
    {
        ShowcaseAds.EnableAllModules();
        Start([new MaxAdvertisingServiceImplementor()]);
        Play(.5f);
    }

    protected void Request(AdModule module, string placement = "Default") => Ads.TryShowAdByModule(module, placement, Answers.Add);

    protected bool IsInterstitialAvailable(string placement = "Default") =>
        Ads.IsAdModuleByPlacementAvailable(AdModule.Interstitial, placement);

    /// <summary>Fills an object as a manifest with these values does.</summary>
    protected static void Tune(IAbTestData data, string values) =>
        new AbTestManifest { RemoteConfigData = JObject.Parse(values) }.PopulateTestsData(new() { [data.GetType()] = data });

    protected static void CloseSpot() => SpotView.Current!.closeButton.Click();

    protected sealed class PlayerFacts : IAdvertisingNecessaryInfo
    {
        public event Action? OnPersonalDataDeletingDetect;
        public event Action<int>? OnPlayerLevelUpdate;

        public bool IsPersonalDataDeleted { get; private set; }

        public int CurrentPlayerLevel
        {
            get;
            set
            {
                field = value;
                OnPlayerLevelUpdate?.Invoke(value);
            }
        } = 2;

        public void DeletePersonalData()
        {
            IsPersonalDataDeleted = true;
            OnPersonalDataDeletingDetect?.Invoke();
        }
    }
}
