using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One page of the room builder. It goes from closed to open to complete, spends the hammers and hands out the rewards.</summary>
public class BuilderRoom : Component, IRewardClaim
{
    const float FillSeconds = .3f;

    [Authored] public RectTransform bodyRectTransform = null!;

    /// <summary>For subclasses that play an effect when the room opens.</summary>
    [Authored] public Transform? bottomGateFxRoot;
    [Authored] public List<UiUpgradableObject> upgradableObjects = [];
    [Authored] public List<UiSkinObject> skinObjects = [];
    [Authored] public Image progressFillImage = null!;

    /// <summary>The material of <see cref="glassImage"/>; null for a plain tint.</summary>
    [Authored] public Material? alphaGradient;
    [Authored] public Image glassImage = null!;
    [Authored] public Animator mainAnimator = null!;
    [Authored] public Label roomNameLabel = null!;

    RoomAnimationHandler roomAnimationHandler = null!;
    int roomIndex;
    RealtimeTimer? refreshTimer;

    /// <summary>Whether this view shows the room open. The save may be ahead of it; see <see cref="ShouldHardScroll"/>.</summary>
    bool wasOpened;
    IBuilderService builderService = null!;
    IBuilderScreenSettings builderScreenSettings = null!;

    public event Action? OnCompleted;

    /// <summary>Raised when the opening animation starts.</summary>
    public event Action? OnOpened;

    public virtual event Action<Reward?, Transform, Action?>? OnRewardClaimed;

    /// <summary>Plays the opening animation when the pager next stops on this room.</summary>
    public bool ShouldHardScroll { get; set; }

    public bool IsOpen => Data.WasRoomOpened(roomIndex);

    public bool WasCompleted => Data.WasRoomCompleted(roomIndex);

    /// <summary>From 0 to 1.</summary>
    public float RoomProgress => Data.RoomProgress(roomIndex);

    public bool IsCompleted => WasCompleted || RoomProgress >= 1;

    /// <summary>The room's music; null for a room without settings.</summary>
    public SoundData? Sound => RoomSettings?.sound;

    BuilderDataHolder Data => builderService.Statistics.Data;

    BuilderRoomData? RoomSettings => builderService.Settings.Rooms.GetData(roomIndex);

    public virtual void Initialize(int index, int canvasOrder, UiBuilderSwipe swipe, IBuilderScreenSettings builderScreenSettings)
    {
        this.builderScreenSettings = builderScreenSettings;
        builderService = BuilderService.Registered;
        bodyRectTransform.Pivot = Anchors.Center;
        bodyRectTransform.At(Anchors.Center, 0, 0);
        roomIndex = index;
        refreshTimer = builderService.PassiveRewards.GetRefreshTimer(index);
        ShouldHardScroll = false;

        Data.FillContainedObjects(index, upgradableObjects.ConvertAll(static upgradable => upgradable.ObjectKey));

        // Changed settings, or a damaged record, can finish a room without a last upgrade.
        if (IsCompleted && !WasCompleted) Data.CompleteRoom(index);
        foreach (var upgradable in upgradableObjects)
        {
            upgradable.Initialize(index, swipe, canvasOrder);
            upgradable.OnCompleted += Object_OnCompleted;
            upgradable.OnUpdateRequested += Data_OnTriedUpgrade;
        }
        if (IsCompleted) refreshTimer?.Initialize();
        foreach (var skin in skinObjects) skin.Initialize(IsCompleted, swipe);

        glassImage.Material = alphaGradient;
        wasOpened = IsOpen;
        roomAnimationHandler = new RoomAnimationHandler(mainAnimator);
        roomNameLabel.Text = RoomSettings?.roomName is { Length: > 0 } name ? name : "Not found room name.";
        FillRoomProgress(RoomProgress, RoomProgress, isImmediately: true);
        RefreshVisual();
    }

    /// <summary>The income timer keeps running.</summary>
    public virtual void Deinitialize()
    {
        foreach (var upgradable in upgradableObjects)
        {
            upgradable.Deinitialize();
            upgradable.OnCompleted -= Object_OnCompleted;
            upgradable.OnUpdateRequested -= Data_OnTriedUpgrade;
        }
        foreach (var skin in skinObjects) skin.Deinitialize();
        Tweens.Kill(this);
    }

    public virtual void MarkTutorialMenuEnter()
    {
        string key = builderService.Settings.Visual.TutorialObjectKey;
        if (upgradableObjects.Find(upgradable => upgradable.ObjectKey == key) is { } target) target.StartTutorialFinger();
        else CustomDebug.Log($"Missing object for tutorial. With key: {key}");
    }

    /// <summary>Restarts the period of the room's income.</summary>
    public virtual void ClaimPassiveReward() => builderService.PassiveRewards.ClaimRewardForRoom(roomIndex);

    /// <summary>Opens the room in the save, and saves. The view follows with <see cref="PlayOpenRoomAnimation"/>.</summary>
    public virtual void OpenRoom() => Data.OpenRoom(roomIndex);

    public virtual void PlayOpenRoomAnimation()
    {
        if (wasOpened) return;
        wasOpened = true;
        roomAnimationHandler.PlayOpenRoomAnimation();
        foreach (var upgradable in upgradableObjects) upgradable.PlayShowAnimation();
        OnOpened?.Invoke();
    }

    public virtual void RefreshVisual()
    {
        foreach (var skin in skinObjects) skin.Refresh(IsCompleted);
        if (!IsOpen)
        {
            foreach (var upgradable in upgradableObjects) upgradable.SetDisabledState();
            return;
        }
        roomAnimationHandler.SetOpenedState();
        if (IsCompleted) roomAnimationHandler.SetCompletedState();
    }

    /// <summary>Collects the objects and skins below, for the builder of a template.</summary>
    public void FillData()
    {
        upgradableObjects = GetComponentsInChildren<UiUpgradableObject>(includeInactive: true);
        skinObjects = GetComponentsInChildren<UiSkinObject>(includeInactive: true);
    }

    /// <summary>Tweens the bar between two shares, or with <paramref name="isImmediately"/> sets it to <paramref name="from"/>.</summary>
    protected virtual void FillRoomProgress(float from, float to, bool isImmediately)
    {
        Tweens.Complete(this);
        if (isImmediately) progressFillImage.Fill = from;
        else Tween.Value(from, to, FillSeconds, share => progressFillImage.Fill = share).WithId(this);
    }

    protected virtual void Data_OnTriedUpgrade(UiUpgradableObject sender)
    {
        var upgrades = builderService.Upgrades;
        if (builderService.Currency.TrySpend(upgrades.UpgradesCurrencyType, upgrades.GetOneUpgradeCost(sender.ObjectKey)))
        {
            float from = RoomProgress;
            sender.UpgradeObject();
            FillRoomProgress(from, RoomProgress, isImmediately: false);
            builderService.Effects.PlayAt(EffectKeys.FxGUICottageHammerUse, sender.ButtonTransform);

            // This also saves the upgrade.
            OpenRoom();
        }
        else
        {
            sender.PlayShakeAnimation();
            BuilderViews.ShowNotEnoughMoney();
        }
        foreach (var upgradable in upgradableObjects) upgradable.FinishTutorialFinger();
    }

    protected virtual void Object_OnCompleted(UiUpgradableObject sender)
    {
        OnRewardClaimed?.Invoke(builderService.Rewards.GetObjectCompleteReward(sender.ObjectKey), sender.Transform, null);
        if (!IsCompleted)
        {
            RefreshVisual();
            return;
        }
        Data.CompleteRoom(roomIndex);
        refreshTimer?.Initialize();
        var reward = builderService.Rewards.GetRoomCompleteReward(
            roomIndex, builderScreenSettings.ShouldSkipReservedReward, builderScreenSettings.ShouldReserveReward);
        OnRewardClaimed?.Invoke(reward, Transform, ShowCompletion);
        foreach (var upgradable in upgradableObjects) upgradable.ApplyCompletedState();
        OnCompleted?.Invoke();
    }

    void ShowCompletion()
    {
        // The reward's popup may outlast the screen.
        if (!IsActive) return;
        roomAnimationHandler.PlayCompleteRoomAnimation();
        RefreshVisual();
    }
}
