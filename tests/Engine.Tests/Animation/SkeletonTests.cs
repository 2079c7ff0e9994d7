/*
 * Plays clips on the tracks of a Skeleton and follows what they do to the bones of a small puppet.
 * The constructor builds the puppet with an arm, a head and two hats; Hear attaches listeners to a
 * track entry, so that heard lists clip events, completions and endings in order. The last test
 * switches the hats through skins and attachments.
 */
using Engine.Animation;

namespace Engine.Tests;

public sealed class SkeletonTests : WorldTest
{
    const string Clips = """
        clip Wave 1
        0 | Arm 0 0 0
        1 even | Arm 0 0 100
        @.5 Top
        clip Nod .5
        0 | Head.at 0 0 0
        .5 even | Head.at 0 1 0
        """;

    readonly List<string> heard = [];
    readonly Skeleton skeleton;
    readonly Transform arm, head;

    public SkeletonTests()
    {
        var root = new SceneObject("Puppet");
        arm = new SceneObject("Arm", root.Transform).Transform;
        head = new SceneObject("Head", root.Transform).Transform;
        // A skin selects parts by tag: "royal" shows the crown and "plain" the cap.
        foreach (string hat in new[] { "Cap", "Crown" }) new SceneObject(hat, head) { Tag = hat == "Crown" ? "royal" : "plain" };
        skeleton = root.AddComponent<Skeleton>(one =>
        {
            one.Clips = new(ClipReader.Read(Clips, "test.clips"));
            one.Skins = ["royal", "plain"];
        });
        skeleton.EventFired += (_, e) => heard.Add(e.Name);
    }

    TrackEntry Hear(TrackEntry? entry)
    {
        // Taken now, so that the listeners do not depend on the entry later.
        string name = entry!.Clip.Name;
        entry.Completed += () => heard.Add($"{name} complete");
        entry.Ended += () => heard.Add($"{name} end");
        return entry;
    }

    /// <summary>
    /// Without a delay Nod waits for Wave to complete at 1 and then completes at 1.5 and 2, before
    /// the 2.15 seconds are over. With .7 it cuts Wave off, so "Wave complete" is missing, and
    /// completes at 1.2 and 1.7 of 1.85 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, "Top, Wave complete, Wave end, Nod complete, Nod complete")]
    [InlineData(.7f, "Top, Wave end, Nod complete, Nod complete")]
    public void QueuedAnimationsFollowInTime(float delay, string expected)
    {
        Hear(skeleton.Set("Wave"));
        Hear(skeleton.Add("Nod", loops: true, delay: delay));
        Play(.6f);
        Assert.Equal(60, arm.LocalAngles.Z, 0);
        Play((delay > 0 ? delay : 1) + .55f);
        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Null(skeleton.Set("Dance"));
        Assert.Equal((1f, 0f), (skeleton.LengthOf("Wave"), skeleton.LengthOf("Dance")));
    }

    [Fact]
    public void TracksPlayTogetherAndCanBeSampledManually()
    {
        skeleton.Set("Nod");
        var wave = skeleton.Set("Wave", track: 1)!;
        // At speed 0 the entry stays where Time puts it: .25 of 100 degrees is 25, however long
        // the other track plays.
        wave.Speed = 0;
        wave.Time = .25f;
        Play(1);
        Assert.Equal((25f, 1f), (MathF.Round(arm.LocalAngles.Z), head.LocalPosition.Y));
        skeleton.Clear();
        // Clearing the tracks comes first, so that no animation is left to move the bones away
        // from the setup pose.
        skeleton.ResetToSetupPose();
        Assert.Equal((0f, 0f), (arm.LocalAngles.Z, head.LocalPosition.Y));
    }

    [Fact]
    public void SkinsAndAttachmentsShowTheirParts()
    {
        Transform cap = skeleton.Bone("Cap")!, crown = skeleton.Bone("Crown")!;
        skeleton.SetSkin("royal");
        // Unknown names, here and for the attachment "Wig", leave the current choice as it is;
        // only null empties the slot.
        skeleton.SetSkin("unknown");
        Assert.Equal((false, true), (cap.SceneObject.ActiveSelf, crown.SceneObject.ActiveSelf));
        skeleton.SetAttachment("Head", "Cap");
        skeleton.SetAttachment("Head", "Wig");
        Assert.Equal((true, false), (cap.SceneObject.ActiveSelf, crown.SceneObject.ActiveSelf));
        skeleton.SetAttachment("Head", null);
        Assert.False(cap.SceneObject.ActiveSelf);
    }
}
