/*
 * Plays the creatives of one cross-promotion ad and reports the outcome. ShowAd takes the content,
 * suspends game time and has BuildCreativeQueue turn displaySequence into a queue of show methods,
 * then calls the first. Buttons, the video player and the web view raise events that move on
 * through ShowNextCreative, open the store or end in CloseAd. While adContent is set the ad is
 * running; CloseAd clears it, and late clicks or impressions then do nothing.
 */
using System.Collections;
using Engine;
using Engine.Interface;
using Engine.Video;
using Modules.General.Abstraction;

namespace Modules.CrossPromo;

public enum TypeOfCreative { None = 0, Video = 1, PlayableAd = 2, Banner = 3 }

/// <summary>The full-screen view of one promotion. It shows the creatives in turn while game time stands still.</summary>
public sealed class InterstitialViewController : Component
{
    public const string TemplatePath = "InterstitialPromo/InterstitialView";

    const string ShowEvent = "XPROMO_INTER_SHOW";
    /// <summary>
    /// Progress from which a video counts as watched without reaching its end: .8 is enough, .79 is
    /// not.
    /// </summary>
    const float WatchedProgress = .8f;

    /// <summary>Of the end card.</summary>
    [Authored] public AspectRatioFitter aspectFitter = null!;
    [Authored] public AdVideoPlayer videoPlayer = null!;
    [Authored] public Button closeButton = null!, skipButton = null!, storeButton = null!, videoOverlayButton = null!, playButton = null!;
    [Authored] public RawImage endCardImage = null!;
    [Authored] public Graphic background = null!;
    [Authored] public Label warningText = null!, appNameText = null!, appNameShadowText = null!;
    [Authored] public TypeOfCreative[] displaySequence = [];

    readonly AdWebView webView = new();
    /// <summary>
    /// Show methods in playing order. DropCreative searches it by method, so entries must be method
    /// groups, not lambdas.
    /// </summary>
    readonly List<Action> creativeQueue = [];
    ICrossPromoAbTestData abTestData = null!;
    InterstitialAdContent? adContent;
    /// <summary>
    /// needSendImpression is armed by ShowAd and cleared by the first impression, so several
    /// creatives in one ad still count as one.
    /// </summary>
    bool isClicked, isWatched, needSendImpression;
    int currentQueueIndex;

    public event Action<InterstitialViewController>? VideoPlayComplete;

    public bool IsNeedAutoClosing => abTestData.xPromoInterstitialCloseOnCLick;
    /// <summary>
    /// Skipping needs something to skip to, so a video on its own gets the close button instead.
    /// </summary>
    public bool IsNeedShowSkipButton => IsVideoExists && (IsPlayableAdExists || IsBannerExists);
    public bool IsVideoExists => adContent?.VideoFile?.Path != null;
    public bool IsPlayableAdExists => adContent?.PlayableAdFile?.Path != null;
    public bool IsBannerExists => adContent?.ImageFile?.Path != null;

    static ICrossPromoTracker Tracker => CrossPromoService.Instance.Tracker!;

    /// <summary>A content with nothing to show ends at once, unwatched.</summary>
    public void ShowAd(InterstitialAdContent content)
    {
        abTestData = CrossPromoService.Instance.AbTestData!;
        // Must be set before BuildCreativeQueue, since the Is...Exists properties read it.
        adContent = content;
        isClicked = false;
        needSendImpression = true;
        Time.IsSuspended = true;
        Write(appNameText, abTestData.xPromoInterstitialAppNameColor);
        Write(appNameShadowText, abTestData.xPromoInterstitialAppNameShadowColor);
        background.Color = abTestData.xPromoInterstitialBackgroundColor;
        SetActive(false, warningText, closeButton, skipButton, endCardImage);
        SetStoreItemsActive(false);
        BuildCreativeQueue(content);
        // BuildCreativeQueue has put currentQueueIndex at 0, so calling the first entry directly
        // keeps index and screen in step.
        if (creativeQueue.Count > 0) creativeQueue[0]();
        else CloseAd();

        void Write(Label label, Color color)
        {
            label.Text = content.AdData.AppName;
            label.Style = label.Style.In(color);
        }
    }

    /// <param name="closeAtEnd">Past the last creative the view closes, instead of staying on that one.</param>
    public void ShowNextCreative(bool closeAtEnd)
    {
        // With two creatives and index 0, the first call shows entry 1; the next finds 2 < 2 false
        // and either closes or leaves entry 1 on screen.
        if (currentQueueIndex + 1 < creativeQueue.Count) creativeQueue[++currentQueueIndex]();
        else if (closeAtEnd) CloseAd();
    }

    /// <summary>Gives the content its result, and destroys the view.</summary>
    public void CloseAd()
    {
        // Clearing adContent before the teardown makes a second call return here, so the result is
        // given and tracked once.
        if (adContent is not { } content) return;
        adContent = null;
        Time.IsSuspended = false;
        creativeQueue.Clear();
        // Has to come before the result is built, because StopVideo settles isWatched.
        StopVideo();
        webView.DestroyWebView();
        SceneObject.SetActive(false);
        Destroy(SceneObject);
        content.SetImpressionResult(new(AdImpressionStatus.Ok, content.Placement) { IsWatched = isWatched, IsClicked = isClicked });
        Tracker.TrackAdShow(ShowEvent, "video_shown", content.AdData, isWatched.ToString());
    }

    protected override void OnEnabled()
    {
        // Each subscription here has its counterpart in OnDisabled. A handler missing there would
        // run twice after the view is disabled and enabled again.
        skipButton.Clicked += OnSkipClicked;
        closeButton.Clicked += OnCloseClicked;
        foreach (var button in (Button[])[storeButton, videoOverlayButton, playButton]) button.Clicked += OpenStore;
        videoPlayer.VideoPlayStarted += SendImpression;
        videoPlayer.LoopPointReached += OnVideoEnded;
        videoPlayer.ErrorReceived += OnVideoFailed;
        webView.OnClosedWebView += OnPageClosed;
        webView.OnOpenStore += OpenStore;
        webView.OnErrorReceived += OnPageFailed;
    }

    protected override void OnDisabled()
    {
        skipButton.Clicked -= OnSkipClicked;
        closeButton.Clicked -= OnCloseClicked;
        foreach (var button in (Button[])[storeButton, videoOverlayButton, playButton]) button.Clicked -= OpenStore;
        videoPlayer.VideoPlayStarted -= SendImpression;
        videoPlayer.LoopPointReached -= OnVideoEnded;
        videoPlayer.ErrorReceived -= OnVideoFailed;
        webView.OnClosedWebView -= OnPageClosed;
        webView.OnOpenStore -= OpenStore;
        webView.OnErrorReceived -= OnPageFailed;
    }

    static void SetActive(bool isActive, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts) part.SceneObject.SetActive(isActive);
    }

    static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.InterstitialTag, message);

    void SetStoreItemsActive(bool isActive) => SetActive(isActive, playButton, storeButton, appNameText, appNameShadowText);

    void BuildCreativeQueue(InterstitialAdContent content)
    {
        creativeQueue.Clear();
        currentQueueIndex = 0;
        // Video and page are opened now, ahead of their turn, so a failure can be noticed while an
        // earlier creative is still showing. None matches no branch, and a creative without a file
        // or with an unreadable image is left out.
        foreach (var creative in displaySequence)
        {
            if (creative == TypeOfCreative.Video && IsVideoExists)
            {
                videoPlayer.OpenUrl(content.VideoFile!.Path);
                creativeQueue.Add(ShowVideo);
            }
            else if (creative == TypeOfCreative.PlayableAd && IsPlayableAdExists)
            {
                webView.Create((RectTransform)Transform);
                webView.LoadFromFile(content.PlayableAdFile!.Path!);
                // Loading may leave no web view behind, in which case the page isn't queued.
                if (webView.Exists) creativeQueue.Add(ShowPlayable);
            }
            else if (creative == TypeOfCreative.Banner && IsBannerExists && TryLoadEndCard(content.ImageFile!.Path!))
            {
                creativeQueue.Add(ShowEndCard);
            }
        }
    }

    bool TryLoadEndCard(string path)
    {
        try
        {
            var texture = UntrustedImage.LoadStill(path);
            // The cast keeps the fraction: 1920 by 1080 gives about 1.78, where integer division
            // would give 1.
            aspectFitter.AspectRatio = (float)texture.Width / texture.Height;
            endCardImage.Texture = texture;
            return true;
        }
        catch (InvalidDataException error)
        {
            // Only invalid image data is handled here, and the result false keeps the end card out
            // of the queue. Other exceptions reach the caller.
            Log(File.Exists(path) ? error.Message : "End Card file not found by URL: " + path);
            return false;
        }
    }

    void ShowVideo()
    {
        webView.Hide(null);
        SetStoreItemsActive(true);
        StartRoutine(ShowButtonAfterDelay());
        videoPlayer.Play();
    }

    IEnumerator ShowButtonAfterDelay()
    {
        bool canSkip = IsNeedShowSkipButton;
        // Real seconds, because game time is suspended while the ad is open.
        yield return Wait.RealSeconds(
            canSkip ? abTestData.xPromoInterstitialSkipButtonShowDelay : abTestData.xPromoInterstitialCloseButtonShowDelay);
        SetActive(true, canSkip ? skipButton : closeButton);
    }

    void ShowPlayable()
    {
        // The page takes over the screen without the view's own buttons; leaving it arrives
        // through OnClosedWebView. The impression is sent by the callback given to Show.
        SetActive(false, skipButton, closeButton);
        SetStoreItemsActive(false);
        StopVideo();
        webView.Show(SendImpression);
    }

    void ShowEndCard()
    {
        webView.Hide(null);
        SetStoreItemsActive(false);
        SetActive(false, skipButton);
        SetActive(true, closeButton, endCardImage);
        StopVideo();
        SendImpression();
    }

    void PauseVideo()
    {
        // Cancels a pending ShowButtonAfterDelay, which would otherwise bring the skip button back
        // after the video is over. Pausing rather than stopping keeps the progress for StopVideo
        // to read later.
        StopRoutines();
        SetActive(false, skipButton);
        SetActive(true, closeButton);
        videoPlayer.Pause();
    }

    /// <summary>Stopping resets the player's progress, so whether the video was watched is settled first.</summary>
    void StopVideo()
    {
        StopRoutines();
        // The |= keeps an earlier true: a video stopped at .85 stays watched when CloseAd calls
        // this again with the progress reset.
        isWatched |= videoPlayer.IsWatched || videoPlayer.Progress >= WatchedProgress;
        videoPlayer.Stop();
    }

    void SendImpression()
    {
        if (!needSendImpression || adContent == null) return;
        needSendImpression = false;
        Tracker.TrackImpression(adContent.AdData, adContent.Placement, CrossPromoSettings.Instance.version);
    }

    void OpenStore()
    {
        if (adContent == null) return;
        // Set before CloseAd, which copies it into the result. Unlike the impression, each click
        // is tracked.
        isClicked = true;
        Tracker.TrackClickAndOpenStore(adContent.AdData, adContent.Placement, CrossPromoSettings.Instance.version);
        if (IsNeedAutoClosing) CloseAd();
        else ShowNextCreative(closeAtEnd: false);
    }

    void OnSkipClicked()
    {
        Log("SkipButton Pressed");
        PauseVideo();
        // If nothing follows, the paused video stays on screen with the close button that
        // PauseVideo has shown.
        ShowNextCreative(closeAtEnd: false);
    }

    void OnCloseClicked()
    {
        Log("CloseButton Pressed");
        CloseAd();
    }

    void OnVideoEnded(AdVideoPlayer player)
    {
        // A looped video reaches this point on each round and just plays on, without raising
        // VideoPlayComplete.
        if (abTestData.xPromoInterstitialIsVideoLooped) return;
        PauseVideo();
        ShowNextCreative(closeAtEnd: false);
        VideoPlayComplete?.Invoke(this);
    }

    void OnVideoFailed(AdVideoPlayer player, string message) => DropCreative(ShowVideo);

    void OnPageFailed() => DropCreative(ShowPlayable);

    void OnPageClosed()
    {
        // Moves on first, so the next creative is started before the page is hidden and destroyed;
        // after the last one the ad closes.
        ShowNextCreative(closeAtEnd: true);
        webView.Hide(webView.DestroyWebView);
    }

    /// <summary>Passes over a creative that turns out not to work, now or when its turn would come.</summary>
    void DropCreative(Action show)
    {
        // Delegates are equal when method and target are, so the queued entry is found. With
        // video, page and end card queued and the video playing, a failed page is removed and the
        // end card follows the video; a failed video moves on to the page at once. A creative
        // already passed, or not queued (-1), changes nothing.
        int index = creativeQueue.IndexOf(show);
        if (index == currentQueueIndex) ShowNextCreative(closeAtEnd: true);
        else if (index > currentQueueIndex) creativeQueue.RemoveAt(index);
    }
}
