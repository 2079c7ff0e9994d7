/*
 * Taps twice on the place of a button that closes a screen, and checks that whatever lies there
 * afterwards did not react. Each test opens its screens over the lobby, taps, and then looks for
 * traces such as popups, a changed room, spent coins or requested ads.
 */
using Engine.Interface;
using Game.Tests.Metagame.Rewards;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace Game.Tests.Metagame;

/// <summary>The second half of a double click does nothing on the screen that the first half has opened or uncovered.</summary>
public sealed class DoubleClickTests : BoothTest
{
    static MetagameRoom Lobby => (MetagameRoom)Env.Instance.Rooms.CurrentRoom!;

    static bool IsStoreOpen => Env.Instance.UIKitScreens.GetActiveScreen<ThreeItemShopScreenBase>() != null;

    void DoubleClick(Button button, float gap)
    {
        // The place is read before the first tap, since the button may be gone by the second.
        var position = button.ScreenCenter();
        Tap(position);
        Play(gap);
        Tap(position);
        Play(.5f);
    }

    [Theory]
    [InlineData(.05f)]
    [InlineData(.2f)]
    public void ItLeavesTheLobbyAlone(float gap)
    {
        DoubleClick(Open<GalleryScreenBase>(UiScreenType.Gallery, Env.Instance.SDKFlowStates.Gallery).closeButton, gap);
        Assert.Empty(Env.Instance.UIKitPopups.ActiveItems);
        DoubleClick(Open<UiScreenSingleChest>(UiScreenType.SingleChest, Env.Instance.SDKFlowStates.SingleChest).rewardButton.skipButton!, gap);
        // Leaves time for a wrongly started change of room to show before the room is checked.
        Play(3);
        Assert.IsType<MetagameRoom>(Env.Instance.Rooms.CurrentRoom);
        // A single tap afterwards must still start a level, so the lobby is not simply left deaf.
        Tap(Lobby.UI!.buttonStart.ScreenCenter());
        WaitFor(() => Env.Instance.Rooms.CurrentRoom is GameplayRoom);
    }

    [Fact]
    public void ItBuysNothingInTheStore()
    {
        var chest = Open<UiScreenSingleChest>(UiScreenType.SingleChest, Env.Instance.SDKFlowStates.SingleChest);
        UiManager.Instance.Show(UiScreenType.ThreeItemShop, Env.Instance.SDKFlowStates.ItemStore, null);
        DoubleClick(chest.rewardButton.skipButton!, .2f);
        // The store must neither be closed nor have taken coins.
        Assert.Equal((true, StartCoins), (IsStoreOpen, Coins));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]                                          // the welcome closes by itself just before a single click
    public void ItBreaksNoPiggyBank(bool isLate)
    {
        // A full piggy bank comes up once the welcome is closed, right under the finger.
        Inventory.PiggyCoins.Count = Env.Instance.PiggyBank.MaxPiggyCoins;
        var welcome = Env.Instance.UI.Messages.ShowUIMessageBoxRewardForReturnScreen(Lobby.UI!.ShowPiggyBankScreen)!;
        Play(1);
        if (isLate)
        {
            var thanks = welcome.closeButton.ScreenCenter();
            // The pointer only rests on the place without pressing while the welcome closes by
            // itself; the one tap then hits what has replaced it.
            Touch(thanks, isDown: false);
            WaitFor(() => welcome.IsDestroyed);
            Tap(thanks);
        }
        else DoubleClick(welcome.closeButton, .1f);
        // A broken bank would have asked for an ad, and its screen would be gone.
        Assert.Equal(0, Ads.Requests);
        Assert.NotNull(World.Scenes.Find<UIMessageBoxPiggyBankScreen>());
    }
}
