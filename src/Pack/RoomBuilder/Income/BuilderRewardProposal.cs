using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The widget that shows the income of one room as it grows, and collects the whole units of it.</summary>
public class BuilderRewardProposal : Component, IRewardClaim
{
    const float RefreshSeconds = 1;

    [Authored] public SceneObject rootObject = null!;
    [Authored] public Button claimButton = null!;

    /// <summary>Where the collected currency starts its flight.</summary>
    [Authored] public RectTransform currencyRewardRoot = null!;
    [Authored] public Label perHourRewardCountText = null!;
    [Authored] public SceneObject perHourRewardCountTextObject = null!;
    [Authored] public RewardButtonInfo availableRewardButtonInfo = new(), unavailableRewardButtonInfo = new();

    /// <summary>Empties the bar after a claim. Its begin value is overwritten.</summary>
    [Authored] public FactorAnimation progressBarAnimation = new();

    LoopedInvokeTimer? loopedInvokeTimer;
    Reward roomPassiveCurrencyReward = new();
    RewardButtonInfo? currentRewardButtonInfo;
    int roomIndex;
    bool canClaim;

    /// <summary>False while the bar's animation owns <see cref="rewardProgress"/>.</summary>
    bool wasClaimingApplied;

    /// <summary>The share of the period that has passed, from 0 to 1.</summary>
    float rewardProgress;
    float valueToDisplay;
    int rewardCountPerHour;
    IBuilderService builderSerice = null!;

    /// <summary>With the room's index. A listener must restart the room's period.</summary>
    public event Action<int>? OnClaimStarted;

    /// <summary>With the room's index, when the bar has emptied.</summary>
    public event Action<int>? OnClaimEnded;

    public virtual event Action<Reward?, Transform, Action?>? OnRewardClaimed;

    public RewardButtonInfo? CurrentRewardButtonInfo
    {
        get => currentRewardButtonInfo;
        set
        {
            if (currentRewardButtonInfo != value) currentRewardButtonInfo?.Disable();
            currentRewardButtonInfo = value;
            value?.Enable();
        }
    }

    /// <summary>Both looks stay hidden until the next refresh.</summary>
    public void Initialize()
    {
        builderSerice = BuilderService.Registered;
        builderSerice.PassiveRewards.OnIncomeReady += RefreshReward;
        loopedInvokeTimer ??= new LoopedInvokeTimer(RefreshReward, RefreshSeconds);
        loopedInvokeTimer.Start();
        RefreshReward();
        wasClaimingApplied = true;
        availableRewardButtonInfo.Disable();
        unavailableRewardButtonInfo.Disable();
        claimButton.Clicked += ClaimButton_OnClick;
    }

    public void Deinitialize()
    {
        claimButton.Clicked -= ClaimButton_OnClick;
        builderSerice.PassiveRewards.OnIncomeReady -= RefreshReward;
        loopedInvokeTimer?.Stop();
        Tweens.Kill(this);
    }

    public void SetEnabled(bool isEnabled) => rootObject.SetActive(isEnabled);

    public void SetupRoom(int roomIndex)
    {
        if (roomIndex != this.roomIndex)
        {
            // The bar may still be emptying for the room that the player has left.
            Tweens.Kill(this);
            wasClaimingApplied = true;
        }
        this.roomIndex = roomIndex;
        RefreshReward();
    }

    /// <param name="amount">The whole units that have accrued.</param>
    public virtual bool CanClaimReward(out float amount)
    {
        var timer = builderSerice.PassiveRewards.GetRefreshTimer(roomIndex)!;
        var period = timer.IsTimerActive ? timer.FinishTime - timer.StartTime : TimeSpan.Zero;
        int hours = (int)period.TotalHours;
        rewardCountPerHour = hours > 0 ? roomPassiveCurrencyReward.Amount / hours : 0;

        // Clamped: a period may have ended days ago without anybody stopping its timer.
        double share = period > TimeSpan.Zero ? Math.Clamp((period - timer.TimeLeft) / period, 0, 1) : 1;
        amount = (float)Math.Floor(share * roomPassiveCurrencyReward.Amount);
        if (wasClaimingApplied) rewardProgress = (float)share;
        return amount > 0;
    }

    public virtual void RefreshReward()
    {
        roomPassiveCurrencyReward = builderSerice.PassiveRewards.GetRoomPassiveCurrencyReward(roomIndex);
        canClaim = CanClaimReward(out _);
        CurrentRewardButtonInfo = canClaim ? availableRewardButtonInfo : unavailableRewardButtonInfo;
        claimButton.Interactable = canClaim;
        UpdateRewardCountText();
        UpdateProgressBar();
        perHourRewardCountTextObject.SetActive(rewardCountPerHour > 0);
        perHourRewardCountText.Text = rewardCountPerHour.ToString();
    }

    protected virtual void UpdateProgressBar() => CurrentRewardButtonInfo!.progressBarImage.Fill = rewardProgress;

    protected virtual void UpdateRewardCountText()
    {
        valueToDisplay = MathF.Floor(rewardProgress * roomPassiveCurrencyReward.Amount);
        CurrentRewardButtonInfo!.rewardAmountText.Text = $"{valueToDisplay}/{roomPassiveCurrencyReward.Amount}";
    }

    protected virtual void ClaimButton_OnClick()
    {
        if (!CanClaimReward(out float amount)) return;
        wasClaimingApplied = false;
        OnClaimStarted?.Invoke(roomIndex);

        var income = roomPassiveCurrencyReward;
        var share = Reward.CreateCurrencyReward((int)amount, income.Icon, income.Id, contentType: "");
        OnRewardClaimed?.Invoke(share, currencyRewardRoot, null);
        builderSerice.Effects.PlayAt(EffectKeys.FxGUIButtonNextClick, claimButton.Transform);

        progressBarAnimation.beginValue = rewardProgress;
        progressBarAnimation.Play(ShowProgress, this, callback: EndClaim);
        RefreshReward();
    }

    void ShowProgress(float share)
    {
        rewardProgress = share;
        UpdateProgressBar();
        UpdateRewardCountText();
    }

    void EndClaim()
    {
        wasClaimingApplied = true;
        OnClaimEnded?.Invoke(roomIndex);
    }
}
