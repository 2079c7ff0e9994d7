using Engine;
using Engine.Sound;
using Modules.General;
using Modules.Sound;

namespace Framework.Tests.Audio;

public sealed class SoundManagerTests : WorldTest
{
    readonly SoundManager manager;
    readonly List<string> ended = [];

    public SoundManagerTests()
    {
        var template = Template.Make("Manager", root => root.AddComponent<SoundManager>(manager =>
            manager.audioSourceWrapperTemplate = Assets.Load<AudioSourceWrapper>(SoundManagerContent.Wrapper)!));
        manager = EngineObject.Instantiate(template).GetComponent<SoundManager>()!;
        manager.AddSound("long", Clip(10));
        manager.AddSound("short", Clip(.5f));
    }

    int Count => manager.GetComponentsInChildren<AudioSourceWrapper>().Count;

    static SoundClip Clip(float seconds) => new("Clip", new float[(int)(seconds * Mixer.Rate)]);

    AudioSourceWrapper Start(string key, string name = "") => (AudioSourceWrapper)manager.Play(key, _ => ended.Add(name))!;

    [Fact]
    public void ASoundEndsOnceByItselfOrWhenStopped()
    {
        var first = Start("short", "first");
        var second = Start("long", "second");
        Assert.True(manager.Stop(second));
        Assert.True(manager.Stop(second));
        Assert.True(second.Source.IsPlaying);
        Play();
        Assert.Equal(["second"], ended);
        Assert.False(manager.Stop(second));

        Play(.3f);
        first.Pause();
        Play(2);
        Assert.Equal(["second"], ended);
        first.Unpause();
        first.Source.Pause();
        Play(2);
        Assert.Equal(["second"], ended);
        first.Source.Resume();
        Play(.3f);
        Assert.Equal(["second", "first"], ended);
        Assert.Equal(0, Count);
    }

    [Fact]
    public void ASoundShorterThanAFrameEndsToo()
    {
        Start("short", "short");
        Play();
        World.Advance(3);
        World.Advance(.01f);
        Assert.Equal(["short"], ended);
    }

    [Fact]
    public void TheNewestSoundIsStoppedAtTheGlobalLimit()
    {
        for (int i = 0; i < 10; i++) Start("long", $"{i}");
        Start("long", "new");
        Play();
        Assert.Equal(["9"], ended);
        Assert.Equal(10, Count);

        // What is stopped already leaves its place to the next ones.
        manager.StopAll();
        Start("long", "music");
        Start("long", "click");
        Play();
        Assert.Equal(2, Count);
        Assert.DoesNotContain("music", ended);
    }

    [Fact]
    public void AKeyHasALimitOfItsOwn()
    {
        manager.AddSound("long", (SoundClip?)null, limiter: 2);
        foreach (string name in (string[])["a", "b", "c"]) Start("long", name);
        Start("short", "other");
        Play();
        Assert.Equal(["b"], ended);
    }

    [Fact]
    public void AStartTooSoonAfterTheLastOneIsSwallowedAndEndsAtOnce()
    {
        File.WriteAllText(Path.Combine(TempFolder, "wood.txt"), "sound Crack  apart 100\n  thud  ring 900");
        using var bank = new SoundBank(TempFolder);
        manager.AddSound("crack", bank.Find("Crack"));
        foreach (string name in (string[])["a", "b", "c"]) Start("crack", name);
        Play();
        Assert.Equal(["b", "c"], ended);
        Play(.1f);
        Start("crack");
        Play();
        Assert.Equal(2, Count);
    }

    [Fact]
    public void ACallbackMayStopAndStartSounds()
    {
        manager.Play("short", _ =>
        {
            manager.StopAll();
            Start("short", "next");
            throw new InvalidOperationException("oops");
        });
        Start("long", "long");
        Play(.6f);
        Assert.Equal(["long"], ended);
        Assert.Equal(1, Count);
        Assert.Contains("oops", Assert.Single(TakeErrors()));
        Play(.6f);
        Assert.Equal(["long", "next"], ended);
    }

    [Fact]
    public void ASoundIsUnmutedWhenNoReasonIsLeftAndItsSwitchIsOn()
    {
        var wrapper = Start("long");
        manager.MuteAll("menu");
        manager.MuteAll("menu");
        manager.SetBlocked(true, "ad");
        var late = Start("long");
        Assert.True(late.IsMuted);
        Assert.False(manager.IsSoundEnabled);

        manager.SetBlocked(false, "ad");
        Assert.Equal((true, false), (wrapper.IsMuted, late.IsMuted));
        manager.IsSoundEnabled = false;
        manager.Unmute(wrapper, "menu");
        Assert.True(wrapper.IsMuted);
        manager.IsSoundEnabled = true;
        Assert.False(wrapper.IsMuted);

        manager.Pause(wrapper, "gameplay");
        manager.PauseAll();
        manager.UnpauseAll();
        Assert.Equal((false, true), (wrapper.Source.IsPlaying, late.Source.IsPlaying));
    }

    [Fact]
    public void FadesTakeRealTimeAndEndWithTheirSound()
    {
        Time.Scale = 0;
        var wrapper = (AudioSourceWrapper)manager.PlaySoundWithFade("long", .8f, 1, _ => ended.Add("in"))!;
        Assert.Equal(0, wrapper.Volume);
        Play(1.1f);
        Assert.Equal(.8f, wrapper.Volume, .001f);

        manager.StopSoundWithFade(wrapper, 1, () => ended.Add("out"));
        Play(.5f);
        Assert.InRange(wrapper.Volume, .01f, .79f);
        Play(.6f);
        Assert.Equal(["in", "out"], ended);
        Assert.Equal(0, Count);

        var cut = manager.PlaySoundWithFade("long", 1, 1, _ => ended.Add("never"));
        manager.Stop(cut);
        Play(2);
        Assert.DoesNotContain("never", ended);

        var ending = manager.Play("long");
        manager.StopSoundWithFade(ending, 1, () => ended.Add("still told"));
        manager.Stop(ending);
        Play(1.1f);
        Assert.Contains("still told", ended);
    }

    [Fact]
    public void AClipThatIsLoadedOnDemandPlaysWhenItIsThere()
    {
        foreach (string path in (string[])["sounds/Knock", "sounds/Nobody"])
        {
            string config = $$"""{ "addressableClip": "{{path}}", "isAddressableAsset": true }""";
            manager.AddSound(path, ContentJson.Read<SoundConfig>(config, path));
        }
        Assets.AddMany(() => [], path => path == "sounds/Knock" ? Clip(.2f) : null);

        var knock = Start("sounds/Knock", "knock");
        Start("sounds/Nobody", "nobody");
        Play(.1f);
        Assert.Equal(["nobody"], ended);
        Assert.Contains("sounds/Nobody", Assert.Single(TakeErrors()));
        Assert.True(knock.Time > 0);
        Play(.2f);
        Assert.Equal(["nobody", "knock"], ended);
    }

    [Fact]
    public void UnknownSoundsAreErrorsUnlessSilenced()
    {
        manager.AddSound("empty", (SoundClip?)null);
        Assert.Equal("Sound with key none not found", Assert.Throws<KeyNotFoundException>(() => manager.Play("none")).Message);
        Assert.Equal("SoundConfig with key empty has no sound", Assert.Throws<NullReferenceException>(() => manager.Play("empty")).Message);
        manager.silenceNoSoundExceptions = true;
        Assert.Null(manager.Play("none"));
        Assert.Equal("[AudioSourceWrapper] clip = null; isPlaying = False; loop = False", manager.Play("empty")!.ToString());
    }

    [Fact]
    public void ALimitOfZeroFromTheTemplateDoesNotThrow()
    {
        manager.soundsLimiter["short"] = 0;
        Start("short", "first");
        Play(1);
        Start("short", "second");
        Play(1);
        Assert.Equal(["first", "second"], ended);
    }

    [Fact]
    public void TheGlobalMuteEndsWithEachKindFollowingItsOwnSwitch()
    {
        var config = new SoundConfig { TypeOfSound = SoundType.Music };
        config.Initialize(Clip(10));
        manager.AddSound("music", config);
        var music = Start("music");
        var effect = Start("long");
        manager.ToggleSoundAvailability(false);
        manager.IsMutedGlobally = true;
        Assert.Equal((true, true), (music.IsMuted, effect.IsMuted));
        manager.IsMutedGlobally = false;
        Assert.Equal((false, true), (music.IsMuted, effect.IsMuted));
    }

    [Fact]
    public void AnInstantiatedSoundPlaysButStaysItsCallers()
    {
        var sound = manager.InstantiateSound("long", Vector3.Zero)!;
        Assert.False(sound.Source.IsPlaying);
        manager.Play(sound);
        manager.StopAll();
        Play();
        Assert.True(sound.Source.IsPlaying && !manager.Stop(sound));
    }

    [Fact]
    public void ClipsArePreloadedAtTheStartOrLoadedInsideThePlay()
    {
        Assets.AddMany(() => [], path => path == "sounds/Knock" ? Clip(.2f) : null);
        var preloaded = AddConfig("shouldUsePreload", "true");
        AddConfig("isAsyncVersion", "false");
        MainThread.Post(() => manager.InitializeService(Services.Container, null, null));
        PlayUntil(() => preloaded.Clip != null);
        Assert.True(Start("isAsyncVersion").Source.IsPlaying);

        SoundConfig AddConfig(string option, string value)
        {
            string json = $$"""{ "addressableClip": "sounds/Knock", "isAddressableAsset": true, "{{option}}": {{value}} }""";
            var config = ContentJson.Read<SoundConfig>(json, option);
            manager.AddSound(option, config);
            return config;
        }
    }
}
