using Engine;
using Engine.Animation;

namespace Game.Tests.Foundation;

public sealed class TransitionTests : GameTest
{
    readonly List<string> calls = [];

    [Fact]
    public void TheCurtainReportsAtTheEndOfEachClip()
    {
        const float ClipLength = .7f;
        var root = new SceneObject("Planks");
        for (int i = 1; i <= 8; i++) _ = new SceneObject($"Plank{i}", root.Transform);
        var curtain = new SceneObject("Curtain").AddComponent<TransitionView>(view =>
        {
            view.cartoonSkeleton = root.AddComponent<Skeleton>(skeleton => skeleton.Clips = Assets.Load<ClipSet>("Showcases/Curtain"));
            view.root = root;
            view.animationFadeOutID = "Close";
            view.animationFadeInID = "Open";
        });
        root.SetActive(false);

        curtain.FadeIn(() => calls.Add("covered"));
        Play(ClipLength - .1f);
        Assert.Equal((true, true, 0), (curtain.IsFadedIn, root.IsActive, calls.Count));
        Play(ClipLength);
        curtain.FadeOut(() => calls.Add("uncovered"));
        Play(ClipLength - .1f);
        Assert.Equal((false, true, 1), (curtain.IsFadedIn, root.IsActive, calls.Count));
        Play(ClipLength);
        Assert.Equal(["covered", "uncovered"], calls);
        Assert.False(root.IsActive);
    }

    [Fact]
    public void ADelayedTransitionReportsLateAndNotOnceItIsDisabled()
    {
        var transition = new SceneObject("Screen").AddComponent<DelayedHideTransition>();
        transition.showDelay = .2f;
        transition.hideDelay = .6f;
        transition.OnUiItemShown += () => calls.Add("shown");
        transition.OnUiItemHidden += () => calls.Add("hidden");
        transition.PlayShowTransition();
        Play(.3f);
        transition.PlayHideTransition();
        Play(.5f);
        Assert.Equal(["shown"], calls);
        Play(.2f);
        transition.PlayShowTransition();
        transition.SceneObject.SetActive(false);
        Play(1);
        Assert.Equal(["shown", "hidden"], calls);
    }
}
