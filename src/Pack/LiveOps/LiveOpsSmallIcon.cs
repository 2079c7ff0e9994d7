using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.LiveOps;

/// <summary>The button of a timed event on a menu. It counts down, and takes its reload look when the time is up.</summary>
public class LiveOpsSmallIcon : Component
{
    const string TimerSuffix = "_liveOps";

    [Authored] public Button? openButton;

    /// <summary>The button's order while it presses itself, counted from that of its screen.</summary>
    [Authored] public int sortingOrderOverFade = 1;
    [Authored] public SceneObject? alertImage, activeRoot, reloadRoot;
    [Authored] public Image activeModeImage = null!, reloadModeImage = null!, fadeImage = null!;
    [Authored] public float scaleIconSkinsMultiplier = 1;
    [Authored] public Label timerText = null!;
    [Authored] public Particles forceOpenParticle = null!;
    [Authored] public ButtonData buttonData = new();
    [Authored] public FactorAnimation fadeAnimation = new();
    [Authored] public Skeleton? timerSkeletonGraphic;
    [Authored] public HappyHoursEvent[] happyHoursEvents = [];
    [Authored] public string activeHappyHoursTimerSkin = "", disabledHappyHoursTimerSkin = "";

    /// <summary>Called when the time runs out while the icon is initialised, not when it was up before.</summary>
    public Action? OnTimerFinished;

    readonly SortingOverride buttonSorting = new();
    ILiveOpsSmallIconSettings settings = null!;
    Component parent = null!;
    TimerSubscription? timer;
    Routine? forceOpenRoutine;
    bool isShowed;

    /// <summary>Whether it has a timer that is still running.</summary>
    public new bool IsActive => timer is { Timer.IsFinished: false };

    /// <summary>Whether it has been shown. Hiding doesn't reset this; deinitialising after its time is up does.</summary>
    public bool IsShowed => isShowed;

    /// <summary>The name of an event's timer in the timer service.</summary>
    public static string TimerNameOf(LiveOpsType type) => type + TimerSuffix;

    /// <param name="settings">Its event.</param>
    /// <param name="type">Names its timer.</param>
    /// <param name="parent">The owner, on which the force-open routine runs.</param>
    public void Initialize(ILiveOpsSmallIconSettings settings, LiveOpsType type, Component parent)
    {
        this.parent = parent;
        this.settings = settings;
        RefreshVisual();
        SetRootActive(settings.ShouldRootActive);
        // The end of an earlier timer has disabled it.
        openButton?.Interactable = settings.ShouldRootActive || settings.OnClick != null;
        alertImage?.SetActive(settings.AlertActive);
        openButton?.Clicked -= OpenButton_OnClick;
        openButton?.Clicked += OpenButton_OnClick;
        SpineUtility.InitializeSkeletonAnimation(timerSkeletonGraphic, overwrite: false);
        InitializeTimer(type);
        InitializeHappyHours();
    }

    public void Deinitialize()
    {
        StopForceOpenCoroutine();
        openButton?.Clicked -= OpenButton_OnClick;
        foreach (var badge in happyHoursEvents) badge.Deinitialize();
        timer?.Cancel();
        isShowed &= IsActive;
    }

    public void ShowIcon()
    {
        isShowed = true;
        SceneObject.SetActive(true);
        if (settings.ShouldForceOpen || settings.ShouldForceHappyHoursOpen) OnForceOpenClick();
    }

    public void HideIcon()
    {
        StopForceOpenCoroutine();
        SceneObject.SetActive(false);
    }

    public void RefreshVisual()
    {
        if (settings.IconSprite == null) return;
        foreach (var image in (ReadOnlySpan<Image>)[activeModeImage, reloadModeImage])
        {
            image.Transform.LocalScale = new(scaleIconSkinsMultiplier);
            image.ShowNative(settings.IconSprite);
        }
    }

    /// <summary>Shows the active look, or the reload look.</summary>
    public void SetRootActive(bool isActive)
    {
        activeRoot?.SetActive(isActive);
        reloadRoot?.SetActive(!isActive);
    }

    public void InitializeTimer(LiveOpsType type)
    {
        timer?.Cancel();
        timer = new(TimerNameOf(type), settings.WaitTime, RefreshTimerText, Timer_OnFinished, Timer_OnClosed);
        RefreshTimerText();
        timer.Timer.Start();
    }

    public void InitializeHappyHours()
    {
        foreach (var badge in happyHoursEvents)
        {
            badge.Initialize(settings.HappyHoursPointsMultiplier);
            if (settings.ShouldHappyHours) badge.Play();
        }
        timerSkeletonGraphic?.SetSkin(settings.ShouldHappyHours ? activeHappyHoursTimerSkin : disabledHappyHoursTimerSkin);
    }

    public void RefreshTimerText() => timerText.Text = (timer?.Timer.RemainingTime ?? 0).ToTimeString();

    /// <summary>Darkens the screen and presses the button, from the start. An inactive icon does nothing.</summary>
    public void OnForceOpenClick()
    {
        StopForceOpenCoroutine();
        if (SceneObject.IsActive) forceOpenRoutine = parent.StartRoutine(ForceOpen());
    }

    /// <summary>Also undoes what the sequence has done so far. The fade is shared, so an icon without a sequence leaves it alone.</summary>
    public void StopForceOpenCoroutine()
    {
        if (forceOpenRoutine == null) return;
        forceOpenRoutine.Stop();
        EndForceOpen();
    }

    public void SetFadeEnabled(bool isEnabled)
    {
        Tweens.Kill(this);
        fadeImage.Alpha = 0;
        fadeImage.SceneObject.SetActive(isEnabled);
    }

    IEnumerator ForceOpen()
    {
        SetFadeEnabled(true);
        yield return Wait.FrameEnd;
        if (openButton != null) buttonSorting.Raise(openButton.SceneObject, sortingOrderOverFade);
        fadeAnimation.Play(alpha => fadeImage.Alpha = alpha, this);
        yield return Wait.RealSeconds(buttonData.beginInteractibleDelay);
        yield return Wait.RealSeconds(buttonData.tapDelay);

        var animator = openButton?.GetComponent<Animator>();
        animator?.SetTrigger("Pressed");
        forceOpenParticle.Clear();
        forceOpenParticle.Play();
        yield return Wait.RealSeconds(buttonData.tapDuration);

        animator?.SetTrigger("Highlighted");
        animator?.SetTrigger("Normal");
        yield return Wait.RealSeconds(buttonData.afterTapDelay);
        EndForceOpen();
        settings.OnForceOpenedClick?.Invoke();
    }

    void EndForceOpen()
    {
        forceOpenRoutine = null;
        SetFadeEnabled(false);
        buttonSorting.Restore();
    }

    void OpenButton_OnClick() => settings.OnClick?.Invoke();

    void Timer_OnClosed()
    {
        RefreshTimerText();
        openButton?.Interactable = false;
        SetRootActive(false);
    }

    void Timer_OnFinished()
    {
        Timer_OnClosed();
        OnTimerFinished?.Invoke();
    }

    /// <summary>The waits of the force-open sequence, in unscaled seconds.</summary>
    [Authored]
    public sealed class ButtonData
    {
        public float afterTapDelay, beginInteractibleDelay, tapDelay, tapDuration;
    }
}
