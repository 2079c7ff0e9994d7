/*
 * Adds a second step to the rating popup: after rating, the player can claim a reward. Initialize
 * fills the texts, registers the effects and schedules the mascot. RateButton_OnClick either
 * closes the popup or switches it to the reward, whose button runs RewardCallback. Every close
 * that starts in the popup goes through ClosePopup, which undoes what Initialize set going.
 */
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.General;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>The rating popup that offers a reward after the player has rated.</summary>
public class RateUsRewardedPopup : RateUsPopup
{
    const string DefaultMessage = "DefaultMessage", SwitchToRewardAnimatorKey = "SwitchToReward", StarPressedAnimatorKey = "StarPressed";

    [Authored] public Data commonData = new();
    [Authored] public Animator mainAnimator = null!;

    /// <summary>
    /// Starts as an empty object and is replaced in Initialize, which rejects null, so the handlers
    /// can read it without a check.
    /// </summary>
    RateUsRewardedPopupSettings settings = new();

    /// <summary>Opens it without a reward and with the default texts.</summary>
    public static new bool Show() => Show(new RateUsRewardedPopupSettings());

    /// <summary>False if the player was asked before, or if there is no page to rate the game on.</summary>
    public static bool Show(RateUsRewardedPopupSettings settings) => ShowOnce(UiPopupType.RateUsRewarded, settings);

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        // Comes before the base call, so null settings throw before anything is set up.
        settings = (RateUsRewardedPopupSettings?)screenSettings ?? throw new ArgumentNullException(nameof(screenSettings));
        base.Initialize(screenSettings, stateEvents);
        // Here and below, null brings the literal text "DefaultMessage", while an empty string
        // leaves the label empty.
        commonData.descriptionText.Text = settings.Description ?? DefaultMessage;
        commonData.thanksText.Text = settings.ThankYou ?? DefaultMessage;
        commonData.loaderButton?.SetActive(false);
        commonData.receiveRewardButton.SceneObject.SetActive(false);
        commonData.rewardRoot.SetActive(settings.IsRewardAvailable);
        foreach (var text in commonData.rewardFormatTexts) text.Text = settings.RewardText ?? DefaultMessage;
        // The effects must be registered before the next line creates the idle one, which is
        // looked up by prefix and name.
        EffectManager.Instance.Initialize(commonData.assetHandler.Get());
        commonData.fxRateIdle.CreateAndPlayEffect(commonData.assetHandler.keysPrefix);
        PlayAppearAnimation(commonData.animationDelay);
    }

    /// <summary>Plays the flash; called by an event of the popup's animation.</summary>
    public void PlayRatedFxs() => EffectManager.Instance.PlaySystemOnce(
        $"{commonData.assetHandler.keysPrefix}_{RateUsEffectKeys.FxGUIRateUsFlash}", default, Quaternion.Identity,
        commonData.fxRateFlashRoot, TransformMode.Local);

    /// <summary>An event that the popup's show animation may send; there is nothing to do then.</summary>
    public void ShowState_OnShowEnd() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        commonData.receiveRewardButton.Clicked += ReceiveRewardButton_OnClick;
    }

    /// <summary>
    /// Doesn't call the base method, which would close the popup in every case; here it must stay
    /// open while there is a reward to claim.
    /// </summary>
    protected override void RateButton_OnClick()
    {
        mainAnimator.SetTrigger(StarPressedAnimatorKey);
        // Fewer than four stars only store that the game was rated; four or five also open the
        // store page. Either way the reward follows, if there is one.
        Rate();
        if (!settings.IsRewardAvailable)
        {
            ClosePopup();
            return;
        }
        // Hides the active and the inactive rate button alike, since the claim button takes their
        // place.
        rateStateButton.DisableAll();
        mainAnimator.SetTrigger(SwitchToRewardAnimatorKey);
        commonData.descriptionText.Text = settings.FeedbackText ?? DefaultMessage;
        commonData.receiveRewardButton.SceneObject.SetActive(true);
    }

    protected override void ClosePopup()
    {
        // If the popup closes before the mascot's delay is over, the pending call would still play
        // it. InstanceIfExist may be null, and then there is nothing to cancel.
        Scheduler.InstanceIfExist?.UnscheduleAllMethodForTarget(this);
        commonData.fxRateIdle.StopEffect();
        EffectManager.Instance.ClearByPrefix(commonData.assetHandler.keysPrefix);
        // HideCallback runs before the base method closes the popup and raises OnExit.
        settings.HideCallback?.Invoke();
        base.ClosePopup();
    }

    void ReceiveRewardButton_OnClick()
    {
        // The only place that runs RewardCallback, and it comes before HideCallback. Leaving by
        // the close button runs HideCallback alone.
        settings.RewardCallback?.Invoke();
        ClosePopup();
    }

    void PlayAppearAnimation(float delay)
    {
        var mascot = commonData.sequenceAnimationData.skeletonGraphic.SceneObject;
        // Hidden at once, or the mascot would stand there during the delay and then start to
        // appear.
        mascot.SetActive(false);
        // The delay runs on unscaled time, like the mascot's own animation, so both work while the
        // game is paused.
        Scheduler.Instance.CallMethodWithDelay(this, () =>
        {
            mascot.SetActive(true);
            new SpineAnimationSequencePlayer().Play(commonData.sequenceAnimationData);
        }, delay, isNeedUnscaledDeltaTime: true);
    }

    [Authored]
    public sealed class Data
    {
        public SceneObject rewardRoot = null!;
        public Label[] rewardFormatTexts = [];
        public Button receiveRewardButton = null!;
        public Label thanksText = null!;
        public Label descriptionText = null!;
        public Transform fxRateFlashRoot = null!;
        public IdleEffect fxRateIdle = new();
        public SceneObject? loaderButton;

        // For subclasses; the popup itself reads neither.
        public SceneObject? ratedRoot;
        public float loaderButtonShowDuration;

        /// <summary>The mascot, which appears <see cref="animationDelay"/> seconds after the popup.</summary>
        public SpineAnimationSequencePlayer.Data sequenceAnimationData = new();
        public float animationDelay;
        public RateUsRewardedAssetHandler assetHandler = null!;
    }
}
