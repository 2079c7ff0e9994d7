using Engine;
using Modules.General.Abstraction;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;

namespace Game.Tests.Builder;

/// <summary>The decor list, with the fair's four lamps in its first cell.</summary>
public sealed class DecorTests : BuilderTest
{
    static IReadOnlyList<DecorCell> Cells => Screen.GetComponent<BuilderDecorations>()!.Cells;
    static DecorCell Cell => Cells[0];
    static DecorObject Lamps => Service.DecorService.DecorObjects[0];

    /// <summary>Of each lamp; 0 for one that is hidden.</summary>
    static IEnumerable<float> Heights =>
        Lamps.GetComponentsInChildren<DecorItem>().Select(lamp => lamp.root.IsActive ? lamp.root.LocalScale.Y : 0);

    void TouchTheWorld() => Drag(new(360, 1100), default);

    [Theory]
    [InlineData(RewardedVideoShowingAdsState.Rewarded, .1f)]
    [InlineData(RewardedVideoShowingAdsState.FreeReward, .7f)]
    [InlineData(RewardedVideoShowingAdsState.FreeReward, 2)]
    public void APropTakenDuringItsPreviewEndsAtFullHeightAndTheNextIsUntouched(RewardedVideoShowingAdsState offer, float seconds)
    {
        OpenFreeLook();
        Cell.Initialize(Lamps, offer);
        Press(Cell.previewButton);
        Play(seconds);
        Press(offer == RewardedVideoShowingAdsState.FreeReward ? Cell.getButton : Cell.adsGetButton.rewardButton!);
        Spots.Watch();
        TouchTheWorld();
        Assert.All(Heights.Skip(1), height => Assert.Equal(0, height));
        Play(1);
        Assert.Equal([1, 0, 0, 0], Heights);
        Assert.Equal(("1/4", .25f, 1), (Cell.progressLabels.Text, Cell.progressSlider.Value, Preferences.GetInt("fair_decor_lamps1")));
    }

    [Fact]
    public void APreviewOutlastsAFailedVideoAndEndsWithAnotherPreviewOrATouch()
    {
        OpenFreeLook();
        Press(Cell.previewButton);
        Play(1);
        Cell.adsGetButton.OnRewardedVideoShown!(AdActionResultType.Skip);
        Assert.Equal((true, 0), (Cell.IsPreviewing, Lamps.ItemCompletedCount));
        Press(Cells[1].previewButton);
        Play(.1f);
        Press(Cell.previewButton);                  // while the lamp is still sinking
        Play(1);
        Assert.Equal([1, 0, 0, 0], Heights);
        Assert.False(Cells[1].IsPreviewing);
        TouchTheWorld();
        Play(1);
        Assert.Equal([0, 0, 0, 0], Heights);
    }

    [Fact]
    public void WithoutPreviewsEachPressTakesAndAFinishedSetMovesBehindTheOpenOnes()
    {
        Env.Instance.FlowKitAbTestData.IsDecorPreviewAvailable = false;
        OpenFreeLook();
        Assert.False(Cell.previewButton.AcceptsInput);
        for (int i = 0; i < 4; i++)
        {
            Press(Cell.adsGetButton.rewardButton!);
            Spots.Watch();
            Play(.2f);
        }
        Play(1);
        Assert.Equal([1, 1, 1, 1], Heights);
        Assert.False(Cell.adsGetButton.IsActive);
        AssertCameraAt(Lamps.Target!.Anchor);

        Press(Screen.closeButton);
        OpenFreeLook();
        Assert.Equal(["0/3", "0/2", "4/4"], Screen.GetComponentsInChildren<DecorCell>().Take(3).Select(cell => cell.progressLabels.Text));
    }

    [Fact]
    public void TheLobbysButtonHasADotFromALocationsOpeningUntilTheNextFreeLook()
    {
        var button = World.Scenes.FindAll<MetagameRoomUI>().Single().buttonBuilder.GetComponent<BuilderButton>()!;
        Env.Instance.ABTestData.ShouldShowDecorAfterUnlock = false;
        OpenFreeLook();
        Press(Screen.closeButton);
        button.SceneObject.SetActive(true);
        Assert.False(button.notificationIcon.IsActive);

        Unlocks.QueueLocationUnlock("bay");
        Env.Instance.SDKFlow.GetState(State.BuilderUnlock)!.Transitions.RemoveAll(way => way.To!.StateAlias != State.Main);
        ShowUnlocks();
        Press(Screen.continueButton);
        Assert.Equal(State.Main, Env.Instance.SDKFlow.CurrentState?.StateAlias);
        Assert.True(button.notificationIcon.IsActive);
        OpenFreeLook();
        Press(Screen.closeButton);
        Assert.False(button.notificationIcon.IsActive);
    }
}
