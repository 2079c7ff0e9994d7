using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

namespace Framework.Tests.Audio;

/// <summary>A streamed clip sounds like the decoded one. The tests decide when the decoder runs, so no thread's speed matters.</summary>
public sealed class StreamedClipTests : WorldTest
{
    /// <summary>The interleaved samples of a second.</summary>
    const int Second = 2 * Mixer.Rate;

    /// <summary>The mixer's block, by which its limiter delays the output.</summary>
    const int Block = 256;

    readonly Mixer mixer;

    public StreamedClipTests() => mixer = Mixer.Current;

    // "level" is mono at half the mixer's rate, "lobby" stereo at the mixer's.
    [Theory]
    [InlineData("level", 1, false, 0)]
    [InlineData("lobby", 1, true, 0)]
    [InlineData("level", 1.37f, true, 2.5f)]
    [InlineData("lobby", 8, false, 1)]
    public void ItEqualsTheDecodedClipThroughAPauseAndPastItsEnd(string name, float pitch, bool loops, float start)
    {
        mixer.StartDecoding = work => work.Execute();
        float[] decoded = Record(isStreamed: false);
        Assert.Contains(decoded, value => value > .01f);
        Assert.Equal(loops, decoded[^Second..].Any(value => value != 0));
        Assert.Equal(decoded, Record(isStreamed: true));

        float[] Record(bool isStreamed)
        {
            var voice = Start(name, isStreamed, start);
            voice.Pitch = pitch;
            voice.Loop = loops;
            Play();
            float[] beforePause = Read(40 * Block);
            voice.Pause();
            Play();
            float[] paused = Read(400 * Block);
            voice.Resume();
            Play();
            float[] rest = Read((int)(voice.Clip!.Seconds + 3) * Second / Block * Block);
            Stop(voice);
            return [.. beforePause, .. paused, .. rest];
        }
    }

    [Fact]
    public void AnUnderrunFallsSilentAndSkipsNothing()
    {
        var voice = Start("lobby", isStreamed: false);
        float[] decoded = Read(1000 * Block);
        Stop(voice);
        var waiting = new Queue<IThreadPoolWorkItem>(capacity: 1);
        mixer.StartDecoding = waiting.Enqueue;
        Start("lobby", isStreamed: true);
        Assert.All(Read(10 * Block), value => Assert.Equal(0, value));

        waiting.Dequeue().Execute();
        float[] starved = new float[400 * Block];
        mixer.Read(starved);
        int played = (Array.FindLastIndex(starved, value => value != 0) / Block + 1) * Block;
        Assert.InRange(played, Second / 2, Second);
        Assert.Equal(decoded[..(played - Block)], starved[..(played - Block)]);

        // The first block is the limiter's delay, and the second fades in.
        waiting.Dequeue().Execute();
        Assert.Equal(decoded[(played + Block)..(played + 99 * Block)], Read(100 * Block)[(2 * Block)..]);
        RunWithoutAllocating(() => mixer.Read(starved), prepare: () => waiting.Dequeue().Execute());
    }

    [Fact]
    public void ByDefaultAWorkerThreadDecodes()
    {
        Start("lobby", isStreamed: true);
        WaitUntil(() => Read(10 * Block).Any(value => value != 0));
    }

    /// <summary>Starts a voice, which is first heard after some seconds.</summary>
    Voice Start(string name, bool isStreamed, float unheardSeconds = 0)
    {
        byte[] file = File.ReadAllBytes(PathUtils.GetStreamingAssetsFile($"Showcases/{name}", "ogg"));
        var voice = new Voice { Clip = SoundClip.FromOgg(name, file, isStreamed), Volume = .5f };
        mixer.HasOutput = false;
        voice.Play();
        if (unheardSeconds > 0) Play(unheardSeconds);
        mixer.HasOutput = true;
        World.Current.Advance(0);
        return voice;
    }

    void Stop(Voice voice)
    {
        voice.Stop();
        Read(2 * Block);
    }

    float[] Read(int count)
    {
        float[] stereo = new float[count];
        mixer.Read(stereo);
        return stereo;
    }
}
