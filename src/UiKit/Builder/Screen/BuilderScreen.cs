using Engine;
using Engine.Interface;

namespace Modules.UiKit.Builder;

/// <summary>
/// The screen over the builder's world. The shows ask for its buttons and its unlock panel through the event hub. It must have
/// no hide animation: the service shows it again while it is showing.
/// </summary>
public class BuilderScreen : UiScreen, ICheckedInTemplate
{
    const float ContinueFadeTime = .3f;

    [Authored] public CanvasGroup continueButtonCanvasGroup = null!;
    [Authored] public Button continueButton = null!, closeButton = null!;
    [Authored] public BuilderUnlockPanel unlockPanel = null!;
    [Authored] public NewTrophyUnlockPanel newTrophyUnlockPanel = null!;

    BuilderEvents events = null!;

    /// <summary>The panel's template.</summary>
    public NewTrophyUnlockPanel NewTrophyUnlockPanel => newTrophyUnlockPanel;

    public virtual void ShowContinueButton()
    {
        continueButtonCanvasGroup.SceneObject.SetActive(true);
        continueButtonCanvasGroup.Alpha = 0;
        continueButtonCanvasGroup.FadeTo(1, ContinueFadeTime);
    }

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (Animator != null || Transition != null) report(nameof(Transition), "The builder's screen must show and hide at once.");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        events = BuilderService.Service!.Events;
        HideControls();
        continueButton.Clicked += ContinueButton_OnClick;
        closeButton.Clicked += events.ClickClose;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        events.ContinueButtonRequested += BuilderEvents_OnContinueButtonRequested;
        events.CloseButtonRequested += BuilderEvents_OnCloseButtonRequested;
        events.ItemUnlockPanelRequested += BuilderEvents_OnItemUnlockPanelRequested;
        events.CameraFreeLookSetActive += BuilderEvents_OnCameraFreeLookSetActive;
        HideControls();
        // The request for the close button was lost if the screen before took time to hide.
        bool isFreeLook = BuilderService.Service!.Mode == BuilderMode.FreeLook;
        closeButton.SceneObject.SetActive(isFreeLook);
        GetComponent<BuilderDecorations>()?.SetActive(isFreeLook);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        events.ContinueButtonRequested -= BuilderEvents_OnContinueButtonRequested;
        events.CloseButtonRequested -= BuilderEvents_OnCloseButtonRequested;
        events.ItemUnlockPanelRequested -= BuilderEvents_OnItemUnlockPanelRequested;
        events.CameraFreeLookSetActive -= BuilderEvents_OnCameraFreeLookSetActive;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Tweens.Kill(continueButtonCanvasGroup);
        unlockPanel.Finished -= UnlockPanel_OnFinished;
    }

    void HideControls()
    {
        HideContinueButton();
        closeButton.SceneObject.SetActive(false);
        unlockPanel.Finished -= UnlockPanel_OnFinished;
        unlockPanel.Hide(isAnimated: false);
    }

    void HideContinueButton()
    {
        Tweens.Kill(continueButtonCanvasGroup);
        continueButtonCanvasGroup.SceneObject.SetActive(false);
    }

    void ContinueButton_OnClick()
    {
        HideContinueButton();
        events.ClickContinue();
    }

    void BuilderEvents_OnContinueButtonRequested()
    {
        closeButton.SceneObject.SetActive(false);
        ShowContinueButton();
    }

    void BuilderEvents_OnCloseButtonRequested()
    {
        HideContinueButton();
        closeButton.SceneObject.SetActive(true);
    }

    /// <summary>Every exit switches free look off, also one in the middle of a show: its controls must not stay for the next.</summary>
    void BuilderEvents_OnCameraFreeLookSetActive(bool isActive)
    {
        if (!isActive) HideControls();
    }

    void BuilderEvents_OnItemUnlockPanelRequested(string itemId)
    {
        unlockPanel.Show();
        unlockPanel.SetItemId(itemId);
        unlockPanel.Finished += UnlockPanel_OnFinished;
    }

    void UnlockPanel_OnFinished(BuilderUnlockPanel sender)
    {
        sender.Finished -= UnlockPanel_OnFinished;
        sender.Hide(isAnimated: true);
    }
}
