/*
 * Relays what happens to the pause popup to the callbacks in its settings. Initialize keeps the
 * settings, OnShow and OnHide invoke their callbacks after the base class has run, and both
 * buttons end in CloseAnd. Settings, and each callback in them, may be null.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The pause popup. Resume and back close it and run their callback of the settings, if that is set.</summary>
public class UiPopupPause : UiPopup
{
    [Authored] public Button resumeButton = null!;
    [Authored] public Button backButton = null!;

    IPopupPauseSettings? settings;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IPopupPauseSettings?)screenSettings;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        resumeButton.Clicked += ResumeButton_OnClick;
        backButton.Clicked += BackButton_OnClick;
    }

    protected override void OnShow()
    {
        base.OnShow();
        settings?.OnShow?.Invoke();
    }

    protected override void OnHide()
    {
        base.OnHide();
        settings?.OnHide?.Invoke();
    }

    void ResumeButton_OnClick() => CloseAnd(settings?.OnResumeClicked);

    void BackButton_OnClick() => CloseAnd(settings?.OnBackClicked);

    /// <summary>
    /// The callback is read from the settings before the popup is hidden, so hiding can't change
    /// which one runs. Without a manager nothing is hidden, but the callback still runs.
    /// </summary>
    static void CloseAnd(Action? callback)
    {
        UiManager?.PopupManager.HideCurrent(null, null);
        callback?.Invoke();
    }
}
