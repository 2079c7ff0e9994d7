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
        DoubleClick(screen.normalButton);
        Assert.Equal(550, Coins);
        Play(1);
        DoubleClick(host.Ui.PopupManager.ActiveItems.OfType<ResultItemUnlockPopup>().Single().singleRewardedVideoButton.rewardButton!);
        Assert.Equal(1, ItemsWon);
        Play(1);
        Assert.False(screen.IsActive);
    }

    [Fact]
    public void AnItemThatIsDeclinedIsNotWon()
    {
        var screen = Open<ResultScreen>(new KitResultShowcase());
        DoubleClick(screen.rewardedVideoButton.rewardButton!);
        Play(1);
        DoubleClick(host.Ui.PopupManager.ActiveItems.OfType<ResultItemUnlockPopup>().Single().skipButton);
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
        DoubleClick(screen.skipButton);
        Assert.Equal((1, false), (hides, screen.IsActive));
        Assert.Empty(host.Ui.PopupManager.ActiveItems);
    }

    [Fact]
    public void LeavingTheMeterInMidStrikeKeepsThePrizeAndShowsNoPopup()
    {
        var screen = Open<PowerMeter3DScreen>(new PowerMeter3DShowcase());
        DoubleClick(screen.freeHitButton);
        Play(StrikerLayout.StrikeDelays[0] + .2f);
        DoubleClick(screen.closeButton);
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
            DoubleClick(button);
            Assert.Equal((550, items), (Coins, ItemsWon));
            Play(6);
            DoubleClick(host.Ui.PopupManager.ActiveItems.OfType<UiPopupUnlock>().Single().continueButton);
            Play(2);
        }
        Assert.False(screen.IsActive);
    }

    [Fact]
    public void TheShopSellsWhatThePlayerCanAfford()
    {
        var screen = Open<ShopScreen>(new ShopShowcase());
        DoubleClick(screen.slots[0].currencyButton);
        DoubleClick(screen.slots[1].currencyButton);
        Assert.Equal((150, 1, "CONTINUE"), (Coins, ItemsWon, screen.hideButtonText.Text));
        Assert.IsType<UiPopupMessage>(Assert.Single(host.Ui.PopupManager.ActiveItems));
    }

    [Fact]
    public void OneChestIsFreeAndAllPayBeforeTheyOpen()
    {
        var screen = Open<ShopScreen>(new LotteryShowcase());
        Assert.False(screen.slots[1].rewardedVideoButton.rewardButton!.AcceptsInput);
        DoubleClick(screen.slots[0].lotteryButton);
        Assert.False(screen.slots[1].lotteryButton.AcceptsInput);
        foreach (var slot in screen.slots.Skip(1)) DoubleClick(slot.rewardedVideoButton.rewardButton!);
        Assert.Equal((575, 5, 1), (Coins, host.Balance(CurrencyKeys.Hard), ItemsWon));
        Play(4);
        Assert.Equal((575, "CONTINUE"), (Coins, screen.hideButtonText.Text));
        DoubleClick(screen.hideButton);
        Play();
        Assert.False(screen.IsActive);
        Assert.Empty(screen.GetComponentsInChildren<ShopCharacterInitializer>(includeInactive: true));
    }

    static void DoubleClick(Button button)
    {
        button.OnPointerClick(EventSystem.MakeEvent());
        button.OnPointerClick(EventSystem.MakeEvent());
    }

    T Open<T>(KitRewardShowcase showcase) where T : UiScreen
    {
        showcase.Start(host);
        Play(2);
        return host.Ui.ScreenManager.GetActiveScreen<T>()!;
    }
}
