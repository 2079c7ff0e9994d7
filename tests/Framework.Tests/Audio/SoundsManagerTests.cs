using Engine;
using Engine.Hosting;
using Engine.Sound;
using Modules.General.HelperClasses;

namespace Framework.Tests.Audio;

/// <summary>The older sound system.</summary>
public sealed class SoundsManagerTests : WorldTest
{
    const string Item = "Item";

    readonly SoundItem item = new() { Name = Item, subItems = [Variant("a")], MinTimeBetweenPlays = 0 };
    readonly SoundsManager manager;

    public SoundsManagerTests()
    {
        manager = new SceneObject("Sounds").AddComponent<SoundsManager>(SoundObjectContent.AssignTo);
        manager.AudioCategories = [new() { Name = "Top" }, new() { Name = "Below", parentCategoryName = "Top", AudioItems = [item] }];
        new SceneObject("Ears").AddComponent<SoundListener>();
        Play(.1f);
    }

    static byte[] OggFile => File.ReadAllBytes(PathUtils.GetStreamingAssetsFile("Showcases/level", "ogg"));

    [Theory]
    [InlineData(SoundPickSubItemMode.Sequence, 3, "abca")]
    [InlineData(SoundPickSubItemMode.RandomNotSameTwice, 2, "abab|baba")]
    [InlineData(SoundPickSubItemMode.Disabled, 1, "aaaa")]
    [InlineData(SoundPickSubItemMode.Disabled, 2, "")]
    public void ThePickModeChoosesTheVariant(SoundPickSubItemMode mode, int variants, string picks)
    {
        item.SubItemPickMode = mode;
        item.subItems = [.. "abc".Take(variants).Select(name => Variant($"{name}"))];
        Assert.Matches($"^({picks})$", string.Concat(Enumerable.Range(0, 4).Select(_ => SoundsManager.Play(Item)?.SubItem!.Name)));
    }

    [Fact]
    public void RandomPicksFollowTheProbabilities()
    {
        GameRandom.Seed = 1;
        item.subItems = [new() { Probability = 1 }, new() { Probability = 0 }, new() { Probability = 3 }];
        manager.ValidateSounds();
        int[] counts = new int[3];
        for (int i = 0; i < 1000; i++) counts[item.ChooseRandomSubitem(allowSameElementTwiceInRow: true)]++;
        Assert.Equal(0, counts[1]);
        Assert.InRange(counts[2], 700, 800);
    }

    [Theory]
    [InlineData(-1, 3)]
    [InlineData(.1f, 1)]
    public void ASimultaneousPlayStartsEveryVariant(float delay, int atOnce)
    {
        item.SubItemPickMode = SoundPickSubItemMode.Simultaneously;
        item.delayBetweenSubItemsInSequence = delay;
        item.subItems = [Variant("a"), Variant("b"), Variant("c")];
        SoundsManager.Play(Item);
        Assert.Equal(atOnce, SoundsManager.GetPlayingAudioObjects(Item).Length);
        Play(.3f);
        Assert.Equal(["a", "b", "c"], SoundsManager.GetPlayingAudioObjects(Item).Select(sound => sound.SubItem!.Name).Order());
    }

    [Fact]
    public void PlaysAreThrottledAndLimited()
    {
        item.MinTimeBetweenPlays = SoundItem.MIN_TIME_BETWEEN_PLAY_CALLS;
        item.MaxInstanceCount = 2;
        var oldest = SoundsManager.Play(Item)!;
        Assert.Null(SoundsManager.Play(Item));
        Play(.1f);
        var second = SoundsManager.Play(Item)!;
        Play(.1f);
        SoundsManager.Play(Item);
        Assert.Equal((false, true), (oldest.IsPlaying, second.IsPlaying));
        Play(.1f);
        item.SkipWhenExeeded = true;
        Assert.Null(SoundsManager.Play(Item));
    }

    [Fact]
    public void VolumesMultiplyDownTheTreeAndAFadeEndsOnItsTarget()
    {
        item.subItems[0].FadeIn = .105f;
        item.Loop = SoundLoopMode.LoopSubitem;
        var source = SoundsManager.Play(Item)!.GetComponent<SoundSource>()!;
        Assert.Equal(0, source.Volume);
        SoundsManager.SetCategoryVolume("Top", .5f);
        SoundsManager.SetCategoryVolume("Below", .5f);
        manager.Volume = .5f;
        Play(3);
        Assert.Equal((.125f, true), (source.Volume, source.IsPlaying));
        PlayWithoutAllocating();

        Assert.True(SoundsManager.Stop(Item, fadeOut: 1));
        Play(.5f);
        Assert.Equal(.0625f, source.Volume, .005f);
        Play(.6f);
        Assert.False(SoundsManager.IsPlaying(Item));
        manager.Volume = 0;
        Assert.Null(SoundsManager.Play(Item));
    }

    [Fact]
    public void ASoundResumesWhenItsLastPauseSourceIsGoneEvenWhileGameTimeStandsStill()
    {
        Time.Scale = 0;
        var sound = SoundsManager.Play(Item)!;
        SoundsManager.PauseCategory("Top", "menu");
        Visibility.IsVisible = false;
        sound.Pause(false, "never paused");
        sound.Pause(false, "menu");
        Play(3);
        Assert.True(sound.IsPaused);
        Visibility.IsVisible = true;
        Play();
        Assert.True(sound is { IsPaused: false, IsPlaying: true, TotalVolume: 1 });
    }

    [Fact]
    public void ADelayedSoundWaitsOutItsDelayAndAnyPause()
    {
        item.Delay = .5f;
        var source = SoundsManager.Play(Item)!.GetComponent<SoundSource>()!;
        Play(.4f);
        manager.DisableAudio = true;
        Play(.4f);
        Assert.False(source.IsPlaying);
        manager.DisableAudio = false;
        Play(.1f);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void ARecycledObjectKnowsNothingOfItsLastPlay()
    {
        var music = SoundsManager.PlayMusic(Item)!;
        music.Stop();
        Play();
        var effect = SoundsManager.Play(Item)!;
        Assert.Same(music, effect);
        Assert.False(effect.IsMusic || SoundsManager.StopMusic());
        Assert.True(SoundsManager.Stop(Item));
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void ASoundWhoseParentGoesReturnsToItsPool()
    {
        var parent = new SceneObject("Cart");
        var sound = SoundsManager.Play(Item, parent.Transform)!;
        EngineObject.Destroy(parent);
        Play();
        Assert.False(SoundsManager.IsPlaying(Item));
        Assert.Same(sound, SoundsManager.Play(Item));
        Play(.5f);
        Assert.Equal(.5f, sound.GetComponent<SoundSource>()!.Position, .05f);
    }

    [Fact]
    public void AllWhoWaitForAStreamedFileGetItButNotWhoWasStoppedMeanwhile()
    {
        item.subItems = [new() { clipref = new AssetLink("Assets/StreamingAssets/Showcases/level.ogg") }];
        SoundObject[] sounds = [SoundsManager.Play(Item)!, SoundsManager.Play(Item)!, SoundsManager.Play(Item)!];
        int ended = 0;
        sounds[0].Callback = () => ended++;
        sounds[2].Stop();
        Assert.True(sounds[0].IsPaused);
        PlayUntil(() => !sounds[0].IsPaused);
        Assert.Equal([true, true, false], sounds.Select(sound => sound.GetComponent<SoundSource>()!.IsPlaying));

        manager.StreamingAudioBuffer.UnloadAssets();
        Assert.NotEqual(0, manager.StreamingAudioBuffer.CurrentBufferSize);
        Play(6);
        manager.StreamingAudioBuffer.UnloadAssets();
        Assert.Equal((1, 0), (ended, manager.StreamingAudioBuffer.CurrentBufferSize));
    }

    [Theory]
    [InlineData("Showcases/gone.ogg")]
    [InlineData("../TargetSettings.json")]
    public void AMissingOrUnreadableFileIsLoggedAndEndsItsSound(string file)
    {
        item.subItems = [new() { clipref = new AssetLink($"Assets/StreamingAssets/{file}") }];
        SoundsManager.Play(Item);
        PlayUntil(() => SoundsManager.GetPlayingAudioObjects(Item, includePausedAudio: true).Length == 0);
        Assert.Contains(file, Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOggFileKeepsItsLengthAtTheMixersRateAndDamageIsNoticed(bool isStreamed)
    {
        byte[] whole = OggFile;
        Assert.Equal(4.8f, SoundClip.FromOgg("", whole, isStreamed).Seconds, .01f);
        foreach (int place in (int[])[0, 30, 2000, whole.Length / 2, whole.Length - 10])
        {
            byte[] flipped = OggFile;
            flipped[place] ^= 1;
            Assert.Throws<InvalidDataException>(() => SoundClip.FromOgg("", flipped, isStreamed));
            Assert.Throws<InvalidDataException>(() => SoundClip.FromOgg("", whole[..place], isStreamed));
        }
    }

    [Fact]
    public void ANativeSoundEndsWhenThePoolReportsItsId()
    {
        manager.SimpleSoundTemplate = manager.NativeSoundTemplate;
        var sound = (NativeSoundObject)SoundsManager.Play(Item)!;
        bool hasEnded = false;
        sound.Callback = () => hasEnded = true;
        Play(3);
        Assert.True(SoundsManager.IsPlaying(Item));
        QvSoundManager.StopCallback(sound.UniqueID);
        Play();
        Assert.True(hasEnded && !sound.IsActive);
    }

    [Fact]
    public void TheItemsParameterSetAndItsVariantReachTheSource()
    {
        item.SoundSettingsOverride = new SceneObject("Settings").AddComponent<SoundSettings>(settings =>
        {
            settings.Mute = true;
            settings.SpatialBlend = .5f;
            settings.Spread = 30;
            settings.MinDistance = 2;
            settings.MaxDistance = 20;
        });
        item.subItems[0].PitchShift = 12;
        item.subItems[0].Pan2D = -1;
        Assert.True(SoundsManager.Play(Item)!.GetComponent<SoundSource>()
            is { Muted: true, SpatialBlend: .5f, Spread: 30, MinDistance: 2, MaxDistance: 20, Pitch: 2, Pan: -1 });
    }

    [Fact]
    public void MusicPausesAfterItsFadeAndAnOverlapHandsOverToTheNextVariant()
    {
        item.SubItemPickMode = SoundPickSubItemMode.Sequence;
        item.subItems = [Variant("a"), Variant("b")];
        item.OverlapTime = 1;
        SoundsManager.PlayMusic(Item);
        Assert.False(SoundsManager.UnpauseMusic());
        Assert.True(SoundsManager.PauseMusic(fadeOut: .2f) && !SoundsManager.IsMusicPaused());
        Play(3);
        Assert.True(SoundsManager.IsMusicPaused() && SoundsManager.UnpauseMusic());
        Assert.Equal("a", SoundsManager.GetCurrentMusic()!.SubItem!.Name);
        Play(1);
        Assert.Equal("b", SoundsManager.GetCurrentMusic()!.SubItem!.Name);
    }

    [Fact]
    public void StoppingByParentLeavesOtherInstancesPlaying()
    {
        var cart = new SceneObject("Cart").Transform;
        var onCart = SoundsManager.Play(Item, cart)!;
        var free = SoundsManager.Play(Item)!;
        Assert.True(SoundsManager.Stop(Item, cart));
        Assert.Equal((false, true), (onCart.IsPlaying, free.IsPlaying));
        Assert.Equal((1, 0), (SoundsManager.GetCategoryVolume("Top"), SoundsManager.GetCategoryVolume("Unknown")));
    }

    [Fact]
    public void ANativeSoundSurvivesAPauseAndThePoolsErrorsAreRaised()
    {
        var errors = new List<string>();
        QvSoundManager.OnErrorSound += errors.Add;
        manager.SimpleSoundTemplate = manager.NativeSoundTemplate;
        var sound = SoundsManager.Play(Item)!;
        sound.Pause();
        SoundsManager.GetCurrentAudioListener()!.Transform.Position = Vector3.One;
        QvSoundManager.ErrorCallback("no source");
        Play();
        Assert.True(sound is { IsPaused: true, IsActive: true });
        Assert.Equal(["no source"], errors);
    }

    static SoundSubItem Variant(string name) => new() { clip = new SoundClip(name, new float[2 * Mixer.Rate]) };
}
