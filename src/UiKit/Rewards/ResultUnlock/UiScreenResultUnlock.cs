using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit.Builder;

namespace Modules.UiKit;

/// <summary>
/// The end of a won level, in two parts: the coins, which a video multiplies, and the stars, which fly into the next target.
/// It credits nothing by itself; its settings do.
/// </summary>
public partial class UiScreenResultUnlock : UiScreen
{
    /// <summary>What the stars are for.</summary>
    public enum StarsRewardType
    {
        None = 0,

        /// <summary>The next thing to build. It is bought there, not here.</summary>
        Builder = 1,

        /// <summary>A prize that is given here, before the next target begins.</summary>
        Content = 2,
    }

    /// <summary>The pictures of a target: full and empty.</summary>
    public sealed class RewardImageSettings
    {
        public Sprite? rewardImage, rewardBackImage;
    }

    /// <summary>A place for a star.</summary>
    [Authored]
    public sealed class LevelCompleteStar
    {
        public Graphic back = null!;
        public Image icon = null!;
        public Particles? particle;
    }

    const int BonusStars = 3;

    /// <summary>Of a star that reaches the target.</summary>
    const float ArrivingScale = .4f;

    // ---- stars ----
    [Authored] public SceneObject starsRoot = null!;
    [Authored] public List<LevelCompleteStar> stars = [];
    [Authored] public Curve starsScaleCurve = Curve.Smooth;
    [Authored] public float starsAnimationDuration = .3f;

    /// <summary>From star to star.</summary>
    [Authored] public float starsAnimationTimeOffset = .1f;

    /// <summary>Takes stars from a place into the target.</summary>
    [Authored] public CoinsFlightController starsFlightController = null!;

    // ---- buttons ----
    [Authored] public CompositeRewardedVideoButton coinsRewardedButton = null!, starsRewardedButton = null!;
    [Authored] public SceneObject coinsRewardedButtonObject = null!, starsRewardedButtonObject = null!;
    [Authored] public CanvasGroup coinsRewardButtonGroup = null!, starsRewardButtonGroup = null!;
    [Authored] public float buttonShowHideDelay = .2f;
    [Authored] public Label moneyRewardMultiplierLabel = null!;
    [Authored] public Button starsContinueButton = null!, builderButton = null!;

    /// <summary>The buttons name amounts instead of the factor.</summary>
    [Authored] public bool showValuesOnButtons;
    [Authored] public Label? starsRewardedCount, starsFreeCount, coinsFreeCount;

    // ---- target ----
    [Authored] public SceneObject starsRewardRoot = null!;

    /// <summary>Hops when a star arrives.</summary>
    [Authored] public RectTransform shapeImageTransform = null!;

    /// <summary>It fills as stars arrive.</summary>
    [Authored] public Image rewardImage = null!;
    [Authored] public Image rewardBackImage = null!;
    [Authored] public Label starsCountLabel = null!;
    [Authored] public Curve receiveCurve = Curve.Smooth;
    [Authored] public float receiveScale = 1.15f, receiveDuration = .6f;

    /// <summary>Goes on counting above the target.</summary>
    [Authored] public bool canOverChargeProgress;
    [Authored] public Sprite? hammerFrontImage, hammerBackImage;

    /// <summary>Where a target has no picture.</summary>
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

    // ---- seconds, in real time ----
    [Authored] public float starsAppearanceDelay = 1.5f, unlockPopupDelay = 1, screenHideDelay = 1, screenSwitchDelay = 1;

    readonly List<SceneObject> flyingStars = [];
    IResultUnlockSettings customSettings = null!;
    RewardImageSettings rewardImageSettings = new();
    int starsReward, starsToUnlock, coinsReward, currentStarsCount;
    bool isStarsRewardActive, canSwitchStars, wasStarsGot;

    static ISoundManager? Sounds => Services.SoundManager;
    bool IsBuilderTarget => customSettings.StarsRewardType == StarsRewardType.Builder;
    bool IsStarsFirst => customSettings.FirstShowStarsReward;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        customSettings = (IResultUnlockSettings)screenSettings!;
        canSwitchStars = true;
        wasStarsGot = false;
        starsReward = customSettings.StarsReward;
        coinsReward = customSettings.CoinsReward;
        currentStarsCount = customSettings.CurrentStarsCount;
        starsToUnlock = customSettings.CurrentShapeStarsCount;
        rewardImageSettings = customSettings.RewardImageSettings ?? new();
        InitializeButtons();
        SetStarsRewardAvailability();
        if (!IsStarsFirst) PrepareCoinsFirst();
        ShowTarget();
        SwitchScreenComponents(IsStarsFirst);
        HideStars();
        foreach (var effect in startParticles)
        {
            effect.Clear();
            effect.Play();
            confettiDropSound.PlayBy(Sounds);
        }
        // They are the player's, however soon he leaves.
        customSettings.OnGetStars?.Invoke(starsReward);
        this.CallAfter(starsAppearanceDelay, SetStars);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        coinsRewardedButton.OnSkipButtonClick += CoinsRewardedButton_OnSkipButtonClick;
        coinsRewardedButton.OnRewardedVideoButtonShow += CoinsRewardedButton_OnRewardButtonClick;
        starsRewardedButton.OnSkipButtonClick += StarsRewardedButton_OnSkipButtonClick;
        starsRewardedButton.OnRewardedVideoButtonShow += StarsRewardedButton_OnRewardButtonClick;
        starsContinueButton.Clicked += StarsRewardedButton_OnSkipButtonClick;
        builderButton.Clicked += BuilderButton_OnClick;
        moneyWidget.OnFlightEnd += MoneyWidget_OnFlightEnd;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        coinsRewardedButton.OnSkipButtonClick -= CoinsRewardedButton_OnSkipButtonClick;
        coinsRewardedButton.OnRewardedVideoButtonShow -= CoinsRewardedButton_OnRewardButtonClick;
        starsRewardedButton.OnSkipButtonClick -= StarsRewardedButton_OnSkipButtonClick;
        starsRewardedButton.OnRewardedVideoButtonShow -= StarsRewardedButton_OnRewardButtonClick;
        starsContinueButton.Clicked -= StarsRewardedButton_OnSkipButtonClick;
        builderButton.Clicked -= BuilderButton_OnClick;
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
        if (!IsStarsFirst && isStarsPart && (kind == StarsRewardType.None || starsToUnlock <= 0))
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
        else if (IsBuilderTarget && currentStarsCount + starsReward >= starsToUnlock)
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

    /// <summary>In real time, until the screen goes.</summary>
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

        int factor = customSettings.CoinsRewardMultiplier;
        moneyRewardMultiplierLabel.Text = showValuesOnButtons ? $"+{coinsReward * (factor - 1)}" : $"x{factor}";
        if (!showValuesOnButtons) return;
        if (coinsFreeCount != null) coinsFreeCount.Text = moneyRewardMultiplierLabel.Text;
        if (starsRewardedCount != null) starsRewardedCount.Text = $"+{BonusStars}";
        if (starsFreeCount != null) starsFreeCount.Text = $"+{BonusStars}";
    }

    void PrepareCoinsFirst()
    {
        moneyRewardLabel.Text = coinsReward.ToString();
        if (!IsBuilderTarget || !customSettings.FillBuilderRewardSettings) return;
        rewardImageSettings = new() { rewardImage = hammerFrontImage, rewardBackImage = hammerBackImage };
        starsToUnlock = BuilderService.Service?.UnlockService.GetNextUnlockPrice() ?? -1;
    }

    void ShowTarget()
    {
        rewardImage.Fill = FillOf(currentStarsCount);
        if (customSettings.StarsRewardType != StarsRewardType.None)
            SetRewardImage(rewardImageSettings.rewardImage, rewardImageSettings.rewardBackImage);
        starsCountLabel.Text = $"{currentStarsCount}/{starsToUnlock}";
    }

    float FillOf(int count) => starsToUnlock > 0 ? Math.Clamp((float)count / starsToUnlock, 0, 1) : 0;

    /// <summary>What can't be seen takes no touches.</summary>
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
}
