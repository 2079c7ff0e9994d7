using Engine;
using Modules.General.HelperClasses;

namespace Modules.Privacy;

/// <summary>The stored state of the consent flow: the only preferences that outlast a deletion of the player's data.</summary>
static class PrivacyPrefs
{
    public static readonly Flag WasConsentSettled = new("was_privacy_popups_shown", false),
        IsConsentAvailable = new("is_user_consent_available", true),
        IsLastPositionInEea = new("is_last_position_in_europe", true),
        WasPersonalDataDeleted = new("was_personal_data_deleted", false),
        IsRegistered = new("was_idfa_saved_on_server", false),
        WasDeviceIdSaved = new("was_device_id_saved_on_server", false);

    /// <summary>The player's id on the user server.</summary>
    public static readonly Text UserId = new("user_id_gdpr");

    /// <summary>The ids that the user server accepted last.</summary>
    public static readonly Text SavedIdfa = new("saved_idfa"), SavedDeviceId = new("saved_device_id"),
        SavedInstanceId = new("saved_firebase_id");

    /// <summary>Deletes every other preference, and refuses later writes: running services still hold the old progress.</summary>
    public static void DeleteAllOthers()
    {
        Flag[] flags = [WasConsentSettled, IsConsentAvailable, IsLastPositionInEea, WasPersonalDataDeleted, IsRegistered, WasDeviceIdSaved];
        Text[] texts = [UserId, SavedIdfa, SavedDeviceId, SavedInstanceId];
        var keptFlags = flags.ToDictionary(flag => flag, flag => flag.Value);
        var keptTexts = texts.ToDictionary(text => text, text => text.Value);
        CustomPlayerPrefs.DeleteAll();
        foreach (var (flag, value) in keptFlags) flag.Value = value;
        foreach (var (text, value) in keptTexts) text.Value = value;
        Preferences.Seal();
    }

    public sealed class Flag(string key, bool defaultValue)
    {
        public bool Value
        {
            get => CustomPlayerPrefs.GetBool(key, defaultValue);
            set => CustomPlayerPrefs.SetBool(key, value);
        }
    }

    public sealed class Text(string key)
    {
        public string Value
        {
            get => CustomPlayerPrefs.GetString(key);
            set => CustomPlayerPrefs.SetString(key, value);
        }
    }
}
