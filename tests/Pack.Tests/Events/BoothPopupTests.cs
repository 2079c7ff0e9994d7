/*
 * Drives the wheel and the power meter popups by tapping their buttons, then compares the credited
 * rewards with what the popups show. Most tests open a popup through its flow state, and one
 * passes altered settings straight to Ui.Show. Ads.Answer decides how the next video ends, so it
 * is set before the tap. An unlock popup lies above the booth after some wins and has to be
 * dismissed before play goes on.
 */
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Pack.Tests;

public sealed class BoothPopupTests : PackGameTest
{
    [Fact]
    public void TheWheelPaysAtTheStartOfASpinShowsItAtTheEndAndNeverRepeatsAnItem()
    {
        // Pays for twenty spins at 30 after the free one and leaves 29, one short of another.
        Game.Host.Store.Set(CurrencyKeys.Hard, 20 * 30 + 29);
        Game.Start(State.Roulette);
        var wheel = Popup<TesselRoulettePopup>()!;
        var coinText = wheel.uiCurrencyHud.currencyData[0].currencyCountText;
        for (int spin = 0; spin <= 20; spin++)
        {
            string shown = coinText.Text;
            Tap(spin == 0 ? wheel.freeSpinButton : wheel.currencySpinButton);
            Play(2);
            // Two seconds into the spin the reward is credited, but the label still has the text
            // from before. It catches up by the fifth second.
            Assert.Equal((spin + 1, shown), (Credits.Count, coinText.Text));
            Play(3);
            if (Popup<UiPopupUnlock>() is { } unlock) Tap(unlock.continueButton);
            Assert.Equal(Balance(CurrencyKeys.Soft).ToShortFormat(false), coinText.Text);
        }
        var items = Credits.Where(reward => reward.Type == RewardType.Content).Select(item => item.Id).ToList();
        // Distinct keeps the order, so the lists are equal only if no item came twice.
        Assert.Equal(items.Distinct(), items);

        Tap(wheel.currencySpinButton);
        Assert.NotNull(Popup<UiPopupMessage>());
        Assert.Equal((29, 21), (Balance(CurrencyKeys.Hard), Credits.Count));
    }

    [Fact]
    public void OnlyAWatchedVideoSpinsAndTheOpenWheelBeginsItsNextPeriodByItself()
    {
        Game.Start(State.Roulette);
        var wheel = Popup<TesselRoulettePopup>()!;
        Tap(wheel.freeSpinButton);
        FinishSpin();
        Ads.Answer = AdActionResultType.Skip;
        Tap(wheel.rewardedVideoButton.rewardButton);
        Assert.Single(Credits);
        Ads.Answer = AdActionResultType.Success;
        Tap(wheel.rewardedVideoButton.rewardButton);
        FinishSpin();
        Assert.Equal(2, Credits.Count);

        Tap(wheel.closeButton);
        // Stops 5.5 seconds before the period ends. Two seconds of play leave about 3.5, shown as
        // 00:00:03, and four more cross the boundary with the popup open.
        Skip(RouletteService.TimeLeft(TimeSpan.FromHours(12)).TotalSeconds - 5.5);
        Game.Flow.SetState(State.Roulette);
        Play(2);
        Assert.Equal(("00:00:03", false), (wheel.timeForNextRefreshText.Text, wheel.freeSpinButton.IsActive));
        Play(4);
        Assert.True(wheel.freeSpinButton.IsActive && !wheel.rewardedVideoButton.IsActive);

        void FinishSpin()
        {
            Play(5);
            if (Popup<UiPopupUnlock>() is { } unlock) Tap(unlock.continueButton);
        }
    }

    [Fact]
    public void DecliningTheMegaHitKeepsTwoRewardsAndCloses()
    {
        Game.Start(State.PowerMeter);
        var meter = Popup<TesselPowerMeterPopup>()!;
        Tap(meter.freeHitButton);
        Tap(meter.superHitRewardedButton.rewardButton);
        Until(() => Popup<UiPopupUnlock>() != null);
        Tap(Popup<UiPopupUnlock>()!.continueButton);
        // The free and the super hit are already paid, so skipping the third adds nothing and
        // closes the meter.
        Tap(meter.megaHitRewardedButton.skipButton);
        Until(() => !meter.IsActive);
        Assert.Equal(2, Credits.Count);
    }

    [Fact]
    public void EachStrikePaysItsOwnSlotOnceHoweverOftenItIsPressed()
    {
        Game.Start(State.PowerMeter);
        var meter = Popup<TesselPowerMeterPopup>()!;
        Reward[] slots = [meter.GetRewardItem(0), meter.GetRewardItem(1), meter.GetRewardItem(2)];
        // Click bypasses the waiting in Tap, so all three presses arrive with no time between
        // them. Only the first may pay.
        for (int i = 0; i < 3; i++) meter.freeHitButton.Click();
        Ads.Answer = AdActionResultType.Skip;
        Tap(meter.superHitRewardedButton.rewardButton);
        // One credit proves both that the repeated presses paid once and that the skipped video
        // paid nothing.
        Assert.Equal(slots[..1], Credits);

        Ads.Answer = AdActionResultType.Success;
        foreach (var video in new[] { meter.superHitRewardedButton, meter.megaHitRewardedButton })
        {
            Tap(video.rewardButton);
            Until(() => Popup<UiPopupUnlock>() != null);
            Tap(Popup<UiPopupUnlock>()!.continueButton);
        }
        Until(() => !meter.IsActive);
        Assert.Equal(slots, Credits);
    }

    [Fact]
    public void AStrikeInACurrencyThatTheBarLacksIsPaidAndLeadsOn()
    {
        // Altering the settings before the popup is shown puts an unusual currency id into the
        // free strike.
        var settings = Game.Prizes.PowerMeter(isSingleStrike: false);
        settings.CurrencyReward = new() { Id = "Shells", Amount = 5 };
        Ui.Show(UiPopupType.PowerMeter, settings, null);
        var meter = Popup<TesselPowerMeterPopup>()!;
        Tap(meter.freeHitButton);
        Tap(meter.superHitRewardedButton.skipButton);
        Until(() => !meter.IsActive);
        Assert.Equal(5, Balance("Shells"));
    }
}
