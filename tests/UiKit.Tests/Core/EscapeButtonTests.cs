using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace UiKit.Tests.Core;

public sealed class EscapeButtonTests : KitTest
{
    [Fact]
    public void EachPressClosesOnlyTheTopmostWindow()
    {
        bool isResumed = false;
        Open<UiPopup>(UiPopupType.Pause, new PopupPauseSettings { OnResumeClicked = () => isResumed = true });
        Open<UiPopup>(UiPopupType.RateUs);
        Open<UiPopup>(UiPopupType.Message);
        SystemPopup.Show("Sure?", "", ["Yes"], isCancelable: true);
        Play(1);

        Assert.Equal("Pause RateUs Message", PressEscape());
        Assert.Null(SystemPopup.Current);
        Assert.Equal("Pause RateUs", PressEscape(pause: .4f));
        Assert.Equal("Pause RateUs", PressEscape());            // a hurried one closes nothing that it has only just uncovered
        Assert.Equal("Pause", PressEscape());
        Assert.Equal("", PressEscape());
        Assert.True(isResumed);

        Open<UiPopup>(UiPopupType.Message);
        Play(.1f);
        Assert.Equal("", PressEscape());                        // opened by mistake
    }

    [Fact]
    public void NothingClosesDuringAFadeOrBehindARewardThatIsStillBeingPresented()
    {
        Open<UiPopup>(UiPopupType.Message);
        Ui.FadeInOut(null, null, 0);
        Assert.Equal("Message", PressEscape());

        Ui.PopupManager.ItemsPrefabs.Add(UiPopupType.Unlock, Assets.Load<UiPopup>(UnlockPopupContent.Template)!);
        var reward = Open<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings());
        Assert.Equal("Message Unlock", PressEscape());

        WaitFor(() => reward.continueButton.AcceptsInput);
        Play(1);
        PressEscape();
        WaitFor(() => !IsOpen(UiPopupType.Unlock), seconds: 2);
        Assert.True(IsOpen(UiPopupType.Message));
    }

    /// <summary>Returns the types of the popups that stay open.</summary>
    string PressEscape(float pause = 1)
    {
        Keys.Report(Key.Escape, isDown: true);
        Keys.Report(Key.Escape, isDown: false);
        Play(pause);
        return string.Join(" ", Ui.PopupManager.ActiveItems.Select(popup => popup.ItemType.popupType));
    }
}
