/*
 * Takes the place of SavedGamesGpgs when GpgsManager is built for a target other than Google Play.
 * Writes, deletes, saves and loads are accepted and dropped, and IsAuthenticated and IsLoaded stay
 * false. Neither event is ever raised, so code must not wait for one to continue.
 */
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The saved game of builds without the games service. It keeps nothing; getters return zero, whatever the default.</summary>
public sealed class SavedGamesGpgsDummy : ISavedGamesGpgs
{
    /// <summary>
    /// The empty accessors discard the handler, so a subscriber isn't kept alive by this object.
    /// </summary>
    public event Action<bool>? OnProgressLoad { add { } remove { } }
    public event Action<bool>? OnProgressSaved { add { } remove { } }

    public bool IsAuthenticated => false;
    public bool IsLoaded => false;

    public void Initialize() { }

    public void SetBool(string key, bool value, bool shouldSaveImmediately = false) { }
    public void SetFloat(string key, float value, bool shouldSaveImmediately = false) { }
    public void SetDouble(string key, double value, bool shouldSaveImmediately = false) { }
    public void SetInt(string key, int value, bool shouldSaveImmediately = false) { }
    public void SetDateTime(string key, DateTime value, bool shouldSaveImmediately = false) { }
    public void SetString(string key, string? value, bool shouldSaveImmediately = false) { }

    /// <summary>
    /// A caller that needs its default has to test HasKey first: GetInt with a default of 5 gives 0
    /// here, but 5 from SavedGamesGpgs if the key is absent.
    /// </summary>
    public bool GetBool(string key, bool defaultValue = false) => false;
    public float GetFloat(string key, float defaultValue = 0) => 0;
    public double GetDouble(string key, double defaultValue = 0) => 0;
    public int GetInt(string key, int defaultValue = 0) => 0;
    public DateTime GetDateTime(string key, DateTime defaultValue) => DateTime.MinValue;
    public string? GetString(string key, string? defaultValue) => null;

    public bool HasKey(string key) => false;
    public void DeleteKey(string key) { }
    public void DeleteAll() { }
    public void Save() { }
    public void LoadGameProgress() { }
    public void DeleteGameProgress() { }
}
