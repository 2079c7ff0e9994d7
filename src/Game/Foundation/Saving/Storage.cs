/*
 * Holds the player's progress as objects that each read their own preference key when Storage is
 * constructed and write it on change. The level and the sound, music and vibration switches are
 * passed on to the statistics manager instead. The constructor compares the stored version with
 * the current one and then records the current one.
 */
using BaseUtils.Storable;
using Engine;
using Modules.General;
using Modules.General.Abstraction;

/// <inheritdoc cref="IStorage"/>
public sealed class Storage : IStorage
{
    public const int CURRENT_STORAGE_VERSION = 1;
    public const string INVENTORY_PREFS_PREFIX = "Inv_";

    public Storage()
    {
        // Must come before the version is written, since from then on the key exists.
        IsFirstLaunch = !StorageVersion.HasKey;
        // False on a first launch, because the missing version then defaults to the current one.
        IsFirstCurrentVersion = StorageVersion.Value != CURRENT_STORAGE_VERSION;
        StorageVersion.Value = CURRENT_STORAGE_VERSION;
        // The setter above skips equal values, and on a first launch the default already equals
        // the current version. Without this explicit write the key would stay missing and the next
        // start would count as the first again.
        if (IsFirstLaunch) StorageVersion.WriteToPrefs();
    }

    public StorableInt StorageVersion { get; } = new(INVENTORY_PREFS_PREFIX + "StorageVersion", CURRENT_STORAGE_VERSION);
    public StorableInt Stage { get; } = new(INVENTORY_PREFS_PREFIX + "Stage", 1);
    public StorableString LastItemType { get; } = new(INVENTORY_PREFS_PREFIX + "LastItem", "");
    public StorableDouble LastRewardForReturnTime { get; } = new(INVENTORY_PREFS_PREFIX + "LastRewardForReturnTime", -1);
    public StorableInt CurrentUpgradeLevel { get; } = new(INVENTORY_PREFS_PREFIX + "CurrentUpgradeLevel", 1);

    /// <summary>The transport that is lent for one level.</summary>
    public StorableString TemporaryTransport { get; } = new(INVENTORY_PREFS_PREFIX + "TemporaryTransport", null);

    /// <summary>Final scenes whose introduction was watched.</summary>
    public StorableStringList WatchedIntroForFinalScenes { get; } = new(INVENTORY_PREFS_PREFIX + "WatchedIntroForFinalScenes", null);

    /// <summary>
    /// The key differs from the property's name; changing it would lose the saved value.
    /// </summary>
    public StorableBool IsFirstCartoonShowed { get; } = new(INVENTORY_PREFS_PREFIX + "IsCartoonShowed", false);
    public StorableBool IsSecondCartoonShowed { get; } = new(INVENTORY_PREFS_PREFIX + "IsSecondCartoonShowed", false);
    public StorableBool IsBuilderShowed { get; } = new(INVENTORY_PREFS_PREFIX + "IsBuilderShowed", false);

    public bool IsFirstLaunch { get; }
    public bool IsFirstCurrentVersion { get; }

    public int Level { get => Statistics.CurrentLevelNumber; set => Statistics.CurrentLevelNumber = value; }
    public bool Sound { get => Statistics.IsSoundEnabled; set => Statistics.IsSoundEnabled = value; }
    public static bool Music { get => Statistics.IsMusicEnabled; set => Statistics.IsMusicEnabled = value; }
    public bool Taptic { get => Statistics.IsVibrationEnabled; set => Statistics.IsVibrationEnabled = value; }

    static IStatisticsManager Statistics => Services.GetRequiredService<IStatisticsManager>();

    /// <summary>Flushes the preferences to disk.</summary>
    public static void Save() => Preferences.Flush();
}
