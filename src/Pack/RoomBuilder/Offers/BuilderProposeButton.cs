/*
 * Offers the upgrade currency for a price or for a video, and raises OnRewardClaimed for whichever
 * succeeds. Initialize reads the offers from the registered BuilderService, writes the labels,
 * subscribes to the two buttons and sets up the cooldown. A click on the price button spends first
 * and then claims, while a watched video starts the cooldown and then claims. The cooldown lives
 * in refreshTimer, from which RefreshVisual and RefreshTimerText derive what is shown.
 * Deinitialize has to follow, to detach the handlers and end the timer and the looped tween.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The two offers of the upgrade currency: for a price, and for a video. It takes the price; the screen credits.</summary>
public abstract class BuilderProposeButton : Component, IRewardClaim
{
    const float TimerTextSeconds = 1;

    static readonly UsualUiTimerTimeConverter timeConverter = new();

    [Authored] public SceneObject rootObject = null!;
    [Authored] public Label currencyPriceText = null!;
    [Authored] public Button currencyButton = null!;
    [Authored] public UiCurrencyData spendCurrencyRewardData = new();
    [Authored] public SingleRewardedVideoButton rewardedVideoButton = null!;

    /// <summary>For subclasses.</summary>
    [Authored] public SceneObject? enabledRewardedVideoObject;
    [Authored] public UiCurrencyData rewardedVideoCurrencyData = new();

    /// <summary>Shown in place of the video's button during the cooldown.</summary>
    [Authored] public SceneObject disabledVideoRewardObject = null!;
    [Authored] public Label timerText = null!;

    protected IBuilderScreenSettings builderScreenSettings = null!;

    RealtimeTimer refreshTimer = null!;
    IBuilderCurrency builderCurrency = null!;
    IEffectService effectService = null!;
    IBuilderProposal builderProposal = null!;

    /// <summary>
    /// Carries the reward, the place its flight starts from and an optional follow-up action, which
    /// both offers leave null. The price is already spent when this is raised, so a listener that
    /// credits the reward must be attached before the buttons can be used.
    /// </summary>
    public virtual event Action<Reward?, Transform, Action?>? OnRewardClaimed;

    /// <summary>Seconds, for subclasses that animate. The countdown is refreshed once a second regardless.</summary>
    protected virtual float VisualUpdateRate => .01f;

    /// <summary>Names the preferences of its cooldown.</summary>
    protected abstract string ProposalId { get; }

    /// <summary>
    /// Reads through builderProposal, so it works only after Initialize has set that field.
    /// </summary>
    IRewardedVideoProposal VideoOffer => builderProposal.RewardedVideoProposal;

    /// <summary>
    /// Switches only the root object. The handlers, the cooldown and the looped tween stay until
    /// Deinitialize.
    /// </summary>
    public virtual void SetEnabled(bool isEnabled) => rootObject.SetActive(isEnabled);

    /// <summary>
    /// Call it once for each Deinitialize; a second call in a row would attach the handlers twice,
    /// and one click would then pay twice.
    /// </summary>
    public virtual void Initialize(IBuilderScreenSettings builderScreenSettings)
    {
        var service = BuilderService.Registered;
        this.builderScreenSettings = builderScreenSettings;
        builderCurrency = service.Currency;
        effectService = service.Effects;
        builderProposal = service.Proposal;

        spendCurrencyRewardData.text.Text = GainText(builderProposal.CurrencyButtonProposal.RewardForCurrency);
        currencyPriceText.Text = FloatExtension.ToShortFormat(builderProposal.CurrencyButtonProposal.PriceAmount);
        rewardedVideoCurrencyData.text.Text = GainText(VideoOffer.CurrencyRewardForVideo);

        rewardedVideoButton.Initialize(VideoOffer.RewardedVideoPlacement);
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoButtonShow;

        // ProposalId is appended to the shared key, so that offers with different ids keep
        // separate cooldowns.
        refreshTimer = new RealtimeTimer(BuilderPrefsKeys.ProposalButtonTimerKey + ProposalId, service.TimeValidator, isUtcOffset: true);
        refreshTimer.RestartIfUnreachable(VideoOffer.TimerCooldown);
        // Brings the video's button back when the cooldown ends. The looped tween below could not
        // do it, as it rewrites only the text.
        refreshTimer.SetTimeOverCallback(RefreshVisual);
        refreshTimer.Initialize();

        RefreshVisual();
        currencyButton.Clicked += CurrencyButton_OnClick;
        // The tween carries this component as its id, by which Deinitialize finds and kills it.
        new Sequence().Wait(TimerTextSeconds).Looped().OnLoop(RefreshTimerText).WithId(this);
    }

    public virtual void Deinitialize()
    {
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoButtonShow;
        currencyButton.Clicked -= CurrencyButton_OnClick;
        refreshTimer.Deinitialize();
        Tweens.Kill(this);
    }

    protected virtual void RefreshVisual()
    {
        // One flag drives both objects in opposite directions, so the video's button and its
        // replacement are not shown together.
        bool isCoolingDown = refreshTimer.IsRunning;
        rewardedVideoButton.SceneObject.SetActive(!isCoolingDown);
        disabledVideoRewardObject.SetActive(isCoolingDown);
        RefreshTimerText();
    }

    /// <summary>Only success pays. The video's button itself waits for an ad, or tells of a missing network.</summary>
    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        effectService.PlayAt(EffectKeys.FxGUICottageGetHammersClick, rewardedVideoButton.Transform);
        if (result != AdActionResultType.Success) return;
        // The timer has to start before RefreshVisual, which reads IsRunning to choose between the
        // button and the countdown.
        refreshTimer.Start(VideoOffer.TimerCooldown);
        OnRewardClaimed?.Invoke(VideoOffer.CurrencyRewardForVideo, rewardedVideoCurrencyData.iconTransform, null);
        RefreshVisual();
    }

    protected virtual void CurrencyButton_OnClick()
    {
        var offer = builderProposal.CurrencyButtonProposal;
        // The spending is itself the check: if it fails, nothing is claimed and the player is
        // told. With the initial values of CurrencyButtonProposal, 60 of the hard currency buy 10
        // hammers.
        if (!builderCurrency.TrySpend(offer.PriceCurrencyType, offer.PriceAmount))
        {
            BuilderViews.ShowNotEnoughMoney();
            return;
        }
        OnRewardClaimed?.Invoke(offer.RewardForCurrency, spendCurrencyRewardData.iconTransform, null);
        effectService.PlayAt(EffectKeys.FxGUICottageGetHammersClick, currencyButton.Transform);
    }

    /// <summary>
    /// Puts a plus sign before the short format, so an amount of 10 reads +10.
    /// </summary>
    static string GainText(Reward reward) => "+" + reward.Amount.ToShortFormat(isThreeDigits: false);

    void RefreshTimerText() => timerText.Text = refreshTimer.ConvertTime(timeConverter);
}

public sealed class HammerBuilderProposeButton : BuilderProposeButton
{
    protected override string ProposalId => ProposalButtonKeys.HammerProposal;
}

public static class ProposalButtonKeys
{
    /// <summary>
    /// Part of the key under which the cooldown is saved; with another value, a cooldown already
    /// saved would no longer be found.
    /// </summary>
    public const string HammerProposal = "hammer_proposal";
}

/// <summary>The amount and the icon of an offer's goods.</summary>
[Authored]
public class UiCurrencyData
{
    public string currencyType = "";
    public SceneObject? rootObject;
    public Label text = null!;

    /// <summary>Where the goods start their flight.</summary>
    public Transform iconTransform = null!;
}
