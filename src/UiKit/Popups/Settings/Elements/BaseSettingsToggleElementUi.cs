/*
 * Keeps a switch's look in step with a stored value. Initialize hooks up the click through the
 * base class and puts the knob in place at once; a click writes the opposite value, reads the
 * value back and slides the knob. Subclasses supply only the reading and writing, three of them
 * through PlayerSwitches. Slides run under one token per element, so that a new change or a hide
 * can stop them.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.ElementUi;

/// <summary>A switch with a knob that slides, and parts that change their colour or sprite with it.</summary>
public abstract class BaseSettingsToggleElementUi : SettingsClickableElementUi
{
    /// <summary>
    /// The knob rests at x = 44 when on and at x = -44 when off, relative to its parent.
    /// </summary>
    const float KnobOffset = 44, SlideTime = .1f;

    [Authored] public RectTransform toggleRectTransform = null!;
    [Authored] public List<ColorableData> colorableDataList = [];
    [Authored] public List<SpriteData> spriteDataList = [];

    readonly object switchTweenToken = new();

    IStatisticsManager? statisticsService;

    /// <summary>
    /// An override must end at the knob's resting place, because ChangeVisual uses the end value
    /// alone when it doesn't animate.
    /// </summary>
    protected virtual VectorAnimation EnableAnimation => Slide(-KnobOffset, KnobOffset, Ease.InBounce);

    protected virtual VectorAnimation DisableAnimation => Slide(KnobOffset, -KnobOffset, Ease.OutBounce);

    /// <summary>
    /// Looked up until a manager is found, then kept for the life of the element.
    /// </summary>
    protected virtual IStatisticsManager? StatisticsService => statisticsService ??= Services.StatisticsManager;

    /// <summary>
    /// Made anew for each use; it holds nothing but the manager, so no state is lost.
    /// </summary>
    private protected PlayerSwitches Switches => new(StatisticsService);

    protected abstract bool IsEnabled();

    protected abstract void ChangeAvailability(bool isEnabled);

    public override void Initialize(IScreenSettings? screenSettings)
    {
        base.Initialize(screenSettings);
        // Immediate, so that the switch doesn't slide each time the screen opens.
        ChangeVisual(IsEnabled(), isImmediately: true);
    }

    public override void Deinitialize()
    {
        // Stops the slide where it is, so it no longer moves the knob of a hidden element; the
        // next Initialize places the knob again.
        Tweens.Kill(switchTweenToken);
        base.Deinitialize();
    }

    protected override void ClickButton_OnClicked()
    {
        ChangeAvailability(!IsEnabled());
        // Asks again instead of assuming that the change took effect: without a statistics manager
        // IsEnabled still reads true after a write of false, and the switch goes on showing on.
        ChangeVisual(IsEnabled(), isImmediately: false);
    }

    void ChangeVisual(bool isElementEnabled, bool isImmediately)
    {
        // Finishes a running slide first; otherwise two slides would set the same position after a
        // quick second click.
        Tweens.Kill(switchTweenToken, complete: true);
        foreach (var data in colorableDataList) data.graphic.Color = isElementEnabled ? data.enabledColor : data.disabledColor;
        foreach (var data in spriteDataList)
        {
            data.image.Sprite = isElementEnabled ? data.enabledSprite : data.disabledSprite;
            // The two sprites may differ in size, so the image is fitted after each swap.
            data.image.SetNativeSize();
        }
        var animation = isElementEnabled ? EnableAnimation : DisableAnimation;
        if (isImmediately) toggleRectTransform.LocalPosition = animation.endValue;
        else animation.Play(value => toggleRectTransform.LocalPosition = value, switchTweenToken);
    }

    /// <summary>
    /// Runs on unscaled time, so the knob also moves while the game's time scale is zero.
    /// </summary>
    static VectorAnimation Slide(float from, float to, Ease ease) => new()
    {
        beginValue = new(from, 0, 0),
        endValue = new(to, 0, 0),
        duration = SlideTime,
        easeType = ease,
        shouldUseUnscaledDeltaTime = true,
    };

    [Authored]
    public sealed class ColorableData
    {
        public Graphic graphic = null!;
        /// <summary>
        /// A colour that is left out stays white, so a part that only fades needs just its clear
        /// state set.
        /// </summary>
        public Color enabledColor = Color.White, disabledColor = Color.White;
    }

    [Authored]
    public sealed class SpriteData
    {
        public Image image = null!;
        public Sprite? enabledSprite, disabledSprite;
    }
}

public sealed class SettingsMusicToggleElementUi : BaseSettingsToggleElementUi
{
    protected override bool IsEnabled() => Switches.IsMusicEnabled;

    protected override void ChangeAvailability(bool isEnabled) => Switches.IsMusicEnabled = isEnabled;
}

public sealed class SettingsSoundToggleElementUi : BaseSettingsToggleElementUi
{
    protected override bool IsEnabled() => Switches.IsSoundEnabled;

    protected override void ChangeAvailability(bool isEnabled) => Switches.IsSoundEnabled = isEnabled;
}

public sealed class SettingsVibrationToggleElementUi : BaseSettingsToggleElementUi
{
    protected override bool IsEnabled() => Switches.IsVibrationEnabled;

    protected override void ChangeAvailability(bool isEnabled) => Switches.IsVibrationEnabled = isEnabled;
}

/// <summary>There are no notifications to switch on.</summary>
public sealed class SettingsNotificationToggleElementUi : BaseSettingsToggleElementUi
{
    /// <summary>
    /// Constantly off: a click writes nothing, and the value read back is false again.
    /// </summary>
    protected override bool IsEnabled() => false;

    protected override void ChangeAvailability(bool isEnabled) { }
}
