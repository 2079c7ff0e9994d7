using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>A record that is kept as JSON under one preference key. A missing or unreadable one is replaced by a fresh record.</summary>
public abstract class BaseDataHolder<T> where T : class, new()
{
    protected readonly T savedData;

    protected BaseDataHolder()
    {
        var loaded = CustomPlayerPrefs.GetObjectValue<T>(PrefsKey, null);
        savedData = loaded ?? new T();
        if (loaded == null) SaveData();
    }

    /// <summary>Read by the constructor, so it must not depend on a subclass's state.</summary>
    protected abstract string PrefsKey { get; }

    public void SaveData() => CustomPlayerPrefs.SetObjectValue(PrefsKey, savedData);
}
