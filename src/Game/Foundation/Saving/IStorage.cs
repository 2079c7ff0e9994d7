using BaseUtils.Storable;

/// <summary>The player's progress, and the switches of the settings.</summary>
public interface IStorage
{
    StorableInt StorageVersion { get; }

    /// <summary>Nothing was saved before this start.</summary>
    bool IsFirstLaunch { get; }

    /// <summary>The saved values come from another version of the storage.</summary>
    bool IsFirstCurrentVersion { get; }

    int Level { get; set; }

    /// <summary>Within the level.</summary>
    StorableInt Stage { get; }

    /// <summary>The item that the player got last.</summary>
    StorableString LastItemType { get; }

    StorableInt CurrentUpgradeLevel { get; }

    /// <summary>In ticks of the wall clock; -1 for never.</summary>
    StorableDouble LastRewardForReturnTime { get; }

    bool Sound { get; set; }
    bool Taptic { get; set; }
    StorableBool IsFirstCartoonShowed { get; }
    StorableBool IsSecondCartoonShowed { get; }
    StorableBool IsBuilderShowed { get; }
}
