using Engine;
using Engine.Interface;
using Engine.Sound;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;

namespace UiKit.Tests.Sounds;

public sealed class UiSoundTests : KitTest
{
    readonly List<HapticPreset> felt = [];
    readonly SoundManager sounds;

    public UiSoundTests()
    {
        sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        Haptics.Played += felt.Add;
    }

    static UiSoundPlayer Player(Action<UiSoundPlayer> prepare) =>
        RectTransform.Make("Player", Canvas.Make("Canvas").Transform).AddComponent(prepare);

    [Fact]
    public void EveryButtonOfAPopupIsHeardAndFeltUnlessItIsOff()
    {
        var statistics = AddStatistics();
        var popup = Open<UiPopupMessage>(UiPopupType.Message);
        felt.Clear();
        popup.continueButton.Interactable = false;
        Press(popup.continueButton);
        Assert.Empty(felt);
        popup.continueButton.Interactable = true;
        Press(popup.continueButton);
        Assert.Equal([HapticPreset.Selection], felt);
        statistics.IsVibrationEnabled = false;
        Press(Open<UiPopupMessage>(UiPopupType.Message).continueButton);
        Assert.Single(felt);
    }

    [Fact]
    public void TheFirstClipOfANameStays()
    {
        SoundClip first = new("first", [0f]), second = new("second", [0f]);
        Player(player => (player.sound, player.clip) = ("mine", first)).Play();
        Player(player => (player.sound, player.clip) = ("mine", second)).Play();
        Assert.Same(first, sounds.soundConfigs["mine"].Clip);
        Player(player =>
        {
            player.customSoundKey = "Click";
            player.sound = "unused";
            player.clip = second;
        }).Play();
        Assert.False(sounds.ContainsSound("unused"));
    }

    [Fact]
    public void EveryPresetAndEverySoundOfTheCatalogueIsThere()
    {
        foreach (string preset in UiSoundSettings.GetTapticPresetsKey()) UiSoundSettings.PlayTapticPreset(preset);
        Assert.Contains("Nothing", Assert.Throws<KeyNotFoundException>(() => UiSoundSettings.PlayTapticPreset("Nothing")).Message);
        Assert.All(UiSoundTypes.SoundTypes.Values.SelectMany(names => names), name => Assert.True(sounds.ContainsSound(name), name));
    }

    /// <summary>The services have gone by then.</summary>
    [Fact]
    public void WhatSoundsAtItsEndMayEndWithTheProgram()
    {
        Player(player =>
        {
            player.trigger = UiSoundTriggerType.OnDestroy;
            player.customSoundKey = "Click";
        });
        Player(player =>
        {
            player.trigger = UiSoundTriggerType.OnDisable;
            player.uiType = UiSoundPlayer.UiType.Preset;
        });
        EngineObject.Destroy(sounds.SceneObject);
        Play();
    }
}
