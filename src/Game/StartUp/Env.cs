using Engine;
using Engine.Hosting;
using Modules.Advertising;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

/// <summary>The game's root object, through which it reaches its own services.</summary>
public class Env
{
    const int FramesPerSecond = 60;

    static readonly PerWorld<Env?> instance = new(() => null);

    public static Env Instance => instance.Value!;

    /// <summary>Started with the developer switch: only then are there developer panels.</summary>
    public static bool IsUABuild => LaunchOptions.Current.IsDev;

    public GlobalConfig Config { get; private set; } = null!;
    public RoomManager Rooms { get; private set; } = null!;
    public UIManager UI { get; private set; } = null!;

    /// <summary>The loader screen until it has faded out; null from then on.</summary>
    public LoaderScreen? Loader { get; set; }
    public Inventory Inventory { get; private set; } = null!;
    public Mailbox Mailbox { get; private set; } = null!;
    public DebugConsoleHelper Debugger { get; private set; } = null!;
    public CheatOverrides Overrides { get; private set; } = null!;
    public PiggyBank PiggyBank { get; private set; } = null!;
    public GameplayAnalyticsHelper GameplayAnalytics { get; private set; } = null!;

    // Null until ContinueLoading.
    public UiPopupManager UIKitPopups { get; private set; } = null!;
    public UiScreenManager UIKitScreens { get; private set; } = null!;
    public AbTestData ABTestData { get; private set; } = null!;
    public AbTestADSettingsData AdvertisingTestData { get; private set; } = null!;
    public CustomRVSettingsAbTestData CustomRVSettingsAbTestData { get; private set; } = null!;
    public QuarrowAbTestData FlowKitAbTestData { get; private set; } = null!;
    public IAdvertisingNecessaryInfo AdvertisingNecessaryInfo { get; private set; } = null!;
    public LevelChainConfig LevelChains { get; private set; } = null!;
    public FlowKitStates SDKFlowStates { get; private set; } = null!;

    public ISequencer SDKFlow => FlowSequencer.Instance;
    public IContentManager Content => Services.GetRequiredService<IContentManager>();
    public ISoundManager? SoundManager => Services.SoundManager;
    public ITapticHelper Taptic => Services.GetRequiredService<ITapticHelper>();
    public SoundHelper Sound => Config.Sound;
    public IStorage Storage => Services.GetRequiredService<IStorage>();

    public static void Create(GlobalConfig globalConfig)
    {
        if (instance.Value != null) throw new InvalidOperationException("Trying to create duplicated Env");
        instance.Value = TypeRegistry.Create<Env>(globalConfig.EnvClassName)
            ?? throw new InvalidOperationException("Env Class Name in GlobalConfig is not subclass of Env");
        instance.Value.Init(globalConfig);
    }

    /// <summary>
    /// The first stage of start-up, before the services. The order matters: later objects read earlier ones through
    /// <see cref="Instance"/>.
    /// </summary>
    public virtual void Init(GlobalConfig globalConfig)
    {
        Engine.Rendering.Screen.FrameRate = FramesPerSecond;
        Pointers.AllowsMultiTouch = false;
        Config = globalConfig;
        Rooms = new();
        UI = new();
        Services.CreateServiceSingleton<ITapticHelper, TapticHelper>(new TapticHelper());
        var content = new ContentManager(Config.ContentLibraryPath);
        Services.CreateServiceSingleton<IContentManager, ContentManager>(content);
        var storage = new Storage();
        Services.CreateServiceSingleton<IStorage, Storage>(storage);
        Inventory = new(Config, content, storage);
        Mailbox = new();
        Debugger = new() { DebuggingEnabled = IsUABuild };
        Overrides = new();
        PiggyBank = new();
        GameplayAnalytics = new();
    }

    /// <summary>The second stage, after the services have started. It starts the screen flow.</summary>
    public virtual void ContinueLoading(AbTestData abTestData, AbTestADSettingsData advertisingTestData,
        CustomRVSettingsAbTestData customRVSettingsAbTestData, QuarrowAbTestData flowKitAbTestData,
        IAdvertisingNecessaryInfo advertisingNecessaryInfo)
    {
        var ui = Services.GetRequiredService<IUiManager>();
        UIKitPopups = ui.PopupManager;
        UIKitScreens = ui.ScreenManager;
        LoadGame(abTestData, advertisingTestData, customRVSettingsAbTestData, flowKitAbTestData, advertisingNecessaryInfo);
        FlowKitBuilder.BuildQuarrow(SDKFlow);
        Inventory.Unpaid.CreditLeftovers();                     // before the flow shows any balance
        SDKFlowStates = new(SDKFlow);
        Inventory.CheckInitialCoins();
    }

    /// <summary>The second stage without the screen flow, for tests and tools.</summary>
    public void LoadGame() => LoadGame(new(), new(), new(), new(), new AdsNecessaryInfoServiceImplementation());

    void LoadGame(AbTestData abTestData, AbTestADSettingsData advertisingTestData, CustomRVSettingsAbTestData customRVSettingsAbTestData,
        QuarrowAbTestData flowKitAbTestData, IAdvertisingNecessaryInfo advertisingNecessaryInfo)
    {
        ABTestData = abTestData;
        AdvertisingTestData = advertisingTestData;
        CustomRVSettingsAbTestData = customRVSettingsAbTestData;
        FlowKitAbTestData = flowKitAbTestData;
        AdvertisingNecessaryInfo = advertisingNecessaryInfo;
        EngineLifecycleObject.CreateInstance();
        Services.AdvertisingManager?.CreateInactivityTimer(null);
        Overrides.Reset();
        LevelChains = LevelChainConfig.LoadFromConfig(null);
    }

    public void OnMainSceneLoaded() => Rooms.OnMainSceneLoaded();

    public virtual void Deinitialize(Action? onFinish)
    {
        Debugger.UnregisterAll();
        onFinish?.Invoke();
    }
}
