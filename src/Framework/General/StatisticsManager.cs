using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;

namespace Modules.General;

/// <summary>The player's switches and counters, each read from and written to its own preference, without a flush.</summary>
[InitQueueService(-10, typeof(IStatisticsManager))]
public sealed class StatisticsManager : IStatisticsManager
{
    const string SettingsVibrationState = "settings_vibration_state";
    const string SettingsMusicState = "settings_music_state";
    const string SettingsSoundState = "settings_sound_state";
    const string CurrentLevelNumberKey = "current_level_number";
    const string CurrentKeysCountKey = "current_keys_count";
    const string CurrentStarsCountKey = "current_stars_count";
    const string SoftCurrencyKey = "soft_currency";
    const string CountryCodeKey = "country_code";

    const bool IsVibrationEnabledByDefault = true;
    const bool IsMusicEnabledByDefault = true;
    const bool IsSoundEnabledByDefault = true;
    const int CurrentLevelNumberByDefault = 1;
    const int CurrentKeysCountByDefault = 0;
    const int CurrentStarsCountByDefault = 0;
    const int SoftCurrencyDefault = 0;

    /// <summary>The limit of a stored level number, so that nothing computed from a damaged one overflows.</summary>
    const int HighestLevel = 999_999;

    const string ChinaCountryCode = "ch";

    public event Action<int>? OnCurrentLevelChanged;

    public bool IsVibrationEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsVibrationState, IsVibrationEnabledByDefault);
        set => CustomPlayerPrefs.SetBool(SettingsVibrationState, value);
    }

    public bool IsMusicEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsMusicState, IsMusicEnabledByDefault);
        set => CustomPlayerPrefs.SetBool(SettingsMusicState, value);
    }

    public bool IsSoundEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsSoundState, IsSoundEnabledByDefault);
        set => CustomPlayerPrefs.SetBool(SettingsSoundState, value);
    }

    public int CurrentLevelNumber
    {
        get => Engine.Preferences.GetInt(CurrentLevelNumberKey, CurrentLevelNumberByDefault, CurrentLevelNumberByDefault, HighestLevel);
        set
        {
            if (CurrentLevelNumber == value) return;
            CustomPlayerPrefs.SetInt(CurrentLevelNumberKey, value);
            OnCurrentLevelChanged?.Invoke(value);
        }
    }

    public int CurrentKeysCount
    {
        get => CustomPlayerPrefs.GetInt(CurrentKeysCountKey, CurrentKeysCountByDefault);
        set => SetIfChanged(CurrentKeysCountKey, CurrentKeysCount, value);
    }

    public int CurrentStarsCount
    {
        get => CustomPlayerPrefs.GetInt(CurrentStarsCountKey, CurrentStarsCountByDefault);
        set => SetIfChanged(CurrentStarsCountKey, CurrentStarsCount, value);
    }

    public int SoftCurrency
    {
        get => CustomPlayerPrefs.GetInt(SoftCurrencyKey, SoftCurrencyDefault);
        set => SetIfChanged(SoftCurrencyKey, SoftCurrency, value);
    }

    public string CountryCode
    {
        get => CustomPlayerPrefs.GetString(CountryCodeKey);
        set => CustomPlayerPrefs.SetString(CountryCodeKey, value);
    }

    public bool IsLocatedInChina => CountryCode == ChinaCountryCode;

    static void SetIfChanged(string key, int current, int value)
    {
        if (value != current) CustomPlayerPrefs.SetInt(key, value);
    }
}
