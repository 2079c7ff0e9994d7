/*
 * Checks the sound catalogue, track bunches, button feedback and delayed sounds by the name of the
 * clip that is played. Heard reads that name from a wrapper and gives null where nothing plays.
 * The constructor starts the sound service and collects each haptic in a list, as there is no
 * device to feel it on.
 */
using Engine;
using Engine.Interface;
using Foundation;
using Modules.General.Abstraction;
using Modules.Sound;
using Showcases;

namespace Game.Tests.Foundation;

public sealed class SoundTests : GameTest
{
    readonly List<HapticPreset> haptics = [];

    public SoundTests()
    {
        KitServices.StartSound();
        Haptics.Played += haptics.Add;
    }

    static string? Heard(IAudioSourceWrapper? wrapper) => wrapper?.Source.Clip?.Name;

    [Fact]
    public void EveryMomentOfTheCatalogueHasASound()
    {
        var report = new ContentReport();
        new SoundCatalogueContent().Check(report);
        Assert.Empty(report.Problems);

        var sound = Env.Instance.Sound;
        Assert.Equal("PartIn", Heard(sound.PartIn.Play()));
        // This moment has numbered variants, and each call takes the next one.
        Assert.Equal("ResultBigStars_1", Heard(sound.ResultBigStars.Play()));
        Assert.Equal("ResultBigStars_2", Heard(sound.ResultBigStars.Play(Vector3.One)));
        Assert.True(sound.GameplayGeneralMusic.Play()!.Loop);
        // A blank or unknown name gives null instead of an exception.
        Assert.Null(sound.Play(" "));
        Assert.Null(sound.Play("Nothing like that"));
    }

    [Fact]
    public void ABunchGoesOnAfterTheTrackPlayedLast()
    {
        var bunch = new SoundTrackBunch { Playback = PlaybackOrder.AllInOrder };
        Assert.Null(bunch.Play());

        bunch.Tracks = ["PartIn", "PartOut", "Key"];
        // The fourth call runs past the three tracks and begins again with the first.
        Assert.Equal(["PartIn", "PartOut", "Key", "PartIn"], Enumerable.Range(0, 4).Select(_ => Heard(bunch.Play())));
        // Index 5 is beyond the three tracks and gives the last one. Playing in order then goes on
        // from there, back to the first.
        Assert.Equal("Key", Heard(bunch.Play(5)));
        Assert.Equal("PartIn", Heard(bunch.Play()));
    }

    [Fact]
    public void AButtonPlaysItsSoundAndHapticsWhileVibrationIsOn()
    {
        var holder = new SceneObject("Holder");
        var button = RectTransform.Make("Button", holder.Transform).AddComponent<Button>();
        // Sound and haptics sit on the parent and have to find the button below it, which is why a
        // step is played before the click.
        holder.AddComponent<ButtonSound>();
        holder.AddComponent<ButtonTaptic>();
        Env.Instance.Config.UIConfig.Taptic_ButtonClick = TapticType.Big;
        Play();
        button.Click();
        Assert.Equal("DefaultButtonClick", Heard(World.Scenes.Find<AudioSourceWrapper>()));
        Assert.Equal([HapticPreset.Success], haptics);

        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        Env.Instance.Taptic.IsEnabled = false;
        Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
        button.Click();
        // HeavyImpact is there once: with vibration off, neither the direct call nor the click
        // adds anything.
        Assert.Equal([HapticPreset.Success, HapticPreset.HeavyImpact], haptics);
    }

    [Theory]
    [InlineData("Key", "Key")]
    [InlineData(" ", null)]
    public void ADelayedSoundPlaysOnceAlsoWhileTheGameIsPaused(string track, string? expected)
    {
        // The game's time stands still, so the delay has to run on real time.
        Time.Scale = 0;
        var sound = new SceneObject("Holder").AddComponent<AutoSound>(created =>
        {
            created.trackName = track;
            created.delay = .5f;
        });
        Play(.4f);
        Assert.Null(World.Scenes.Find<AudioSourceWrapper>());
        // .4 and .15 add up to .55 seconds, just past the delay of .5. The component then removes
        // itself, even if its blank track played nothing.
        Play(.15f);
        Assert.Equal(expected, Heard(World.Scenes.Find<AudioSourceWrapper>()));
        Assert.True(sound.IsDestroyed);
    }
}
