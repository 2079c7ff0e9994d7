namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>
/// Named values in memory, which are saved to and loaded from the games service as a whole. Saving, loading and deleting do nothing
/// unless <see cref="IsAuthenticated"/>. A getter converts a stored number, flag or date, and throws where that doesn't fit.
/// </summary>
public interface ISavedGamesGpgs
{
    /// <summary>A load has ended; true if it brought a saved game.</summary>
    event Action<bool>? OnProgressLoad;

    /// <summary>A save has ended; true if it succeeded.</summary>
    event Action<bool>? OnProgressSaved;

    /// <summary>Initialized, and allowed to use the player's cloud storage.</summary>
    bool IsAuthenticated { get; }

    /// <summary>The last load succeeded, and no save has failed since.</summary>
    bool IsLoaded { get; }

    /// <summary>Connects to the service, signing the player in if need be.</summary>
    void Initialize();

    void SetBool(string key, bool value, bool shouldSaveImmediately = false);
    void SetFloat(string key, float value, bool shouldSaveImmediately = false);
    void SetDouble(string key, double value, bool shouldSaveImmediately = false);
    void SetInt(string key, int value, bool shouldSaveImmediately = false);
    void SetDateTime(string key, DateTime value, bool shouldSaveImmediately = false);
    void SetString(string key, string? value, bool shouldSaveImmediately = false);

    bool GetBool(string key, bool defaultValue = false);
    float GetFloat(string key, float defaultValue = 0);
    double GetDouble(string key, double defaultValue = 0);
    int GetInt(string key, int defaultValue = 0);
    DateTime GetDateTime(string key, DateTime defaultValue);
    string? GetString(string key, string? defaultValue);

    bool HasKey(string key);

    /// <summary>Saves at once if there was such a key.</summary>
    void DeleteKey(string key);

    /// <summary>Saves at once if there was any key.</summary>
    void DeleteAll();

    void Save();
    void LoadGameProgress();

    /// <summary>Deletes the service's copy; the values in memory stay.</summary>
    void DeleteGameProgress();
}
