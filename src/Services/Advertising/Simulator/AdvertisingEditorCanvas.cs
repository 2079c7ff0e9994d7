/*
 * Draws the simulator's fake ads and reports how they end. A show method fills its view, then
 * Begin makes the module current, stores its hot keys and reports success through the callback one
 * scheduler step later. OnFrame advances the timers and polls the keys; a key or the close button
 * goes through Close to HideAdView, which raises OnEditorAdHide after another step. Both
 * full-screen kinds share one view, one countdown and one close button, so each show has to set up
 * all of them again.
 */
using System.Globalization;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;
using ShowCallback = System.Action<Modules.General.Abstraction.AdActionResultType, int, string, string>;

namespace Modules.Advertising.Simulator;

/// <summary>The simulator's overlay: a banner, and a full-screen view with a countdown and a close button.</summary>
public sealed class AdvertisingEditorCanvas : Component
{
    public const string TemplatePath = "AdvertisingEditorCanvas";

    internal const string AdIdentifier = "adIdentifier";

    static readonly PerWorld<AdvertisingEditorCanvas> instance = new(Create);
    static readonly PerWorld<Action<AdModule, AdActionResultType>?> editorAdHide = new(() => null);

    [Authored] public Button closeButton = null!;
    [Authored] public BannerView bannerView = null!;
    [Authored] public SceneObject fullScreenAdView = null!;
    [Authored] public Label fullScreenAdText = null!, timerText = null!, placementText = null!;

    /// <summary>Lets the banner be laid out in pixels.</summary>
    [Authored] public CanvasScaler canvasScaler = null!;

    /// <summary>
    /// The first runs down the ad's length and decides between success and skip; the second only
    /// brings back the close button of an interstitial.
    /// </summary>
    readonly SimpleTimer timer = new(), interstitialCloseButtonTimer = new();
    readonly Dictionary<AdModule, List<AdCloseStatusHotKey>> moduleHotKeys = [];

    /// <summary>The module that the close button and the hot keys close; <see cref="AdModule.None"/> while nothing is shown.</summary>
    AdModule currentModule;
    bool shouldTimersUseUnscaledDeltaTime;
    /// <summary>
    /// The number last written to the timer label. It starts at -1, which no countdown from zero up
    /// can equal, so the first value is always written.
    /// </summary>
    int shownSeconds = -1;

    /// <summary>Raised one scheduler step after an ad was hidden.</summary>
    public static event Action<AdModule, AdActionResultType>? OnEditorAdHide
    {
        add => editorAdHide.Value += value;
        remove => editorAdHide.Value -= value;
    }

    /// <summary>Created at the first use, and kept.</summary>
    /// <exception cref="InvalidOperationException">The host has registered no template.</exception>
    public static AdvertisingEditorCanvas Instance => instance.Value;

    public void ShowBanner(string placementName, CustomBannerSettings bannerSettings, ShowCallback? showCallback)
    {
        bannerView.Show(bannerSettings, placementName);
        Begin(bannerSettings, showCallback);
    }

    public void ShowInterstitial(string placementName, VideoSettings videoSettings, AdModuleSettings moduleSettings,
        ShowCallback? showCallback)
    {
        // The button is hidden before its timer is set, so the timer's callback has the last word
        // on whether it shows.
        ChangeCloseButtonActivity(false);
        interstitialCloseButtonTimer.ResetTimer(videoSettings.interstitialCloseButtonDelay, () => ChangeCloseButtonActivity(true));
        ShowFullScreen(placementName, videoSettings, moduleSettings, showCallback);
    }

    public void ShowRewardedVideo(string placementName, VideoSettings videoSettings, AdModuleSettings moduleSettings,
        ShowCallback? showCallback)
    {
        // An earlier interstitial may have left the shared button hidden. A rewarded video can be
        // closed from the start, but closing early counts as a skip.
        ChangeCloseButtonActivity(true);
        ShowFullScreen(placementName, videoSettings, moduleSettings, showCallback);
    }

    public void HideAdView(AdModule module, AdActionResultType resultStatus)
    {
        if (module is AdModule.RewardedVideo or AdModule.Interstitial) fullScreenAdView.SetActive(false);
        else if (module == AdModule.Banner) bannerView.Hide();
        else
        {
            CustomDebug.LogError("Try to hide advertising with unknown type!");
            return;
        }
        // Hiding a banner while a full-screen ad is current must leave that ad current, or its
        // button and keys would stop working.
        if (module == currentModule) currentModule = AdModule.None;
        // The handlers are looked up when the step runs, not now, and by then the view is hidden
        // and the module is no longer current.
        NextStep(() => editorAdHide.Value?.Invoke(module, resultStatus));
    }

    /// <summary>
    /// For example, closing a 5-second ad after 3 seconds leaves 2 on the timer and gives Skip;
    /// once the timer reaches 0 the result is Success.
    /// </summary>
    public void CloseButton_OnClick() => Close(timer.RemainingTime <= 0 ? AdActionResultType.Success : AdActionResultType.Skip);

    public void ChangeCloseButtonActivity(bool isActive) => closeButton.SceneObject.SetActive(isActive);

    protected override void OnCreated()
    {
        fullScreenAdView.SetActive(false);
        bannerView.Hide();
        canvasScaler.ReferenceResolution = new(Screen.Width, Screen.Height);
        closeButton.Clicked += CloseButton_OnClick;
    }

    protected override void OnFrame()
    {
        // Unscaled time keeps the countdown running while the game's time scale is 0.
        float delta = shouldTimersUseUnscaledDeltaTime ? Time.UnscaledDelta : Time.Delta;
        interstitialCloseButtonTimer.CustomUpdate(delta);
        timer.CustomUpdate(delta);
        ShowRemainingTime();
        // Begin never stores keys under None, so nothing is polled while no ad is current. If two
        // keys are pressed in one frame, the first in the list decides the result.
        if (!moduleHotKeys.TryGetValue(currentModule, out var hotKeys)) return;
        foreach (var hotKey in hotKeys) if (Keys.IsPressed(hotKey.hotkey)) Close(hotKey.closeResultType);
    }

    static AdvertisingEditorCanvas Create()
    {
        var canvas = Instantiate(Assets.Load<AdvertisingEditorCanvas>(TemplatePath)
            ?? throw new InvalidOperationException($"There is no template \"{TemplatePath}\"."));
        // The instance is cached, so it has to outlive a change of scene.
        canvas.SceneObject.KeepAcrossScenes();
        return canvas;
    }

    void ShowFullScreen(string placementName, VideoSettings videoSettings, AdModuleSettings moduleSettings, ShowCallback? showCallback)
    {
        shouldTimersUseUnscaledDeltaTime = videoSettings.shouldUseUnscaledDeltaTime;
        // The timer and its label are set before the view is activated, so it doesn't open with
        // the previous ad's time.
        timer.ResetTimer(videoSettings.fullScreenAdDuration);
        ShowRemainingTime();
        fullScreenAdText.Text = moduleSettings.ModuleType.ToString();
        placementText.Text = placementName;
        fullScreenAdView.SetActive(true);
        Begin(moduleSettings, showCallback);
    }

    void Begin(AdModuleSettings settings, ShowCallback? showCallback)
    {
        currentModule = settings.ModuleType;
        // Stored again at every show, so the keys come from the settings passed in last.
        moduleHotKeys[currentModule] = settings.hotKeys;
        NextStep(() => showCallback?.Invoke(AdActionResultType.Success, 0, "", AdIdentifier));
    }

    /// <summary>A second click or key finds nothing to close, so each ad is hidden once.</summary>
    void Close(AdActionResultType result)
    {
        if (currentModule == AdModule.None) return;
        HideAdView(currentModule, result);
        // The result was worked out before this call, so clearing the countdown can't turn a skip
        // into a success.
        timer.ResetTimer(0);
    }

    void ShowRemainingTime()
    {
        // Rounded up, so 0.2 seconds left still reads 1, and 0 appears only when closing counts as
        // success.
        int seconds = (int)MathF.Ceiling(timer.RemainingTime);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        timerText.Text = seconds.ToString(CultureInfo.InvariantCulture);
    }

    void NextStep(Action call) => Scheduler.Instance.CallMethodWithDelay(this, call, 0);
}
