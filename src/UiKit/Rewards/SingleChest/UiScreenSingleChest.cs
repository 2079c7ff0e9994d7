/*
 * Draws one gift at each Initialize and offers it for a video. A successful video credits the gift
 * first and only then plays the opening, which leads through Burst to either the screen's own
 * panel or the unlock popup. Both of these end in ClaimButton_OnClick, which hides the screen.
 * Skipping the video goes straight to HideScreen. The isReceived flag is shared by these paths: it
 * keeps the credit to one per showing and tells OnScreenHide how the showing ended.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>One closed chest and the gift in it. A video opens it, or the player leaves without the gift.</summary>
public class UiScreenSingleChest : UiScreen
{
    public enum State { None = 0, Gifts = 1, AdsClaim = 2, Claim = 3 }

    public const string RewardsPoolSlot = "single_chest", GiftClaimText = "NEW {0}!";

    /// <summary>Seconds in which the burst can be seen before the popup covers it.</summary>
    const float BurstTime = .5f;

    [Authored] public RewardedVideoButton rewardButton = null!;
    [Authored] public Label headerGiftText = null!;
    [Authored] public SceneObject giftClaimPanel = null!;
    [Authored] public Button claimButton = null!;
    [Authored] public Image giftImage = null!;
    [Authored] public Particles giftOpenConfetti = null!;
    [Authored] public List<Particles> chestParticleSystems = [];
    [Authored] public Particles shineSystem = null!;

    /// <summary>Presents the gift where the settings want no popup.</summary>
    [Authored] public SceneObject rewardPanel = null!;
    [Authored] public Image rewardIcon = null!;
    [Authored] public Label rewardAmountText = null!;

    /// <summary>Animates the scale of the icon once it has landed.</summary>
    [Authored] public VectorAnimation iconIdleAnimation = new();

    /// <summary>The template of the chest, and its parent.</summary>
    [Authored] public ChestAnimator chestModel = null!;
    [Authored] public Transform chestRoot = null!;
    [Authored] public SoundSettings openChestSoundSettings = new();

    // The icon's two jumps, in canvas units and seconds.
    [Authored] public Curve iconJumpCurve = Curve.Smooth;
    [Authored] public float iconFirstJumpOffset = 100, iconSecondJumpOffset = 50;
    [Authored] public float iconFirstJumpDuration = .4f, iconSecondJumpDuration = .4f;
    [Authored] public float iconJumpDelay = .1f, iconScaleDuration = .1f, shineScaleDelay;

    protected ISingleChestSettings settings = null!;
    protected Reward currentReward = null!;

    ChestAnimator chestAnimator = null!;
    /// <summary>
    /// Where the icon lies before any jump has moved it; ShowRewardPanel starts from here and
    /// measures both jumps from it.
    /// </summary>
    Vector3 iconRestPosition;
    bool isReceived;

    /// <summary>
    /// Needs settings of type ISingleChestSettings: a null gets through the cast, but the reads
    /// that follow depend on it.
    /// </summary>
    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (ISingleChestSettings)screenSettings!;
        // Cleared for each showing, or Receive would skip the new gift and OnScreenHide would
        // report the previous result.
        isReceived = false;
        // The draw gives null when the pool lists yield nothing, and the settings then supply the
        // gift, so currentReward is set before the views read it.
        currentReward = new RewardDraw(settings).Next(RewardsPoolSlot, settings.RewardPoolLists) ?? settings.GetCurrencyForReward();
        rewardAmountText.Text = currentReward.Amount.ToString();
        // A single piece shows no number: an amount of 1 hides the label, 2 shows it.
        rewardAmountText.SceneObject.SetActive(currentReward.Amount > 1);
        rewardPanel.SetActive(false);
        rewardButton.Initialize(settings.Placement!);
        giftImage.Sprite = currentReward.FlatIcon;
        rewardIcon.Sprite = currentReward.FlatIcon;
        headerGiftText.Text = string.Format(GiftClaimText, settings.GiftName ?? currentReward.DisplayName);
        SetState(State.AdsClaim);
    }

    /// <summary>
    /// Holds the work done once per instance: the claim handler is added here and stays, while the
    /// video button's handlers come and go with OnEnabled and OnDisabled.
    /// </summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        chestAnimator = Instantiate(chestModel, chestRoot);
        iconRestPosition = rewardIcon.Transform.LocalPosition;
        claimButton.Clicked += ClaimButton_OnClick;
    }

    /// <summary>
    /// Each handler added here is removed in OnDisabled; without that pairing, a second showing
    /// would run the handlers twice.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        rewardButton.OnSkipButtonClick += RewardedVideoButton_OnSkipButtonClick;
        rewardButton.OnRewardedVideoButtonShow += RewardedVideoButton_OnRewardedVideoButtonShow;
        shineSystem.Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        rewardButton.OnSkipButtonClick -= RewardedVideoButton_OnSkipButtonClick;
        rewardButton.OnRewardedVideoButtonShow -= RewardedVideoButton_OnRewardedVideoButtonShow;
    }

    /// <summary>
    /// Derives the visible parts from the state alone. In AdsClaim the video button shows and the
    /// claim button doesn't; Claim is the reverse. The claim panel stays hidden in every state when
    /// the unlock popup presents the gift.
    /// </summary>
    protected virtual void SetState(State state)
    {
        rewardButton.SceneObject.SetActive(state == State.AdsClaim);
        claimButton.SceneObject.SetActive(state == State.Claim);
        giftClaimPanel.SetActive(state != State.Gifts && !settings.ShouldUseUnlockPopup);
        if (state != State.Gifts) giftOpenConfetti.SceneObject.SetActive(true);
    }

    /// <summary>
    /// Reached from the skip button as well as from a claim, so isReceived tells the callback which
    /// of the two it was.
    /// </summary>
    protected virtual void HideScreen()
    {
        CloseItself();
        settings.OnScreenHide?.Invoke(isReceived);
    }

    /// <summary>
    /// Also runs when the unlock popup closes. After a video the gift is already credited, so
    /// Receive returns early and only the hiding is left.
    /// </summary>
    protected virtual void ClaimButton_OnClick()
    {
        Receive();
        HideScreen();
    }

    protected virtual void RewardedVideoButton_OnSkipButtonClick() => HideScreen();

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(
        RewardedVideoShowingAdsState buttonState, AdActionResultType resultType, float reward)
    {
        // A failed or unfinished video leaves the button in place for another try, and a repeated
        // success can't open the chest twice.
        if (resultType != AdActionResultType.Success || isReceived) return;
        // Credited before the animation starts, so the gift doesn't depend on the opening being
        // played to its end.
        Receive();
        rewardButton.SceneObject.SetActive(false);
        chestAnimator.Open();
        settings.OnGiftOpenStart?.Invoke();
        openChestSoundSettings.PlayBy(Services.SoundManager);
        this.CallAfter(ChestAnimator.OpeningTime, Burst);
    }

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>Credits the gift, once in a showing.</summary>
    void Receive()
    {
        if (isReceived) return;
        // Set before Grant, so that a callback which leads back here finds the gift already
        // received.
        isReceived = true;
        currentReward.Grant(settings.OnClaimedCallback);
    }

    /// <summary>
    /// Runs once the chest's OpeningTime has passed. Clearing each system first drops particles
    /// left from an earlier play, so every burst starts empty.
    /// </summary>
    void Burst()
    {
        foreach (var system in chestParticleSystems)
        {
            system.Clear();
            system.Play();
        }
        if (!settings.ShouldUseUnlockPopup) ShowRewardPanel();
        else this.CallAfter(BurstTime, () => CreatePopupUnlock(new() { Reward = currentReward, OnScreenHide = ClaimButton_OnClick }));
    }

    void ShowRewardPanel()
    {
        var icon = rewardIcon.Transform;
        rewardPanel.SetActive(true);
        // An earlier showing may have left the icon scaled by its idle animation, so both position
        // and scale are put back before the sequence.
        icon.LocalPosition = iconRestPosition;
        icon.LocalScale = Vector3.Zero;
        // With the default values the icon grows from 0 to .1 s, jumps 100 units from .1 to .5 s,
        // then 50 units from .5 to .9 s. The idle animation starts after that, since it drives the
        // same scale, and the claim button appears shineScaleDelay seconds later.
        new Sequence().Unscaled().WithId(this)
            .Insert(0, icon.ScaleTo(1, iconScaleDuration))
            .Insert(iconJumpDelay, Jump(iconFirstJumpOffset, iconFirstJumpDuration))
            .Insert(iconJumpDelay + iconFirstJumpDuration, Jump(iconSecondJumpOffset, iconSecondJumpDuration))
            .Call(() => iconIdleAnimation.Play(scale => icon.LocalScale = scale, this))
            .Wait(shineScaleDelay)
            .OnComplete(() => SetState(State.Claim));

        // The two Yoyo loops are the way up and the way back, each taking half the time: .4 s
        // gives .2 s up and .2 s down. The icon ends at its rest height, where the next jump
        // begins.
        Tween Jump(float height, float seconds) =>
            icon.LocalMoveYTo(iconRestPosition.Y + height, seconds / 2).Eased(iconJumpCurve).Looped(2, LoopKind.Yoyo);
    }
}
