using Metagame;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace Game.Tests.Metagame.Rewards;

public sealed class ChestRoomTests : BoothTest
{
    /// <summary>Four times 10 and four times 15.</summary>
    const int AllCoins = 100;

    UiScreenChestRoom Open(int keys)
    {
        Inventory.Keys.Count = keys;
        return Open<UiScreenChestRoom>(UiScreenType.ChestRoom, Env.Instance.SDKFlowStates.ChestRoom);
    }

    [Theory]
    [InlineData(7, AllCoins, "skin_10")]
    [InlineData(0, AllCoins + 15)]
    public void NineKeysEmptyTheRoom(int itemsLeft, int coins, params string[] items)
    {
        Leave(itemsLeft, "NineChests");
        var room = Open(keys: 3);
        List<int> popupsAt = [];
        for (int opened = 1; opened <= 9; opened++)
        {
            if (Inventory.Keys.Count == 0) Press(room.rewardVideoAdvertisingButton.rewardButton);
            Press(room.Chests[opened * 4 % 9].button);
            Play(1.2f);
            if (Popup == null) continue;
            popupsAt.Add(opened);
            Collect();
        }
        Assert.InRange(Assert.Single(popupsAt), 4, 6);
        Assert.Equal((StartCoins + coins, 0), (Coins, Inventory.Keys.Count));
        Assert.Equal(items, Won);
        Assert.False(Pool.IsReceived("coins"));
        Play(1);
        Assert.False(room.IsActive);
    }

    [Fact]
    public void AKeyBuysItsPrizeAtOnceAndTheCounterShowsItLater()
    {
        var room = Open(keys: 1);
        Press(room.Chests[0].button);
        Assert.Equal(0, Inventory.Keys.Count);
        Assert.InRange(Coins, StartCoins + 10, StartCoins + 15);
        Play(.9f);
        Assert.Equal(StartCoins, room.moneyWidget.MoneyCount);
        Play(2);
        Assert.Equal(Coins, room.moneyWidget.MoneyCount);
        Assert.False(room.keysPanel.IsActive);
        FailVideos(room.rewardVideoAdvertisingButton);
    }

    [Fact]
    public void WithoutKeysAnInterstitialOpensOneChestAndLeavingWaitsForIt()
    {
        var room = Open(keys: 0);
        Ads.Answer = AdActionResultType.NotAvailable;
        Press(room.Chests[0].button);
        Assert.Equal(ChestItemState.Closed, room.Chests[0].State);

        Ads.Answer = AdActionResultType.Success;
        Press(room.Chests[0].button);
        Press(room.rewardVideoAdvertisingButton.skipButton);
        Assert.True(room.Chests[0].IsOpening);
        Play(1.1f);
        Press(room.rewardVideoAdvertisingButton.skipButton);
        Assert.False(room.IsActive);

        // The next visit has fresh chests, and another best prize.
        Open(keys: 3);
        Assert.Equal(9, room.chestTransform.Children.Count);
        Assert.Same(Reward.CreateFromId("transport_05").Icon, room.bestPrizeIcon.Sprite);
    }

    [Fact]
    public void TheRoomStaysUntilAnInterstitialsChestHasOpened()
    {
        var room = Open(keys: 0);
        foreach (var chest in room.Chests.ToList())
        {
            Press(chest.button);
            Play(1.2f);
            Assert.Equal((ChestItemState.Opened, false), (chest.State, chest.IsDestroyed));
            if (Popup != null) Collect();
        }
        Play(1);
        Assert.False(room.IsActive);
    }

    [Fact]
    public void AnInterstitialThatNeverAnswersHoldsNobody()
    {
        var room = Open(keys: 0);
        Ads.IsSilent = true;
        Press(room.Chests[0].button);
        Press(room.rewardVideoAdvertisingButton.skipButton);
        Assert.False(room.IsActive);

        Open(keys: 0);
        Ads.Respond();
        Assert.DoesNotContain(room.Chests, chest => chest.IsOpening);
    }

    [Fact]
    public void TheKitsOwnRoomUpdatesTheCounterWithoutAFlightAndPresentsTheBestPrize()
    {
        Env.Instance.UIKitScreens.ItemsPrefabs[UiScreenType.ChestRoom] =
            UiItemTemplate.Screen<UiScreenChestRoom>(UiScreenType.ChestRoom, ChestRoomTemplate.Build);
        int keys = 2;
        var game = Env.Instance.SDKFlowStates.ChestRoom;
        var room = Open<UiScreenChestRoom>(UiScreenType.ChestRoom, new ChestRoomSettings
        {
            CurrencyRewards = game.CurrencyRewards,
            RewardsPoolLists = game.RewardsPoolLists,
            BestPrizeOpenIndex = 1,
            GetMoney = game.GetMoney,
            GetKeys = () => keys,
            AddKeys = amount => keys += amount,
            OnClaimedCallback = game.OnClaimedCallback,
        });
        Assert.IsType<UiScreenChestRoom>(room);
        Press(room.Chests[8].button);
        Play(1.1f);
        Assert.Equal((StartCoins + int.Parse(room.Chests[8].coinsAmount.Text), null), (room.moneyWidget.MoneyCount, Popup));

        Press(room.Chests[3].button);
        Collect();
        Assert.Same(Reward.CreateFromId(Assert.Single(Won)).FlatIcon, room.Chests[3].prizeIcon.Sprite);
        Assert.True(room.buttonsRoot.IsActive);
    }

    [Fact]
    public void KeysThatComeWhileThePanelFadesOutAreShown()
    {
        var room = Open(keys: 1);
        Press(room.Chests[0].button);
        Play(1.05f);
        Press(room.rewardVideoAdvertisingButton.rewardButton);
        Play(1);
        Assert.True(room.keysPanel.IsActive);
        Assert.All(room.keysPanel.keyIcons, key => Assert.Equal(1, key.Transform.LocalScale.X, .001f));
    }
}
