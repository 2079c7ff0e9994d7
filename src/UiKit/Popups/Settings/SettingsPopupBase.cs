/*
 * Shows three switches and an optional privacy button, and writes changes through PlayerSwitches.
 * Initialize decides whether privacy is offered and brings the indicators up to date; OnEnabled
 * and OnDisabled add and remove the click listeners as a pair. A click flips a property, whose
 * setter updates the indicator and then stores the value. The authored references must be filled
 * in before that, as SettingsTemplate does.
 */
using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The settings popup: switches for sound, music and vibration, and a button for the privacy policy.</summary>
public class SettingsPopupBase : UiPopup
{
    [Authored] public Button closeButton = null!;

    /// <summary>Holds the buttons that aren't always offered; hidden with the last of them.</summary>
    [Authored] public SceneObject optionalButtonsRoot = null!;
    /// <summary>
    /// May stay empty; then the calls on it do nothing.
    /// </summary>
    [Authored] public ButtonWithRoot privacyButton = new();

    // Each switch shows one of two objects.
    [Authored] public Button vibrationButton = null!;
    [Authored] public SceneObject enabledVibrationObject = null!, disabledVibrationObject = null!;
    [Authored] public Button musicButton = null!;
    [Authored] public SceneObject enabledMusicObject = null!, disabledMusicObject = null!;
    [Authored] public Button soundButton = null!;
    [Authored] public SceneObject enabledSoundObject = null!, disabledSoundObject = null!;

    IStatisticsManager? statisticsService;

    /// <summary>
    /// Caches the first manager found; while there is none, each read looks again.
    /// </summary>
    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.StatisticsManager;

    protected virtual bool IsVibrationEnabled
    {
        get => Switches.IsVibrationEnabled;
        set
        {
            // Shows the requested value before storing it, so the indicator is already right when
            // listeners of the change event run.
            ShowIndicator(value, enabledVibrationObject, disabledVibrationObject);
            Switches.IsVibrationEnabled = value;
        }
    }

    protected virtual bool IsMusicEnabled
    {
        get => Switches.IsMusicEnabled;
        set
        {
            ShowIndicator(value, enabledMusicObject, disabledMusicObject);
            Switches.IsMusicEnabled = value;
        }
    }

    protected virtual bool IsSoundEnabled
    {
        get => Switches.IsSoundEnabled;
        set
        {
            ShowIndicator(value, enabledSoundObject, disabledSoundObject);
            Switches.IsSoundEnabled = value;
        }
    }

    /// <summary>
    /// A thin wrapper without state, so a new one for each access costs no consistency.
    /// </summary>
    PlayerSwitches Switches => new(StatisticsService);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        // Null is accepted, but settings of another type throw an InvalidCastException here.
        var popupSettings = (IPopupSettingsSettings?)screenSettings;
        // Only an explicit false hides the button: null settings or a null function give true.
        bool isPrivacyOffered = popupSettings?.IsPrivacyPolicyAvailable?.Invoke() ?? true;
        privacyButton.SetActiveIfSet(isPrivacyOffered);
        // Privacy is the only optional button, so the root follows it alone. With a second one,
        // the root would have to stay active while either is offered.
        optionalButtonsRoot.SetActive(isPrivacyOffered);
        // A switch may have been changed elsewhere since the last show.
        ShowIndicator(IsVibrationEnabled, enabledVibrationObject, disabledVibrationObject);
        ShowIndicator(IsMusicEnabled, enabledMusicObject, disabledMusicObject);
        ShowIndicator(IsSoundEnabled, enabledSoundObject, disabledSoundObject);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Each listener added here needs its counterpart in OnDisabled, or a popup that is enabled
        // again would handle one click twice and flip a switch back.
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

    /// <summary>
    /// Needs the popup's UiManager to be set, unlike the check for reachability, which PrivacyPage
    /// does itself.
    /// </summary>
    protected virtual void PrivacyButton_OnClick() => PrivacyPage.Open(UiManager!.PopupManager);

    /// <summary>
    /// Reads through the getter and writes through the setter, so an override of the property
    /// covers clicks too.
    /// </summary>
    protected virtual void VibrationButton_OnClick() => IsVibrationEnabled = !IsVibrationEnabled;

    protected virtual void MusicButton_OnClick() => IsMusicEnabled = !IsMusicEnabled;

    protected virtual void SoundButton_OnClick() => IsSoundEnabled = !IsSoundEnabled;

    /// <summary>
    /// Keeps exactly one of the two objects active. In the template the first carries SwitchedOn,
    /// which turns the drawn switch on and off along with it.
    /// </summary>
    static void ShowIndicator(bool isOn, SceneObject enabled, SceneObject disabled)
    {
        enabled.SetActive(isOn);
        disabled.SetActive(!isOn);
    }

    /// <summary>An optional button with its root object: both are set, or neither.</summary>
    [Authored]
    public sealed class ButtonWithRoot
    {
        public Button? button;
        public SceneObject? root;

        public Button? Button => button;
        public SceneObject? Root => root;

        /// <summary>
        /// Compares the two null checks: both set gives the button, both unset gives null, and a
        /// button without a root (false against true) throws. The methods below all go through it,
        /// so a half-filled pair shows up at the first use.
        /// </summary>
        Button? ValidatedButton => (Button == null) == (Root == null) ? Button
            : throw new InvalidOperationException("Set or unset both button and root");

        public void AddListenerIfSet(Action listener)
        {
            if (ValidatedButton is { } validated) validated.Clicked += listener;
        }

        public void RemoveListenerIfSet(Action listener)
        {
            if (ValidatedButton is { } validated) validated.Clicked -= listener;
        }

        public void SetActiveIfSet(bool isActive)
        {
            // The root can't be null here, since a validated button implies one.
            if (ValidatedButton != null) Root!.SetActive(isActive);
        }
    }
}
