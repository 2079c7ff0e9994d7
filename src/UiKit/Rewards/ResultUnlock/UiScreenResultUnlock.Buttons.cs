using Engine;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>What the player may press, and the way from one part to the other.</summary>
public partial class UiScreenResultUnlock
{
    const float CountingTime = .4f;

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
        customSettings.OnGetCoins?.Invoke(coinsReward);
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
            () => starsContinueButton.SceneObject.SetActive(currentStarsCount < starsToUnlock));
    }

    protected virtual void StarsRewardedButton_OnSkipButtonClick()
    {
        wasStarsGot = true;
        if (IsStarsFirst) SwitchStarsToCoins();
        else Hide();
    }

    protected virtual void BuilderButton_OnClick() => Hide();

    protected virtual void MoneyWidget_OnFlightEnd() => moneyWidget.SetValueWithBounce(customSettings.GetCurrency());

    protected virtual void SwitchCoinsToStars()
    {
        starsRewardedButton.SetInteractable(false);
        SwitchScreenComponents(true);
        Fade(coinsRewardButtonGroup, isIn: false).OnComplete(() => Fade(starsRewardButtonGroup, isIn: true));
    }

    /// <summary>Only after the stars were taken, and never while their prize is on its way.</summary>
    protected virtual void SwitchStarsToCoins()
    {
        if (!canSwitchStars || !wasStarsGot) return;
        coinsRewardedButton.SetInteractable(true);
        moneyRewardLabel.Text = coinsReward.ToString();
        SwitchScreenComponents(false);
        Fade(starsRewardButtonGroup, isIn: false).OnComplete(() => Fade(coinsRewardButtonGroup, isIn: true));
    }
}
