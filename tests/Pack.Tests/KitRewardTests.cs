using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Showcases;

namespace Pack.Tests;

public sealed class KitRewardTests : WorldTest
{
    readonly PackHost host;

    public KitRewardTests() => host = new(static () => FakeAdvertisingManager.Install());

    int Coins => host.Balance(CurrencyKeys.Soft);

    int ItemsWon => host.Pool.GetReceivedRewards(["Heroes"]).Count;

    [Fact]
    public void TheResultPaysOnceAndAFullBarOffersAnItem()
    {
        var screen = Open<ResultScreen>(new KitResultShowcase());
        Assert.Equal("100%", screen.progressBarText.Text);
        screen.normalButton.SendDoubleClick();
        Assert.Equal(550, Coins);
        Play(1);
        host.Ui.PopupManager.ActiveItems.OfType<ResultItemUnlockPopup>().Single().singleRewardedVideoButton.rewardButton!.SendDoubleClick();
        Assert.Equal(1, ItemsWon);
        Play(1);
        Assert.False(screen.IsActive);
    }

    [Fact]
    public void AnItemThatIsDeclinedIsNotWon()
    {
        var screen = Open<ResultScreen>(new KitResultShowcase());
        screen.rewardedVideoButton.rewardButton!.SendDoubleClick();
        Play(1);
        host.Ui.PopupManager.ActiveItems.OfType<ResultItemUnlockPopup>().Single().skipButton.SendDoubleClick();
        Play(1);
        Assert.Equal((650, 0, false), (Coins, ItemsWon, screen.IsActive));
        Assert.Empty(host.Ui.PopupManager.ActiveItems);
    }

    [Fact]
    public void WithoutARewardOrABarTheSkipButtonClosesTheResultAtOnce()
    {
        int hides = 0;
        host.Ui.Show(UiScreenType.Result, new ResultScreenSettings
        {
            IsWithoutReward = true,
            ShouldHideProgressBar = true,
            EndProgress = 1,
            GetRewardPoolLists = static () => ["Heroes"],
            OnScreenHide = () => hides++,
        }, null);
        Play(1);
        var screen = host.Ui.ScreenManager.GetActiveScreen<ResultScreen>()!;
        Assert.False(screen.rewardButtonsRoot.IsActive || screen.rewardRoot.IsActive);
        screen.skipButton.SendDoubleClick();
        Assert.Equal((1, false), (hides, screen.IsActive));
        Assert.Empty(host.Ui.PopupManager.ActiveItems);
    }

    [Fact]
    public void LeavingTheMeterInMidStrikeKeepsThePrizeAndShowsNoPopup()
    {
        var screen = Open<PowerMeter3DScreen>(new PowerMeter3DShowcase());
        screen.freeHitButton.SendDoubleClick();
        Play(StrikerLayout.StrikeDelays[0] + .2f);
        screen.closeButton.SendDoubleClick();
        Play(6);
        Assert.Equal(550, Coins);
        Assert.Empty(host.Ui.PopupManager.ActiveItems);
        Assert.Empty(World.Scenes.FindAll<PowerMeter3DController>());
    }

    [Fact]
    public void ThreeStrikesPayThreeRewardsAndCloseTheMeter()
    {
        var screen = Open<PowerMeter3DScreen>(new PowerMeter3DShowcase());
        Button[] strikes = [screen.freeHitButton, screen.superHitRewardedButton.rewardButton!, screen.megaHitRewardedButton.rewardButton!];
        foreach (var (items, button) in strikes.Index())
        {
            button.SendDoubleClick();
            Assert.Equal((550, items), (Coins, ItemsWon));
            Play(6);
            host.Ui.PopupManager.ActiveItems.OfType<UiPopupUnlock>().Single().continueButton.SendDoubleClick();
            Play(2);
        }
        Assert.False(screen.IsActive);
    }

    [Fact]
    public void TheShopSellsWhatThePlayerCanAfford()
    {
        var screen = Open<ShopScreen>(new ShopShowcase());
        screen.slots[0].currencyButton.SendDoubleClick();
        screen.slots[1].currencyButton.SendDoubleClick();
        Assert.Equal((150, 1, "CONTINUE"), (Coins, ItemsWon, screen.hideButtonText.Text));
        Assert.IsType<UiPopupMessage>(Assert.Single(host.Ui.PopupManager.ActiveItems));
    }

    [Fact]
    public void OneChestIsFreeAndAllPayBeforeTheyOpen()
    {
        var screen = Open<ShopScreen>(new LotteryShowcase());
        Assert.False(screen.slots[1].rewardedVideoButton.rewardButton!.AcceptsInput);
        screen.slots[0].lotteryButton.SendDoubleClick();
        Assert.False(screen.slots[1].lotteryButton.AcceptsInput);
        foreach (var slot in screen.slots.Skip(1)) slot.rewardedVideoButton.rewardButton!.SendDoubleClick();
        Assert.Equal((575, 5, 1), (Coins, host.Balance(CurrencyKeys.Hard), ItemsWon));
        Play(4);
        Assert.Equal((575, "CONTINUE"), (Coins, screen.hideButtonText.Text));
        screen.hideButton.SendDoubleClick();
        Play();
        Assert.False(screen.IsActive);
        Assert.Empty(screen.GetComponentsInChildren<ShopCharacterInitializer>(includeInactive: true));
    }

    T Open<T>(KitRewardShowcase showcase) where T : UiScreen
    {
        showcase.Start(host);
        Play(2);
        return host.Ui.ScreenManager.GetActiveScreen<T>()!;
    }
}
