using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>Sound, music and vibration, and the way to the privacy policy.</summary>
public class SettingsPopupBase : UiPopup
{
    [Authored] public Button closeButton = null!;

    /// <summary>Holds the buttons that aren't always offered; hidden with the last of them.</summary>
    [Authored] public SceneObject optionalButtonsRoot = null!;
    [Authored] public ButtonWithRoot privacyButton = new();

    // Each switch shows one of two objects.
    [Authored] public Button vibrationButton = null!;
    [Authored] public SceneObject enabledVibrationObject = null!, disabledVibrationObject = null!;
    [Authored] public Button musicButton = null!;
    [Authored] public SceneObject enabledMusicObject = null!, disabledMusicObject = null!;
    [Authored] public Button soundButton = null!;
    [Authored] public SceneObject enabledSoundObject = null!, disabledSoundObject = null!;

    IStatisticsManager? statisticsService;

    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.StatisticsManager;

    protected virtual bool IsVibrationEnabled
    {
        get => Switches.IsVibrationEnabled;
        set
        {
            Show(value, enabledVibrationObject, disabledVibrationObject);
            Switches.IsVibrationEnabled = value;
        }
    }

    protected virtual bool IsMusicEnabled
    {
        get => Switches.IsMusicEnabled;
        set
        {
            Show(value, enabledMusicObject, disabledMusicObject);
            Switches.IsMusicEnabled = value;
        }
    }

    protected virtual bool IsSoundEnabled
    {
        get => Switches.IsSoundEnabled;
        set
        {
            Show(value, enabledSoundObject, disabledSoundObject);
            Switches.IsSoundEnabled = value;
        }
    }

    PlayerSwitches Switches => new(StatisticsService);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var popupSettings = (IPopupSettingsSettings?)screenSettings;
        bool isPrivacyOffered = popupSettings?.IsPrivacyPolicyAvailable?.Invoke() ?? true;
        privacyButton.SetActiveIfSet(isPrivacyOffered);
        optionalButtonsRoot.SetActive(isPrivacyOffered);
        // Others may have moved a switch since the popup was last seen.
        Show(IsVibrationEnabled, enabledVibrationObject, disabledVibrationObject);
        Show(IsMusicEnabled, enabledMusicObject, disabledMusicObject);
        Show(IsSoundEnabled, enabledSoundObject, disabledSoundObject);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        closeButton.Clicked += CloseButton_OnClick;
        privacyButton.AddListenerIfSet(PrivacyButton_OnClick);
        vibrationButton.Clicked += VibrationButton_OnClick;
        musicButton.Clicked += MusicButton_OnClick;
        soundButton.Clicked += SoundButton_OnClick;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        closeButton.Clicked -= CloseButton_OnClick;
        privacyButton.RemoveListenerIfSet(PrivacyButton_OnClick);
        vibrationButton.Clicked -= VibrationButton_OnClick;
        musicButton.Clicked -= MusicButton_OnClick;
        soundButton.Clicked -= SoundButton_OnClick;
    }

    protected virtual void CloseButton_OnClick() => CloseItself();

    protected virtual void PrivacyButton_OnClick() => PrivacyPage.Open(UiManager!.PopupManager);

    protected virtual void VibrationButton_OnClick() => IsVibrationEnabled = !IsVibrationEnabled;

    protected virtual void MusicButton_OnClick() => IsMusicEnabled = !IsMusicEnabled;

    protected virtual void SoundButton_OnClick() => IsSoundEnabled = !IsSoundEnabled;

    static void Show(bool isOn, SceneObject enabled, SceneObject disabled)
    {
        enabled.SetActive(isOn);
        disabled.SetActive(!isOn);
    }

    /// <summary>A button that may be missing, together with what holds it.</summary>
    [Authored]
    public sealed class ButtonWithRoot
    {
        public Button? button;
        public SceneObject? root;

        public Button? Button => button;
        public SceneObject? Root => root;

        Button? Checked => (Button == null) == (Root == null) ? Button
            : throw new InvalidOperationException("Set or unset both button and root");

        public void AddListenerIfSet(Action listener)
        {
            if (Checked is { } set) set.Clicked += listener;
        }

        public void RemoveListenerIfSet(Action listener)
        {
            if (Checked is { } set) set.Clicked -= listener;
        }

        public void SetActiveIfSet(bool isActive)
        {
            if (Checked != null) Root!.SetActive(isActive);
        }
    }
}
