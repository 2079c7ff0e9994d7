using Engine;
using Engine.Interface;
using Engine.Sound;

namespace Modules.UiKit;

/// <summary>Numbers as content stores them.</summary>
public enum UiSoundTriggerType { None = 0, OnClick = 1, OnEnable = 2, OnDisable = 3, OnStart = 4, OnDestroy = 5 }

/// <summary>Lets an element be heard and felt: by a preset that many share, or by a sound of its own.</summary>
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

    /// <summary>A sound that is known already; it goes before the clip.</summary>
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

    /// <summary>A button tells of its clicks itself, since it may be switched off by the time this call comes.</summary>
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
