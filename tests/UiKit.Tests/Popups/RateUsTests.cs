using System.Reflection;
using Engine.Hosting;
using Modules.UiKit;

namespace UiKit.Tests.Popups;

public sealed class RateUsTests : KitTest
{
    const string Page = "https://store.example/game";

    readonly List<string> opened = [];

    public RateUsTests() => WebPage.Opening += page => opened.Add(page.AbsoluteUri);

    static void SetPage(string address) => typeof(RateUsSettings)
        .GetField("urlAndroid", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(RateUsSettings.Instance, address);

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void OnlyManyStarsLeadToTheStore(int stars, bool leads)
    {
        SetPage(Page);
        int exits = 0;
        RateUsPopup.OnExit += () => exits++;
        Assert.True(RateUsPopup.Show());
        Play(.5f);
        var popup = (RateUsPopup)Ui.PopupManager.ActiveItems.Single();
        Assert.False(popup.rateStateButton.activeButton!.SceneObject.IsActive);
        Press(popup.starButtons[4].button);
        Press(popup.starButtons[stars - 1].button);
        Assert.Equal(stars, popup.starButtons.Count(star => star.fillStar.SceneObject.IsActive));
        Press(popup.rateStateButton.activeButton);
        Assert.Equal(leads ? [Page] : [], opened);
        Assert.True(RateUsSettings.Instance.WasGameRated);
        Assert.Equal((1, false), (exits, IsOpen(UiPopupType.RateUs)));
        Assert.False(RateUsPopup.Show());
    }

    [Fact]
    public void WhoeverRatesGetsTheReward()
    {
        SetPage(Page);
        var calls = new List<string>();
        var settings = new RateUsRewardedPopupSettings
        {
            IsRewardAvailable = true, FeedbackText = "Thanks",
            RewardCallback = () => calls.Add("reward"), HideCallback = () => calls.Add("hide"),
        };
        Assert.True(RateUsRewardedPopup.Show(settings));
        Play(.5f);
        var popup = (RateUsRewardedPopup)Ui.PopupManager.ActiveItems.Single();
        Press(popup.starButtons[2].button);
        Press(popup.rateStateButton.activeButton!);
        Play(.5f);
        Assert.Equal("Thanks", popup.commonData.descriptionText.Text);
        Assert.Equal(1, popup.commonData.rewardRoot.Transform.LocalScale.X, .01);
        Press(popup.commonData.receiveRewardButton);
        Assert.Equal(["reward", "hide"], calls);
        Assert.False(IsOpen(UiPopupType.RateUsRewarded) || RateUsRewardedPopup.Show(settings));
    }

    [Theory]
    [InlineData("")]
    [InlineData("file:///bin/sh")]
    public void WithoutAPageNobodyIsAsked(string address)
    {
        SetPage(address);
        Assert.False(RateUsPopup.Show());
        Assert.False(RateUsSettings.Instance.WasGameRateShown || IsOpen(UiPopupType.RateUs));
    }
}
