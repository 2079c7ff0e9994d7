using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// The base of every screen and popup. Its show and hide are played by the animator if that carries the two state
/// behaviours, else by a transition on the same object, else they happen at once. Each show and each hide reports its
/// begin and its end exactly once, also when one cuts the other short.
/// </summary>
/// <typeparam name="TItem">The kind of definition that names it.</typeparam>
public abstract class UiBaseItem<TItem> : Component where TItem : class
{
    enum Phase { Hidden, Initializing, Showing, Shown, Hiding }

    static readonly int showTrigger = Engine.Animation.Animator.IdOf("show"), hideTrigger = Engine.Animation.Animator.IdOf("hide");

    readonly List<Action?> shownCallbacks = [], hiddenCallbacks = [];

    [Authored] TItem itemType = null!;
    [Authored] Animator? animator;

    Canvas? canvas;
    CanvasGroup? canvasGroup;
    IScreenStateEvents? screenStateEvents;
    Action? showFinishCallback, shownFinishCallback, hideFinishCallback, hiddenFinishCallback;
    Action? stopListening;
    Phase phase;
    bool hasShowBegun, hasHideBegun;

    public TItem ItemType { get => itemType; set => itemType = value; }

    public Canvas Canvas => canvas != null ? canvas : canvas = GetComponent<Canvas>()!;

    public CanvasGroup CanvasGroup => canvasGroup ??= SceneObject.GetOrAddComponent<CanvasGroup>();

    public int SortingOrder
    {
        get => Canvas.SortingOrder;
        set
        {
            Canvas.OverridesSorting = true;
            Canvas.SortingOrder = value;
        }
    }

    public string SortingLayerName
    {
        get => Canvas.SortingLayerName;
        set
        {
            Canvas.OverridesSorting = true;
            Canvas.SortingLayerName = value;
        }
    }

    public bool IsHiding => phase == Phase.Hiding;

    public bool IsInteractable { get => CanvasGroup.Interactable; set => CanvasGroup.Interactable = value; }

    /// <summary>The camera that renders the item's canvas: that of the UI manager.</summary>
    public Camera? UiCamera { get => Canvas.WorldCamera; set => Canvas.WorldCamera = value; }

    protected Animator? Animator { get => animator; set => animator = value; }
    protected UiItemShowStateMachineBehaviour? ShowBehaviour => animator?.GetBehaviour<UiItemShowStateMachineBehaviour>();
    protected UiItemHideStateMachineBehaviour? HideBehaviour => animator?.GetBehaviour<UiItemHideStateMachineBehaviour>();
    protected UiItemTransition? Transition => GetComponent<UiItemTransition>();
    protected static IUiManager? UiManager => Services.GetService<IUiManager>();

    public virtual void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        screenStateEvents = stateEvents;
        foreach (var order in GetComponentsInChildren<RelativeSortingOrder>(includeInactive: true))
            order.Apply(SortingLayerName, SortingOrder);
    }

    /// <summary>Initialises the item for the next show. False if it hid itself meanwhile; if it throws, it stays inactive.</summary>
    internal bool Prepare(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        phase = Phase.Initializing;
        try
        {
            Initialize(screenSettings, stateEvents);
            return phase == Phase.Initializing;
        }
        catch
        {
            phase = Phase.Hidden;
            SceneObject.SetActive(false);
            throw;
        }
    }

    public void Show(Action? showCallback = null, Action? shownCallback = null)
    {
        FinishHide();
        StopListening();
        SceneObject.SetActive(true);
        showFinishCallback = showCallback;
        shownFinishCallback = shownCallback;
        phase = Phase.Showing;
        hasShowBegun = false;
        animator?.ResetTrigger(hideTrigger);
        animator?.SetTrigger(showTrigger);
        if (ShowBehaviour is { } behaviour)
        {
            Listen(behaviour, BeginShow, CompleteShow);
            return;
        }
        var transition = Transition;
        BeginShow();
        if (phase != Phase.Showing) return;                     // a callback has hidden it again
        if (transition == null)
        {
            CompleteShow();
            return;
        }
        transition.OnUiItemShown += CompleteShow;
        stopListening = () => transition.OnUiItemShown -= CompleteShow;
        transition.Initialize();
        transition.PlayShowTransition();
    }

    /// <summary>If the item is hiding already, the callbacks join the running hide.</summary>
    public void Hide(Action? hideCallback = null, Action? hiddenCallback = null)
    {
        if (phase == Phase.Hiding)
        {
            if (hasHideBegun) hideCallback?.Invoke();
            else hideFinishCallback += hideCallback;
            hiddenFinishCallback += hiddenCallback;
            return;
        }
        FinishShow();
        bool wasNeverSeen = phase == Phase.Initializing;
        phase = Phase.Hiding;
        hasHideBegun = false;
        hideFinishCallback = hideCallback;
        hiddenFinishCallback = hiddenCallback;
        if (wasNeverSeen)
        {
            FinishHide();
            return;
        }
        animator?.SetTrigger(hideTrigger);
        if (HideBehaviour is { } behaviour)
        {
            Listen(behaviour, BeginHide, CompleteHide);
            return;
        }
        var transition = Transition;
        BeginHide();
        if (phase != Phase.Hiding) return;
        if (transition == null)
        {
            CompleteHide();
            return;
        }
        transition.OnUiItemHidden += CompleteHide;
        stopListening = () => transition.OnUiItemHidden -= CompleteHide;
        transition.PlayHideTransition();
    }

    /// <summary>Completes a running show at once, with its callbacks.</summary>
    internal void FinishShow()
    {
        if (phase != Phase.Showing) return;
        if (!hasShowBegun) BeginShow();
        CompleteShow();
    }

    /// <summary>Completes a running hide at once, with its callbacks, so that the item can be shown again.</summary>
    public void FinishHide()
    {
        if (phase != Phase.Hiding) return;
        if (!hasHideBegun) BeginHide();
        CompleteHide();
    }

    /// <summary>Adds a one-shot callback for the end of the next show.</summary>
    public void AddShownCallback(Action? callback) => shownCallbacks.Add(callback);

    /// <summary>Adds a one-shot callback for the end of the next hide.</summary>
    public void AddHiddenCallback(Action? callback) => hiddenCallbacks.Add(callback);

    protected override void OnCreated()
    {
        // A pooled item is deactivated between shows, which must not reset its animator.
        if (animator != null) animator.KeepsState = true;
        if (Modules.UiKit.UiManager.Instance is { UiCamera: { } camera }) UiCamera = camera;
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    protected override void OnDestroyed() => Tweens.Kill(this);

    protected virtual void OnShow() => screenStateEvents?.Show();

    protected virtual void OnHide() => screenStateEvents?.Hide();

    protected virtual void OnShown() => RunAndClear(shownCallbacks);

    protected virtual void OnHidden() => RunAndClear(hiddenCallbacks);

    static void RunAndClear(List<Action?> callbacks)
    {
        for (int i = 0; i < callbacks.Count; i++) callbacks[i]?.Invoke();
        callbacks.Clear();
    }

    static void RunOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    void Listen(UiItemStateMachineBehaviour behaviour, Action begin, Action end)
    {
        behaviour.Entered += Begin;
        behaviour.Left += end;
        stopListening = () =>
        {
            behaviour.Entered -= Begin;
            behaviour.Left -= end;
        };

        void Begin()
        {
            behaviour.Entered -= Begin;
            begin();
        }
    }

    void StopListening() => RunOnce(ref stopListening);

    void BeginShow()
    {
        hasShowBegun = true;
        OnShow();
        RunOnce(ref showFinishCallback);
    }

    void CompleteShow()
    {
        if (phase != Phase.Showing) return;
        phase = Phase.Shown;
        StopListening();
        OnShown();
        RunOnce(ref shownFinishCallback);
    }

    void BeginHide()
    {
        hasHideBegun = true;
        OnHide();
        RunOnce(ref hideFinishCallback);
    }

    void CompleteHide()
    {
        if (phase != Phase.Hiding) return;
        phase = Phase.Hidden;
        StopListening();
        OnHidden();
        SceneObject.SetActive(false);
        RunOnce(ref hiddenFinishCallback);
    }
}
