using Engine;
using Engine.Rendering;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Showcases.Robots;

namespace Game.Tests.Metagame.Rewards;

public sealed class RouletteTests : BoothTest
{
    // From here on the wall clock follows the frames, however long they really take.
    public RouletteTests() => Time.UtcNow = DateTime.UtcNow;

    static CustomRouletteSettings Game => Env.Instance.SDKFlowStates.Roulette;

    RouletteScreen Open(IRouletteSettings? settings = null) => Open<RouletteScreen>(UiScreenType.Roulette, settings ?? Game);

    static string Wheel(RouletteScreen screen) => string.Join(" ", screen.elements.Select(element =>
        element.claimedRoot.IsActive ? "won"
        : element.textInfo.IsActive ? element.textInfo.Text : element.RouletteRewardContainer!.reward.Id));

    /// <summary>The game's wheel, stopping at these segments in turn.</summary>
    static RouletteSettings Rigged(params int[] segments) => new()
    {
        RouletteRewardContainers = Game.RouletteRewardContainers,
        RouletteUpdateInterval = Game.RouletteUpdateInterval,
        GetRewardPoolListsSlot = Game.GetRewardPoolListsSlot,
        GetRewardForSlot = Game.GetRewardForSlot,
        GetCurrency = Game.GetCurrency,
        OnRewardClaimed = Game.OnRewardClaimed,
        IsRewardOrderReserved = true,
        GetRewardOrder = _ => [.. segments],
    };

    [Theory]
    [InlineData(4, "50 skin_07 70 transport_02 150 skin_06 170 transport_06")]
    [InlineData(1, "50 transport_06 70 110 150 170 200 250")]
    [InlineData(0, "50 70 90 110 150 170 200 250")]
    public void CoinsAndItemsAlternateAndStayForThePeriod(int itemsLeft, string wheel)
    {
        Leave(itemsLeft, "Roulette");
        var screen = Open();
        Assert.Equal(wheel, Wheel(screen));
        Press(screen.closeButton);
        Assert.Equal(wheel, Wheel(Open()));
    }

    [Fact]
    public void TheSpinPaysAtOnceAndStopsAtItsPrize()
    {
        var settings = Rigged(3, 4);
        var screen = Open(settings);
        Press(screen.freeSpinButton);
        Assert.Equal(("transport_02", false, 1), (Assert.Single(Won), RouletteService.IsFreeSpinAvailable, RouletteService.SpinsCount));
        Press(screen.closeButton);
        Collect();
        Assert.Equal(0, MathF.IEEERemainder(screen.rotateTransform.LocalAngles.Z - 3.5f * 45, 360), .01f);
        Assert.StartsWith("11:59:5", screen.timeForNextRefreshText.Text);

        FailVideos(screen.rewardedVideoButton);
        Press(screen.rewardedVideoButton.rewardButton);
        Collect();
        Assert.Equal((StartCoins + 150, StartCoins + 150), (Coins, screen.moneyWidget.MoneyCount));
        Press(screen.closeButton);
        Assert.Equal("50 skin_07 70 won 150 skin_06 170 transport_06", Wheel(Open(settings)));
    }

    [Fact]
    public void ANewPeriodRefillsTheWheelWhileItIsOpen()
    {
        var settings = Rigged(1);
        settings.RouletteUpdateInterval = TimeSpan.FromSeconds(10);
        var screen = Open(settings);
        Press(screen.freeSpinButton);
        Collect();
        Assert.False(screen.freeSpinButton.IsActive);
        Play(4);
        Assert.True(screen.freeSpinButton.IsActive);
        Assert.DoesNotContain("won", Wheel(screen));
    }

    [Fact]
    public void AFreeSpinCallsOffTheVideoThatWasAwaited()
    {
        var settings = Rigged(0, 0);
        settings.RouletteUpdateInterval = TimeSpan.FromSeconds(20);
        var screen = Open(settings);
        Press(screen.freeSpinButton);
        Collect();
        Ads.Answer = AdActionResultType.NotAvailable;
        Press(screen.rewardedVideoButton.rewardButton);
        WaitFor(() => screen.freeSpinButton.IsActive);

        Ads.Answer = AdActionResultType.Success;
        Press(screen.freeSpinButton);
        Collect();
        Play(1);
        Assert.Equal(2, RouletteService.SpinsCount);
    }

    [Fact]
    public void AVideoLeavesTheFreeSpinThatCameWhileItPlayed()
    {
        var settings = Rigged(0, 0);
        settings.RouletteUpdateInterval = TimeSpan.FromSeconds(20);
        var screen = Open(settings);
        Press(screen.freeSpinButton);
        Collect();
        Ads.IsSilent = true;
        Press(screen.rewardedVideoButton.rewardButton);
        WaitFor(() => screen.freeSpinButton.IsActive);
        Ads.Respond();
        Collect();
        Assert.Equal((2, true), (RouletteService.SpinsCount, screen.freeSpinButton.IsActive));
    }

    [Fact]
    public void TheLobbyKeepsTheButtonAfterTheVisitThatRevealedIt()
    {
        Ads.Offers.Clear();
        ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.TryInitNewButtons();
        Env.Instance.SDKFlow.SetState(State.Game);
        WaitFor(() => Env.Instance.Rooms is { CurrentRoom: GameplayRoom, IsSwitching: false });
        Env.Instance.SDKFlow.SetState(State.Main);
        WaitFor(() => ScriptedGame.IsInLobby);
        Assert.True(((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.buttonRoulette.IsActive);
    }

    [Fact]
    public void TheSingleSpinVariantClosesByItself()
    {
        var settings = Rigged(0);
        settings.IsSingleSpinVariant = true;
        var screen = Open(settings);
        Press(screen.freeSpinButton);
        Play(4);
        Assert.False(screen.IsActive);
        Collect();
        Assert.Equal(StartCoins + 50, Coins);
    }

    [Fact]
    public void TheLobbyGetsItsButtonsBackAndAlternativeSpritesAreShown()
    {
        var lobby = ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!;
        var screen = Open();
        screen.GetComponent<SpritesPool>()!.spritesForChange.Add(
            new() { referenceSprite = AssetLink.To("portraits/skin_07"), finalSprite = AssetLink.To("icons/star") });
        screen.GetComponent<RouletteSpritesController>()!.Check();
        Press(screen.closeButton);

        lobby.buttonRoulette.Click();
        Assert.False(lobby.IsActive);
        Assert.Same(Assets.Load<Sprite>("icons/star"), screen.elements[1].activeIcon.Sprite);
        Assert.Same(Inventory.Coins.Icon, screen.elements[0].activeIcon.Sprite);
        Press(screen.closeButton);
        Play(1);
        Assert.True(lobby.IsActive);
    }
}
