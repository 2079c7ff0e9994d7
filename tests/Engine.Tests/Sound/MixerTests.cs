/*
 * Runs the world frame by frame and inspects the samples that the mixer hands out. The constructor
 * switches the output on, and Listen then alternates one frame of the world with one read,
 * appending to left and right. These lists grow through the whole test, so checks on the latest
 * sound look at their end. Clips come from Tone, whose level tells voices apart by their peak; a
 * level of 0 gives a voice that runs without being heard.
 */
using Engine.Hosting;
using Engine.Sound;

namespace Engine.Tests.Sound;

/// <summary>The audio output, read from the mixer while the world runs.</summary>
public sealed class MixerTests : WorldTest
{
    /// <summary>
    /// Samples per channel in one frame at 60 frames per second.
    /// </summary>
    const int FrameLength = Mixer.Rate / 60;

    readonly List<float> left = [], right = [];

    public MixerTests() => Mixer.Current.HasOutput = true;

    [Fact]
    public void AMinimisedGameIsSilentAndItsSoundsGoOn()
    {
        var voice = new Voice { Clip = Tone(3, .5f) };
        voice.Play();
        Listen(.2f);
        Visibility.IsVisible = false;
        Listen(.3f);
        Assert.Equal(0, left[^1000..].Max());
        Visibility.IsVisible = true;
        Listen(.3f);
        // About .8 s have passed; a clock that stood still while hidden would show .5.
        Assert.True(left[^1000..].Max() > .4f && voice.Position > .7f);
    }

    [Fact]
    public void AShortSoundThatAClickStartsAfterASlowFrameIsWhole()
    {
        var click = new Voice { Clip = Tone(.05f, .5f) };
        bool isClicked = false;
        World.At(FramePhase.Input, () =>
        {
            if (!isClicked) click.Play();
            isClicked = true;
        });
        new Voice { Clip = Tone(1, 0) }.Play();
        // The frame is longer than the click. Had its .1 s counted against the click, nothing of
        // the .05 s would be left to hear.
        World.Advance(.1f);
        Listen(.1f);
        Assert.InRange(left.Count(static sample => sample != 0), .049f * Mixer.Rate, .051f * Mixer.Rate);
    }

    [Fact]
    public void SoundsThatEndWithoutADeviceAreNotPlayedOnTheNext()
    {
        new Voice { Clip = Tone(.2f, .5f) }.Play();
        var music = new Voice { Clip = Tone(9, .1f) };
        music.Play();
        Listen(.1f);
        Mixer.Current.HasOutput = false;
        Play(2);
        Mixer.Current.HasOutput = true;
        Listen(.05f);
        // Just the music's level may remain; the first sound ended during the 2 s without output.
        Assert.Equal(.1f, left[^1000..].Max(), .001f);
    }

    [Fact]
    public void ChangingALoopingVoiceNeverClicks()
    {
        // Half a second holds 220 whole waves of 440 Hz, so the loop's seam is smooth and any
        // click comes from a change.
        var voice = new Voice { Clip = Tone(.5f, .3f), Loop = true };
        Listen(.1f);
        Do(voice.Play);
        Do(() => voice.Volume = .2f);
        Do(() => voice.Muted = true);
        Do(() => voice.Muted = false);
        Do(voice.Pause);
        Do(voice.Resume);
        Do(() => voice.Pan = 1);
        Do(() =>
        {
            voice.Pitch = 1.37f;
            voice.Volume = 1;
        });
        Do(voice.Stop);

        // The tone itself bends by less than 0.002 from one value to the next, except where it begins.
        int start = left.FindIndex(static sample => sample != 0);
        // This second difference is near 0 on a smooth curve, but a jump shows in full: cutting
        // off at a level of .2 would give about .2.
        for (int i = start + 2; i < left.Count; i++) Assert.InRange(MathF.Abs(left[i] - 2 * left[i - 1] + left[i - 2]), 0, .004f);
        // Guards against passing on silence.
        Assert.True(left.Max() > .29f);
        Assert.Equal(0, left[^1]);

        void Do(Action change)
        {
            change();
            // Longer than the clip, so the seam is heard after each change too.
            Listen(.7f);
        }
    }

    [Fact]
    public void ManyLoudSoundsAtOnceDoNotClip()
    {
        var clip = Tone(1, .9f);
        for (int i = 0; i < 8; i++) new Voice { Clip = clip, Pitch = 1 + i * .1f }.Play();
        Listen(.8f);

        // Eight voices at .9 could add up to 7.2. The output must stay below 1 and still be loud.
        Assert.InRange(left.Max(MathF.Abs), .8f, .9501f);
    }

    [Fact]
    public void AnImportantVoiceTakesTheTrackOfAnUnimportantOneWhichComesBackLater()
    {
        var crowd = Enumerable.Range(0, 32).Select(_ => new Voice { Clip = Tone(9, 0), Priority = 200 }).ToList();
        // The one audible voice of the crowd is also its least important, as a higher number means
        // less priority. The samples thus show whether it has a track.
        crowd[7].Clip = Tone(9, .2f);
        crowd[7].Priority = 201;
        foreach (var voice in crowd) voice.Play();
        Listen(.1f);
        var music = new Voice { Clip = Tone(.5f, 0), Priority = 0 };
        music.Play();
        Listen(.4f);
        Assert.Equal(0, left[^1]);
        // Without a track the voice still counts as playing, which lets it return once the music
        // has ended.
        Assert.True(crowd[7].IsPlaying);

        Listen(.4f);
        Assert.True(left.TakeLast(1000).Max() > .19f);
    }

    [Theory]
    [InlineData(-10, 0, .1f, 0)]       // ten steps to the left: a tenth as loud
    [InlineData(0, -10, .1f, .1f)]     // behind the listener
    [InlineData(.5f, 0, 0, 1)]         // nearer than the minimum
    public void AWorldPositionIsAudible(float x, float z, float expectedLeft, float expectedRight)
    {
        new SceneObject("Ears").AddComponent<SoundListener>();
        var source = new SceneObject("Bell").AddComponent<SoundSource>();
        source.Transform.Position = new(x, 0, z);
        source.Clip = Tone(.5f, .5f);
        source.Loop = true;
        source.SpatialBlend = 1;
        source.Play();
        Listen(.5f);

        // The tone peaks at .5, so doubling the peak gives the share of full loudness.
        Assert.Equal(expectedLeft, left.Max() * 2, .01f);
        Assert.Equal(expectedRight, right.Max() * 2, .01f);
    }

    static SoundClip Tone(float seconds, float level) =>
        new("Tone", [.. Enumerable.Range(0, (int)(seconds * Mixer.Rate)).Select(i => level * MathF.Sin(i * MathF.Tau * 440 / Mixer.Rate))]);

    void Listen(float seconds)
    {
        var stereo = new float[FrameLength * 2];
        // A part of a frame counts as a whole one; .5 s makes 30 frames.
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            Play();
            Mixer.Current.Read(stereo);
            for (int i = 0; i < stereo.Length; i += 2)
            {
                left.Add(stereo[i]);
                right.Add(stereo[i + 1]);
            }
        }
    }
}
