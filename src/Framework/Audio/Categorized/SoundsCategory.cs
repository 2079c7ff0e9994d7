using Engine;

/// <summary>A group of sound items with a volume. Categories form a tree by the names of their parents.</summary>
[Authored]
public sealed class SoundsCategory
{
    public string Name = "";

    /// <summary>Empty for a root.</summary>
    public string? parentCategoryName;

    /// <summary>Replaces the manager's parameter set.</summary>
    public SoundSettings? SoundSettingsOverride;

    public SoundItem[] AudioItems = [];

    [NonSerialized] SoundsCategory? parentCategory;

    public SoundsCategory() { }

    public SoundsCategory(SoundsManager soundsManager) => SoundsManager = soundsManager;

    /// <summary>Playing sounds follow it from their next frame on.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The product of its own volume and those of all categories above it.</summary>
    public float VolumeTotal => Volume * ((SoundsManager == null ? parentCategory : ParentCategory)?.VolumeTotal ?? 1);

    [Newtonsoft.Json.JsonIgnore]
    public SoundsManager? SoundsManager { get; set; }

    /// <summary>Null for a root. It is looked up by name when first asked for.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public SoundsCategory? ParentCategory
    {
        get
        {
            if (string.IsNullOrEmpty(parentCategoryName)) return null;
            if (parentCategory != null) return parentCategory;
            if (SoundsManager == null) CustomDebug.LogWarning("_audioController == null");
            else if (SoundsManager.GetCategory(parentCategoryName) is { } found) ParentCategory = found;
            return parentCategory;
        }
        set
        {
            bool isCycle = value != null && value.Descends(this);
            if (isCycle) CustomDebug.LogError($"Audio category {Name} would be its own ancestor");
            parentCategory = isCycle ? null : value;
            parentCategoryName = parentCategory?.Name;
        }
    }

    internal void Initialize(SoundsManager manager)
    {
        // A copy of a manager must not keep the original's categories as parents.
        if (!ReferenceEquals(parentCategory?.SoundsManager ?? manager, manager)) parentCategory = null;
        SoundsManager = manager;
        foreach (var item in AudioItems) item.Initialize(this);
    }

    /// <summary>Whether this is the other category or lies below it, by the parents that are resolved so far.</summary>
    bool Descends(SoundsCategory other) => this == other || parentCategory?.Descends(other) == true;
}
