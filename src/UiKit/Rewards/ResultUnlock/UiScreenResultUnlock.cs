using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit.Builder;

namespace Modules.UiKit;

/// <summary>
/// The result screen of a won level, in two parts: the coins, which a video multiplies, and the stars, which fly into the next
/// target. The callbacks of its settings do the crediting. Durations are unscaled seconds.
/// </summary>
public class UiScreenResultUnlock : UiScreen
{
    /// <summary>What the stars are for.</summary>
    public enum StarsRewardType
    {
        None = 0,

        /// <summary>The price of the builder's next item, which is paid in the builder.</summary>
        Builder = 1,

        /// <summary>A prize that is given here, before the next target begins.</summary>
        Content = 2,
    }

    /// <summary>The sprites of a target: filled, and empty behind it.</summary>
    public sealed class RewardImageSettings
    {
        public Sprite? rewardImage, rewardBackImage;
    }

    /// <summary>The slot of one star.</summary>
    [Authored]
    public sealed class LevelCompleteStar
    {
        public Graphic back = null!;
        public Image icon = null!;
        public Particles? particle;
    }

    const int BonusStars = 3;

    /// <summary>How long the coins label counts up after a video.</summary>
    const float CountingTime = .4f;

    // ---- stars ----
    [Authored] public SceneObject starsRoot = null!;
    [Authored] public List<LevelCompleteStar> stars = [];
    [Authored] public Curve starsScaleCurve = Curve.Smooth;
    [Authored] public float starsAnimationDuration = .3f;

    /// <summary>The delay between two stars.</summary>
    [Authored] public float starsAnimationTimeOffset = .1f;

    /// <summary>Flies small stars from a slot or a button into the target.</summary>
    [Authored] public CoinsFlightController starsFlightController = null!;

    // ---- buttons ----
    [Authored] public CompositeRewardedVideoButton coinsRewardedButton = null!, starsRewardedButton = null!;
    [Authored] public SceneObject coinsRewardedButtonObject = null!, starsRewardedButtonObject = null!;
    [Authored] public CanvasGroup coinsRewardButtonGroup = null!, starsRewardButtonGroup = null!;
    [Authored] public float buttonShowHideDelay = .2f;
    [Authored] public Label moneyRewardMultiplierLabel = null!;
    [Authored] public Button starsContinueButton = null!, builderButton = null!;

    /// <summary>Whether the buttons show the bonus amounts instead of the multiplier.</summary>
    [Authored] public bool showValuesOnButtons;
    [Authored] public Label? starsRewardedCount, starsFreeCount, coinsFreeCount;

    // ---- target ----
    [Authored] public SceneObject starsRewardRoot = null!;

    /// <summary>Pulses when a star arrives.</summary>
    [Authored] public RectTransform shapeImageTransform = null!;

    /// <summary>Its fill shows the progress.</summary>
    [Authored] public Image rewardImage = null!;
    [Authored] public Image rewardBackImage = null!;
    [Authored] public Label starsCountLabel = null!;
    [Authored] public Curve receiveCurve = Curve.Smooth;
    [Authored] public float receiveScale = 1.15f, receiveDuration = .6f;

    /// <summary>Whether the label counts on above the target.</summary>
    [Authored] public bool canOverChargeProgress;
    [Authored] public Sprite? hammerFrontImage, hammerBackImage;

    /// <summary>Shown for a target without sprites.</summary>
    [Authored] public Sprite? errorSpriteBack, errorSpriteFront;

    // ---- effects ----
    [Authored] public List<Particles> startParticles = [];
    [Authored] public Particles? rewardParticle, fireworks;
    [Authored] public List<SoundSettings> starSounds = [];
    [Authored] public SoundSettings confettiDropSound = new();

    // ---- coins ----
    [Authored] public MoneyWidget moneyWidget = null!;
    [Authored] public SceneObject moneyRewardComponent = null!;
    [Authored] public Label moneyRewardLabel = null!;

    // ---- delays ----
    [Authored] public float starsAppearanceDelay = 1.5f, unlockPopupDelay = 1, screenHideDelay = 1, screenSwitchDelay = 1;

    IResultUnlockSettings customSettings = null!;
    RewardImageSettings rewardImageSettings = new();
    int starsReward, coinsReward;
    bool isStarsRewardActive, canSwitchStars, wasStarsGot, areCoinsPaid;

    ResultStars StarsRow => field ??= new(this);
    ResultTarget Target => field ??= new(this);
    static ISoundManager? Sounds => Services.SoundManager;
    bool IsBuilderTarget => customSettings.StarsRewardType == StarsRewardType.Builder;
    bool IsStarsFirst => customSettings.FirstShowStarsReward;

    /// <summary>Whether the target itself leads on: to the builder, or to its prize.</summary>
    bool IsTargetLeadingOn => IsBuilderTarget ? Target.IsReached : !canSwitchStars;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        customSettings = (IResultUnlockSettings)screenSettings!;
        canSwitchStars = true;
        wasStarsGot = false;
        areCoinsPaid = false;
        starsReward = customSettings.StarsReward;
        coinsReward = customSettings.CoinsReward;
        Target.Stars = customSettings.CurrentStarsCount;
        Target.Price = customSettings.CurrentShapeStarsCount;
        rewardImageSettings = customSettings.RewardImageSettings ?? new();
        InitializeButtons();
        SetStarsRewardAvailability();
        if (!IsStarsFirst) PrepareCoinsFirst();
        ShowTarget();
        SwitchScreenComponents(IsStarsFirst);
        StarsRow.Hide();
        foreach (var effect in startParticles)
        {
            effect.Clear();
            effect.Play();
            confettiDropSound.PlayBy(Sounds);
        }
        // Credited before any animation, so that leaving early loses nothing.
        customSettings.OnGetStars?.Invoke(starsReward);
        this.CallAfter(starsAppearanceDelay, SetStars);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        starsContinueButton.Clicked += StarsRewardedButton_OnSkipButtonClick;
        builderButton.Clicked += BuilderButton_OnClick;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        coinsRewardedButton.OnSkipButtonClick += CoinsRewardedButton_OnSkipButtonClick;
        coinsRewardedButton.OnRewardedVideoButtonShow += CoinsRewardedButton_OnRewardButtonClick;
        starsRewardedButton.OnSkipButtonClick += StarsRewardedButton_OnSkipButtonClick;
        starsRewardedButton.OnRewardedVideoButtonShow += StarsRewardedButton_OnRewardButtonClick;
        moneyWidget.OnFlightEnd += MoneyWidget_OnFlightEnd;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        coinsRewardedButton.OnSkipButtonClick -= CoinsRewardedButton_OnSkipButtonClick;
        coinsRewardedButton.OnRewardedVideoButtonShow -= CoinsRewardedButton_OnRewardButtonClick;
        starsRewardedButton.OnSkipButtonClick -= StarsRewardedButton_OnSkipButtonClick;
        starsRewardedButton.OnRewardedVideoButtonShow -= StarsRewardedButton_OnRewardButtonClick;
        moneyWidget.OnFlightEnd -= MoneyWidget_OnFlightEnd;
    }

    protected virtual void Hide()
    {
        CloseItself();
        customSettings.OnHide?.Invoke();
    }

    protected virtual void SwitchScreenComponents(bool isStarsPart)
    {
        var kind = customSettings.StarsRewardType;
        if (!IsStarsFirst && isStarsPart && (kind == StarsRewardType.None || Target.Price <= 0))
        {
            Hide();
            return;
        }
        starsRoot.SetActive(true);
        shapeImageTransform.SceneObject.SetActive(isStarsPart);
        if (!isStarsPart)
        {
            builderButton.SceneObject.SetActive(false);
            starsRewardedButtonObject.SetActive(false);
            starsContinueButton.SceneObject.SetActive(false);
        }
        else if (IsBuilderTarget && Target.Stars + starsReward >= Target.Price)
        {
            builderButton.SceneObject.SetActive(true);
            starsRewardedButtonObject.SetActive(false);
        }
        else
        {
            starsRewardedButtonObject.SetActive(isStarsRewardActive);
            starsContinueButton.SceneObject.SetActive(!isStarsRewardActive);
        }
        moneyRewardComponent.SetActive(!isStarsPart);
        coinsRewardedButtonObject.SetActive(!isStarsPart);
        if (isStarsPart && !IsStarsFirst) StarsProgress();
    }

    // ---- stars ----

    /// <summary>The stars of the level appear one by one, and after them the buttons.</summary>
    protected virtual void SetStars()
    {
        fireworks?.Play();
        StarsRow.Hide();
        var appearing = StarsRow.Appear(starsReward, OnStarAppeared);
        (IsStarsFirst ? starsRewardedButton : coinsRewardedButton).SetInteractable(true);
        appearing.OnComplete(() => Fade(IsStarsFirst ? starsRewardButtonGroup : coinsRewardButtonGroup, isIn: true));
    }

    /// <summary>Copies of the stars fly into the target.</summary>
    protected virtual void StarsProgress()
    {
        SetVisible(starsRewardButtonGroup, false);
        starsRoot.Transform.SiblingIndex = starsRoot.Transform.Parent!.Children.Count - 1;
        StarsRow.FlyTo(rewardImage.Rect.WorldCenter, starsReward, OnStarArrived);
        this.CallAfter(StarsRow.StartTimeOf(starsReward + BonusStars), () => Fade(starsRewardButtonGroup, isIn: true)
            .OnComplete(() => starsRewardedButton.SetInteractable(!IsTargetLeadingOn)));
    }

    /// <summary>Called when a star has finished scaling in.</summary>
    protected virtual void OnStarAppeared(int starIndex)
    {
        if (IsStarsFirst) UpdateProgress(starIndex);
        else PlayStarsEffect(starIndex);
    }

    /// <summary>Called when the copy of a star has reached the target.</summary>
    protected virtual void OnStarArrived(int starIndex) => UpdateProgress(starIndex);

    protected virtual void UpdateProgress(int starIndex)
    {
        PlayStarsEffect(starIndex);
        if (isStarsRewardActive) starsFlightController.ProcessCoinsAnimation(stars[starIndex].icon.Transform, () => FillRewardProgress(1));
        else FillRewardProgress(1);
    }

    protected virtual void PlayStarsEffect(int starIndex)
    {
        if (starIndex < starSounds.Count) starSounds[starIndex].PlayBy(Sounds);
        if (starIndex >= 0 && starIndex < stars.Count) Restart(stars[starIndex].particle);
    }

    protected virtual void FillRewardProgress(int starsCount)
    {
        bool isWithin = Target.Fill(starsCount);
        if (!Target.IsReached) return;
        // Also above the price: the player may have left before the prize of an earlier level was given.
        if (customSettings.StarsRewardType == StarsRewardType.Content && Target.Price > 0 && canSwitchStars) GiveRewardToUser();
        if (!isWithin || !IsBuilderTarget) return;
        builderButton.SceneObject.SetActive(true);
        starsRewardedButtonObject.SetActive(false);
        starsContinueButton.SceneObject.SetActive(false);
    }

    /// <summary>Presents the prize of a reached content target, and takes the stars for it; then the next target begins.</summary>
    protected virtual void GiveRewardToUser()
    {
        canSwitchStars = false;
        Restart(rewardParticle);
        confettiDropSound.PlayBy(Sounds);
        this.CallAfter(unlockPopupDelay, () =>
        {
            var icon = rewardImage.Sprite != null ? rewardImage.Sprite : errorSpriteFront;
            UiManager?.Show(UiPopupType.Unlock, new PopupUnlockSettings
            {
                Reward = Reward.CreateCurrencyReward(coinsReward, icon, "", ""),
                OnScreenHide = BeginNextTarget,
            }, null);
        });
    }

    protected virtual void SetRewardImage(Sprite? rewardSprite, Sprite? rewardBackSprite)
    {
        rewardImage.Sprite = rewardSprite ?? errorSpriteFront;
        rewardBackImage.Sprite = rewardBackSprite ?? errorSpriteBack;
    }

    protected virtual void StartBonusStarsAnimation() =>
        starsFlightController.ProcessCoinsAnimation(starsRewardedButton.Transform, () => FillRewardProgress(1));

    protected virtual void SetStarsRewardAvailability()
    {
        isStarsRewardActive = Target.Price > 0
            && (Target.Stars + starsReward < Target.Price || customSettings.NextShapeStarsCount() > 0);
        starsRewardRoot.SetActive(isStarsRewardActive);
        // Once a visit, and not again for the next target.
        starsRewardedButtonObject.SetActive(isStarsRewardActive && !wasStarsGot);
        starsContinueButton.SceneObject.SetActive(!isStarsRewardActive);
    }

    // ---- buttons ----

    // For a subclass that shows the interstitials around the screen itself; here the flow state does.
    protected virtual void ResultOpenAd_OnShow(AdActionResultType result) { }

    protected virtual void ResultHideAd_OnShow(AdActionResultType result) { }

    protected virtual void CoinsRewardedButton_OnRewardButtonClick(
        RewardedVideoShowingAdsState adsState, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success) return;
        float before = coinsReward;
        coinsReward *= customSettings.CoinsRewardMultiplier;
        Tween.Value(before, coinsReward, CountingTime, coins => moneyRewardLabel.Text = ((int)coins).ToString()).Unscaled().WithId(this);
        CoinsRewardedButton_OnSkipButtonClick();
    }

    protected virtual void CoinsRewardedButton_OnSkipButtonClick()
    {
        coinsRewardedButton.SetInteractable(false);
        PayCoins();
        Restart(rewardParticle);
        moneyWidget.CreateVisualMoney(moneyRewardComponent.Transform);
        if (IsStarsFirst) this.CallAfter(screenHideDelay, Hide);
        else this.CallAfter(screenSwitchDelay, SwitchCoinsToStars);
    }

    protected virtual void StarsRewardedButton_OnRewardButtonClick(
        RewardedVideoShowingAdsState adsState, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success) return;
        wasStarsGot = true;
        starsRewardedButtonObject.SetActive(false);
        customSettings.OnGetStars?.Invoke(BonusStars);
        for (int i = 0; i < BonusStars; i++) this.CallAfter(starsAnimationTimeOffset * i, StartBonusStarsAnimation);
        this.CallAfter(starsAnimationTimeOffset * (BonusStars + 1),
            () => starsContinueButton.SceneObject.SetActive(!IsTargetLeadingOn));
    }

    protected virtual void StarsRewardedButton_OnSkipButtonClick()
    {
        wasStarsGot = true;
        LeaveStarsPart();
    }

    protected virtual void BuilderButton_OnClick()
    {
        PayCoins();         // with the stars first, this button leaves before the coins part
        Hide();
    }

    protected virtual void MoneyWidget_OnFlightEnd() => moneyWidget.SetValueWithBounce(customSettings.GetCurrency());

    protected virtual void SwitchCoinsToStars()
    {
        starsRewardedButton.SetInteractable(false);
        SwitchScreenComponents(true);
        Fade(coinsRewardButtonGroup, isIn: false).OnComplete(() => Fade(starsRewardButtonGroup, isIn: true));
    }

    /// <summary>Does nothing before the stars part was answered, or while the prize of a target is pending.</summary>
    protected virtual void SwitchStarsToCoins()
    {
        if (!canSwitchStars || !wasStarsGot) return;
        coinsRewardedButton.SetInteractable(true);
        moneyRewardLabel.Text = coinsReward.ToString();
        SwitchScreenComponents(false);
        Fade(starsRewardButtonGroup, isIn: false).OnComplete(() => Fade(coinsRewardButtonGroup, isIn: true));
    }

    // ---- helpers ----

    void InitializeButtons()
    {
        SetVisible(coinsRewardButtonGroup, false);
        SetVisible(starsRewardButtonGroup, false);
        builderButton.SceneObject.SetActive(false);
        coinsRewardedButton.SetInteractable(false);
        starsRewardedButton.SetInteractable(false);
        moneyWidget.Initialize(customSettings.GetCurrency());
        coinsRewardedButton.Initialize(RewardedVideoPlacements.ResultCoins);
        starsRewardedButton.Initialize(RewardedVideoPlacements.ResultStars);

        int multiplier = customSettings.CoinsRewardMultiplier;
        moneyRewardMultiplierLabel.Text = showValuesOnButtons ? $"+{coinsReward * (multiplier - 1)}" : $"x{multiplier}";
        if (!showValuesOnButtons) return;
        if (coinsFreeCount != null) coinsFreeCount.Text = moneyRewardMultiplierLabel.Text;
        if (starsRewardedCount != null) starsRewardedCount.Text = $"+{BonusStars}";
        if (starsFreeCount != null) starsFreeCount.Text = $"+{BonusStars}";
    }

    void PayCoins()
    {
        if (areCoinsPaid) return;
        areCoinsPaid = true;
        customSettings.OnGetCoins?.Invoke(coinsReward);
    }

    void PrepareCoinsFirst()
    {
        moneyRewardLabel.Text = coinsReward.ToString();
        if (!IsBuilderTarget || !customSettings.FillBuilderRewardSettings) return;
        rewardImageSettings = new() { rewardImage = hammerFrontImage, rewardBackImage = hammerBackImage };
        Target.Price = BuilderService.Service?.UnlockService.GetNextUnlockPrice() ?? -1;
    }

    void ShowTarget()
    {
        Target.Show();
        if (customSettings.StarsRewardType != StarsRewardType.None)
            SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
    }

    /// <summary>A transparent group must not take clicks.</summary>
    static void SetVisible(CanvasGroup group, bool isVisible)
    {
        group.Alpha = isVisible ? 1 : 0;
        group.BlocksTouches = isVisible;
    }

    Tween Fade(CanvasGroup group, bool isIn)
    {
        group.BlocksTouches = isIn;
        return group.FadeTo(isIn ? 1 : 0, buttonShowHideDelay).Unscaled().WithId(this);
    }

    static void Restart(Particles? effect)
    {
        effect?.Stop();
        effect?.Play();
    }

    void BeginNextTarget()
    {
        // Both in one frame, or who ends the game in between loses the prize.
        Target.Stars -= Target.Price;
        customSettings.OnGetStars?.Invoke(-Target.Price);
        customSettings.OnRewardComplete?.Invoke();
        rewardImageSettings = customSettings.NextRewardImageSettings();
        SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
        Target.Price = customSettings.NextShapeStarsCount();
        SetStarsRewardAvailability();
        canSwitchStars = true;
        FillRewardProgress(0);
        LeaveStarsPart();
    }

    void LeaveStarsPart()
    {
        if (IsStarsFirst) SwitchStarsToCoins();
        else if (canSwitchStars) Hide();            // hiding would cancel the prize of a target that has just been reached
    }
}
