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
    readonly List<HapticPreset> haptics = [];
    readonly SoundManager sounds;

    public UiSoundTests()
    {
        sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        Haptics.Played += haptics.Add;
    }

    static UiSoundPlayer Player(Action<UiSoundPlayer> prepare) =>
        RectTransform.Make("Player", Canvas.Make("Canvas").Transform).AddComponent(prepare);

    [Fact]
    public void EveryButtonOfAPopupIsHeardAndFeltUnlessItIsOff()
    {
        var statistics = AddStatistics();
        var popup = Open<UiPopupMessage>(UiPopupType.Message);
        haptics.Clear();
        popup.continueButton.Interactable = false;
        Press(popup.continueButton);
        Assert.Empty(haptics);
        popup.continueButton.Interactable = true;
        Press(popup.continueButton);
        Assert.Equal([HapticPreset.Selection], haptics);
        statistics.IsVibrationEnabled = false;
        Press(Open<UiPopupMessage>(UiPopupType.Message).continueButton);
        Assert.Single(haptics);
    }

    /// <summary>Each press begins on the icon and ends beside it.</summary>
    [Fact]
    public void AControlIsAlsoClickedAndHeardOnAnIconThatHasThePlayer()
    {
        const float X = 300, ButtonY = 200, ToggleY = 400;
        int clicks = 0;
        var canvas = Canvas.Make("Canvas");
        Add<Button>(ButtonY).Clicked += () => clicks++;
        Add<Toggle>(ToggleY).Changed += _ => clicks++;
        foreach (float y in (float[])[ButtonY, ToggleY])
        {
            Touch(new(X, y));
            Touch(new(X + 60, y), isDown: false);
        }
        Assert.Equal((2, 2), (clicks, haptics.Count));

        T Add<T>(float y) where T : Control, new()
        {
            var control = RectTransform.Make("Control", canvas.Transform).At(Vector2.Zero, X, y, 200, 100).AddComponent<T>();
            control.AddComponent<Image>();
            var icon = RectTransform.Make("Icon", control.Transform).At(new(.5f), 0, 0, 50, 50);
            icon.AddComponent<Image>();
            icon.AddComponent<UiSoundPlayer>(player => player.vibrationType = HapticPreset.Success);
            return control;
        }
    }

    [Fact]
    public void APlayerKeepsClicksFromWhatLiesBehindItOnlyWhileItIsOn()
    {
        var behind = RectTransform.Make("Area", Canvas.Make("Canvas").Transform).At(Vector2.Zero, 300, 200, 200, 100).AddComponent<Area>();
        var picture = RectTransform.Make("Picture", behind.Transform).At(new(.5f), 0, 0, 100, 100).AddComponent<Image>();
        var player = picture.AddComponent<UiSoundPlayer>(player => player.vibrationType = HapticPreset.Success);
        foreach (bool isOn in (bool[])[true, false, true])
        {
            player.Enabled = isOn;
            Play(1);                                                    // a click right after another one is meant for the old target
            Touch(new(300, 200));
            Touch(new(300, 200), isDown: false);
        }
        Assert.Equal((1, 2), (behind.Clicks, haptics.Count));
    }

    [Fact]
    public void TheFirstClipOfANameStays()
    {
        SoundClip first = new("first", [0f]), second = new("second", [0f]);
        foreach (var clip in new[] { first, second })
            Player(player =>
            {
                player.sound = "mine";
                player.clip = clip;
            }).Play();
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

    [Fact]
    public void PlayersMayBeDestroyedAfterTheSoundManager()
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

    [Fact]
    public void AStorageIsLoadedFromContentAndFindsTheFirstClipOfAName()
    {
        File.WriteAllText(Path.Combine(TempFolder, "UiSoundStorage.json"), "{}");
        Assets.Folder = TempFolder;
        var storage = Assets.Settings<UiSoundStorage>()!;
        storage.audioClips = [new("other", [0f]), new("click", [0f]), new("click", [1f])];
        Assert.Same(storage.audioClips[1], UiSoundStorage.Instance!.GetSound("click"));
        Assert.Null(storage.GetSound("missing"));
    }

    sealed class Area : Component, IPointerClick
    {
        public int Clicks { get; private set; }

        public void OnPointerClick(PointerEvent e) => Clicks++;
    }
}
