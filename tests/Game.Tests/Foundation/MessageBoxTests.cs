/*
 * Opens message boxes through the shared UIMessages and checks which are visible, when they close
 * and which callbacks run. Callbacks add a word to calls, so its content proves both their order
 * and that none ran twice. Play advances the game between a click and its effect, since boxes
 * open, count down and close over time. The constructor starts the showcase adverts, which the
 * tests answer with Spots.Watch or by closing the current SpotView.
 */
using Engine;
using Engine.Interface;
using Metagame.Advertising;
using Showcases.Advertising;

namespace Game.Tests.Foundation;

public sealed class MessageBoxTests : GameTest
{
    readonly List<string> calls = [];

    public MessageBoxTests() => ShowcaseAds.Start();

    static UIMessages Messages => Env.Instance.UI.Messages;

    static Inventory Inventory => Env.Instance.Inventory;

    static UIMessageBoxPiggyBankScreen ShowPig(int coins)
    {
        Inventory.PiggyCoins.Count = coins;
        return Messages.ShowUIMessageBoxPiggyBankScreen(() => Inventory.PiggyCoins.Count, () => Inventory.Coins.Count, () =>
        {
            // The piggy bank is paid out before it is emptied. In the other order the player would
            // gain 0.
            Inventory.Coins.TryAdd(Inventory.PiggyCoins.Count);
            Inventory.PiggyCoins.Count = 0;
        })!;
    }

    [Fact]
    public void BoxesHideOnlyTheirOwnKind()
    {
        var first = ShowPig(0);
        var question = Messages.ShowUIMessageBoxTwoButtons("a", "b", "yes", () => calls.Add("yes"), null, null)!;
        Assert.True(first.Visible);
        // Without a text and a callback for the second button, the button is hidden.
        Assert.False(question.button2.SceneObject.ActiveSelf);
        var second = Messages.ShowUIMessageBoxRewardForReturnScreen(null)!;
        // The second reward screen hides the piggy bank, but the question is of another kind and
        // stays. Closing the second brings the first back.
        Assert.Equal((false, true, true), (first.Visible, second.Visible, question.Visible));
        // A hidden box still exists in the scene, so its graphics must let clicks through to what
        // lies below.
        Assert.All(first.GetComponentsInChildren<Graphic>(includeInactive: true), graphic => Assert.False(graphic.IsHitTestable));
        second.Close();
        Assert.True(first.Visible);
        question.button1.Click();
        Assert.Equal(["yes"], calls);
        Messages.CloseAll();
        Play();
        Assert.Empty(World.Scenes.FindAll<UIMessageBox>(includeInactive: true));
    }

    [Fact]
    public void TheReturningPlayersBoxClosesOnce()
    {
        var box = Messages.ShowUIMessageBoxRewardForReturnScreen(() => calls.Add("closed"))!;
        // The click lands .01 seconds before rewardingTime is over, so the box's own end and the
        // button compete. The callback must still run only once.
        Play(box.rewardingTime - .01f);
        box.closeButton.Click();
        Play(1);
        Assert.Equal(["closed"], calls);
        Assert.True(box.IsDestroyed);
    }

    [Fact]
    public void OnlyAFullPiggyBankCanBeBroken()
    {
        // 49 is one coin short of the full 50, so the button to break the bank is missing.
        var box = ShowPig(49);
        Assert.False(box.getButton.SceneObject.ActiveSelf);
        Messages.CloseAll();
        box = ShowPig(50);
        Play(.5f);
        box.getButton.rewardButton!.Click();
        Spots.Watch();
        // The 50 coins join the default 70 as soon as the video is watched, while the counter
        // still shows the old 70.
        Assert.Equal((120, 0), (Inventory.Coins.Count, Inventory.PiggyCoins.Count));
        Assert.Equal("70", box.bucksCounter.text.Text);
        Play(8);
        Assert.True(box.IsDestroyed);
        Assert.Null(World.Scenes.Find<UIOverlayBackground>());
    }

    [Fact]
    public void ACartoonLeadsOnWhenItEndsUnlessItsLobbyIsLeft()
    {
        Messages.ShowUIMessageBoxSecondCartoonScreenScreen(() => calls.Add("second"));
        // The cartoon ends between 6 and 7 seconds, so its callback is still missing here and
        // present one second later.
        Play(6);
        Assert.Empty(calls);
        Play(1);
        Assert.Equal(["second"], calls);
        Messages.ShowUIMessageBoxFirstCartoonScreenScreen(() => calls.Add("first"));
        Play(1);
        // Closing after one second cancels the callback for good; 12 more seconds don't bring it.
        Messages.CloseAll();
        Play(12);
        Assert.Equal(["second"], calls);
    }

    [Fact]
    public void AMissingTemplateIsLogged()
    {
        Assert.Null(Messages.CreateMessageBox<UnknownBox>());
        Assert.Contains(nameof(UnknownBox), Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ClosingTheWholeLayerRunsNoCallbacks()
    {
        var box = ShowPig(0);
        box.SetOnCloseDelegate(() => calls.Add("closed"));
        Env.Instance.UI.Overlay.Set(this, _ => calls.Add("covered"));
        // Closing the whole layer drops the box's close callback and the overlay's pending one,
        // unlike closing a single box.
        Env.Instance.UI.CloseAll();
        Play(2);
        Assert.Empty(calls);
        Assert.True(box.IsDestroyed);
        Assert.Null(World.Scenes.Find<UIOverlayBackground>());
    }

    [Theory]
    [InlineData(true, "skip")]
    [InlineData(false, "continue")]
    public void OnlyAWatchedVideoSkipsASublevel(bool isWatched, string expected)
    {
        var box = Messages.ShowUIMessageBoxSkipSublevelScreen(12, 3, () => calls.Add("continue"), () => calls.Add("skip"))!;
        // The label joins level 12 and sublevel 3 with a hyphen.
        Assert.Equal("12-3", box.levelsLabel.Text);
        Play(.5f);
        box.buttonSkip.rewardButton!.Click();
        Play(.5f);
        if (isWatched) Spots.Watch();
        else
        {
            SpotView.Current!.setButton.Click();
            SpotView.Current.closeButton.Click();
        }
        Play(.5f);
        Assert.Equal([expected], calls);
        Assert.True(box.IsDestroyed);
    }

    sealed class UnknownBox : UIMessageBox;
}
