using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.General;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Core;

/// <summary>Screens and popups as callers see them: what is asked for, closed and reopened at any moment comes and goes once.</summary>
public sealed class ScreensAndPopupsTests : WorldTest
{
    readonly List<string> calls = [];
    readonly UiManager ui;

    public ScreensAndPopupsTests() => ui = EngineObject.Instantiate(UiRoot.Make(
        [Screen("Plain"), Screen("Fading", .2f), Screen("Other")],
        [Popup("Note"), Popup("Sheet", .2f), Popup("Third"), UiItemTemplate.Window<UiPopup>("Window", "", 400, 300, true, (_, _) => { })]));

    static UiScreen Screen(string type, float fade = 0) => UiItemTemplate.Screen<UiScreen>(type, screen => AddFade(screen, fade));

    static UiPopup Popup(string type, float fade = 0) => UiItemTemplate.Popup<UiPopup>(type, popup => AddFade(popup, fade));

    static void AddFade(Component item, float seconds)
    {
        if (seconds > 0) item.AddComponent<CrossFadeTransitions>(fade => fade.fadeTime = seconds);
    }

    Action Record(string what) => () => calls.Add(what);

    string TakeCalls()
    {
        string all = string.Join(" ", calls);
        calls.Clear();
        return all;
    }

    ScreenStateEvents Events(string name)
    {
        var events = new ScreenStateEvents();
        events.OnShow += Record(name + ".show");
        events.OnHide += Record(name + ".hide");
        return events;
    }

    [Fact]
    public void OnlyTheLatestRequestFollowsAScreen()
    {
        ui.Show("Plain", null, Events("first"));
        ui.Show("Fading", null, Events("lost"));
        ui.Show("Plain", null, Events("second"));
        var before = ui.ScreenManager.GetActiveScreen<UiScreen>();
        ui.Hide("Plain", Record("hide"), Record("hidden"));
        Assert.Equal("first.show first.hide hide hidden second.show", TakeCalls());
        Assert.Same(before, ui.ScreenManager.GetActiveScreen<UiScreen>());
        ui.Hide("Fading", Record("no"), Record("no"));
        Assert.Equal("", TakeCalls());
    }

    [Theory]
    [InlineData("Plain")]
    [InlineData("Fading")]
    public void NoOlderRequestComesBetweenAHideAndItsShow(string active)
    {
        ui.Show(active, null, null);
        ui.Show(active, null, Events("older"));
        ui.ScreenManager.HideCurrentAndShow<UiScreen>("Other", null, Events("next"));
        Play(.5f);
        Assert.Equal("next.show", TakeCalls());
    }

    [Fact]
    public void AFlowStateIsNotKeptOutByAnOlderRequest()
    {
        Services.CreateServiceSingleton<IUiManager, UiManager>(ui);
        var flow = new FlowSequencer();
        flow.CreateState("level", "Plain");
        flow.CreateState("next level", "Plain");
        flow.CreateState("result", "Other");
        flow.SetState("level");
        flow.SetState("next level");                    // its screen is there already, so its request waits
        flow.SetState("result");
        Assert.Equal("Other", ui.ScreenManager.GetActiveScreen<UiScreen>()!.ItemType);
    }

    [Fact]
    public void AScreenThatAHiddenCallbackAsksForComesAfterIt()
    {
        ui.Show("Plain", null, null);
        ui.Hide("Plain", null, () =>
        {
            ui.Show("Fading", null, Events("next"));
            calls.Add("returns");
        });
        Assert.Equal("returns next.show", TakeCalls());
    }

    [Fact]
    public void AScreenMayHideItselfWhileItIsInitialised()
    {
        ui.ScreenManager.ItemsPrefabs.Add("Shy", UiItemTemplate.Screen<ShyScreen>("Shy", screen => AddFade(screen, .2f)));
        ui.Show("Shy", null, Events("shy"));
        ui.Show("Plain", null, Events("next"));
        Assert.Equal("shy.hide next.show", TakeCalls());
        Assert.NotNull(ui.ScreenManager.GetActiveScreen<UiScreen>()!.UiCamera);
    }

    [Fact]
    public void AHideThatIsAskedForTwiceJoinsTheRunningOne()
    {
        ui.Show("Fading", null, Events("it"));
        Play(.5f);
        ui.ScreenManager.HideCurrent(Record("hide1"), Record("hidden1"));
        ui.ScreenManager.HideCurrent(Record("hide2"), Record("hidden2"));
        Assert.Equal("it.show it.hide hide1 hide2", TakeCalls());
        Play(.5f);
        Assert.Equal("hidden1 hidden2", TakeCalls());
        Assert.False(ui.ScreenManager.IsAnyItemsShown);
    }

    [Fact]
    public void APopupSortsAboveThoseThatAreOpenEvenAfterALowerOneHasClosed()
    {
        var note = ui.PopupManager.Show<UiPopup>("Note", null, null)!;
        var sheet = ui.PopupManager.Show<UiPopup>("Sheet", null, null)!;
        Assert.Null(ui.PopupManager.Show<UiPopup>("Note", null, Events("unused")));
        Assert.Equal(100, sheet.SortingOrder - note.SortingOrder);
        ui.Hide("Note", null, null);
        var third = ui.PopupManager.Show<UiPopup>("Third", null, null)!;
        Assert.Equal(100, third.SortingOrder - sheet.SortingOrder);
        ui.PopupManager.HideCurrent(null, Record("third closed"));
        Assert.Equal([sheet], ui.PopupManager.ActiveItems);
        Assert.Equal("third closed", TakeCalls());
    }

    [Fact]
    public void APopupReopenedWhileItHidesStaysOpen()
    {
        ui.Show("Sheet", null, null);
        Play(.5f);
        var sheet = ui.PopupManager.ActiveItems.Single();
        Assert.True(sheet.IsInteractable);
        ui.Hide("Sheet", null, Record("hidden"));
        Assert.False(sheet.IsInteractable);
        Play(.1f);
        ui.Show("Sheet", null, Events("again"));
        Assert.Equal("hidden again.show", TakeCalls());
        Play(1);
        Assert.True(ui.PopupManager.ActiveItems.Single().SceneObject.IsActive);
        Assert.Equal(1, ui.PopupManager.ActiveItems[0].CanvasGroup.Alpha);
    }

    [Fact]
    public void APopupOutsideThePoolReportsItsEndToo()
    {
        ui.PopupManager.PoolItems = false;
        ui.Show("Sheet", null, null);
        ui.Hide("Sheet", Record("hide"), Record("hidden"));
        Play(1);
        Assert.Equal("hide hidden", TakeCalls());
    }

    [Fact]
    public void AScreenHiddenDuringItsShowTakesNoClicks()
    {
        ui.Show("Fading", null, null);
        Play(.1f);
        ui.Hide("Fading", null, null);
        Assert.False(ui.ScreenManager.GetActiveScreen<UiScreen>()!.IsInteractable);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AnAnimatorReportsEachStepOnceHoweverSoonTheHideComes(float secondsShown)
    {
        ui.ScreenManager.ItemsPrefabs.Add("Animated", UiItemTemplate.Screen<AnimatedScreen>("Animated", screen => screen.AddAnimator()));
        for (int round = 0; round < 2; round++)
        {
            ui.Show("Animated", null, Events("it"));
            var screen = ui.ScreenManager.GetActiveScreen<UiScreen>()!;
            screen.AddShownCallback(Record("shown"));
            screen.AddHiddenCallback(Record("hidden"));
            if (secondsShown > 0) Play(secondsShown);
            ui.Hide("Animated", null, null);
            Assert.True(screen.SceneObject.IsActive);
            Play(1);
            Assert.Equal("it.show shown it.hide hidden", TakeCalls());
            Assert.False(ui.ScreenManager.IsAnyItemsShown);
        }
    }

    [Fact]
    public void AMissingTemplateLeavesNothingBehind()
    {
        ui.Show("Nowhere", null, Events("it"));
        Assert.Empty(ui.PopupManager.ActiveItems);
        Assert.False(ui.PopupManager.IsAnyItemsShown);
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void TenThousandRandomRequestsLoseNothing() =>
        UiStress.Run(World, ui, ["Plain", "Fading", "Note", "Sheet", "Third", "Window"], static _ => null);

    sealed class AnimatedScreen : UiScreen
    {
        public void AddAnimator()
        {
            RectTransform.Make("Veil", Transform).AddComponent<Image>();
            Animator = SceneObject.AddComponent<Animator>(added => added.Controller = Assets.Load<AnimatorController>("Showcases/Cover"));
        }
    }

    sealed class ShyScreen : UiScreen
    {
        public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
        {
            base.Initialize(screenSettings, stateEvents);
            Modules.UiKit.UiManager.Instance.Hide("Shy", null, null);
        }
    }
}
