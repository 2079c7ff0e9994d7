using Engine;
using Engine.Interface;
using Engine.Sound;

namespace Modules.UiKit;

/// <summary>When a <see cref="UiSoundPlayer"/> plays. Content stores these numbers.</summary>
public enum UiSoundTriggerType { None = 0, OnClick = 1, OnEnable = 2, OnDisable = 3, OnStart = 4, OnDestroy = 5 }

/// <summary>Plays the sound and haptic of a UI element: a shared preset, or its own.</summary>
public sealed class UiSoundPlayer : Component, ICheckedInTemplate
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
    ClickReceiver? receiver;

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

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (uiType == UiType.Preset && !UiSoundSettings.GetTapticPresetsKey().Contains(presetId))
            report(nameof(presetId), $"There is no sound preset \"{presetId}\".");
        if (uiType == UiType.Custom && customSoundKey != "" && SoundContent.Bank.Find(customSoundKey) == null)
            report(nameof(customSoundKey), $"There is no sound \"{customSoundKey}\".");
    }

    protected override void OnEnabled()
    {
        if (trigger == UiSoundTriggerType.OnClick) ListenToClicks();
        PlayOn(UiSoundTriggerType.OnEnable);
    }

    protected override void OnStarted() => PlayOn(UiSoundTriggerType.OnStart);

    protected override void OnDisabled()
    {
        if (control is Button button) button.Clicked -= OnButtonClicked;
        if (receiver != null)
        {
            receiver.Clicked -= OnReceiverClicked;
            // Without a listener it would still keep the clicks from what lies behind it.
            receiver.Enabled = receiver.Clicked != null;
        }
        PlayOn(UiSoundTriggerType.OnDisable);
    }

    protected override void OnDestroyed() => PlayOn(UiSoundTriggerType.OnDestroy);

    void ListenToClicks()
    {
        control = GetComponentInParent<Control>();
        // A button's own event comes even if a handler of the click disables the button.
        if (control is Button button)
        {
            button.Clicked += OnButtonClicked;
            return;
        }
        // On the control itself: on a part of it, such as its icon, a receiver would keep the clicks from it.
        receiver = (control?.SceneObject ?? SceneObject).GetOrAddComponent<ClickReceiver>();
        receiver.Clicked += OnReceiverClicked;
        receiver.Enabled = true;
    }

    void OnButtonClicked() => PlayOn(UiSoundTriggerType.OnClick);

    void OnReceiverClicked()
    {
        if (control == null || control.AcceptsInput) PlayOn(UiSoundTriggerType.OnClick);
    }

    void PlayOn(UiSoundTriggerType happened)
    {
        if (trigger == happened) Play();
    }

    /// <summary>Hears the clicks on its object.</summary>
    sealed class ClickReceiver : Component, IPointerClick
    {
        public Action? Clicked;

        public void OnPointerClick(PointerEvent e) => Clicked?.Invoke();
    }
}
