/*
 * Routes show and hide requests to the screen or popup manager, and runs full-screen fades through
 * the transition views. The authored fields must be filled before OnCreated, which publishes the
 * instance and initializes both managers with the same camera; OnStarted then prepares the views.
 * Callers pick a view by its index in transitions: UiRoot supplies a single cover, so there only
 * index 0 is valid.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <summary>The UI root. A type that keys the table of screens is a screen; every other is a popup.</summary>
[InitQueueService(23, typeof(IUiManager), typeof(ISoundManager))]
public class UiManager : Component, IUiManager
{
    static readonly PerWorld<UiManager?> instance = new(() => null);

    /// <summary>Null in a template for the camera that all canvases share.</summary>
    [Authored] Camera? uiCamera;
    [Authored] UiScreenManager screenManager = null!;
    [Authored] UiPopupManager popupManager = null!;
    [Authored] AbstractTransitionView[] transitions = [];

    public static UiManager Instance => instance.Value!;

    public virtual UiScreenManager ScreenManager => screenManager;
    public virtual UiPopupManager PopupManager => popupManager;
    public virtual Camera? UiCamera => uiCamera;
    public virtual ISoundManager? SoundManager => Services.SoundManager;

    /// <summary>Sets the authored fields; called by <see cref="UiRoot"/>.</summary>
    public void SetUp(Camera? camera, UiScreenManager screens, UiPopupManager popups, params AbstractTransitionView[] views)
    {
        uiCamera = camera;
        screenManager = screens;
        popupManager = popups;
        transitions = views;
    }

    public virtual void Show(string type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
    {
        // An unknown type is not rejected here but goes on to the popup manager. Hide makes the
        // same test, so both calls for a type reach the same manager.
        if (screenManager.ContainsItem(type)) screenManager.Show<UiScreen>(type, screenSettings, screenStateEvents);
        else popupManager.Show<UiPopup>(type, screenSettings, screenStateEvents);
    }

    public virtual void Hide(string type, Action? hideCallback, Action? hiddenCallback)
    {
        if (screenManager.ContainsItem(type)) screenManager.Hide(type, hideCallback, hiddenCallback);
        else popupManager.Hide(type, hideCallback, hiddenCallback);
    }

    public virtual void FadeIn(Action? callback, int viewIndex) => transitions[viewIndex].FadeIn(callback);

    public virtual void FadeOut(Action? callback, int viewIndex) => transitions[viewIndex].FadeOut(callback);

    /// <summary>
    /// The fade-out starts inside the fade-in's callback, after inCallback has returned. Content
    /// swapped in inCallback is therefore in place before the cover begins to clear.
    /// </summary>
    public virtual void FadeInOut(Action? inCallback, Action? outCallback, int viewIndex) => FadeIn(() =>
    {
        inCallback?.Invoke();
        FadeOut(outCallback, viewIndex);
    }, viewIndex);

    public virtual bool IsFadedIn(int viewIndex) => transitions[viewIndex].IsFadedIn;

    protected override void OnCreated()
    {
        instance.Value = this;
        // UiRoot passes null for the camera, so the shared one has to be filled in before the
        // managers receive it.
        if (uiCamera == null) uiCamera = Canvas.SharedCamera;
        screenManager.Initialize(uiCamera);
        popupManager.Initialize(uiCamera);
    }

    protected override void OnStarted()
    {
        foreach (var view in transitions) view.Initialize();
    }
}
