/*
 * Drives a FlowSequencer against the UI manager that KitTest sets up, and checks which state is
 * current before and after time is played. Each test creates its states by alias, links them and
 * only then enters the first one. Transition fades and interstitials need played time to finish,
 * so assertions come in pairs around Play: one for what a call does at once, one for what follows
 * behind the fade. The loader test replaces the prefab with a screen built in code.
 */
using Engine;
using Engine.Interface;
using Modules.General.InitializationQueue;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace UiKit.Tests.Flow;

/// <summary>States that need the UI manager: fades, interstitials and the loader.</summary>
public sealed class FlowStateTests : KitTest
{
    readonly FlowSequencer flow = new();

    [Theory]
    [InlineData(StateSkipType.None)]
    [InlineData(StateSkipType.Skip)]
    public void ATransitionChangesTheStateBehindItsFadeAndAlwaysFadesOut(StateSkipType skip)
    {
        var next = flow.CreateState("next");
        next.StateSkip = skip;
        flow.CreateState("first").MakeTransition(next).SetAlias("go").SetTransitionViewIndex(0);
        flow.SetState("first");
        flow.ExecuteTransition("go");
        // The fade at view index 0 is in as soon as the call returns, yet the old state stays
        // current. The change waits for played time, hidden by the fade.
        Assert.Equal(("first", true), (flow.CurrentState!.StateAlias, Ui.IsFadedIn(0)));
        Play(1);
        Assert.Equal(("next", false), (flow.CurrentState.StateAlias, Ui.IsFadedIn(0)));
    }

    [Fact]
    public void InterstitialsShowBehindAFadeBeforeAndAfterAState()
    {
        var ads = FakeAdvertisingManager.Install();
        int entries = 0;
        var state = flow.CreateState("advertised", settings: new WithInterstitials());
        state.OnEnterEvent += () => entries++;
        state.GoesTo(flow.CreateState("next"));

        flow.SetState(state);
        // Neither the ad nor the entry happens inside SetState. Both wait for the fade, so the
        // entry count also proves that the state is not entered early.
        Assert.Equal((0, 0), (ads.Requests, entries));
        Play(1);
        Assert.Equal((1, 1), (ads.Requests, entries));
        state.CloseState();
        // Closing does not leave the state at once: the second ad has to be requested behind its
        // own fade first, which raises the requests from 1 to 2.
        Assert.Same(state, flow.CurrentState);
        Play(1);
        Assert.Equal((2, "next", false), (ads.Requests, flow.CurrentState!.StateAlias, Ui.IsFadedIn(0)));
    }

    [Fact]
    public void TheLoaderStateClosesWhenTheServicesHaveStartedAndItsScreenFadesAway()
    {
        // Nothing is put into the configuration, and the flow is already at "next" when SetState
        // returns, before any time is played.
        Assets.Add(nameof(InitializationQueueConfiguration), new InitializationQueueConfiguration());
        var loader = flow.CreateState<LoaderState>(State.Loader);
        loader.LoaderPrefab = Template.Make(MakeLoader).GetComponent<LoaderScreen>();
        loader.GoesTo(flow.CreateState("next"));
        flow.SetState(loader);
        Assert.Equal("next", flow.CurrentState!.StateAlias);
        // The pick at the middle of the screen still hits something although the state has
        // changed, because the screen outlives its state by the fade-out.
        Assert.NotNull(Picking.Find(new Vector2(Engine.Rendering.Screen.Width, Engine.Rendering.Screen.Height) / 2));
        Play(1);
        Assert.Null(Picking.Find(new Vector2(Engine.Rendering.Screen.Width, Engine.Rendering.Screen.Height) / 2));
    }

    static SceneObject MakeLoader()
    {
        var canvas = Canvas.Make("Loader");
        return canvas.AddComponent<LoaderScreen>(screen =>
        {
            screen.backImage = RectTransform.Make("Back", canvas.Transform).Fill().AddComponent<Image>();
            screen.loaderImage = RectTransform.Make("Splash", canvas.Transform).AddComponent<RawImage>();
            screen.spinner = RectTransform.Make("Spinner", canvas.Transform).AddComponent<Image>();
            screen.backLayoutElement = screen.backImage.AddComponent<LayoutElement>();
            screen.loaderLayoutElement = screen.loaderImage.AddComponent<LayoutElement>();
            // Longer than the one second the test plays, so a screen that first finished fading in
            // would still be hit by the last pick.
            screen.fadeInDuration = 2;
            screen.fadeOutDuration = .3f;
        }).SceneObject;
    }

    sealed class WithInterstitials : IBeforeScreenSettings, IAfterScreenSettings
    {
        public string BeforeScreenAdPlacement => "before";
        public string AfterScreenAdPlacement => "after";
        public bool ShouldUseTransitionOnInterstitial => true;
        public int TransitionViewIndex => 0;
    }
}
