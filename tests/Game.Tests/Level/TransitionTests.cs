/*
 * Closes and opens a cartoon transition over a running level and checks when the level is switched
 * off and when each callback comes. The cartoon is a bare skeleton with two clips of half a
 * second.
 */
using Engine;
using Engine.Animation;

namespace Game.Tests.Level;

public sealed class TransitionTests : RoomTest
{
    [Fact]
    public void TheCartoonTurnsTheLevelOffOnceItCoversTheScreen()
    {
        Enter("tutorial_chain_lvl_02");
        var root = new SceneObject("Cartoon");
        var clips = new ClipSet(ClipReader.Read("clip Close .5\nclip Open .5", "cartoon.clips"));
        var skeleton = root.AddComponent<Skeleton>(skeleton => skeleton.Clips = clips);
        var view = new SceneObject("View").AddComponent<TransitionView>(view =>
        {
            view.cartoonSkeleton = skeleton;
            view.root = root;
            view.animationFadeOutID = "Close";
            view.animationFadeInID = "Open";
        });
        // At normal speed the closing clip is still running after .3 s and over after .6 s.
        Time.Scale = 1;
        int reports = 0;
        view.FadeIn(() => reports++);
        Play(.3f);
        Assert.Equal((0, true), (reports, Controller.SceneObject.IsActive));
        Play(.3f);
        Assert.Equal((1, false, true), (reports, Controller.SceneObject.IsActive, view.IsFadedIn));
        view.FadeOut(() => reports++);
        Play(.6f);
        // Once open, the cartoon switches its own root off.
        Assert.Equal((2, false, false), (reports, root.IsActive, view.IsFadedIn));
    }
}
