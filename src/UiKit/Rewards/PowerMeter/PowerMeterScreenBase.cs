using Engine;
using Engine.Interface;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>
/// The rules of a power meter: three strikes, the first free and the others for a video each. It publishes
/// <see cref="PowerMeterOnHitStart"/> and waits for the meter's presentation to answer with <see cref="PowerMeterOnHitFinish"/>.
/// </summary>
public class PowerMeterScreenBase : UiScreen
{
    [Authored] public MoneyWidget moneyCounter = null!;
    [Authored] public Button closeButton = null!, freeHitButton = null!;
    [Authored] public RewardedVideoAdvertisingButton superHitRewardedButton = null!, megaHitRewardedButton = null!;

    /// <summary>One for each strike.</summary>
    [Authored] public List<SoundSettings> hitSoundSettings = [];

    /// <summary>Seconds from a strike's start to its sound; a strike without an entry is heard at once.</summary>
    [Authored] public List<float>? hitSoundDelays;

    protected PowerMeterService powerMeterService = new();
    protected IPowerMeterSettings? powerMeterSettings;

    readonly PowerMeterSubscriptions subscriptions = new();

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        powerMeterSettings = (IPowerMeterSettings?)screenSettings;
    }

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
        subscriptions.Clear();
    }

    /// <summary>Starts a showing: no strikes made, and the free one on offer.</summary>
    protected void ResetStrikes(IPowerMeterSettings settings)
    {
        moneyCounter.Initialize(settings.GetMoney());
        superHitRewardedButton.Initialize(settings.Placement!);
        megaHitRewardedButton.Initialize(settings.Placement!);
        powerMeterService = new();
        UpdateUi(0);
    }

    /// <summary>Shows the button of the next strike, or hides the screen after the last.</summary>
    protected virtual void UpdateUi(int hits)
    {
        HideButtons();
        ShowButtons(hits);
        if (hits == powerMeterService.MaxHits) Hide();
    }

    protected virtual void ShowButtons(int hits)
    {
        freeHitButton.SceneObject.SetActive(hits == 0);
        superHitRewardedButton.SceneObject.SetActive(hits == 1);
        megaHitRewardedButton.SceneObject.SetActive(hits == 2);
    }

    protected virtual void HideButtons()
    {
        freeHitButton.SceneObject.SetActive(false);
        superHitRewardedButton.SceneObject.SetActive(false);
        megaHitRewardedButton.SceneObject.SetActive(false);
    }

    protected virtual void Hide()
    {
        CloseItself();
        powerMeterSettings?.OnScreenHide?.Invoke();
    }

    protected virtual void PlayHitSound(int index)
    {
        if (index < hitSoundDelays?.Count) this.CallAfter(hitSoundDelays[index], Play);
        else Play();

        void Play() => hitSoundSettings[index].PlayBy(Services.SoundManager);
    }

    /// <summary>The reward of the strike with that index, from 0.</summary>
    protected virtual Reward GetRewardItem(int index) => new();

    protected virtual void SuperHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void MegaHitRewardedButton_OnSkipButtonClick() => CloseButton_OnClick();

    protected virtual void CloseButton_OnClick()
    {
        superHitRewardedButton.StopRewardRequest();
        megaHitRewardedButton.StopRewardRequest();
        Hide();
    }

    protected virtual void FreeHitButton_OnClick() => Strike();

    protected virtual void SuperHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Strike();
    }

    protected virtual void MegaHitRewardedButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success) Strike();
    }

    protected virtual void PowerMeter_OnHitStart(int hitCount) => HideButtons();

    protected virtual void PowerMeter_OnHitFinish(int hitCount) =>
        CreatePopupUnlock(new() { Reward = GetRewardItem(hitCount - 1), OnScreenHide = RewardTicketsPanel_OnPrepareClose });

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>The popup of a strike's reward has closed.</summary>
    protected virtual void RewardTicketsPanel_OnPrepareClose()
    {
        if (!IsActive) return;
        moneyCounter.SetValueWithBounce(powerMeterSettings!.GetMoney());
        UpdateUi(powerMeterService.Hits);
    }

    void Strike()
    {
        int hits = powerMeterService.Hit(1);
        GetRewardItem(hits - 1).Grant(powerMeterSettings!.OnRewardGet);
        PlayHitSound(hits - 1);
        EventDispatcher.Dispatch(new PowerMeterOnHitStart(hits));
    }
}
