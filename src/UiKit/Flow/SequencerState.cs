/*
 * Implements one step of the flow around a screen. OnEnter shows the screen with a fresh event
 * object; when that reports a hide and the state is not suspended, CloseState asks the sequencer
 * to move on. BeforeEnter and CloseState can each put an interstitial in between, through the same
 * helper. The GoesTo and GoesAfter overloads add edges to a state's transition list, while
 * GoesAfterAnyState leaves that to the sequencer.
 */
using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit;

/// <summary>A flow state that shows its screen or popup on entry and closes when that begins to hide.</summary>
public class SequencerState : ISequencerState
{
    static readonly PerWorld<int> nextStateId = new(() => 0);

    /// <summary>
    /// Null until the first entry that has a prefab, and replaced on each such entry.
    /// </summary>
    IScreenStateEvents? screenStateEvents;
    IAdvertisingManager? advertisingManager;

    /// <summary>
    /// Ids rise by one with each state, from 0, though Copy can later give a state the id of
    /// another.
    /// </summary>
    public SequencerState() => StateId = nextStateId.Value++;

    public event Action OnEnterEvent = delegate { };
    public event Action OnExitEvent = delegate { };
    public event Action OnSuspendEvent = delegate { };
    public event Action OnUnsuspendEvent = delegate { };

    public List<ISequencerTransition> Transitions { get; set; } = [];
    public int StateId { get; set; }
    public bool IsExclusiveUI { get; set; } = true;
    public bool IsSuspended { get; set; }
    public StateSkipType StateSkip { get; set; }
    public StateExitType CurrentExitType { get; set; }
    public string? PrefabAlias { get; set; }
    public ISequencer? Sequencer { get; set; }
    public string? StateAlias { get; set; }
    public IScreenSettings? Settings { get; set; }

    /// <summary>
    /// Looked up on first use and then kept; a null result is not kept, so the next read looks
    /// again.
    /// </summary>
    public IAdvertisingManager? AdvertisingManager => advertisingManager ??= Services.GetService<IAdvertisingManager>();

    public virtual void BeforeEnter(Action callback)
    {
        if (Settings is IBeforeScreenSettings before && HasInterstitial(before.BeforeScreenAdPlacement))
        {
            ShowInterstitial(before.BeforeScreenAdPlacement!, before.ShouldUseTransitionOnInterstitial, before.TransitionViewIndex,
                fadeOut =>
                {
                    // The state is entered before the cover fades out, so the change happens
                    // behind it. Without a fade, fadeOut is null and only the callback runs.
                    callback();
                    fadeOut?.Invoke(null);
                });
        }
        else callback();
    }

    public virtual void OnEnter()
    {
        if (!string.IsNullOrEmpty(PrefabAlias))
        {
            var ui = Services.GetService<IUiManager>();
            // Must come before Show, since afterwards the active screen could be this state's own.
            if (IsExclusiveUI) HideOtherScreen(ui);
            screenStateEvents = new ScreenStateEvents();
            // Subscribed before Show so that a hide raised during that call is not missed.
            screenStateEvents.OnHide += CloseWhileCurrent;
            ui?.Show(PrefabAlias, ModifySettings(Settings), screenStateEvents);
        }
        // Raised even when there is no prefab or no UI manager, so states without a screen notify
        // their listeners too.
        OnEnterEvent();
    }

    public virtual void OnExit()
    {
        IsSuspended = false;
        // Without this, a late hide of the old screen would close whichever state is current by
        // then.
        if (screenStateEvents != null) screenStateEvents.OnHide -= CloseWhileCurrent;
        OnExitEvent();
    }

    public virtual void OnSuspend()
    {
        // The hide handler stays attached during suspension; this flag alone keeps it from closing
        // the flow's current state.
        IsSuspended = true;
        OnSuspendEvent();
    }

    public virtual void OnUnsuspend()
    {
        IsSuspended = false;
        OnUnsuspendEvent();
    }

    public void CloseState()
    {
        if (Settings is IAfterScreenSettings after && HasInterstitial(after.AfterScreenAdPlacement))
        {
            ShowInterstitial(after.AfterScreenAdPlacement!, after.ShouldUseTransitionOnInterstitial, after.TransitionViewIndex, fadeOut =>
            {
                // Unlike in BeforeEnter, the fade-out starts first and Close is handed to it as
                // its completion action.
                if (fadeOut != null) fadeOut(Close);
                else Close();
            });
        }
        else Close();

        // Closes the sequencer's current state, whichever that is, so call CloseState only while
        // this state is current. Without a sequencer nothing happens.
        void Close() => Sequencer?.CloseCurrentState();
    }

    public void Copy(ISequencerState state)
    {
        StateId = state.StateId;
        Sequencer = state.Sequencer;
        StateAlias = state.StateAlias;
        // The list itself is shared, not cloned, so a transition added through either state
        // appears in both. Settings, IsExclusiveUI, CurrentExitType and event subscribers are not
        // carried over.
        Transitions = state.Transitions;
        PrefabAlias = state.PrefabAlias;
        StateSkip = state.StateSkip;
    }

    public ISequencerTransition MakeTransition(ISequencerState state) => AddTransition(Transitions, state);

    public ISequencerState GoesTo(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates) =>
        GoesTo(state, "", exitType, predicates);

    public ISequencerState GoesTo(
        ISequencerState state, string transitionAlias = "", StateExitType exitType = StateExitType.Exit, params Func<bool>[] predicates)
    {
        AddTransition(Transitions, state).SetAlias(transitionAlias).SetExitType(exitType).SetPredicates(predicates);
        // Returns this state, not the target, so a.GoesTo(b).GoesTo(c) gives a two transitions and
        // b none.
        return this;
    }

    public ISequencerState GoesTo(ISequencerState state, string transitionAlias, params Func<bool>[] predicates) =>
        GoesTo(state, transitionAlias, StateExitType.Exit, predicates);

    public ISequencerState GoesTo(ISequencerState state, int priority, params Func<bool>[] predicates) =>
        GoesTo(state, priority, StateExitType.Exit, predicates);

    public ISequencerState GoesTo(ISequencerState state, int priority, StateExitType exitType, params Func<bool>[] predicates)
    {
        // The alias stays empty here, while the overloads without a priority keep the Medium
        // default.
        AddTransition(Transitions, state).SetPriority(priority).SetExitType(exitType).SetPredicates(predicates);
        return this;
    }

    public ISequencerState GoesTo(ISequencerState state, params Func<bool>[] predicates) =>
        GoesTo(state, "", StateExitType.Exit, predicates);

    public ISequencerState GoesAfter(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates)
    {
        // The edge goes into the other state's list, but this state is returned, so chained calls
        // continue from here.
        AddTransition(state.Transitions, this).SetExitType(exitType).SetPredicates(predicates);
        return this;
    }

    public ISequencerState GoesAfter(ISequencerState state, params Func<bool>[] predicates) =>
        GoesAfter(state, StateExitType.Exit, predicates);

    public ISequencerState GoesAfterAnyState(string transitionAlias, StateExitType exitType, params Func<bool>[] predicates)
    {
        // The state must already have its Sequencer; otherwise this throws.
        Sequencer!.MakeAnyStateTransition(this, transitionAlias, exitType, predicates);
        return this;
    }

    public ISequencerState GoesAfterAnyState(string transitionAlias, params Func<bool>[] predicates) =>
        GoesAfterAnyState(transitionAlias, StateExitType.Exit, predicates);

    /// <summary>What the screen gets instead of the stored settings, on this entry.</summary>
    protected virtual IScreenSettings? ModifySettings(IScreenSettings? screenSettings) => screenSettings;

    /// <summary>The state's screen has begun to hide, while the state is current.</summary>
    protected virtual void OnScreenHide() => CloseState();

    /// <summary>
    /// Does not look for an existing edge, so naming the same target twice gives two transitions,
    /// each with its own guards.
    /// </summary>
    static ISequencerTransition AddTransition(List<ISequencerTransition> transitions, ISequencerState target)
    {
        var transition = new SequencerTransition { To = target };
        transitions.Add(transition);
        return transition;
    }

    /// <summary>A suspended state's screen may be hidden by the state above it, which must not close that one.</summary>
    void CloseWhileCurrent()
    {
        if (!IsSuspended) OnScreenHide();
    }

    void HideOtherScreen(IUiManager? ui)
    {
        if (ui?.ScreenManager is not { } screens) return;
        // Nothing is hidden when no screen is active or when the active one already has the type
        // to be shown.
        if (screens.GetActiveScreen<UiScreen>() is not { } active || active.ItemType.screenType == PrefabAlias) return;
        // A popup leaves the place to the screen that waits for it.
        if (screens.ContainsItem(PrefabAlias)) screens.DropRequest();
        screens.HideCurrent(null, null);
    }

    /// <summary>
    /// True only if both the placement and the advertising manager exist, which is why callers can
    /// then use them without null checks.
    /// </summary>
    bool HasInterstitial(string? placement) =>
        placement != null && AdvertisingManager?.IsAdModuleByPlacementAvailable(AdModule.Interstitial, placement) == true;

    /// <summary>Shows the ad, behind a fade if asked to. The callback gets the action that fades out, or null without a fade.</summary>
    void ShowInterstitial(string placement, bool useTransition, int viewIndex, Action<Action<Action?>?> onAdEnded)
    {
        var ui = Services.GetService<IUiManager>();
        // A cover that is already up is not faded again; the callback then gets null, so this ad
        // does not take the cover down.
        if (useTransition && ui != null && !ui.IsFadedIn(viewIndex))
            ui.FadeIn(() => Show(done => ui.FadeOut(done, viewIndex)), viewIndex);
        else Show(null);

        // The ad's result is ignored, so the flow goes on whatever the callback reports.
        void Show(Action<Action?>? fadeOut) =>
            AdvertisingManager!.TryShowAdByModule(AdModule.Interstitial, placement, _ => onAdEnded(fadeOut));
    }
}
