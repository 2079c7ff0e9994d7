using Engine;
using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;

/// <summary>The one object through which the game reaches its own services.</summary>
public class Env
{
    static readonly PerWorld<Env?> instance = new(() => null);

    public static Env Instance => instance.Value!;

    /// <summary>Started with the developer switch: only then are there developer panels.</summary>
    public static bool IsUABuild => LaunchOptions.Current.IsDev;

    public GlobalConfig Config { get; private set; } = null!;
    public RoomManager Rooms { get; private set; } = null!;
    public Inventory Inventory { get; private set; } = null!;
    public CheatOverrides Overrides { get; private set; } = null!;
    public PiggyBank PiggyBank { get; private set; } = null!;
    public AbTestData ABTestData { get; private set; } = null!;
    public LevelChainConfig LevelChains { get; private set; } = null!;

    public IContentManager Content => Services.GetRequiredService<IContentManager>();
    public ISoundManager? SoundManager => Services.GetService<ISoundManager>();
    public ITapticHelper Taptic => Services.GetRequiredService<ITapticHelper>();
    public SoundHelper Sound => Config.Sound;
    public IStorage Storage => Services.GetRequiredService<IStorage>();

    public static void Create(GlobalConfig globalConfig)
    {
        if (instance.Value != null) throw new InvalidOperationException("Trying to create duplicated Env");
        instance.Value = Classes.Create<Env>(globalConfig.EnvClassName)
            ?? throw new InvalidOperationException("Env Class Name in GlobalConfig is not subclass of Env");
        instance.Value.Init(globalConfig);
    }

    public virtual void Init(GlobalConfig globalConfig)
    {
        Config = globalConfig;
        Rooms = new();
        Services.CreateServiceSingleton<ITapticHelper, TapticHelper>(new TapticHelper());
        var content = new ContentManager(Config.ContentLibraryPath);
        Services.CreateServiceSingleton<IContentManager, ContentManager>(content);
        var storage = new Storage();
        Services.CreateServiceSingleton<IStorage, Storage>(storage);
        Inventory = new(Config, content, storage);
        Overrides = new();
        PiggyBank = new();
    }

    public virtual void ContinueLoading(AbTestData abTestData)
    {
        ABTestData = abTestData;
        EngineLifecycleObject.CreateInstance();
        Overrides.Reset();
        LevelChains = LevelChainConfig.LoadFromConfig(null);
        Inventory.CheckInitialCoins();
    }
}
