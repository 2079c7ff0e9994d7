/*
 * Runs the wheel from opening to closing. Initialize either starts a new period or shows the saved
 * slots, then sets the countdown that Update polls on each frame. A button or a finished video
 * leads to Spin, which draws the winner, saves and grants it, and only then turns the wheel; the
 * popup and FinishSpin follow once it stops. The flag isInIdle ties these together: while it is
 * false, new spins, the close button and the refill are held back. Slots and segments are matched
 * by index, so currentRewards must keep the order of elements.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>The prize wheel: one free spin in each period, and more for videos. Items can be won once, currency again and again.</summary>
public class RouletteScreen : UiScreen
{
    [Authored] public Transform rotateTransform = null!;
    [Authored] public Particles spinEffect = null!;
    [Authored] public RouletteData rouletteData = null!;
    [Authored] public MoneyWidget moneyWidget = null!;
    [Authored] public SceneObject reloadTimer = null!;
    [Authored] public Label timeForNextRefreshText = null!;
    [Authored] public Button closeButton = null!, freeSpinButton = null!;
    [Authored] public SingleRewardedVideoButton rewardedVideoButton = null!;
    [Authored] public List<RouletteElement> elements = [];
    [Authored] public SoundSettings spinSound = new(), screenEnterSound = new(), rewardGetSound = new(), flyingCollectSound = new();

    /// <summary>The slots in the order of the segments; empty while the screen is hidden.</summary>
    protected List<RouletteRewardContainer> currentRewards = [];
    protected IRouletteSettings settings = null!;

    readonly RouletteCountdown countdown = new();
    /// <summary>
    /// Kept after the spin so that the next one can stop its effect; null until the first spin.
    /// </summary>
    RouletteElement? lastWinElement;
    bool canUpdateTimer, isInIdle, isSingleSpinVariant;

    /// <summary>
    /// Created on first use, because a field initializer can't pass this.
    /// </summary>
    RouletteSpin SpinPlayer => field ??= new(this);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IRouletteSettings)screenSettings!;
        isSingleSpinVariant = settings.IsSingleSpinVariant;
        rewardedVideoButton.Initialize(settings.Placement!);
        spinEffect.Stop();
        moneyWidget.Initialize(settings.GetCurrency());
        screenEnterSound.PlayBy(Services.SoundManager);

        RouletteService.UpdateTimerStartTime(settings.RouletteUpdateInterval);
        if (RouletteService.ShouldUpdateRewards) RefreshRouletteItems();
        else
        {
            RefreshSpinButtons();
            SetReward(RouletteSlots.GetRouletteRewards(settings, refresh: false));
        }
        // Set at each Initialize, since Hide can kill the pending FinishSpin that would have set
        // it.
        isInIdle = true;
        canUpdateTimer = !isSingleSpinVariant;
        SetUpdateTimer();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        closeButton.Clicked += CloseButton_OnClicked;
        freeSpinButton.Clicked += FreeSpinButton_OnClicked;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void OnFrame() => Update();

    /// <summary>Runs the countdown, and refills the wheel when the period is over and it stands still.</summary>
    protected virtual void Update()
    {
        if (!canUpdateTimer) return;
        // A period that ends in mid-spin leaves IsOver true, so the refill comes on a frame after
        // FinishSpin. The refill restarts the countdown, which clears IsOver and keeps it to one
        // refill per period.
        if (isInIdle && countdown.IsOver) RefreshRouletteItems();
        countdown.Show(timeForNextRefreshText);
    }

    protected virtual void SetReward(List<RouletteRewardContainer> containers)
    {
        currentRewards = RouletteSlots.Alternate(containers);
        // Zip stops at the shorter list, so surplus segments keep what they had and surplus slots
        // get no segment.
        foreach (var (element, slot) in elements.Zip(currentRewards)) element.Initialize(slot);
        RouletteSlots.SaveRewards(currentRewards);
        RefreshVisual();
    }

    protected virtual void RefreshVisual() => rouletteData.RefreshSegments(elements);

    /// <param name="isFree">Whether it uses up the free spin. One may have come while a video was playing.</param>
    protected virtual void Spin(bool isFree)
    {
        if (!isInIdle) return;
        // Cleared before anything else, so a second click or video result during the turn does
        // nothing.
        isInIdle = false;
        // A video that was awaited when the free spin came would start unasked as soon as its button is back.
        rewardedVideoButton.ResetButtonCondition();
        HideSpinButtons();
        lastWinElement?.HideWinEffect();
        SpinPlayer.PlaySound(spinSound);
        flyingCollectSound.PlayBy(Services.SoundManager);

        // The winner is settled before the wheel moves; the animation only leads to it. DrawWinner
        // must also read SpinsCount before it is raised below.
        var winner = DrawWinner();
        // The slot class has no equality of its own, so this finds the very object drawn, even
        // beside another slot with the same reward.
        int segment = currentRewards.IndexOf(winner);
        lastWinElement = elements[segment];
        if (isFree) RouletteService.IsFreeSpinAvailable = false;
        RouletteService.SpinsCount++;
        Credit(winner);

        PlaySpinEffect(rouletteData.rotateDuration - RouletteSpin.EffectLead);
        // With 45 degrees a segment and 3 additional rounds, segment 2 gives 45 * 2.5 + 1080 =
        // 1192.5 degrees.
        PlaySpinAnimation(rouletteData.AngleForSegment(segment), rouletteData.rotateDuration).OnComplete(() =>
        {
            rewardGetSound.PlayBy(Services.SoundManager);
            lastWinElement.ShowWinEffect();
            ApplyRewards(winner);
            this.CallAfter(RouletteSpin.RestTime, FinishSpin);
        });
    }

    protected virtual void HideSpinButtons()
    {
        freeSpinButton.SceneObject.SetActive(false);
        rewardedVideoButton.SceneObject.SetActive(false);
        reloadTimer.SetActive(!isSingleSpinVariant);
    }

    protected virtual void RefreshSpinButtons()
    {
        bool isFree = RouletteService.IsFreeSpinAvailable || isSingleSpinVariant;
        freeSpinButton.SceneObject.SetActive(isFree);
        rewardedVideoButton.SceneObject.SetActive(!isFree);
        reloadTimer.SetActive(!isFree);
    }

    /// <summary>Presents the reward that the wheel has stopped at. It has been the player's since the spin began.</summary>
    protected virtual void ApplyRewards(RouletteRewardContainer container) => CreatePopupUnlock(new()
    {
        Reward = container.reward,
        OnScreenHide = () =>
        {
            // The wheel may close while the popup is open, as after a single spin. Its slots are
            // then empty, and without this check the last line would call Hide a second time.
            if (!IsActive) return;
            if (container.reward.Type == RewardType.Currency) moneyWidget.SetValueWithBounce(settings.GetCurrency());
            // Currency slots stay active after a win, so this closes only a wheel that has none
            // and whose items are all won.
            if (!currentRewards.Exists(static slot => slot.isActive)) Hide();
        },
    });

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>Turns the wheel to an absolute angle in degrees, past whole turns.</summary>
    protected virtual Tween PlaySpinAnimation(float angle, float duration) =>
        SpinPlayer.Rotate(rotateTransform, angle, duration, rouletteData.spinCurve);

    protected virtual void PlaySpinEffect(float duration) => SpinPlayer.PlayEffect(spinEffect, duration);

    protected virtual void Hide()
    {
        // Stops Update from refilling a wheel that is closing. Killing the tweens then drops the
        // countdown and a pending FinishSpin.
        canUpdateTimer = false;
        Tweens.Kill(this);
        currentRewards = [];
        CloseItself();
        settings.OnScreenHide?.Invoke();
    }

    /// <summary>Begins a new period now: new items and a free spin.</summary>
    protected virtual void RefreshRouletteItems()
    {
        // Comes first, because the timer and the buttons below depend on the new period and its
        // free spin.
        RouletteService.BeginPeriod();
        SetUpdateTimer();
        RefreshSpinButtons();
        SetReward(RouletteSlots.GetRouletteRewards(settings, refresh: true));
        // Runs after SetReward, since the indices must refer to the alternated order in
        // currentRewards.
        if (settings is { IsRewardOrderReserved: true, GetRewardOrder: { } orderOf })
            RouletteService.SpinsOrder = orderOf(currentRewards.ConvertAll(static slot => slot.reward));
    }

    protected virtual void SetUpdateTimer()
    {
        // "Free spin in" makes no sense beside the free spin.
        reloadTimer.SetActive(!isSingleSpinVariant && !RouletteService.IsFreeSpinAvailable);
        if (isSingleSpinVariant) countdown.Reset();
        else countdown.Start(this, settings.RouletteUpdateInterval);
    }

    protected virtual void CloseButton_OnClicked()
    {
        if (isInIdle) Hide();
    }

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Spin(isFree: false);
    }

    protected virtual void FreeSpinButton_OnClicked() => Spin(isFree: true);

    RouletteRewardContainer DrawWinner()
    {
        // Slots beyond the last segment are left out, so Spin can always index elements with the
        // winner. Claimed items are left out too; if nothing remains, the weighted draw throws.
        var candidates = currentRewards.Take(elements.Count).Where(static slot => slot.isActive).ToList();
        var order = settings.IsRewardOrderReserved ? RouletteService.SpinsOrder : [];
        int spin = RouletteService.SpinsCount;
        // With the order 2, 0, 1 and SpinsCount 1, slot 0 is reserved. A count past the end of the
        // order reserves nothing.
        var reserved = spin >= 0 && spin < order.Count ? currentRewards.ElementAtOrDefault(order[spin]) : null;
        // A reserved item that is already claimed is not among the candidates, so the draw falls
        // back to the weights.
        return candidates.Find(slot => slot.reward == reserved?.reward) ?? rouletteData.GetRandomSpinReward(candidates);
    }

    void Credit(RouletteRewardContainer winner)
    {
        // Marked before saving, so that the saved wheel already holds the item as claimed. The
        // segment keeps its available look until FinishSpin, which hides the result while the
        // wheel turns.
        winner.MarkAsWon();
        RouletteSlots.SaveRewards(currentRewards);
        winner.reward.Grant(settings.OnRewardClaimed);
    }

    void FinishSpin()
    {
        if (isSingleSpinVariant) Hide();
        else
        {
            // Shows the won item as claimed, now that the wheel rests.
            RefreshVisual();
            RefreshSpinButtons();
        }
        isInIdle = true;
    }
}
