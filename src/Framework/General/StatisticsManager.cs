using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;

namespace Modules.General;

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

    const int CurrentLevelNumberByDefault = 1;

    /// <summary>Far beyond any player, and far enough from overflow for all that is computed from a level.</summary>
    const int HighestLevel = 999_999;

    const string ChinaCountryCode = "ch";

    public event Action<int>? OnCurrentLevelChanged;

    public bool IsVibrationEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsVibrationState, true);
        set => CustomPlayerPrefs.SetBool(SettingsVibrationState, value);
    }

    public bool IsMusicEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsMusicState, true);
        set => CustomPlayerPrefs.SetBool(SettingsMusicState, value);
    }

    public bool IsSoundEnabled
    {
        get => CustomPlayerPrefs.GetBool(SettingsSoundState, true);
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
        get => CustomPlayerPrefs.GetInt(CurrentKeysCountKey);
        set => CustomPlayerPrefs.SetInt(CurrentKeysCountKey, value);
    }

    public int CurrentStarsCount
    {
        get => CustomPlayerPrefs.GetInt(CurrentStarsCountKey);
        set => CustomPlayerPrefs.SetInt(CurrentStarsCountKey, value);
    }

    public int SoftCurrency
    {
        get => CustomPlayerPrefs.GetInt(SoftCurrencyKey);
        set => CustomPlayerPrefs.SetInt(SoftCurrencyKey, value);
    }

    public string CountryCode
    {
        get => CustomPlayerPrefs.GetString(CountryCodeKey);
        set => CustomPlayerPrefs.SetString(CountryCodeKey, value);
    }

    public bool IsLocatedInChina => CountryCode == ChinaCountryCode;
}
