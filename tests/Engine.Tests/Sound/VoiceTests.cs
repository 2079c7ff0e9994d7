/*
 * Follows the position of a sound source through pause, pitch, loop, deactivation and copying. The
 * output is not switched on here, so the clock is driven by the frames alone. Start plays a source
 * and spends one frame, after which the time given to Play counts in full.
 */
using Engine.Sound;

namespace Engine.Tests.Sound;

/// <summary>Clocks run the same with and without a device.</summary>
public sealed class VoiceTests : WorldTest
{
    /// <summary>
    /// One second of silence, so positions are seconds and wrap at 1.
    /// </summary>
    readonly SoundClip second = new("Second", new float[Mixer.Rate]);

    [Fact]
    public void ThePositionIsKeptInAPauseAndReturnsTo0AtTheEnd()
    {
        var source = new SceneObject("Source").AddComponent<SoundSource>();
        source.Play();
        // Without a clip, Play has no effect.
        Assert.False(source.IsPlaying);

        source.Clip = second;
        Start(source);
        // Sound has to go on while game time stands still.
        Time.Scale = 0;
        Play(.5f);
        Assert.Equal(.5f, source.Position, .001f);

        source.Pause();
        Play(2);
        Assert.Equal((.5f, false, true), (MathF.Round(source.Position, 3), source.IsPlaying, source.IsPaused));

        source.Resume();
        source.Pitch = 2;
        Play(.2f);
        // .5 s plus .2 s at double pitch is .9; the next .1 s passes the end.
        Assert.Equal(.9f, source.Position, .001f);
        Play(.1f);
        Assert.Equal((0, false, false), (source.Position, source.IsPlaying, source.IsPaused));

        Start(source);
        source.Loop = true;
        Play(1.25f);
        // The pitch is still 2: 1.25 s cover 2.5 s of sound, two rounds and a half.
        Assert.Equal(.5f, source.Position, .001f);
        source.SceneObject.SetActive(false);
        Assert.Equal((0, false), (source.Position, source.IsPlaying));
    }

    [Fact]
    public void ACopyTakesOverTheSettingsButNotThePlaying()
    {
        var source = new SceneObject("Source").AddComponent<SoundSource>();
        source.Clip = second;
        source.Volume = .4f;
        source.Play();
        Play(.1f);
        var copy = EngineObject.Instantiate(source);

        Assert.Equal((.4f, 0f, false), (copy.Volume, copy.Position, copy.IsPlaying));
        Start(copy);
        Play(.1f);
        Assert.Equal(.1f, copy.Position, .001f);
    }

    /// <summary>The clock starts at the end of the frame.</summary>
    void Start(SoundSource source)
    {
        source.Play();
        Play();
    }
}
