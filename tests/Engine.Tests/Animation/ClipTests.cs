/*
 * Checks the text format of animation clips. Each test gets the clips parsed from Text by
 * ClipReader, samples one through At at a chosen time and looks up channels in the resulting pose.
 * The later tests feed the reader broken lines and load every animation asset of the game.
 */
using Engine.Animation;

namespace Engine.Tests;

public sealed class ClipTests
{
    /// <summary>
    /// Order matters in this text: a pose or clip has to be defined above the line that reuses it.
    /// </summary>
    const string Text = """
        pose easy | armL 10 20 | eyes Calm
        clip Nod 1                       # a comment
        0    easy | head 0 0 0
        .5   even | head 20 0 0 | mouth Wide
        1    even | head 0 0 0
        @.5  Low
        @.9  AnimationEvent()
        clip Other = Nod mirror x2
        clip Blink loop 2
        0    | Eye.alpha 1 | Eye.scale 1
        1    hold | Eye.alpha 0 | Eye.scale 2
        """;

    readonly IReadOnlyList<Clip> clips = ClipReader.Read(Text, "test.clips");

    static Pose At(Clip clip, float time)
    {
        // A fresh pose per call, so that no channel remains from an earlier sample.
        var pose = new Pose();
        clip.Sample(time, pose);
        return pose;
    }

    [Fact]
    public void KeysPosesWordsAndEventsAreRead()
    {
        var pose = At(clips[0], .28f + .25f);
        Assert.Equal(20, pose[Channel.Of("head")].X, 0);
        Assert.Equal(new Vector3(10, 20, 0), pose[Channel.Of("armL")]);
        Assert.Equal(("Calm", "Wide"), (pose.GetString(Channel.Of("eyes")), pose.GetString(Channel.Of("mouth"))));
        // Words cannot be blended; one is absent until the time of its key is reached.
        Assert.Null(At(clips[0], 0).GetString(Channel.Of("mouth")));
        // The brackets make an event a method call, here with an empty text.
        Assert.Equal([new ClipEvent(.5f, "Low"), new ClipEvent(.9f, "AnimationEvent", true, "")], clips[0].Events);
    }

    [Fact]
    public void AMirroredClipMovesTheOtherSideInHalfTheTime()
    {
        // Double speed halves the times of events too: .5 becomes .25. Mirroring moves the keys of
        // armL to armR.
        Assert.Equal((.5f, .25f), (clips[1].Length, clips[1].Events[0].Time));
        Assert.Equal(new Vector3(10, 20, 0), At(clips[1], 0)[Channel.Of("armR")]);
    }

    [Fact]
    public void ChannelsWithoutKeysKeepTheRestPose()
    {
        Assert.Equal(Vector3.One, At(clips[0], 0)[Channel.Of("Eye.alpha")]);
        // With "hold" the old value lasts until the key, and at exactly 1 the new one already
        // applies.
        Assert.Equal((0f, new Vector3(2)), (At(clips[2], 1)[Channel.Of("Eye.alpha")].X, At(clips[2], 1)[Channel.Of("Eye.scale")]));
    }

    /// <summary>
    /// Lines count from 1 and blank ones are included, hence 2 in the second case.
    /// </summary>
    [Theory]
    [InlineData("clip A 1\n0 nowhere", "test.clips(2): no pose or ease is called \"nowhere\"")]
    [InlineData("\nclip A long", "test.clips(2): \"long\" is not a number")]
    [InlineData("0 | head 1", "test.clips(1): \"0\" comes before the first clip")]
    [InlineData("clip B = A mirror", "test.clips(1): \"B\" reuses a clip that is not defined above it")]
    public void AnErrorNamesItsLine(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ContentException>(() => ClipReader.Read(text, "test.clips")).Message);

    [Fact]
    public void TheGamesOwnClipsCanAllBeRead()
    {
        using var world = new World();
        // The folder mixes kinds of assets, and those that are no clip set give null. A broken one
        // throws and so fails the test.
        var sets = Assets.In("Animation").Where(name => Assets.Load<ClipSet>(name) != null).ToList();
        Assert.True(sets.Count >= 7);
        foreach (string name in Assets.In("Animation")) _ = Assets.Load<AnimatorController>(name);
    }
}
