using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Trellis.Ioc;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A spin of the pack's wheel has begun, and its reward has been credited.</summary>
public sealed record RouletteOnSpinStart : IEvent;

/// <summary>The pack's prize wheel: one free spin in each period, and more for a video or a price. An item can be won once.</summary>
public class TesselRoulettePopup : UiPopup
{
    [Authored] public UiCurrencyHud uiCurrencyHud = null!;
    [Authored] public Transform rotateTransform = null!;
    [Authored] public Particles spinEffect = null!;
    [Authored] public RouletteData rouletteData = null!;
    [Authored] public SceneObject reloadTimer = null!;
    [Authored] public Label timeForNextRefreshText = null!, currencyCountForSpinText = null!;

    /// <summary>Unscaled seconds from the end of a single spin until the popup closes.</summary>
    [Authored] public float timeBeforeAutoHide = .5f;
    [Authored] public Button closeButton = null!, freeSpinButton = null!, currencySpinButton = null!;
    [Authored] public SingleRewardedVideoButton rewardedVideoButton = null!;
    [Authored] public CanvasGroup[] buttonsCanvasGroup = [];

    /// <summary>One for each slot of the settings.</summary>
    [Authored] public TesselRouletteElement[] elements = [];
    [Authored] public FactorAnimation buttonsBlendAnimation = new();
    [Authored] public SoundSettings spinSound = new(), screenEnterSound = new(), rewardGetSound = new(), flyingCollectSound = new();
    [Authored] public Image rouletteBodyImage = null!;
    [Authored] public Sprite rouletteBodyCommonSprite = null!, rouletteBodySingleSpinSprite = null!;

    /// <summary>The slots in the order of the segments; empty while the popup is hidden.</summary>
    protected List<RouletteRewardContainer> currentRewards = [];
    protected ITesselRouletteSettings settings = null!;

    readonly RouletteCountdown countdown = new();
    TesselRouletteElement? lastWinElement;
    bool isSingleSpinVariant, canUpdateTimer, isInIdle;

    RouletteSpin SpinPlayer => field ??= new(this);

    /// <summary>For the template: the animator that brings in the spin buttons.</summary>
    public void SetAnimator(Animator buttonsAnimator) => Animator = buttonsAnimator;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ITesselRouletteSettings)screenSettings!;
        isSingleSpinVariant = settings.IsSingleSpinVariant;
        rewardedVideoButton.Initialize(settings.Placement!);
        currencyCountForSpinText.Text = settings.PriceForCurrencySpin.ToString();
        spinEffect.Stop();
        screenEnterSound.Play();

        if (!isSingleSpinVariant) RouletteService.UpdateTimerStartTime(settings.RouletteUpdateInterval);
        if (isSingleSpinVariant || RouletteService.ShouldUpdateRewards) RefreshRouletteItems();
        else SetReward(GetRouletteRewards(refresh: false));
        RefreshSpinButtons();
        FadeButtons(isShown: true);

        rouletteBodyImage.Sprite = isSingleSpinVariant ? rouletteBodySingleSpinSprite : rouletteBodyCommonSprite;
        closeButton.SceneObject.SetActive(!isSingleSpinVariant);
        isInIdle = true;
        canUpdateTimer = !isSingleSpinVariant;
        SetUpdateTimer();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        closeButton.Clicked += CloseButton_OnClicked;
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoButtonShow;
        freeSpinButton.Clicked += FreeSpinButton_OnClicked;
        currencySpinButton.Clicked += CurrencySpinButton_OnClicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SpinPlayer.StopSound();
        closeButton.Clicked -= CloseButton_OnClicked;
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoButtonShow;
        freeSpinButton.Clicked -= FreeSpinButton_OnClicked;
        currencySpinButton.Clicked -= CurrencySpinButton_OnClicked;
    }

    protected override void OnFrame() => Update();

    /// <summary>Runs the countdown, and refills the wheel when the period is over and it stands still.</summary>
    protected virtual void Update()
    {
        if (!canUpdateTimer) return;
        countdown.Show(timeForNextRefreshText);
        if (!isInIdle || !countdown.IsOver) return;
        RefreshRouletteItems();
        RefreshSpinButtons();
        Animator?.SetTrigger("SpinRouletteChangeButtonsToFree");
    }

    protected virtual void SetReward(List<RouletteRewardContainer> containers)
    {
        currentRewards = RouletteSlots.Alternate(containers);
        foreach (var (element, slot) in elements.Zip(currentRewards)) element.Initialize(slot);
        SaveRewards();
        RefreshVisual();
    }

    protected virtual void RefreshVisual() => rouletteData.RefreshSegments(elements);

    /// <param name="isFree">Whether it uses up the free spin. One may have come while a video was playing.</param>
    protected virtual void Spin(bool isFree)
    {
        if (!isInIdle) return;
        isInIdle = false;
        FadeButtons(isShown: false);
        lastWinElement?.HideWinEffect();
        SpinPlayer.PlaySound(spinSound);
        flyingCollectSound.Play();

        var winner = rouletteData.GetRandomSpinReward(currentRewards.FindAll(static slot => slot.isActive));
        int segment = currentRewards.IndexOf(winner);
        lastWinElement = elements[segment];
        if (isFree && !isSingleSpinVariant) RouletteService.IsFreeSpinAvailable = false;
        Credit(winner);

        PlaySpinEffect(rouletteData.rotateDuration - RouletteSpin.EffectLead);
        PlaySpinAnimation(rouletteData.AngleForSegment(segment), rouletteData.rotateDuration).OnComplete(() =>
        {
            rewardGetSound.Play();
            lastWinElement.Transform.SiblingIndex = lastWinElement.Transform.Parent!.Children.Count - 1;
            lastWinElement.ShowWinEffect();
            this.CallAfter(RouletteSpin.RestTime, () => FinishSpin(winner, isFree));
            ApplyRewards(winner);
        });
    }

    protected virtual void SetButtonsInteractable(bool isInteractable)
    {
        // A button that is still waiting for a video must not start one during a spin.
        if (!isInteractable) rewardedVideoButton.ResetButtonCondition();
        rewardedVideoButton.SetInteractable(isInteractable);
        freeSpinButton.Interactable = isInteractable;
        currencySpinButton.Interactable = isInteractable;
        closeButton.Interactable = isInteractable;
    }

    protected virtual void RefreshSpinButtons()
    {
        bool isFree = RouletteService.IsFreeSpinAvailable || isSingleSpinVariant;
        freeSpinButton.SceneObject.SetActive(isFree);
        rewardedVideoButton.SceneObject.SetActive(!isFree);
        currencySpinButton.SceneObject.SetActive(!isFree);
        // "Free spin in" makes no sense beside the free spin.
        reloadTimer.SetActive(!isFree);
    }

    /// <summary>Presents the reward that the wheel has stopped at. It has been the player's since the spin began.</summary>
    protected virtual void ApplyRewards(RouletteRewardContainer container) =>
        uiCurrencyHud.Present(container.reward, lastWinElement!.IconPosition, () =>
        {
            bool isSpent = isSingleSpinVariant || !currentRewards.Exists(static slot => slot.isActive);
            if (container.reward.Type == RewardType.Content && isSpent && IsActive) Hide();
        });

    /// <summary>Turns the wheel to an absolute angle in degrees, past whole turns.</summary>
    protected virtual Tween PlaySpinAnimation(float angle, float duration) =>
        SpinPlayer.Rotate(rotateTransform, angle, duration, rouletteData.spinCurve);

    protected virtual void PlaySpinEffect(float duration) => SpinPlayer.PlayEffect(spinEffect, duration);

    protected virtual void Hide()
    {
        canUpdateTimer = false;
        Tweens.Kill(this);
        currentRewards = [];
        var onScreenHide = settings.OnScreenHide;
        CloseItself();
        onScreenHide?.Invoke();
    }

    /// <summary>Draws new items. Except for a single spin, this begins a new period with its free spin.</summary>
    protected virtual void RefreshRouletteItems()
    {
        if (!isSingleSpinVariant) RouletteService.BeginPeriod();
        SetUpdateTimer();
        SetReward(GetRouletteRewards(refresh: true));
    }

    protected virtual void SetUpdateTimer()
    {
        if (isSingleSpinVariant) countdown.Reset();
        else countdown.Start(this, settings.RouletteUpdateInterval);
    }

    protected virtual void CloseButton_OnClicked() => Hide();

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Spin(isFree: false);
    }

    protected virtual void FreeSpinButton_OnClicked() => Spin(isFree: true);

    protected virtual void CurrencySpinButton_OnClicked()
    {
        if (!isInIdle) return;
        if (settings.GetCurrency() < settings.PriceForCurrencySpin)
        {
            UiManager?.Show(UiPopupType.NotEnoughMoney, null, null);
            return;
        }
        settings.SpendCurrency(settings.PriceForCurrencySpin);
        Spin(isFree: false);
    }

    List<RouletteRewardContainer> GetRouletteRewards(bool refresh) =>
        isSingleSpinVariant ? RouletteSlots.GetSingleSpinRewards(settings) : RouletteSlots.GetRouletteRewards(settings, refresh);

    void SaveRewards()
    {
        if (!isSingleSpinVariant) RouletteSlots.SaveRewards(currentRewards);
    }

    void Credit(RouletteRewardContainer winner)
    {
        winner.MarkAsWon();
        SaveRewards();
        uiCurrencyHud.GrantUnseen(winner.reward, settings.OnRewardClaimed);
        EventDispatcher.Dispatch(new RouletteOnSpinStart());
    }

    void FinishSpin(RouletteRewardContainer winner, bool wasFreeSpin)
    {
        if (isSingleSpinVariant)
        {
            // An item's popup closes this one.
            if (winner.reward.Type == RewardType.Currency) this.CallAfter(timeBeforeAutoHide, Hide);
            return;
        }
        RefreshVisual();
        RefreshSpinButtons();
        FadeButtons(isShown: true);
        if (wasFreeSpin) Animator?.SetTrigger("ChangeSpinButton");
        isInIdle = true;
    }

    /// <summary>The buttons take input only once they have faded in.</summary>
    void FadeButtons(bool isShown)
    {
        SetButtonsInteractable(false);
        buttonsBlendAnimation.Play(alpha =>
        {
            foreach (var group in buttonsCanvasGroup) group.Alpha = alpha;
        }, this, isReversed: !isShown, isShown ? () => SetButtonsInteractable(isInIdle) : null);
    }
}
