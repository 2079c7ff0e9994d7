using Engine;
using Engine.Sound;
using Modules.General;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>The named presets of sound and haptic that UI elements share.</summary>
public sealed class UiSoundSettings : ScriptableSingleton<UiSoundSettings>
{
    public const string DefaultButton = "DefaultButton";

    const string NoSettings = "Please copy UiSoundSettings file from UiKitPlugin/Runtime/ResourcesData to Assets/Resources";

    [Authored] SerializableDictionary<string, TapticPreset> tapticPresets = [];

    /// <summary>The ids of all presets.</summary>
    public static IReadOnlyCollection<string> GetTapticPresetsKey() => DoesInstanceExist ? Instance.tapticPresets.Keys : [DefaultButton];

    public static void PlayTapticPreset(string id)
    {
        if (!DoesInstanceExist) throw new InvalidOperationException(NoSettings);
        if (Services.SoundManager.IsNullOrDestroyed()) return;
        if (!Instance.tapticPresets.TryGetValue(id, out var preset))
            throw new KeyNotFoundException(id == DefaultButton ? NoSettings : $"Key {id} doesn't exists in UiSoundSettings");
        Play(preset.CustomSoundKey, preset.Sound, preset.Clip, preset.VibrationType);
    }

    /// <summary>Plays <paramref name="knownKey"/>, or else <paramref name="key"/>, which gets the clip if it is new.</summary>
    internal static void Play(string knownKey, string key, SoundClip? clip, HapticPreset vibration)
    {
        // Elements are also disabled and destroyed at shutdown, after the services.
        if (Services.SoundManager is { } sounds)
        {
            if (knownKey != "") sounds.Play(knownKey);
            else if (key != "") sounds.AddSoundAndPlay(key, clip);
        }
        if (Services.StatisticsManager?.IsVibrationEnabled ?? true) Haptics.Play(vibration);
    }

    [Authored]
    public sealed class TapticPreset
    {
        /// <summary>The group of <see cref="UiSoundTypes"/> from which <see cref="Sound"/> is chosen.</summary>
        public string SoundType { get; set; } = "";

        /// <summary>The key to play. If the sound manager doesn't know it, the clip is registered under it.</summary>
        public string Sound { get; set; } = "";
        public SoundClip? Clip { get; set; }

        /// <summary>The key of a sound that the sound manager knows; it takes precedence over the clip.</summary>
        public string CustomSoundKey { get; set; } = "";
        public HapticPreset VibrationType { get; set; } = HapticPreset.None;

        // For the drop-down lists of a tool that edits presets.
        public static IEnumerable<string> GetSoundTypes() => UiSoundTypes.SoundTypes.Keys;

        public IEnumerable<string> GetSoundsList() => UiSoundTypes.NamesOf(SoundType);

        public void OnSoundChanged() { }
    }
}
