using Engine;
using Engine.Interface;
using Modules.Networking;
using static Modules.Networking.TaskExtensions;

namespace Modules.CrossPromo;

public enum InGameVideoViewStatus { NoAdAvailable, WaitingForAdAvailable, PreparingVideoPlayer, Ready, Failed, Playing }

/// <summary>
/// The in-game panel: a small window that plays a promotion's video while it is enabled. After a close it prepares the next one, which
/// waits for <see cref="Play"/>. Its events are posted.
/// </summary>
public sealed class InGameVideoViewController : Component
{
    const string ShowEvent = "XPROMO_WINDOW_SHOW";
    const float WatchedProgress = .8f;
    const int SourcePollMilliseconds = 100, ContentPollMilliseconds = 250, NextAdMilliseconds = 100;

    [Authored] public SceneObject preloader = null!;
    [Authored] public RectTransform window = null!, header = null!, content = null!, footer = null!, playButtonFrame = null!;

    [Authored] public AdVideoPlayer videoPlayer = null!;
    [Authored] public Graphic background = null!, headerBackground = null!, footerBackground = null!, buttonImage = null!;
    [Authored] public Label titleText = null!, appNameText = null!, playButtonText = null!;
    [Authored] public Button storeButton = null!, playButton = null!;
    [Authored] public Placement placement = Placement.MainMenu;

    InGameVideoAdSource? adSource;
    InGameVideoAdContent? adContent;
    bool isClicked, isPlayInvoked, isVisible = true;
    Task? preparation;

    /// <summary>Null unless the panel is enabled and may show.</summary>
    CancellationTokenSource? cancellationTokenSource;
    InGameVideoViewStatus status;

    public event Action<InGameVideoViewController, bool>? OnVisibilityChanged;
    public event Action<InGameVideoViewController>? AdReady, AdStarted, AdClicked;
    public event Action<InGameVideoViewController, AdImpressionResult>? AdClosed;

    public bool IsReady => status == InGameVideoViewStatus.Ready;
    public bool IsPlaying => status == InGameVideoViewStatus.Playing;

    public bool IsAdAvailable =>
        status is InGameVideoViewStatus.PreparingVideoPlayer or InGameVideoViewStatus.Ready || Service.IsAdAvailable(AdType.InGameVideo);

    public bool IsInPlacement => Service.AbTestData?.crossPromoInGameSettings.ContainsKey(placement) ?? false;

    public bool IsCanShow => ReachabilityHandler.Instance.NetworkStatus != NetworkStatus.NotReachable && IsInPlacement
        && Service.GameData is { IsPersonalDataDeleted: false } game
        && game.CurrentPlayerLevel >= Service.AbTestData!.xPromoInGameStartLevel;

    public bool IsVisible
    {
        get => isVisible;
        set
        {
            if (isVisible == value) return;
            isVisible = value;
            content.SceneObject.SetActive(value);
            background.SceneObject.SetActive(value);
            OnVisibilityChanged.PostToMainThread(this, value);
        }
    }

    static CrossPromoService Service => CrossPromoService.Instance;

    /// <summary>Runs whenever the panel is enabled. Call it again for one that was enabled before it was allowed to show.</summary>
    public void Initialize()
    {
        if (cancellationTokenSource != null) return;
        if (!IsCanShow)
        {
            IsVisible = false;
            return;
        }
        cancellationTokenSource = new();
        preloader.SetActive(true);
        storeButton.Clicked += OpenStore;
        playButton.Clicked += OpenStore;
        videoPlayer.PrepareCompleted += OnVideoPrepared;
        videoPlayer.ErrorReceived += OnVideoFailed;
        if (Service.AbTestData!.crossPromoInGameSettings[placement] is { } layout) LayOut(layout);
        else CrossPromoDebug.Log($"InGamePlacementData is null for placement: {placement}");
        Play();
    }

    public void Prepare() => PrepareAfter(0);

    /// <summary>Takes the next promotion when there is one, and opens its video; not while the panel has or awaits one.</summary>
    /// <param name="preDelay">Milliseconds to wait first.</param>
    /// <param name="token">Ends the waiting.</param>
    public Task PrepareAd(int preDelay, CancellationToken token)
    {
        if (status == InGameVideoViewStatus.NoAdAvailable && preparation is not { IsCompleted: false })
            preparation = TakeNextAdAsync(preDelay, token);
        return preparation ?? Task.CompletedTask;
    }

    /// <summary>Before a promotion is ready, the request is kept for then.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        isPlayInvoked = !IsReady;
        if (!IsReady)
        {
            Prepare();
            return;
        }
        var adData = adContent!.AdData;
        isClicked = false;
        appNameText.Text = adData.AppName;
        IsVisible = true;
        preloader.SetActive(false);
        status = InGameVideoViewStatus.Playing;
        adSource!.RaiseAdStartedEvent();
        Service.Tracker!.TrackImpression(adData, adContent.Placement, CrossPromoSettings.Instance.version);
        Service.Tracker.TrackAdShow(ShowEvent, "video_shown", adData, null);
        AdStarted.PostToMainThread(this);
        videoPlayer.Play();
    }

    /// <param name="destroying">No further promotion is prepared.</param>
    public void CloseAd(bool destroying)
    {
        isPlayInvoked = false;
        status = InGameVideoViewStatus.NoAdAvailable;
        if (destroying)
        {
            Disconnect();
            preparation = null;
        }
        if (adContent is { } shown)
        {
            var result = new AdImpressionResult(AdImpressionStatus.Ok, shown.Placement)
            {
                IsWatched = videoPlayer.IsWatched || videoPlayer.Progress > WatchedProgress,
                IsClicked = isClicked,
            };
            adContent = null;
            isClicked = false;
            videoPlayer.Stop();
            IsVisible = false;
            shown.SetImpressionResult(result);
            AdClosed.PostToMainThread(this, result);
        }
        if (!destroying) PrepareAfter(NextAdMilliseconds);
    }

    protected override void OnEnabled() => Initialize();

    protected override void OnDisabled() => CloseAd(destroying: true);

    void Disconnect()
    {
        storeButton.Clicked -= OpenStore;
        playButton.Clicked -= OpenStore;
        videoPlayer.PrepareCompleted -= OnVideoPrepared;
        videoPlayer.ErrorReceived -= OnVideoFailed;
        cancellationTokenSource?.Cancel();
        cancellationTokenSource?.Dispose();
        cancellationTokenSource = null;
    }

    void PrepareAfter(int milliseconds)
    {
        if (cancellationTokenSource != null) _ = PrepareAd(milliseconds, cancellationTokenSource.Token);
    }

    async Task TakeNextAdAsync(int preDelay, CancellationToken token)
    {
        string placementName = placement.ToString();
        for (int delay = preDelay; ; delay = adSource == null ? SourcePollMilliseconds : ContentPollMilliseconds)
        {
            await DelayWithoutException(delay, token);
            if (token.IsCancellationRequested) return;
            adSource ??= Service.GetAdSource(AdType.InGameVideo) as InGameVideoAdSource;
            if (adSource == null) continue;
            status = InGameVideoViewStatus.WaitingForAdAvailable;
            adContent = adSource.CheckoutAdContentToShowInternal(placementName);
            if (adContent != null) break;
        }
        adContent.Placement = placementName;
        status = InGameVideoViewStatus.PreparingVideoPlayer;
        IsVisible = true;
        preloader.SetActive(true);
        videoPlayer.SceneObject.SetActive(true);
        videoPlayer.OpenUrl(adContent.VideoFile?.Path);
    }

    void LayOut(InGamePlacementData data)
    {
        window.Size = data.windowSize;
        window.LocalAngles = new(0, 0, data.windowRotation);
        if (float.IsFinite(data.windowPosition.X) && float.IsFinite(data.windowPosition.Y)) window.AnchoredPosition = data.windowPosition;
        content.OffsetMin = data.windowOffsetMin;
        content.OffsetMax = data.windowOffsetMax;
        header.Height = data.headerHeight;
        footer.Height = data.footerHeight;
        ((RectTransform)videoPlayer.Transform).Fill(0, data.headerHeight, 0, data.footerHeight);
        playButtonFrame.Size = data.buttonSize;
        headerBackground.Color = HtmlColor.Parse(data.headerColor);
        footerBackground.Color = HtmlColor.Parse(data.footerColor);
        buttonImage.Color = HtmlColor.Parse(data.buttonColor);
        background.Color = HtmlColor.Parse(data.backgroundColor);
        data.header.ApplyTo(titleText);
        data.footer.ApplyTo(appNameText);
        data.buttonText.ApplyTo(playButtonText);
    }

    void OnVideoPrepared(AdVideoPlayer player)
    {
        if (status != InGameVideoViewStatus.PreparingVideoPlayer) return;
        status = InGameVideoViewStatus.Ready;
        if (isPlayInvoked) Play();
        AdReady.PostToMainThread(this);
    }

    void OnVideoFailed(AdVideoPlayer player, string message)
    {
        if (adContent == null) return;
        // The next promotion plays in this one's place, or the panel would be left with its preloader.
        bool wantsToPlay = isPlayInvoked || IsPlaying;
        status = InGameVideoViewStatus.Failed;
        Service.Tracker!.TrackAdShow(ShowEvent, status.ToString(), adContent.AdData, null);
        CloseAd(destroying: false);
        isPlayInvoked = wantsToPlay;
    }

    void OpenStore()
    {
        if (adContent == null) return;
        isClicked = true;
        Service.Tracker!.TrackClickAndOpenStore(adContent.AdData, adContent.Placement, CrossPromoSettings.Instance.version);
        AdClicked.PostToMainThread(this);
        if (Service.AbTestData!.xPromoInGameCloseOnClick) IsVisible = false;
    }
}
