using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.Builder;

/// <summary>The cell of one decor object in the list: its progress, and the buttons that preview and take its next item.</summary>
public class DecorCell : BuilderComponent, ICheckedInTemplate
{
    public const string RewardedButtonPlacement = RewardedVideoPlacements.BuilderUnlock;

    /// <summary>Takes the next item for free.</summary>
    [Authored] public Button getButton = null!;

    /// <summary>Covers the whole cell.</summary>
    [Authored] public Button previewButton = null!;
    [Authored] public RewardedVideoAdvertisingButton adsGetButton = null!;

    /// <summary>The three looks. Both get buttons belong below the first.</summary>
    [Authored] public SceneObject incompleteRoot = null!, completeRoot = null!, lockedRoot = null!;

    /// <summary>What the next item costs, as long as no get button tells it.</summary>
    [Authored] public SceneObject freeMark = null!, videoMark = null!;
    [Authored] public Slider progressSlider = null!;
    [Authored] public Label progressLabels = null!;
    [Authored] public Image[] icons = [];

    DecorObject decorObject = null!;
    bool isFreeDecor, isPreviewing;
    IBuilderAbTestData? abData;

    public DecorObjectStatus Status => decorObject.Status;
    public bool IsPreviewing => isPreviewing;

    bool HasPreviews => abData is { IsDecorPreviewAvailable: true };

    public void Initialize(DecorObject decorObject, RewardedVideoShowingAdsState rewardedVideoShowingAdsState)
    {
        this.decorObject = decorObject;
        foreach (var icon in icons) icon.Sprite = decorObject.Icon;
        isFreeDecor = rewardedVideoShowingAdsState == RewardedVideoShowingAdsState.FreeReward;
        abData = IBuilderAbTestData.Find();
        SetGetButtonsActive(!HasPreviews);
        adsGetButton.Initialize(RewardedButtonPlacement);
        UpdateVisual(Status);
    }

    public virtual void UpdateVisual(DecorObjectStatus status)
    {
        int taken = decorObject.ItemCompletedCount;
        progressSlider.Value = (float)taken / decorObject.ItemCount;
        progressLabels.Text = $"{taken}/{decorObject.ItemCount}";
        incompleteRoot.SetActive(status == DecorObjectStatus.Incomplete);
        completeRoot.SetActive(status == DecorObjectStatus.Complete);
        lockedRoot.SetActive(status is not (DecorObjectStatus.Incomplete or DecorObjectStatus.Complete));
        previewButton.Interactable = HasPreviews && status == DecorObjectStatus.Incomplete;
        if (HasPreviews) SetGetButtonsActive(false);
    }

    /// <summary>Takes the next item, which also ends its preview.</summary>
    /// <param name="placement">The placement of the video that paid for it; null if it was free.</param>
    public virtual void OpenItem(string? placement)
    {
        isPreviewing = false;
        decorObject.OpenItem(placement);
        UpdateVisual(Status);
    }

    public void PreviewItem()
    {
        if (isPreviewing || Status == DecorObjectStatus.Locked) return;
        decorObject.PreviewItem();
        DecorEvents.PreviewOpen(this);
        SetGetButtonsActive(true);
        isPreviewing = true;
    }

    public void ClosePreview()
    {
        decorObject.ClosePreviewItem();
        // A button that still waited for a video would start it by itself at the next preview.
        adsGetButton.ResetButtonCondition();
        SetGetButtonsActive(false);
        isPreviewing = false;
    }

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        var root = incompleteRoot.Transform;
        if (!getButton.Transform.IsDescendantOf(root) || !adsGetButton.Transform.IsDescendantOf(root))
            report(nameof(incompleteRoot), "Both get buttons must lie below it, or finished and locked cells offer them.");
    }

    protected override void OnCreated()
    {
        getButton.Clicked += GetButton_OnClick;
        previewButton.Clicked += PreviewItem;
    }

    protected override void OnEnabled() => adsGetButton.OnRewardedVideoShown += AdsGetButton_OnRewardedVideoShown;

    protected override void OnDisabled()
    {
        adsGetButton.StopRewardRequest();
        isPreviewing = false;
        adsGetButton.OnRewardedVideoShown -= AdsGetButton_OnRewardedVideoShown;
    }

    void SetGetButtonsActive(bool isActive)
    {
        getButton.SceneObject.SetActive(isActive && isFreeDecor);
        adsGetButton.SceneObject.SetActive(isActive && !isFreeDecor);
        freeMark.SetActive(!isActive && isFreeDecor);
        videoMark.SetActive(!isActive && !isFreeDecor);
    }

    void GetButton_OnClick() => OpenItem(null);

    void AdsGetButton_OnRewardedVideoShown(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) OpenItem(RewardedButtonPlacement);
    }
}
