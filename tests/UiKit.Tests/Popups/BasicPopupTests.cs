/*
 * Opens the message, pause, unlock and no-internet popups through the UI manager and presses their
 * buttons. Open and Press from KitTest each play half a second, so an assertion after them sees
 * the state half a second later. The manager reuses a closed popup, and several tests open the
 * same type twice to prove that callbacks, reward objects and button states do not carry over.
 */
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Popups;

public sealed class BasicPopupTests : KitTest
{
    /// <summary>
    /// The unlock popup is opened by type, so its template has to be among the prefabs before any
    /// test shows it.
    /// </summary>
    public BasicPopupTests() => Ui.PopupManager.ItemsPrefabs.Add(UiPopupType.Unlock, Assets.Load<UiPopup>(UnlockPopupContent.Template)!);

    [Fact]
    public void AMessageCallsBackWhileItStillLeaves()
    {
        bool isOpenAtCall = false;
        // Declared ahead of the call because the callback captures it; it is read only on hiding,
        // when Open has long returned and assigned it.
        UiPopupMessage popup = null!;
        popup = Open<UiPopupMessage>(UiPopupType.Message, new PopupMessageSettings
        {
            HideCallback = () => isOpenAtCall = popup.SceneObject.IsActive,
        });
        Assert.Equal("Something went wrong!", popup.messageLabel.Text);
        Press(popup.continueButton);
        Assert.True(isOpenAtCall);
        Assert.False(popup.SceneObject.IsActive);
        // Settings without a message showed the default text above, while an empty message is kept
        // as it is.
        Assert.Equal("", Open<UiPopupMessage>(UiPopupType.Message, new PopupMessageSettings { Message = "" }).messageLabel.Text);
    }

    [Fact]
    public void PauseWorksWithAndWithoutSettings()
    {
        // No settings means no callbacks to call, and the button must still close the popup.
        Press(Open<UiPopupPause>(UiPopupType.Pause).resumeButton);
        Assert.False(IsOpen(UiPopupType.Pause));
        var calls = new List<string>();
        Press(Open<UiPopupPause>(UiPopupType.Pause, new PopupPauseSettings
        {
            OnShow = () => calls.Add("show"), OnHide = () => calls.Add("hide"), OnBackClicked = () => calls.Add("back"),
        }).backButton);
        // The order matters: the back callback comes after the popup has reported that it hides.
        Assert.Equal(["show", "hide", "back"], calls);
    }

    [Fact]
    public void ARewardIsPresentedInRealTimeAndLeavesNothingBehind()
    {
        // Game time stands still, so everything below passes only if the popup runs on unscaled
        // time.
        Time.Scale = 0;
        var popup = Open<UiPopupUnlock>(UiPopupType.Unlock, Settings(new() { Amount = 2, Icon = new(Engine.Rendering.Texture.White) }));
        Assert.Equal("2", popup.rewardAmountText.Text);
        Assert.True(popup.rewardImage.SceneObject.IsActive && popup.rewardAmountText.SceneObject.IsActive);
        // Open has played .5 seconds and the button is still locked; after .7 more it is free. The
        // unlocking therefore falls between .5 and 1.2 seconds.
        Assert.False(popup.continueButton.Interactable);
        Play(.7f);
        Assert.True(popup.continueButton.Interactable);
        Press(popup.continueButton);
        Assert.False(IsOpen(UiPopupType.Unlock));

        // The variable from the first opening is read again below, which works because the manager
        // shows the same object. Without a reward, both the image and the amount must be switched
        // off again.
        Open<UiPopupUnlock>(UiPopupType.Unlock, Settings(null));
        Assert.False(popup.rewardImage.SceneObject.IsActive || popup.rewardAmountText.SceneObject.IsActive);
        Assert.False(popup.continueButton.Interactable);
        // Closed early, it doesn't wake up later.
        Ui.Hide(UiPopupType.Unlock, null, null);
        Play(2);
        Assert.False(popup.continueButton.Interactable);

        static PopupUnlockSettings Settings(Reward? reward) => new() { Reward = reward };
    }

    [Theory]
    [InlineData(true, StateExitType.Exit, "game")]
    [InlineData(false, StateExitType.Rollback, "home")]
    public void TheButtonsOfThePauseDecideWhereTheFlowGoes(bool resumes, StateExitType enteredWith, string expected)
    {
        var flow = new FlowSequencer();
        var pause = flow.CreateState<PauseState>("pause", UiPopupType.Pause);
        flow.CreateState("game").GoesTo(pause, "to_pause", enteredWith);
        pause.GoesTo(flow.CreateState("home"));
        string? current = null;
        // Records the last state reported as entered, so the result does not rest on CurrentState.
        flow.OnEnterState += state => current = state.StateAlias;
        flow.SetState("game");
        flow.ExecuteTransition("to_pause");
        Play(.5f);
        var popup = (UiPopupPause)Ui.PopupManager.ActiveItems[0];
        Press(resumes ? popup.resumeButton : popup.backButton);
        Assert.Equal(expected, current);
    }

    [Fact]
    public void APopupThatRefusesItsSettingsCanBeOpenedWithOthers()
    {
        Assert.Throws<InvalidCastException>(() => Ui.Show(UiPopupType.Unlock, new PopupPauseSettings(), null));
        // The exception must not leave a half-opened popup counted as shown, or the next opening
        // would find it there.
        Assert.False(Ui.PopupManager.IsAnyItemsShown);
        Assert.NotNull(Open<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings()));
    }

    [Fact]
    public void AnUnlockSurvivesBeingCutShortAndPressedTwice()
    {
        int hides = 0;
        var settings = new PopupUnlockSettings
        {
            Reward = new(), RewardObjectFactory = parent => new SceneObject("Made", parent), OnScreenHide = () => hides++,
        };
        Ui.Show(UiPopupType.Unlock, settings, null);
        // Hides with no time played, while the popup is still appearing. The single child found
        // later shows that the factory's object from this first showing did not stay beside the
        // second one.
        Ui.Hide(UiPopupType.Unlock, null, null);
        var popup = Open<UiPopupUnlock>(UiPopupType.Unlock, settings);
        Play(1);
        Assert.Single(popup.rewardRoot.Children);
        // Clicks without playing time, so the Press that follows reaches a popup already on its
        // way out. Over both showings and both clicks the hide callback runs once.
        popup.continueButton.OnPointerClick(Engine.Interface.EventSystem.MakeEvent());
        Press(popup.continueButton);
        Assert.Equal((1, false), (hides, IsOpen(UiPopupType.Unlock)));
        Assert.Empty(popup.rewardRoot.Children);
    }

    [Fact]
    public void AFactoryGoesBeforeWhatTheRewardHasToShow()
    {
        var popup = Open<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings
        {
            Reward = new() { Amount = 1, Icon = new(Engine.Rendering.Texture.White), PreviewObject = Template.Make("Preview", _ => { }) },
            RewardObjectFactory = parent => new SceneObject("Made", parent),
        });
        // Amount, icon and preview object are all given, yet the factory's object is the only
        // child and the reward's own widgets stay off.
        Assert.Equal(["Made"], popup.rewardRoot.Children.Select(child => child.SceneObject.Name));
        Assert.False(popup.rewardImage.SceneObject.IsActive || popup.rewardAmountText.SceneObject.IsActive);
    }

    [Fact]
    public void TheRetryCallbackIsNotKeptForTheNextShow()
    {
        int retries = 0;
        var popup = Open<NoInternetPopupBase>(UiPopupType.NoInternet);
        popup.Initialize(() => retries++);
        Press(popup.retryButton);
        // The popup opens again without Initialize. A callback kept from the first showing would
        // raise the count to 2.
        Press(Open<NoInternetPopupBase>(UiPopupType.NoInternet).retryButton);
        Assert.Equal(1, retries);
    }
}
