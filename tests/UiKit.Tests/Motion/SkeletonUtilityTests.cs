/*
 * Checks SpineUtility on a skeleton whose two half-second clips are read from text: when its
 * animation callbacks run, and how a bone's position is worked out.
 */
using Engine;
using Engine.Animation;
using Modules.UiKit.FlowKit.Tessel;

namespace UiKit.Tests.Motion;

public sealed class SkeletonUtilityTests : WorldTest
{
    readonly Skeleton skeleton;

    public SkeletonUtilityTests() => skeleton = new SceneObject("Hero").AddComponent<Skeleton>(
        added => added.Clips = new ClipSet(ClipReader.Read("clip Wave .5\nclip Rest .5", "test.clips")));

    [Fact]
    public void CallbacksRunOnceAlsoOnALoopAndNeverForAMissingAnimation()
    {
        var calls = new List<string>();
        SpineUtility.SafeSetAnimation(skeleton, "Wave", loop: true, callback: () => calls.Add("cycle"));
        SpineUtility.AddEndCallback(skeleton[0]!, () => calls.Add("end"));
        SpineUtility.SafeSetAnimation(skeleton, "Missing", callback: () => calls.Add("missing"));
        // Wave loops every .5 seconds but reports only its first cycle. At 1.7 Rest replaces it,
        // which raises "end", and Rest itself is over at 2.2, inside the 2.6 seconds played.
        SpineUtility.SafeAddAnimation(skeleton, "Rest", 0, loop: false, delay: 1.7f, () => calls.Add("rest"));
        Play(1.6f);
        Assert.Equal(["cycle"], calls);
        Play(1);
        Assert.Equal(["cycle", "end", "rest"], calls);
    }

    [Fact]
    public void ABoneIsProjectedOntoTheSkeletonsPlaneAndAMissingOneIsItsOrigin()
    {
        skeleton.Transform.Position = new(10, 0, 0);
        skeleton.Transform.LocalScale = new(2);
        new SceneObject("Hand", skeleton.Transform).Transform.LocalPosition = new(1, 2, 3);
        // The hand's (1, 2, 3) doubled and moved by 10 gives (12, 4, 6), and the depth is then
        // flattened to the skeleton's 0.
        Assert.Equal(new(12, 4, 0), SpineUtility.BoneToWorldPosition("Hand", skeleton));
        Assert.Equal(new(10, 0, 0), SpineUtility.BoneToWorldPosition("Tail", skeleton));
    }
}
