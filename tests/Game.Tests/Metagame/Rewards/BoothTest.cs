using Engine.Interface;
using Modules.General.Abstraction;
using Modules.UiKit;
using Showcases.Robots;

namespace Game.Tests.Metagame.Rewards;

/// <summary>Base of tests that open a reward screen over the lobby of the running game, with fake ads that answer at once.</summary>
public abstract class BoothTest : WorldTest
{
    protected const int StartCoins = 1000;

    protected BoothTest()
    {
        Ads = FakeAdvertisingManager.Install();
        Ads.Offers[RewardedVideoPlacements.Roulette] = RewardedVideoShowingAdsState.None;      // or the game would begin with it
        ScriptedGame.StartInLobby();
        WaitFor(() => ScriptedGame.IsInLobby);
        Inventory.Coins.Count = StartCoins;
    }

    protected FakeAdvertisingManager Ads { get; }

    protected static Inventory Inventory => Env.Instance.Inventory;

    protected static IRewardsPool Pool => RewardsPool.Service!;

    protected static int Coins => Inventory.Coins.Count;

    /// <summary>The skins and transports that were won or bought, in the order in which they came within their kind.</summary>
    protected static string[] Won => [.. Inventory.Skin.GetAllPurchased()!.Skip(1), .. Inventory.Transport.GetAllPurchased()!.Skip(1)];

    protected static RewardScreen? Popup => Env.Instance.UIKitPopups.ActiveItems.OfType<RewardScreen>().SingleOrDefault();

    /// <summary>Leaves only the last so many items of a pool list to be won.</summary>
    protected static void Leave(int count, string list)
    {
        foreach (var entry in Pool.Rewards[list].SkipLast(count)) Pool.MarkAsReceived(entry.Id);
    }

    /// <summary>Shows a screen by itself, so that the flow stays in the lobby when it closes.</summary>
    protected T Open<T>(string type, IScreenSettings settings) where T : UiScreen
    {
        UiManager.Instance.Show(type, settings, null);
        Play(2);
        return Env.Instance.UIKitScreens.GetActiveScreen<T>()!;
    }

    /// <summary>A double click within one frame. No time passes: what holds afterwards is what a killed game would have saved.</summary>
    protected static void Press(Button? button)
    {
        Assert.True(button!.AcceptsInput);
        button.SendDoubleClick();
    }

    /// <summary>Asks for a video that ends in every way but success; the player must have gained nothing.</summary>
    protected void FailVideos(SingleRewardedVideoButton video)
    {
        var before = Owned();
        foreach (var answer in Enum.GetValues<AdActionResultType>().Except([AdActionResultType.Success]))
        {
            Ads.Answer = answer;
            Press(video.rewardButton);
            Play(.5f);
            UiManager.Instance.Hide(UiPopupType.NoInternet, null, null);
            Assert.Equal((answer, before), (answer, Owned()));
        }
        video.ResetButtonCondition();
        Ads.Answer = AdActionResultType.Success;

        static (int Coins, int Items, int Keys) Owned() => (Coins, Won.Length, Inventory.Keys.Count);
    }

    /// <summary>Waits for the "Unlock" popup and closes it.</summary>
    protected void Collect()
    {
        for (int i = 0; i < 60 && Popup == null; i++) Play(.1f);
        Play(.6f);
        Press(Popup!.buttonExit);
        Play(1.2f);
    }
}
