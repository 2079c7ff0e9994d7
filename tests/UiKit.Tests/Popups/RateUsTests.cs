/*
 * Walks through the rating popups from the first question to the store page, the reward and the
 * flow state that asks. Each test first writes a page into RateUsSettings, since without a usable
 * one the popup is not shown. Opened pages are collected from WebPage.Opening, and the rated and
 * shown flags on RateUsSettings.Instance tell whether the player may be asked again. Later steps
 * depend on those flags, so the order inside a test matters.
 */
using System.Reflection;
using Art.Controls;
using Engine.Hosting;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Popups;

public sealed class RateUsTests : KitTest
{
    const string Page = "https://store.example/game";

    readonly List<string> opened = [];

    /// <summary>
    /// xUnit creates a new instance for each case, so the list starts empty every time.
    /// </summary>
    public RateUsTests() => WebPage.Opening += page => opened.Add(page.AbsoluteUri);

    /// <summary>
    /// The fields are private and found by name: renaming one in RateUsSettings compiles but makes
    /// GetField return null here and the tests fail.
    /// </summary>
    static void SetPage(string address, string field = "urlAndroid") => typeof(RateUsSettings)
        .GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(RateUsSettings.Instance, address);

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
        // Rating is impossible until a star has been chosen.
        Assert.False(popup.rateStateButton.activeButton!.SceneObject.IsActive);
        // All five stars are lit first, so the next press must also clear stars: choosing 3 leaves
        // 3 filled, not 5.
        Press(popup.starButtons[4].button);
        Press(popup.starButtons[stars - 1].button);
        Assert.Equal(stars, popup.starButtons.Count(star => star.fillStar.SceneObject.IsActive));
        Press(popup.rateStateButton.activeButton);
        // Three stars open nothing and four open the page, but both count as rated, so Show
        // refuses from then on.
        Assert.Equal(leads ? [Page] : [], opened);
        Assert.True(RateUsSettings.Instance.WasGameRated);
        Assert.Equal((1, false), (exits, IsOpen(UiPopupType.RateUs)));
        Assert.False(RateUsPopup.Show());
        // Opening by type goes around the refusal in Show. The reused popup must come back without
        // the stars of the last rating.
        Assert.DoesNotContain(Open<RateUsPopup>(UiPopupType.RateUs).starButtons, star => star.fillStar.SceneObject.IsActive);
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
        // With a reward on offer, rating does not close the popup. It turns to the feedback text
        // and scales the reward up to 1, and only the receive button ends it, with the reward
        // before the hide.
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
        // A refused popup must not count as shown, or the player would not be asked once a page is
        // set.
        Assert.False(RateUsSettings.Instance.WasGameRateShown || IsOpen(UiPopupType.RateUs));
    }

    [Fact]
    public void TheFlowWaitsForThePopupOnlyTheFirstTime()
    {
        SetPage(Page);
        var flow = new FlowSequencer();
        flow.CreateState<RateUsState>(State.RateUs).GoesTo(flow.CreateState(State.Main));
        flow.SetState(State.RateUs);
        Play(.5f);
        Assert.Equal(State.RateUs, flow.CurrentState!.StateAlias);
        // Closing without rating is enough to let the flow go on, and leaves the game unrated.
        Press(((RateUsPopup)Ui.PopupManager.ActiveItems.Single()).closePopupButton);
        Assert.Equal((State.Main, false), (flow.CurrentState.StateAlias, RateUsSettings.Instance.WasGameRated));
        flow.SetState(State.RateUs);
        // No time is played and nothing pressed: the second entry passes through to Main inside
        // SetState, though the game is still unrated.
        Assert.Equal(State.Main, flow.CurrentState.StateAlias);
    }

    [Fact]
    public void TheRewardedPopupWithoutSettingsClosesOnRating()
    {
        SetPage(Page);
        Assert.True(RateUsRewardedPopup.Show());
        Play(.5f);
        var popup = Assert.IsType<RateUsRewardedPopup>(Ui.PopupManager.ActiveItems.Single());
        Press(popup.starButtons[0].button);
        Press(popup.rateStateButton.activeButton!);
        // Without settings there is no feedback step, so the rating press already closes the
        // popup.
        Assert.Empty(Ui.PopupManager.ActiveItems);
    }

    [Fact]
    public void AReusedLightPopupHearsEachClickOnce()
    {
        Ui.PopupManager.ItemsPrefabs.Add("Light", UiItemTemplate.Window<LightPopup>("Light", "", 400, 300, true, (popup, window) =>
        {
            popup.closeButton = window.CloseButton!;
            popup.rateButton = Kit.Button(window.Sheet, "Rate");
        }));
        // The first round only closes the popup so that the second gets the same object. If its
        // button handlers piled up on each showing, one click would count twice.
        Press(Open<LightPopup>("Light").closeButton);
        var reused = Open<LightPopup>("Light");
        Press(reused.rateButton);
        Assert.Equal(1, reused.Ratings);
    }

    [Fact]
    public void TheNativePopupFallsBackToItsStorePage()
    {
        SetPage(Page, "urlIos");
        // The result is false because no native popup appears, yet the page has been opened and
        // the game marked as rated.
        Assert.False(RateUsService.Instance.TryToShowNativeRatePopupIos());
        Assert.Equal([Page], opened);
        Assert.True(RateUsSettings.Instance.WasGameRated);
    }

    sealed class LightPopup : RateUsLightPopupBase
    {
        public int Ratings { get; private set; }

        protected override void RateButton_OnClick() => Ratings++;

        protected override void CloseButton_OnClick() => CloseItself();
    }
}
