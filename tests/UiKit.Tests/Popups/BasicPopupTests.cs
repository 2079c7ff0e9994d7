using Art.Controls;
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Popups;

public sealed class BasicPopupTests : KitTest
{
    /// <summary>Games bring a look of their own for it.</summary>
    public BasicPopupTests()
    {
        Ui.PopupManager.ItemsPrefabs.Add(UiPopupType.Unlock, UiItemTemplate.Popup<UiPopupUnlock>(UiPopupType.Unlock, static popup =>
        {
            popup.continueButton = Kit.Button(popup.Transform, "Continue");
            popup.rewardRoot = Kit.Group(popup.Transform, "Object");
            popup.rewardAmountText = Kit.Text(popup.Transform, "", TextStyles.Count);
            popup.rewardImage = Kit.Icon(popup.Transform, "coin", 100);
        }));
    }

    [Fact]
    public void AMessageCallsBackWhileItStillLeaves()
    {
        bool isOpenAtCall = false;
        UiPopupMessage popup = null!;
        popup = Open<UiPopupMessage>(UiPopupType.Message, new PopupMessageSettings
        {
            HideCallback = () => isOpenAtCall = popup.SceneObject.IsActive,
        });
        Assert.Equal("Something went wrong!", popup.messageLabel.Text);
        Press(popup.continueButton);
        Assert.True(isOpenAtCall);
        Assert.False(popup.SceneObject.IsActive);
        Assert.Equal("", Open<UiPopupMessage>(UiPopupType.Message, new PopupMessageSettings { Message = "" }).messageLabel.Text);
    }

    [Fact]
    public void PauseWorksWithAndWithoutSettings()
    {
        Press(Open<UiPopupPause>(UiPopupType.Pause).resumeButton);
        Assert.False(IsOpen(UiPopupType.Pause));
        var calls = new List<string>();
        Press(Open<UiPopupPause>(UiPopupType.Pause, new PopupPauseSettings
        {
            OnShow = () => calls.Add("show"), OnHide = () => calls.Add("hide"), OnBackClicked = () => calls.Add("back"),
        }).backButton);
        Assert.Equal(["show", "hide", "back"], calls);
    }

    [Fact]
    public void ARewardIsPresentedAfterASecondOfRealTimeAndLeavesNothingBehind()
    {
        Time.Scale = 0;
        var popup = Open<UiPopupUnlock>(UiPopupType.Unlock, Settings(new() { Amount = 2, Icon = new(Engine.Rendering.Texture.White) }));
        Assert.Equal("2", popup.rewardAmountText.Text);
        Assert.True(popup.rewardImage.SceneObject.IsActive && popup.rewardAmountText.SceneObject.IsActive);
        Assert.False(popup.continueButton.Interactable);
        Play(.7f);
        Assert.True(popup.continueButton.Interactable);
        Press(popup.continueButton);
        Assert.False(IsOpen(UiPopupType.Unlock));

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
        Assert.False(Ui.PopupManager.IsAnyItemsShown);
        Assert.NotNull(Open<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings()));
    }

    [Fact]
    public void AFactoryGoesBeforeWhatTheRewardHasToShow()
    {
        var popup = Open<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings
        {
            Reward = new() { Amount = 1, Icon = new(Engine.Rendering.Texture.White), PreviewObject = Template.Make("Preview", _ => { }) },
            RewardObjectFactory = parent => new SceneObject("Made", parent),
        });
        Assert.Equal(["Made"], popup.rewardRoot.Children.Select(child => child.SceneObject.Name));
        Assert.False(popup.rewardImage.SceneObject.IsActive || popup.rewardAmountText.SceneObject.IsActive);
    }
}
