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
    /// <summary>In seconds: how long before the wheel stops its glitter ends, and how long it then rests.</summary>
    const float EffectLead = 1, RestTime = 1;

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

    readonly ClockText clock = new();
    TesselRouletteElement? lastWinElement;
    IAudioSourceWrapper? spinSoundWrapper;
    Tween? updateTimer;
    bool isSingleSpinVariant, shouldUpdateRoulette, canUpdateTimer, isInIdle;

    /// <summary>The end of the period on the local clock, kept so that a frame need not read the preferences.</summary>
    DateTime refreshTime;

    /// <summary>For the template: the animator that brings in the spin buttons.</summary>
    public void SetAnimator(Animator buttonsAnimator) => Animator = buttonsAnimator;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ITesselRouletteSettings)screenSettings!;
        isSingleSpinVariant = settings.IsSingleSpinVariant;
        shouldUpdateRoulette = false;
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
        StopSpinSound();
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
        clock.Show(timeForNextRefreshText, (refreshTime - Time.Now).TotalSeconds);
        if (!isInIdle || !shouldUpdateRoulette) return;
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

    protected virtual void RefreshVisual()
    {
        foreach (var (index, element) in elements.Index())
        {
            element.RefreshVisual();
            element.SetBackColor(rouletteData.FindSegmentColor(index));
        }
    }

    protected virtual void Spin()
    {
        if (!isInIdle) return;
        isInIdle = false;
        bool isFreeSpin = RouletteService.IsFreeSpinAvailable;
        FadeButtons(isShown: false);
        lastWinElement?.HideWinEffect();
        PlaySpinSounds();

        var winner = rouletteData.GetRandomSpinReward(currentRewards.FindAll(static slot => slot.isActive));
        int segment = currentRewards.IndexOf(winner);
        lastWinElement = elements[segment];
        Credit(winner);

        PlaySpinEffect(rouletteData.rotateDuration - EffectLead);
        PlaySpinAnimation(rouletteData.AngleForSegment(segment), rouletteData.rotateDuration)
            .Call(() =>
            {
                rewardGetSound.Play();
                lastWinElement.Transform.SiblingIndex = lastWinElement.Transform.Parent!.Children.Count - 1;
                lastWinElement.ShowWinEffect();
                ApplyRewards(winner);
            })
            .Wait(RestTime).OnComplete(() => FinishSpin(winner, isFreeSpin));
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
    protected virtual Sequence PlaySpinAnimation(float angle, float duration) =>
        new Sequence().Append(rotateTransform.SpinTo(new(0, 0, angle), duration).Eased(rouletteData.spinCurve)).Unscaled().WithId(this);

    protected virtual void PlaySpinEffect(float duration)
    {
        spinEffect.Play();
        this.CallAfter(duration, () => spinEffect.Stop());
    }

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
        shouldUpdateRoulette = false;
        if (!isSingleSpinVariant)
        {
            RouletteService.RouletteStartTime = Time.Now;
            RouletteService.ShouldUpdateRewards = false;
        }
        SetUpdateTimer();
        SetReward(GetRouletteRewards(refresh: true));
    }

    protected virtual void SetUpdateTimer()
    {
        updateTimer?.Kill();
        if (isSingleSpinVariant) return;
        var timeLeft = RouletteService.TimeLeft(settings.RouletteUpdateInterval);
        // A start in the future, after the clock was set back, must not overflow the date.
        if (timeLeft > settings.RouletteUpdateInterval) timeLeft = settings.RouletteUpdateInterval;
        refreshTime = Time.Now + timeLeft;
        updateTimer = this.CallAfter((int)timeLeft.TotalSeconds, () => shouldUpdateRoulette = true);
    }

    protected virtual void CloseButton_OnClicked() => Hide();

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Spin();
    }

    protected virtual void FreeSpinButton_OnClicked() => Spin();

    protected virtual void CurrencySpinButton_OnClicked()
    {
        if (!isInIdle) return;
        if (settings.GetCurrency() < settings.PriceForCurrencySpin)
        {
            UiManager?.Show(UiPopupType.NotEnoughMoney, null, null);
            return;
        }
        settings.SpendCurrency(settings.PriceForCurrencySpin);
        Spin();
    }

    List<RouletteRewardContainer> GetRouletteRewards(bool refresh) =>
        isSingleSpinVariant ? RouletteSlots.GetSingleSpinRewards(settings) : RouletteSlots.GetRouletteRewards(settings, refresh);

    void SaveRewards()
    {
        if (!isSingleSpinVariant) RouletteSlots.SaveRewards(currentRewards);
    }

    void Credit(RouletteRewardContainer winner)
    {
        if (!isSingleSpinVariant) RouletteService.IsFreeSpinAvailable = false;
        winner.isActive = winner.reward.Type == RewardType.Currency;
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

    void PlaySpinSounds()
    {
        StopSpinSound();
        spinSoundWrapper = spinSound.PlayBy(Services.SoundManager, ended =>
        {
            if (ended == spinSoundWrapper) spinSoundWrapper = null;
        });
        flyingCollectSound.Play();
    }

    void StopSpinSound()
    {
        if (spinSoundWrapper != null) Services.SoundManager?.Stop(spinSoundWrapper);
        spinSoundWrapper = null;
    }
}
