/*
 * Checks two settings screens, the one made of separate elements and the popup with fixed buttons,
 * against a StatisticsManager that holds the switches. Tests that need statistics or a privacy
 * manager register it as a service before opening the popup. Presses must change the statistics,
 * the visible state and, for sound, the dispatched event together. The last tests cover when
 * privacy is offered and which addresses may reach the browser.
 */
using Engine;
using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.ElementUi;

namespace UiKit.Tests.Popups;

public sealed class SettingsPopupTests : KitTest
{
    const string Type = "Kit settings";

    public SettingsPopupTests()
    {
        SettingsTemplate.Register<SettingsPopupBase>();
        var template = Assets.Load<SettingsPopupBase>(UiItemTemplate.Popups + UiPopupType.Settings)!;
        // IsOpen compares ItemType with the requested type, so the template must carry the same
        // name as the key it is added under.
        template.ItemType = Type;
        Ui.PopupManager.ItemsPrefabs.Add(Type, template);
    }

    sealed class NoFunctions : IPopupSettingsSettings
    {
        /// <summary>
        /// Left null unless a test sets it, and null means that privacy is offered.
        /// </summary>
        public Func<bool>? IsPrivacyPolicyAvailable { get; init; }
    }

    sealed class Privacy(string? address) : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => true;
        public bool WasPersonalDataDeleted { get; set; }
        /// <summary>
        /// Answers within the call, and reports failure when there is no address.
        /// </summary>
        public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(address != null, address);
    }

    [Fact]
    public void TheScreenOfElementsSwitchesAndHidesWhatIsNotOffered()
    {
        var statistics = AddStatistics();
        Ui.PopupManager.ItemsPrefabs["Elements"] = Assets.Load<UiPopup>(SettingsScreenContent.Template)!;
        var screen = Open<SettingsScreen>("Elements", new SettingsScreenSettings(isPrivacyButtonAvailable: false));
        Assert.False(screen.elements.OfType<SettingsPrivacyButtonElementUi>().Single().SceneObject.ActiveSelf);
        var toggles = screen.elements.OfType<BaseSettingsToggleElementUi>().ToList();
        // A knob at 44 is on and at -44 off. The second and third change when pressed; the fourth
        // starts at -44 and is still there after its press.
        Assert.Equal([44, 44, 44, -44], Knobs());
        foreach (var toggle in toggles.Skip(1)) Press(toggle.clickButton);
        Assert.Equal([44, -44, -44, -44], Knobs());
        Assert.Equal((true, false, false), (statistics.IsSoundEnabled, statistics.IsMusicEnabled, statistics.IsVibrationEnabled));
        Press(screen.hideButton);
        Assert.Empty(Ui.PopupManager.ActiveItems);

        IEnumerable<float> Knobs() => toggles.Select(toggle => toggle.toggleRectTransform.LocalPosition.X);
    }

    [Fact]
    public void ASwitchGoesOffAndOnAgainAndDispatchesBoth()
    {
        var statistics = AddStatistics();
        var dispatched = new List<bool>();
        EventDispatcher.Subscribe<SoundValueChanged>(change => dispatched.Add(change.isOn));
        var popup = Open<SettingsPopupBase>(Type);
        Press(popup.soundButton);
        Assert.False(statistics.IsSoundEnabled || popup.enabledSoundObject.IsActive);
        Assert.True(popup.disabledSoundObject.IsActive);
        Press(popup.soundButton);
        Assert.True(statistics.IsSoundEnabled && popup.enabledSoundObject.IsActive);
        // One event per press, each carrying the new value: off first, then on.
        Assert.Equal([false, true], dispatched);
        Press(popup.musicButton);
        Assert.Equal((true, false, true), (statistics.IsSoundEnabled, statistics.IsMusicEnabled, statistics.IsVibrationEnabled));
    }

    [Fact]
    public void AReusedPopupShowsWhatOthersHaveSwitched()
    {
        var statistics = AddStatistics();
        var popup = Open<SettingsPopupBase>(Type);
        Press(popup.closeButton);
        Assert.False(IsOpen(Type));
        // Changed behind the closed popup's back, so the next opening has to read the statistics
        // again instead of showing its old state.
        statistics.IsMusicEnabled = false;
        Assert.True(Open<SettingsPopupBase>(Type).disabledMusicObject.IsActive);
    }

    [Fact]
    public void PrivacyIsOfferedUnlessTheSettingsSayOtherwise()
    {
        var popup = Open<SettingsPopupBase>(Type, new NoFunctions());
        Assert.True(popup.optionalButtonsRoot.IsActive);
        // Taken while the optional buttons are visible, to prove below that the same window
        // shrinks when they are hidden.
        float height = popup.optionalButtonsRoot.Transform.Parent is Engine.Interface.RectTransform window ? window.Height : 0;
        Press(popup.closeButton);
        Open<SettingsPopupBase>(Type, new NoFunctions { IsPrivacyPolicyAvailable = () => false });
        Assert.False(popup.optionalButtonsRoot.IsActive);
        Assert.True(((Engine.Interface.RectTransform)popup.optionalButtonsRoot.Transform.Parent!).Height < height);
    }

    [Theory]
    [InlineData("https://example.org/terms?token=1", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("calc.exe", false)]
    [InlineData(null, false)]
    public void OnlyAPageOfTheWebOpensInTheBrowser(string? address, bool opens)
    {
        var opened = new List<string>();
        WebPage.Opening += page => opened.Add(page.AbsoluteUri);
        // Registered before the popup opens, so that it finds this manager and its address.
        Services.CreateServiceSingleton<IPrivacyManager, Privacy>(new(address));
        Press(Open<SettingsPopupBase>(Type).privacyButton.button!);
        Assert.Equal(opens ? [address!] : [], opened);
        // An address that may not be opened, or none at all, brings up the message popup instead
        // of the browser.
        Assert.Equal(!opens, IsOpen(UiPopupType.Message));
    }
}
