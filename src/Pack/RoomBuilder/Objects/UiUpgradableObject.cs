using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>An object of a room that is built by upgrades. It asks its room for each one, and shows the saved progress.</summary>
public class UiUpgradableObject : Component
{
    [Authored] public string objectKey = "";
    [Authored] public UpgradableObjectAnimationHandler animationHandler = null!;

    /// <summary>The sorting order of the screen, for subclasses with effects of their own.</summary>
    protected int canvasOrder;

    /// <summary>For subclasses that show the tutorial only once.</summary>
    protected bool wasTutorialShow;

    int roomIndex;

    /// <summary>The object needs no reveal any more: it was complete before this view, or has been revealed in it.</summary>
    bool wasRoomCompletedOnStart;
    UiBuilderSwipe swipe = null!;
    IBuilderStatistics statistics = null!;
    IBuilderUpgrades upgrades = null!;

    public event Action<UiUpgradableObject>? OnCompleted;

    /// <summary>Raised when the buy button is pressed.</summary>
    public event Action<UiUpgradableObject>? OnUpdateRequested;

    public string ObjectKey => objectKey;

    /// <summary>From 0 to 1.</summary>
    public float Progress => statistics.Data.ObjectProgress(roomIndex, objectKey);

    /// <summary>Whether the room, not this object, is saved as complete.</summary>
    public bool WasCompleted => statistics.Data.WasRoomCompleted(roomIndex);

    public bool IsCompleted => Progress >= 1 || WasCompleted;

    public int CurrentUpgrades => statistics.Data.FindObjectUpgradesCount(roomIndex, objectKey);

    public int NeedUpgrades => upgrades.GetNeededUpgradesCount(objectKey);

    public Transform ButtonTransform => Controller.controllerButton.Transform;

    /// <summary>The choices for <see cref="objectKey"/>.</summary>
    public string[] Keys => BuilderSettingsHub.ObjectKeys;

    BuyController Controller => animationHandler.buyController;

    /// <summary>The controller's states would hide the model of a complete object.</summary>
    bool HasController => animationHandler != null && !IsCompleted;

    public virtual void Initialize(int roomIndex, UiBuilderSwipe swipe, int canvasOrder)
    {
        var service = BuilderService.Registered;
        statistics = service.Statistics;
        upgrades = service.Upgrades;
        this.roomIndex = roomIndex;
        this.swipe = swipe;
        this.canvasOrder = canvasOrder;
        wasRoomCompletedOnStart = IsCompleted;
        swipe.OnSwipeBegin += Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd += Swipe_OnSwipeEnd;
        Controller.controllerButton.Clicked += UpgradeButton_OnClick;
        Refresh();
    }

    public virtual void Deinitialize()
    {
        swipe.OnSwipeBegin -= Swipe_OnSwipeBegin;
        swipe.OnSwipeEnd -= Swipe_OnSwipeEnd;
        animationHandler.Deinitialize();
        Controller.controllerButton.Clicked -= UpgradeButton_OnClick;
        FinishTutorialFinger();
        Tweens.Kill(this);
    }

    public virtual void Refresh()
    {
        if (IsCompleted) ShowCompleted();
        else animationHandler.HideIdleAnimations();
        Controller.controllerButton.Enabled = !IsCompleted;
        Controller.fillImage.Fill = Progress;
        Controller.progressText.Text = $"{CurrentUpgrades}/{NeedUpgrades}";
    }

    /// <summary>Applies one upgrade. The caller has taken its price.</summary>
    public void UpgradeObject()
    {
        statistics.Data.UpgradeObject(roomIndex, objectKey);
        if (IsCompleted)
        {
            statistics.Data.ResetHardEnterInAllObjects(roomIndex);
            OnCompleted?.Invoke(this);
        }
        animationHandler.PlayAcceptBounce();
        Refresh();
    }

    public void PlayShakeAnimation()
    {
        if (HasController) animationHandler.PlayErrorBounce();
    }

    public void SetDisabledState()
    {
        if (HasController) animationHandler.DisableController();
    }

    public void PlayShowAnimation()
    {
        if (HasController) animationHandler.ShowController();
    }

    /// <summary>Removes what a complete room no longer shows. Does nothing before that.</summary>
    public void ApplyCompletedState()
    {
        if (WasCompleted) animationHandler.DisableObjectsAfterComplete();
    }

    public void StartTutorialFinger() => Controller.tutorialRoot.SetActive(true);

    public void FinishTutorialFinger() => Controller.tutorialRoot.SetActive(false);

    protected virtual void UpgradeButton_OnClick() => OnUpdateRequested?.Invoke(this);

    protected virtual void Swipe_OnSwipeBegin()
    {
        if (HasController) animationHandler.HideController(isImmediately: false);
    }

    protected virtual void Swipe_OnSwipeEnd()
    {
        // In a closed room, an upgrade would open the rooms out of order.
        if (statistics.Data.WasRoomOpened(roomIndex)) PlayShowAnimation();
    }

    void ShowCompleted()
    {
        animationHandler.HideController(isImmediately: wasRoomCompletedOnStart);
        if (wasRoomCompletedOnStart) animationHandler.SetRevealed();
        else animationHandler.PlayReveal();
        wasRoomCompletedOnStart = true;
        ApplyCompletedState();
    }
}
