/*
 * Shows a switch with two states, which change only through SetEnabled. A click runs Switch, which
 * invokes the callbacks registered for the current state and leaves that state alone; the owner
 * answers with SetEnabled, which recolours the graphics, swaps the sprites and moves the knob.
 * Initialize draws the current state without a slide.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The auto-roll switch. A click only asks its owner for the other state; the owner sets it.</summary>
public sealed class MonopolyAutoRollSwitcher : Component
{
    [Authored] public Button button = null!;

    /// <summary>These animate the knob's local position.</summary>
    [Authored] public VectorAnimation toDisableAnimation = new(), toEnableAnimation = new();
    [Authored] public Data[] visualData = [];
    [Authored] public SpritesData[] spritesData = [];
    [Authored] public RectTransform toggleRectTransform = null!;

    /// <summary>Called on a click in the enabled state, and on one in the disabled state.</summary>
    Action? enableStateCallback, disableStateCallback;

    public bool IsEnabledState { get; private set; }

    public void Initialize() => RefreshVisual(isImmediately: true);

    /// <summary>
    /// Stops a sliding knob. The registered callbacks stay until they are removed with
    /// DeinitializeAutoRollButtons.
    /// </summary>
    public void Deinitialize() => Tweens.Kill(this);

    public void SetEnabled(bool enabled)
    {
        // Compared before the assignment below: setting the state that is already set redraws it
        // at once, and only a real change slides the knob.
        bool isUnchanged = IsEnabledState == enabled;
        IsEnabledState = enabled;
        RefreshVisual(isImmediately: isUnchanged);
    }

    /// <summary>
    /// With no callback for the current state, a click does nothing.
    /// </summary>
    public void Switch() => (IsEnabledState ? enableStateCallback : disableStateCallback)?.Invoke();

    /// <param name="callback">Called on a click.</param>
    /// <param name="isEnabledButton">The state in which it is called.</param>
    public void AddButtonOnClickCallback(Action callback, bool isEnabledButton)
    {
        if (isEnabledButton) enableStateCallback += callback;
        else disableStateCallback += callback;
    }

    public void RemoveButtonOnClickCallback(Action callback, bool isEnabledButton)
    {
        if (isEnabledButton) enableStateCallback -= callback;
        else disableStateCallback -= callback;
    }

    /// <summary>
    /// The flags name the state at the moment of the click, so onEnable is registered for the
    /// disabled state and onDisable for the enabled one.
    /// </summary>
    public void InitializeAutoRollButtons(Action onEnable, Action onDisable)
    {
        AddButtonOnClickCallback(onEnable, isEnabledButton: false);
        AddButtonOnClickCallback(onDisable, isEnabledButton: true);
    }

    /// <summary>
    /// Delegates are removed by equality, so pass the same methods as at registration; a newly
    /// written lambda would remove nothing.
    /// </summary>
    public void DeinitializeAutoRollButtons(Action onEnable, Action onDisable)
    {
        RemoveButtonOnClickCallback(onEnable, isEnabledButton: false);
        RemoveButtonOnClickCallback(onDisable, isEnabledButton: true);
    }

    protected override void OnCreated() => button.Clicked += Switch;

    void RefreshVisual(bool isImmediately)
    {
        foreach (var data in visualData) data.graphic.Color = IsEnabledState ? data.enabledColor : data.disabledColor;
        foreach (var data in spritesData) data.image.ShowNative(IsEnabledState ? data.enabledSprite : data.disabledSprite);
        // A slide still under way is ended first, or its later steps would go on moving the knob
        // after the new position is set.
        Tweens.Kill(this, complete: true);
        var animation = IsEnabledState ? toEnableAnimation : toDisableAnimation;
        if (isImmediately) MoveKnob(animation.endValue);
        else animation.Play(MoveKnob, this);
    }

    void MoveKnob(Vector3 position) => toggleRectTransform.LocalPosition = position;

    [Authored]
    public sealed class Data
    {
        public Graphic graphic = null!;
        public Color enabledColor, disabledColor;
    }

    [Authored]
    public sealed class SpritesData
    {
        public Image image = null!;
        public Sprite? enabledSprite, disabledSprite;
    }
}
