using System.Collections;
using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// The screen of the room builder, "Builder2D". It wires rooms, pager, offers and income, grants every reward, and chooses the room
/// to show. It needs <see cref="IBuilderScreenSettings"/> and an initialised <see cref="IBuilderService"/> in the locator.
/// </summary>
public class UiBuilderScreen : UiScreen
{
    public const string BounceTriggerName = "Bounce";

    /// <summary>Above the screen's own sorting order.</summary>
    const int TrailSortingOrder = 60;
    const float TrailHideSeconds = 1;

    [Authored] public UiCurrencyHud uiCurrencyHud = null!;
    [Authored] public Button? closeButton;
    [Authored] public BuilderProposeButton proposeButton = null!;
    [Authored] public BuilderRewardProposal rewardProposal = null!;

    /// <summary>By room index.</summary>
    [Authored] public List<BuilderRoom> builderRooms = [];
    [Authored] public UiBuilderSwipe uiBuilderSwipe = null!;
    [Authored] public ProposalAnimationHandler proposalAnimationHandler = null!;

    IBuilderScreenSettings screenSettings = null!;
    Routine? expandRoutine;
    IUiManager uiManager = null!;
    IBuilderService builderService = null!;

    /// <summary>Between <see cref="OnShow"/> and <see cref="OnHidden"/>.</summary>
    bool isWired;

    protected IBuilderPassiveRewards BuilderPassiveRewards { get; private set; } = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        this.screenSettings = (IBuilderScreenSettings?)screenSettings ?? throw new ArgumentNullException(nameof(screenSettings));
        builderService = BuilderService.Registered;
        BuilderPassiveRewards = builderService.PassiveRewards;
        uiManager = Services.GetRequiredService<IUiManager>();
        PendingRewards.SettleAll();
        uiCurrencyHud.SetupExcludedTypes([.. this.screenSettings.ExcludedCurrencyTypes ?? []]);
        uiCurrencyHud.UpdateAllCurrencies();
    }

    /// <summary>Collects the rooms below, for the builder of a template.</summary>
    public void FillRooms() => builderRooms = GetComponentsInChildren<BuilderRoom>(includeInactive: true);

    protected override void OnShow()
    {
        base.OnShow();
        isWired = true;
        proposeButton.Initialize(screenSettings);
        proposeButton.OnRewardClaimed += ProposalButton_OnRewardClaimed;

        rewardProposal.Initialize();
        rewardProposal.OnRewardClaimed += RewardProposal_OnRewardClaimed;
        rewardProposal.OnClaimStarted += RewardProposal_OnClaimStarted;
        rewardProposal.OnClaimEnded += RewardProposal_OnClaimEnded;

        foreach (var (index, room) in builderRooms.Index())
        {
            room.Initialize(index, SortingOrder, uiBuilderSwipe, screenSettings);
            room.OnOpened += RefreshProposal;
            room.OnRewardClaimed += UiMansion_OnShouldReceiveReward;
            room.OnCompleted += Room_OnCompleted;
        }
        proposalAnimationHandler.Initialize(builderRooms, uiBuilderSwipe, [proposeButton], rewardProposal);
        OpenDueRooms();

        FitPagesToWindow();
        uiBuilderSwipe.rectTransform.RectChanged += FitPagesToWindow;
        closeButton?.Clicked += CloseButton_OnClick;
        uiBuilderSwipe.Initialize(builderRooms);
        PostShowAction();
    }

    protected override void OnHidden()
    {
        if (isWired) Unwire();
        PendingRewards.SettleAll();
        base.OnHidden();
    }

    protected override void OnDestroyed()
    {
        // Destroyed while shown: its timers and its music would run on.
        if (isWired)
        {
            rewardProposal.Deinitialize();
            proposeButton.Deinitialize();
            proposalAnimationHandler.Deinitialize();
            PendingRewards.SettleAll();
        }
        base.OnDestroyed();
    }

    protected virtual void PostShowAction()
    {
        switch (screenSettings.EnterType)
        {
            case BuilderEnterType.Unlock:
                PerformHardEnter();
                break;
            case BuilderEnterType.FreeLook:
                TryFindForceRoom(out int room, isStart: true);
                ScrollToRoom(room);
                break;
            case BuilderEnterType.Tutorial:
                builderRooms[0].MarkTutorialMenuEnter();
                ScrollToRoom(0);
                break;
            default:
                // No glide will end and bring them in.
                proposalAnimationHandler.EnableProposals();
                break;
        }
    }

    protected virtual void VisitAllRooms(Action<BuilderRoom> callback) => builderRooms.ForEach(callback);

    /// <summary>Finds the first room that is closed, unfinished, or full of income; otherwise the last one.</summary>
    /// <returns>Whether to go there: always at the start, later only once the current room's income has been collected.</returns>
    protected virtual bool TryFindForceRoom(out int roomForScroll, bool isStart)
    {
        roomForScroll = 0;
        while (roomForScroll < builderRooms.Count - 1 && !NeedsAttention(roomForScroll)) roomForScroll++;
        int current = uiBuilderSwipe.CurrentScreen;
        return isStart || BuilderPassiveRewards.GetRefreshTimer(current) is { IsRunning: true } && roomForScroll != current;
    }

    protected virtual void ScrollToRoom(int index)
    {
        uiBuilderSwipe.TriggerDragBegin();
        uiBuilderSwipe.GoToScreen(index);
    }

    /// <summary>At the end of the frame, when the canvas has its size, lets the pages overlap so that the rooms meet.</summary>
    /// <param name="elementsWidth">The extent of a room along the paging axis, in canvas units.</param>
    protected virtual void PlaySetupSpacingContentCoroutine(float elementsWidth)
    {
        expandRoutine?.Stop();
        if (IsActive) expandRoutine = StartRoutine(SetupSpacing());

        IEnumerator SetupSpacing()
        {
            yield return Wait.FrameEnd;
            float page = uiBuilderSwipe.rectTransform.Size[(int)uiBuilderSwipe.swipeType];
            uiBuilderSwipe.Spacing = elementsWidth - page - 2 * screenSettings.ShowDeltaWidth;
        }
    }

    protected virtual void PerformHardEnter()
    {
        int room = builderService.Proposal.UnlockRoomIndex();
        string objectKey = builderService.Proposal.UnlockObject();
        ScrollToRoom(room);
        uiCurrencyHud.PlayCurrencyAnimation(builderService.Upgrades.UpgradesCurrencyType, BounceTriggerName);
        if (objectKey != "") builderService.Statistics.Data.MarkObjectHardEnter(room, objectKey);
    }

    /// <summary>Grants a reward: currency when its flight reaches the bar, an item when its popup hides.</summary>
    /// <param name="reward">Null grants nothing.</param>
    /// <param name="rewardRoot">Where a flight starts.</param>
    /// <param name="onClaimed">Always called, at once if there is nothing to show.</param>
    protected virtual void OnRewardClaimed(Reward? reward, Transform rewardRoot, Action? onClaimed)
    {
        if (reward == null)
        {
            onClaimed?.Invoke();
            return;
        }
        var pending = PendingRewards.Add(reward);
        Action credit = () => PendingRewards.Settle(pending);
        if (reward.Type == RewardType.Content) PresentItem(reward, credit + onClaimed);
        else FlyCurrency(reward, rewardRoot, onClaimed + credit);
        screenSettings.OnRewardClaimed?.Invoke(reward);
    }

    protected virtual void UiMansion_OnShouldReceiveReward(Reward? reward, Transform rewardRoot, Action? onClaimed) =>
        OnRewardClaimed(reward, rewardRoot, onClaimed);

    protected virtual void RewardProposal_OnRewardClaimed(Reward? reward, Transform rewardRoot, Action? onClaimed) =>
        OnRewardClaimed(reward, rewardRoot, onClaimed);

    protected virtual void ProposalButton_OnRewardClaimed(Reward? reward, Transform rewardRoot, Action? onClaimed) =>
        OnRewardClaimed(reward, rewardRoot, onClaimed);

    protected virtual void RewardProposal_OnClaimStarted(int roomIndex) => builderRooms.ElementAtOrDefault(roomIndex)?.ClaimPassiveReward();

    protected virtual void RewardProposal_OnClaimEnded(int roomIndex)
    {
        if (roomIndex >= 0 && roomIndex < builderRooms.Count) MoveOnIfDue();
    }

    protected virtual void CloseButton_OnClick() => uiManager.Hide(ItemType.screenType!, null, null);

    protected virtual void RefreshProposal() => proposalAnimationHandler.SelectProposals();

    protected virtual void Room_OnCompleted()
    {
        if (builderRooms.Find(static room => !room.IsOpen) is { } next)
        {
            next.OpenRoom();
            next.ShouldHardScroll = true;
        }
        MoveOnIfDue();
    }

    /// <summary>Opens the first room, and any that follows complete ones, as after an update that adds rooms.</summary>
    void OpenDueRooms()
    {
        foreach (var room in builderRooms)
        {
            if (!room.IsOpen)
            {
                room.OpenRoom();
                room.PlayOpenRoomAnimation();
                if (room.IsCompleted) room.RefreshVisual();
            }
            if (!room.IsCompleted) return;
        }
    }

    void FitPagesToWindow() => PlaySetupSpacingContentCoroutine(CottageTemplate.Storey);

    bool NeedsAttention(int index) => !builderRooms[index].IsOpen || !builderRooms[index].IsCompleted
        || BuilderPassiveRewards.GetRefreshTimer(index) is { IsRunning: false };

    void MoveOnIfDue()
    {
        if (TryFindForceRoom(out int room, isStart: false)) ScrollToRoom(room);
    }

    void PresentItem(Reward reward, Action onHidden)
    {
        // The state event comes however the popup is closed; the settings' own callback only for its button.
        var events = new ScreenStateEvents();
        events.OnHide += onHidden;
        var settings = new PopupUnlockSettings { Reward = reward };
        if (uiManager.PopupManager.Show<UiPopup>(UiPopupType.NewItemUnlock, settings, events) == null) onHidden();
    }

    void FlyCurrency(Reward reward, Transform from, Action onArrived)
    {
        if (uiCurrencyHud.FindCurrencyRootTransform(reward.Id) is not { SceneObject.ActiveSelf: true })
        {
            onArrived();
            return;
        }
        uiCurrencyHud.PlayCurrencyTrailFx(reward.Id, from.Position, onArrived, TrailHideSeconds, new TrailData
        {
            trailLayer = SceneObject.Layer,
            trailSortingLayer = Canvas.SortingLayer,
            trailSortingOrder = SortingOrder + TrailSortingOrder,
        });
    }

    void Unwire()
    {
        isWired = false;
        uiBuilderSwipe.Deinitialize();
        uiBuilderSwipe.rectTransform.RectChanged -= FitPagesToWindow;

        proposeButton.Deinitialize();
        proposeButton.OnRewardClaimed -= ProposalButton_OnRewardClaimed;

        rewardProposal.Deinitialize();
        rewardProposal.OnRewardClaimed -= RewardProposal_OnRewardClaimed;
        rewardProposal.OnClaimStarted -= RewardProposal_OnClaimStarted;
        rewardProposal.OnClaimEnded -= RewardProposal_OnClaimEnded;

        VisitAllRooms(room =>
        {
            room.Deinitialize();
            room.OnOpened -= RefreshProposal;
            room.OnRewardClaimed -= UiMansion_OnShouldReceiveReward;
            room.OnCompleted -= Room_OnCompleted;
        });
        proposalAnimationHandler.Deinitialize();
        expandRoutine?.Stop();
        closeButton?.Clicked -= CloseButton_OnClick;
    }
}
