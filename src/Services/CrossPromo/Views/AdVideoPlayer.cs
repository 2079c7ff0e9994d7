using Engine;
using Engine.Interface;
using Engine.Video;

namespace Modules.CrossPromo;

/// <summary>The video player of the promotion views. It fits the video into its rectangle, keeping the aspect ratio.</summary>
public sealed class AdVideoPlayer : Component
{
    [Authored] public VideoPlayer player = null!;
    [Authored] public RawImage output = null!;
    [Authored] public AspectRatioFitter aspectFitter = null!;

    bool isPlayInvoked;
    int shownFrame;

    public event Action<AdVideoPlayer>? LoopPointReached, PrepareCompleted;
    public event Action<AdVideoPlayer, string>? ErrorReceived;
    public event Action? VideoPlayStarted, VideoPlayPaused, VideoPlayStopped;

    /// <summary>From 0 to 1; 0 while no video is prepared.</summary>
    public float Progress => IsReady ? (float)player.Frame / player.FrameCount : 0;

    public bool IsPlaying => player.IsPlaying;
    public bool IsReady => player.IsPrepared;

    /// <summary>The video that was opened last has reached its end.</summary>
    public bool IsWatched { get; private set; }

    public void OpenUrl(string? path)
    {
        Stop();
        Log("OpenUrl: " + path);
        IsWatched = false;
        player.Url = path ?? "";
        player.Prepare();
    }

    /// <summary>Before the video is prepared, the request is kept for then.</summary>
    public void Play()
    {
        isPlayInvoked = !IsReady;
        if (!IsReady || IsPlaying) return;
        output.Enabled = true;
        player.Play();
        Log("PLAY");
        VideoPlayStarted?.Invoke();
    }

    public void Pause()
    {
        isPlayInvoked = false;
        player.Pause();
        Log("PAUSE");
        VideoPlayPaused?.Invoke();
    }

    public void Stop()
    {
        isPlayInvoked = false;
        output.Enabled = false;
        player.Stop();
        Log("STOP");
        VideoPlayStopped?.Invoke();
    }

    protected override void OnEnabled()
    {
        player.PrepareCompleted += OnVideoPrepareCompleted;
        player.LoopPointReached += OnLoopPointReached;
        player.ErrorReceived += OnErrorReceived;
    }

    protected override void OnDisabled()
    {
        player.PrepareCompleted -= OnVideoPrepareCompleted;
        player.LoopPointReached -= OnLoopPointReached;
        player.ErrorReceived -= OnErrorReceived;
    }

    /// <summary>A canvas is redrawn only when invalidated, so each new video frame has to do that.</summary>
    protected override void OnLateFrame()
    {
        if (shownFrame == player.Frame) return;
        shownFrame = player.Frame;
        output.Repaint();
    }

    static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.VideoPlayerTag, message);

    void OnVideoPrepareCompleted()
    {
        var texture = player.Texture!;
        Log($"OnVideoPrepareCompleted: resolution {texture.Width}x{texture.Height}");
        output.Texture = texture;
        aspectFitter.AspectRatio = (float)texture.Width / texture.Height;
        if (isPlayInvoked) Play();
        PrepareCompleted?.Invoke(this);
    }

    void OnLoopPointReached()
    {
        IsWatched = true;
        LoopPointReached?.Invoke(this);
    }

    void OnErrorReceived(string message)
    {
        Log("OnErrorReceived: " + message);
        Stop();
        ErrorReceived?.Invoke(this, message);
    }
}
