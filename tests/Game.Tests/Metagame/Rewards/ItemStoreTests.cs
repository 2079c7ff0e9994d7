using Engine.Interface;
using Gameplay.Character;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases;

namespace Game.Tests.Metagame.Rewards;

public sealed class ItemStoreTests : BoothTest
{
    ThreeItemShopScreenBase Open() => Open<ThreeItemShopScreenBase>(UiScreenType.ThreeItemShop, Env.Instance.SDKFlowStates.ItemStore);

    CharController Hero => World.Scenes.FindAll<CustomThreeItemShopView>().Single().CharacterRoot.GetComponentInChildren<CharController>()!;

    [Theory]
    [InlineData(7, "skin_08 for coins, skin_11 for coins, skin_03")]
    [InlineData(2, "skin_02 for coins, coins, skin_04")]
    [InlineData(1, "coins, coins, skin_02")]
    [InlineData(0, "coins, coins, coins")]
    public void NoItemIsOfferedTwice(int itemsLeft, string offers)
    {
        Leave(itemsLeft, "ThreeItemShop");
        var shop = Open();
        Assert.Equal(offers,
            string.Join(", ", shop.slots.Select(slot => slot.RewardInfo.reward.Id + (slot.priceButton.IsActive ? " for coins" : ""))));
        for (int visit = 0; visit < 3; visit++)
        {
            Press(shop.buttonClose);
            var items = Open().slots.Select(slot => slot.RewardInfo.reward.Id).Where(id => id != "coins").ToList();
            Assert.Equal(Math.Min(itemsLeft, 3), items.Distinct().Count());
            Assert.Distinct(items);
        }
    }

    [Fact]
    public void TheAffordableSlotsAreSoldAndThenTheContinuePanelShows()
    {
        Inventory.Coins.Count = 820;
        var shop = Open();
        Press(shop.slots[1].commonButton);
        Assert.Equal((170, "skin_11"), (Coins, Assert.Single(Won)));
        Assert.Equal("skin_11", Hero.GetComponent<SkinAsset>()!.Info.AssetID);
        Assert.True(shop.slots[0].notEnoughTicketsRoot.IsActive && !shop.slots[0].priceButton.IsActive);
        Collect();
        Assert.Same(Hero.Faces.Happy, Hero.face.CurrentFace);

        Press(shop.slots[0].commonButton);
        FailVideos(shop.slots[2].rewardVideoButton);
        Assert.Same(Hero.Faces.Idle, Hero.face.CurrentFace);
        Assert.False(shop.continueButton.IsActive);
        Press(shop.slots[2].rewardVideoButton.rewardButton);
        Collect();
        Press(shop.continueButton);
        Assert.Equal(170, Coins);
        Assert.Equal(["skin_11", "skin_03"], Won);
        Assert.False(shop.IsActive);
    }

    /// <summary>A click anywhere on a card buys, so no card lies where a hurried player has just pressed another button.</summary>
    [Fact]
    public void AClickTooManyBuysNothing()
    {
        List<Vector2> pressed = [((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).UI!.buttonStart.ScreenCenter()];
        LeaveBy(Open<UiScreenSingleChest>(UiScreenType.SingleChest, Env.Instance.SDKFlowStates.SingleChest).rewardButton.skipButton!);
        BuilderVisit.Enter(State.BuilderFreeLook);
        Play(2);
        LeaveBy(Env.Instance.UIKitScreens.GetActiveScreen<BuilderScreen>()!.closeButton);
        var shop = Open();
        Press(shop.slots[0].commonButton);
        WaitFor(() => Popup is { buttonExit.AcceptsInput: true });
        LeaveBy(Popup!.buttonExit);

        int coins = Coins;
        foreach (var place in pressed)
        {
            Tap(place);
            Play(.5f);
        }
        Assert.Equal((coins, true), (Coins, shop.IsActive));

        void LeaveBy(Button button)
        {
            pressed.Add(button.ScreenCenter());
            Press(button);
            Play(2);
        }
    }

    [Fact]
    public void WhoStillClicksOnTheLastOfNineChestsBuysNothing()
    {
        var place = Open<UiScreenChestRoom>(UiScreenType.ChestRoom, Env.Instance.SDKFlowStates.ChestRoom).Chests[0].ScreenCenter();
        Env.Instance.UIKitScreens.HideCurrent(null, null);
        UiManager.Instance.Show(UiScreenType.ThreeItemShop, Env.Instance.SDKFlowStates.ItemStore, null);
        for (int clicks = 0; clicks < 15; clicks++)
        {
            Tap(place);
            Play(.15f);
        }
        Assert.Equal(StartCoins, Coins);
        Play(1);
        Tap(place);
        Assert.Equal(StartCoins - 350, Coins);
    }

    [Fact]
    public void AnUnaffordableItemMayCostAVideoInstead()
    {
        var game = Env.Instance.SDKFlowStates.ItemStore;
        var shop = Open<ThreeItemShopScreenBase>(UiScreenType.ThreeItemShop, new ThreeItemShopScreenSettings
        {
            RewardInfos = game.RewardInfos,
            GetRewardsPoolListsSlot = game.GetRewardsPoolListsSlot,
            GetMoney = static () => 400,
            CanUseAdsButtonAgainstInactive = true,
        });
        Assert.Equal([false, true, true], shop.slots.Select(slot => slot.rewardVideoButton.IsActive));
    }
}
