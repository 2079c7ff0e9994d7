using Engine;
using Modules.General.HelperClasses;

namespace Modules.General.Utilities.StorageUtility;

/// <summary>A string key-value store over the platform's storage.</summary>
public sealed class StorageUtility
{
    static readonly PerWorld<StorageUtility> instance = new(() => new StorageUtility(new AndroidPlayerPrefsStorage()));

    readonly IStorage concreteStorage;

    StorageUtility(IStorage storage)
    {
        concreteStorage = storage;
        storage.Initialize();
    }

    public static StorageUtility Instance => instance.Value;

    /// <summary>The stored text; empty for a missing key.</summary>
    public string Load(string key) => concreteStorage.Load(key);

    public void Save(string key, string value) => concreteStorage.Save(key, value);

    public void Remove(string key) => concreteStorage.Remove(key);
}

public interface IStorage
{
    void Initialize();
    string Load(string key);
    void Save(string key, string value);
    void Remove(string key);
}

/// <summary>The storage for runs inside a scene editor, which has the same preferences as the game.</summary>
public sealed class EditorStorage : AndroidPlayerPrefsStorage;

/// <summary>Stores texts in the preferences.</summary>
public class AndroidPlayerPrefsStorage : IStorage
{
    public void Initialize() { }
    public string Load(string key) => CustomPlayerPrefs.GetString(key);
    public void Save(string key, string value) => CustomPlayerPrefs.SetString(key, value);
    public void Remove(string key) => CustomPlayerPrefs.DeleteKey(key);
}
