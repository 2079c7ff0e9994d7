using Modules.General.Abstraction;
using Modules.UiKit;

namespace Game.Tests.Metagame.Rewards;

public sealed class SingleChestTests : BoothTest
{
    UiScreenSingleChest Open(ISingleChestSettings? settings = null) =>
        Open<UiScreenSingleChest>(UiScreenType.SingleChest, settings ?? Env.Instance.SDKFlowStates.SingleChest);

    [Fact]
    public void AGiftThatIsLeftBehindComesAgain()
    {
        var chest = Open();
        FailVideos(chest.rewardButton);
        Press(chest.rewardButton.skipButton);
        Assert.False(chest.IsActive);

        Press(Open().rewardButton.rewardButton);
        Assert.Equal(["transport_04"], Won);
        Assert.True(Pool.IsReceived("transport_04") && Inventory.Transport.IsCurrent("transport_04"));
        Collect();
        Assert.False(chest.IsActive);
    }

    [Fact]
    public void ADeclinedGiftChangesAsTheOtherScreensMoveOn()
    {
        Pool.MarkAsReceived(Pool.Rewards["SingleChest"][0].Id);
        var gifts = new HashSet<string>();
        for (int visit = 0; visit < 4; visit++)
        {
            Pool.GetNextReward("chest_room", "NineChests", skipReserved: true, dontReserve: false);
            for (int slot = 3; slot > 0; slot--)
                Pool.GetNextReward($"three_item_shop_{slot}", "ThreeItemShop", skipReserved: true, dontReserve: false);
            gifts.Add(Pool.GetNextReward("single_chest", "SingleChest", skipReserved: true, dontReserve: true)!.Id);
        }
        Assert.InRange(gifts.Count, 3, 4);
    }

    [Fact]
    public void AnEmptyPoolGivesCoinsOnce()
    {
        Leave(0, "SingleChest");
        Ads.Offers[RewardedVideoPlacements.SingleChest] = RewardedVideoShowingAdsState.FreeReward;
        var chest = Open();
        Assert.Equal(("NEW PRIZE!", "150"), (chest.headerGiftText.Text, chest.rewardAmountText.Text));
        Press(chest.rewardButton.freeRewardButton);
        Collect();
        Assert.Equal((StartCoins + 150, 0), (Coins, Ads.Requests));
    }

    [Fact]
    public void AnArtifactCanBeTheGift()
    {
        Pool.Rewards["SingleChest"] = [new("artifact_01")];
        Press(Open().rewardButton.rewardButton);
        Collect();
        Assert.True(Inventory.Artifact.IsPurchased("artifact_01"));
    }

    [Fact]
    public void WithoutThePopupTheScreenPresentsTheGiftItself()
    {
        List<string> events = [];
        var chest = Open(new SingleChestSettings
        {
            RewardPoolLists = ["SingleChest"],
            OnGiftOpenStart = () => events.Add("opens"),
            OnClaimedCallback = gift => events.Add(gift.Id),
            OnScreenHide = isReceived => events.Add($"received {isReceived}"),
        });
        Assert.Equal("NEW Frog Prince!", chest.headerGiftText.Text);
        Press(chest.rewardButton.rewardButton);
        Play(3);
        Assert.True(chest.rewardIcon.IsActive && Popup == null);
        Press(chest.claimButton);
        Assert.Equal(["transport_04", "opens", "received True"], events);
    }
}
