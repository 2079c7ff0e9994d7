using Engine;
using Engine.Interface;
using Engine.Sound;

namespace Modules.UiKit;

/// <summary>When a <see cref="UiSoundPlayer"/> plays. Content stores these numbers.</summary>
public enum UiSoundTriggerType { None = 0, OnClick = 1, OnEnable = 2, OnDisable = 3, OnStart = 4, OnDestroy = 5 }

/// <summary>Plays the sound and haptic of a UI element: a shared preset, or its own.</summary>
public sealed class UiSoundPlayer : Component, IPointerClick, ICheckedInTemplate
{
    public enum UiType { Custom = 0, Preset = 1 }

    [Authored] public UiType uiType;
    [Authored] public string presetId = UiSoundSettings.DefaultButton;
    [Authored] public UiSoundTriggerType trigger = UiSoundTriggerType.OnClick;

    /// <summary>The group of <see cref="UiSoundTypes"/> from which <see cref="sound"/> is chosen.</summary>
    [Authored] public string soundType = "";

    /// <summary>Name under which the clip is registered. Whoever plays it first decides on the clip.</summary>
    [Authored] public string sound = "";
    [Authored] public SoundClip? clip;

    /// <summary>The key of a sound that the sound manager knows; it takes precedence over the clip.</summary>
    [Authored] public string customSoundKey = "";
    [Authored] public HapticPreset vibrationType = HapticPreset.None;

    Control? control;

    public bool IsCustomType => uiType == UiType.Custom;

    // For the drop-down lists of a tool that edits templates.
    public static IEnumerable<string> GetSoundTypes() => UiSoundTypes.SoundTypes.Keys;

    public static IEnumerable<string> GetPresetId() => UiSoundSettings.GetTapticPresetsKey();

    public IEnumerable<string> GetSoundsList() => UiSoundTypes.NamesOf(soundType);

    public void OnSoundChanged() { }

    public void Play()
    {
        if (IsCustomType) UiSoundSettings.Play(customSoundKey, clip == null ? "" : sound, clip, vibrationType);
        else UiSoundSettings.PlayTapticPreset(presetId);
    }

    /// <summary>Buttons are heard through their click event instead, as a handler may have disabled them before this call.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (control == null || control is not Button && control.AcceptsInput) PlayOn(UiSoundTriggerType.OnClick);
    }

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (uiType == UiType.Preset && !UiSoundSettings.GetTapticPresetsKey().Contains(presetId))
            report(nameof(presetId), $"There is no sound preset \"{presetId}\".");
        if (uiType == UiType.Custom && customSoundKey != "" && SoundContent.Bank.Find(customSoundKey) == null)
            report(nameof(customSoundKey), $"There is no sound \"{customSoundKey}\".");
    }

    protected override void OnEnabled()
    {
        control = GetComponentInParent<Control>();
        if (control is Button button) button.Clicked += OnButtonClicked;
        PlayOn(UiSoundTriggerType.OnEnable);
    }

    protected override void OnStarted() => PlayOn(UiSoundTriggerType.OnStart);

    protected override void OnDisabled()
    {
        if (control is Button button) button.Clicked -= OnButtonClicked;
        PlayOn(UiSoundTriggerType.OnDisable);
    }

    protected override void OnDestroyed() => PlayOn(UiSoundTriggerType.OnDestroy);

    void OnButtonClicked() => PlayOn(UiSoundTriggerType.OnClick);

    void PlayOn(UiSoundTriggerType happened)
    {
        if (trigger == happened) Play();
    }
}
