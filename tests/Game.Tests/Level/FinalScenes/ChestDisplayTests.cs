using Engine;
using Gameplay;

namespace Game.Tests.Level.FinalScenes;

public sealed class ChestDisplayTests : GameTest
{
    readonly SceneObject chest;

    public ChestDisplayTests() => chest = EngineObject.Instantiate(Assets.Load<SceneObject>("finals/Chest")!);

    [Fact]
    public void AnEmptiedHealthBarFliesOffAndIgnoresValuesUntilItIsReset()
    {
        var bar = chest.GetComponentInChildren<ChestUI>(includeInactive: true)!.ChestHealthProgressBar;
        bar.DebugReset();
        bar.DebugShow();
        bar.DebugHit();
        AssertSettlesAt(value: .7f, alpha: 1);
        bar.SetValue(0);
        bar.SetValue(.5f);
        AssertSettlesAt(value: 0, alpha: 0);
        bar.ResetBar();
        bar.ShowProgressBar();
        bar.SetValue(.5f);
        AssertSettlesAt(value: .5f, alpha: 1);
        bar.DebugHide();
        AssertSettlesAt(value: .5f, alpha: 0);

        void AssertSettlesAt(float value, float alpha)
        {
            Play(2);
            Assert.Equal(value, bar.fillProgressImage.NormalizedValue, .01f);
            Assert.Equal(alpha, bar.canvasGroup.Alpha, .01f);
        }
    }

    [Fact]
    public void TheCoinLabelPlaysOnceInRealTime()
    {
        var label = chest.GetComponentInChildren<IngameChestRewards>(includeInactive: true)!;
        Time.Scale = 0;
        label.PlayDebug = true;
        Play(1);
        Assert.Equal(("+85", true), (label.text.Text, label.rootTransform.SceneObject.ActiveSelf));
        Play(2);
        Assert.False(label.rootTransform.SceneObject.ActiveSelf);
    }
}
