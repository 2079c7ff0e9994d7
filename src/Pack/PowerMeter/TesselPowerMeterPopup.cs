using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The pack's power meter: three strikes, the first free and the others for a video each, or one strike straight to the top. A strike
/// is credited when it begins, and presented when the meter answers with <see cref="PowerMeterOnHitFinish"/>.
/// </summary>
public class TesselPowerMeterPopup : UiPopup
{
    static readonly int hit = Engine.Animation.Animator.IdOf("hit");

    [Authored] public Button closeButton = null!, freeHitButton = null!;
    [Authored] public RewardedVideoAdvertisingButton superHitRewardedButton = null!, megaHitRewardedButton = null!;

    /// <summary>One for each strike.</summary>
    [Authored] public List<SoundSettings> hitSoundSettings = [];

    /// <summary>Seconds from a strike's start to its sound; a strike without an entry is heard at once.</summary>
    [Authored] public List<float>? hitSoundDelays;
    [Authored] public Label buttonLabel = null!;
    [Authored] public string defaultButtonName = "FREE HIT", singleShotButtonName = "MEGA HIT";

    /// <summary>The meter's scene, with a <see cref="PowerMeterController"/> in it.</summary>
    [Authored] public SceneObject powerMeterRoomPrefab = null!;

    /// <summary>The meter's bones that hold the rewards which a single strike passes without winning them.</summary>
    [Authored] public string[] passedRewardBones = [];
    [Authored] public UiCurrencyHud uiCurrencyHud = null!;

    /// <summary>From a slot's image to the start of its trail, in world space.</summary>
    [Authored] public Vector3 initialTrailPositionOffset;

    /// <summary>In unscaled seconds: before the popup hides, and from the start of the last strike to the animator's "hit".</summary>
    [Authored] public float preHideDelay, hoverPlateDelay;
    [Authored] public SoundSettings screenOpenSound = new();
    [Authored] public FactorAnimation buttonsBlendAnimation = new();

    /// <summary>These three arrays are for the free, the super and the mega strike, in that order.</summary>
    [Authored] public CanvasGroup[] buttonsCanvasGroup = [];
    [Authored] public Particles[] buttonsOnHitEffects = [], buttonsShineEffects = [];

    readonly PowerMeterSubscriptions subscriptions = new();
    SceneObject? powerMeterRoom;
    PowerMeterController powerMeterController = null!;
    PowerMeterService powerMeterService = new();
    IPowerMeterSettings powerMeterSettings = null!;
    bool isStriking, isClosing;

    /// <summary>For the template: the animator that answers the last strike.</summary>
    public void SetAnimator(Animator hitAnimator) => Animator = hitAnimator;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        powerMeterSettings = (IPowerMeterSettings)screenSettings!;
        isStriking = false;
        isClosing = false;
        buttonLabel.Text = powerMeterSettings.CanUseOnlyMegaHit ? singleShotButtonName : defaultButtonName;
        superHitRewardedButton.Initialize(powerMeterSettings.Placement!);
        megaHitRewardedButton.Initialize(powerMeterSettings.Placement!);
        powerMeterService = new();
        UpdateButtons(0);
        screenOpenSound.Play();

        powerMeterRoom = Instantiate(powerMeterRoomPrefab, Transform);
        powerMeterRoom.Transform.SiblingIndex = 0;
        powerMeterController = powerMeterRoom.GetComponentInChildren<PowerMeterController>(includeInactive: true)!;
        powerMeterController.Initialize(powerMeterSettings, powerMeterService);
        if (!powerMeterSettings.CanUseOnlyMegaHit) return;
        foreach (string bone in passedRewardBones) powerMeterController.animator.Bone(bone)?.SceneObject.SetActive(false);
    }

    /// <summary>The reward of the strike with that index, from 0.</summary>
    public Reward GetRewardItem(int index) => powerMeterController.Rewards[index];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        subscriptions.Add(freeHitButton, FreeHitButton_OnClick);
        subscriptions.Add(closeButton, CloseButton_OnClick);
        subscriptions.Add(
            superHitRewardedButton, SuperHitRewardedButton_OnRewardedVideoButtonShow, SuperHitRewardedButton_OnSkipButtonClick);
        subscriptions.Add(megaHitRewardedButton, MegaHitRewardedButton_OnRewardedVideoButtonShow, MegaHitRewardedButton_OnSkipButtonClick);
        subscriptions.AddHitEvents(PowerMeter_OnHitStart, PowerMeter_OnHitFinish);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Tweens.Kill(buttonsBlendAnimation);
        powerMeterRoom = null;
        SetButtonsInteractable(true);
        superHitRewardedButton.SceneObject.SetActive(false);
        megaHitRewardedButton.SceneObject.SetActive(false);
        subscriptions.Clear();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (powerMeterRoom == null) return;
        if (powerMeterSettings.ShouldDestroyView?.Invoke(powerMeterRoom) == false) powerMeterRoom.Transform.SetParent(null);
        else
        {
            // Deactivated at once: the popup may show again before the frame ends.
            powerMeterRoom.SetActive(false);
            Destroy(powerMeterRoom);
        }
    }

    protected virtual void PlayHitSound(int index)
    {
        if (index < hitSoundDelays?.Count) this.CallAfter(hitSoundDelays[index], hitSoundSettings[index].Play);
        else hitSoundSettings[index].Play();
    }

    protected virtual void SetButtonsInteractable(bool isInteractable)
    {
        freeHitButton.Interactable = isInteractable;
        superHitRewardedButton.SetInteractable(isInteractable);
        megaHitRewardedButton.SetInteractable(isInteractable);
    }

    protected virtual void SuperHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void MegaHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void CloseButton_OnClick()
    {
        superHitRewardedButton.StopRewardRequest();
        megaHitRewardedButton.StopRewardRequest();
        HidePopup();
    }

    protected virtual void FreeHitButton_OnClick()
    {
        if (powerMeterService.Hits == 0) Strike(powerMeterSettings.CanUseOnlyMegaHit ? powerMeterService.MaxHits : 1);
    }

    protected virtual void SuperHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Strike(1);
    }

    protected virtual void MegaHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Strike(1);
    }

    void Strike(int strength)
    {
        int hits = powerMeterService.Hit(strength);
        isStriking = true;
        HideButtons();
        uiCurrencyHud.GrantUnseen(GetRewardItem(hits - 1), powerMeterSettings.OnRewardGet);
        PlayHitSound(hits - 1);
        EventDispatcher.Dispatch(new PowerMeterOnHitStart(hits));
    }

    void PowerMeter_OnHitStart(int hitCount)
    {
        buttonsOnHitEffects[hitCount - 1].Play();
        if (hitCount == powerMeterService.MaxHits) this.CallAfter(hoverPlateDelay, () => Animator?.SetTrigger(hit));
    }

    void PowerMeter_OnHitFinish(int hitCount)
    {
        // The meter of a room that was kept from an earlier showing answers too.
        if (!isStriking || hitCount != powerMeterService.Hits) return;
        isStriking = false;
        var service = powerMeterService;
        var from = powerMeterController.slots[hitCount - 1].ImageRoot + initialTrailPositionOffset;
        uiCurrencyHud.Present(GetRewardItem(hitCount - 1), from, () =>
        {
            // A trail also lands after the popup was closed, or opened anew.
            if (IsActive && !isClosing && service == powerMeterService) UpdateButtons(hitCount);
        });
    }

    /// <summary>Offers the next strike, or closes after the last.</summary>
    void UpdateButtons(int hits)
    {
        HideButtons();
        if (hits == powerMeterService.MaxHits) HidePopup();
        else ShowButtons(hits);
    }

    void HideButtons()
    {
        Tweens.Kill(buttonsBlendAnimation);
        buttonsBlendAnimation.Play(alpha =>
        {
            // Only downwards, or the buttons that are hidden already would flash.
            foreach (var group in buttonsCanvasGroup) group.Alpha = MathF.Min(group.Alpha, alpha);
        }, buttonsBlendAnimation, isReversed: true);
        foreach (var effect in buttonsShineEffects) effect.Stop();
        SetButtonsInteractable(false);
    }

    void ShowButtons(int hits)
    {
        Tweens.Complete(buttonsBlendAnimation);
        buttonsBlendAnimation.Play(alpha => buttonsCanvasGroup[hits].Alpha = alpha, buttonsBlendAnimation);
        if (hits == 0)
        {
            freeHitButton.Interactable = true;
            return;
        }
        var video = hits == 1 ? superHitRewardedButton : megaHitRewardedButton;
        video.SceneObject.SetActive(true);
        video.SetInteractable(true);
        buttonsShineEffects[hits].Play();
    }

    void HidePopup()
    {
        if (isClosing) return;
        isClosing = true;
        HideButtons();
        var onScreenHide = powerMeterSettings.OnScreenHide;
        this.CallAfter(preHideDelay, CloseItself + onScreenHide);
    }
}
