using Engine;

/// <summary>The root settings asset, "GlobalConfig".</summary>
public class GlobalConfig : SettingsAsset
{
    /// <summary>The suffix of a room configuration's asset name.</summary>
    public const string ROOM_CONFIG_POSTFIX = "Config";

    [Authored] string abTestProjectName = "", envClassName = nameof(Env);
    [Authored] string mainSceneName = "", roomConfigsFolder = "", contentLibraryPath = "";
    [Authored] string contentAssetsSourcePath = "", dataSheetDocumentsFolder = "", dataSheetCompiledConfigsFolder = "";
    [Authored] List<string>? compiledDSConfigs;
    [Authored] UIConfig uIConfig = new();
    [Authored] UpgradesConfig upgrades = new();
    [Authored] SoundHelper sound = new();
    [Authored] List<CurrencyItemConfig> currencies = [];
    [Authored] public Usefulls Usefulls = new();

    DSDocuments? dsDocuments;

    public string AbTestProjectName => abTestProjectName;
    public string EnvClassName => envClassName;
    public string MainSceneName => mainSceneName;
    public string RoomConfigsFolder => roomConfigsFolder;
    public string ContentLibraryPath => contentLibraryPath;

    // Where tools find the sources of the items, and the designers' tables before and after compiling. The game reads none of these.
    public string ContentAssetsSourcePath => contentAssetsSourcePath;
    public string DataSheetDocumentsFolder => dataSheetDocumentsFolder;
    public string DataSheetCompiledConfigsFolder => dataSheetCompiledConfigsFolder;

    public List<string>? CompiledDSConfigs => compiledDSConfigs;
    public UIConfig UIConfig => uIConfig;
    public UpgradesConfig Upgrades => upgrades;
    public SoundHelper Sound => sound;

    /// <summary>The designers' tables, read when first asked for.</summary>
    public DSDocuments? DSDocuments => compiledDSConfigs == null ? null : dsDocuments ??= new(compiledDSConfigs);

    public static GlobalConfig LoadSelf() => Assets.Settings<GlobalConfig>() ?? throw new FileNotFoundException(
        "Can not find GlobalConfig in Resources folder. "
            + "You can create it by select Resources folder and click Create -> Configs -> GlobalConfig");

    /// <summary>The asset path of a room's configuration.</summary>
    public virtual string RoomConfigName(Room room) =>
        roomConfigsFolder + Path.DirectorySeparatorChar + room.GetType().FullName + ROOM_CONFIG_POSTFIX;

    public CurrencyItemConfig? Currency(CurrencyType currencyType) => currencies.Find(config => config.TypeOfCurrency == currencyType);
}
