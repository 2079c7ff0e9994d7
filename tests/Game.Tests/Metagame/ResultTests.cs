using Engine.Interface;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Game.Tests.Metagame;

/// <summary>The end of a won level, with 50 coins and 3 stars.</summary>
public sealed class ResultTests : WorldTest
{
    const int Before = 1;

    public ResultTests()
    {
        MainScene.Start();
        Play(1);
        var session = GameplayRoom.Current!.Session!;
        session.Coins = 50;
        session.ResetSublevelQuality();
        GameplayRoom.Current.Controller!.Enabled = false;
        Inventory.Stars.Count = Before;
        Inventory.Coins.Count = 0;
    }

    static Inventory Inventory => Env.Instance.Inventory;
    static CustomResultUnlock Screen => Env.Instance.UIKitScreens.GetActiveScreen<CustomResultUnlock>()!;

    void Open()
    {
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToResult);
        Play(4);
    }

    void Press(Button button)
    {
        Assert.True(button.AcceptsInput);
        button.SendDoubleClick();
        Play(4);
    }

    [Theory]
    [InlineData(true, 150)]
    [InlineData(false, 50)]
    public void AVideoMultipliesTheCoins(bool watches, int expected)
    {
        Open();
        var offer = Screen.coinsRewardedButton;
        Press(watches ? offer.rewardButton! : offer.skipButton!);
        Spots.Watch();
        Play(4);
        Assert.Equal((expected, Before + 3), (Inventory.Coins.Count, Inventory.Stars.Count));
        Assert.Equal(("4/6", expected.ToString()), (Screen.starsCountLabel.Text, Screen.moneyWidget.moneyText.Text));
        Press(Screen.starsRewardedButton.compositeSkipButton);      // there is no video for stars, but a way out
        Assert.IsType<MetagameRoom>(Env.Instance.Rooms.CurrentRoom);
    }

    [Theory]
    [InlineData(.05f)]                                              // before the screen stands
    [InlineData(3)]                                                 // while he looks at his coins
    public void StarsAndCoinsAreThePlayersWheneverTheGameEnds(float seconds)
    {
        GameplayRoom.Current!.Controller!.MakeWin();
        Play(seconds);
        Assert.Equal(0, Inventory.Coins.Count);
        for (int run = 0; run < 2; run++) Inventory.Unpaid.CreditLeftovers();
        Assert.Equal((50, Before + 3), (Inventory.Coins.Count, Inventory.Stars.Count));
    }

    [Fact]
    public void EnoughStarsLeadToTheBuilder()
    {
        Inventory.Stars.Count = 4;
        Open();
        Press(Screen.coinsRewardedButton.skipButton!);
        Assert.Equal("7/6", Screen.starsCountLabel.Text);
        Assert.False(Screen.starsRewardedButtonObject.IsActive);
        Assert.Equal("carousel-striped", Screen.rewardImage.Sprite!.Texture.Name);
        Press(Screen.builderButton);
        Assert.Equal(BuilderMode.NewUnlock, BuilderService.Service!.Mode);
        Assert.NotNull(Env.Instance.UIKitScreens.GetActiveScreen<BuilderScreen>());
    }

    [Fact]
    public void WithNothingLeftToBuildTheCoinsAreTheEnd()
    {
        Showcases.BuilderVisit.StoreFinishedWorld();
        Open();
        Press(Screen.coinsRewardedButton.skipButton!);
        Assert.Equal(Before + 3, Inventory.Stars.Count);
        Assert.IsType<MetagameRoom>(Env.Instance.Rooms.CurrentRoom);
    }
}
