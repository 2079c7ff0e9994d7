using Engine.Rendering;
using SkiaSharp;

namespace Engine.Video;

/// <summary>Plays an animated GIF or WebP file into a texture, looping, in real time, without sound. Other formats are errors.</summary>
public sealed class VideoPlayer : Component
{
    /// <summary>Seconds. By the formats' convention a frame that asks for almost no time gets the usual one.</summary>
    const float ShortestFrame = .015f, UsualFrame = .1f;

    SKCodec? codec;
    SKCodecFrameInfo[] frames = [];
    bool isPreparing;
    float frameTime;

    public event Action? PrepareCompleted;

    /// <summary>Raised when the last frame's time is over. If a listener pauses, that frame stays visible.</summary>
    public event Action? LoopPointReached;

    public event Action<string>? ErrorReceived;

    /// <summary>The path of the file.</summary>
    public string Url { get; set; } = "";

    /// <summary>Null until a video is prepared.</summary>
    public Texture? Texture { get; private set; }

    public bool IsPrepared => codec != null;
    public bool IsPlaying { get; private set; }

    /// <summary>The zero-based index of the current frame.</summary>
    public int Frame { get; private set; }

    /// <summary>0 until a video is prepared.</summary>
    public int FrameCount => IsPrepared ? Math.Max(frames.Length, 1) : 0;

    /// <summary>Opens <see cref="Url"/> in the next frame, and raises <see cref="PrepareCompleted"/> or an error.</summary>
    public void Prepare()
    {
        Stop();
        isPreparing = true;
    }

    /// <summary>Does nothing until a video is prepared.</summary>
    public void Play() => IsPlaying = IsPrepared;

    public void Pause() => IsPlaying = false;

    /// <summary>Releases the video; it has to be prepared again.</summary>
    public void Stop()
    {
        isPreparing = false;
        IsPlaying = false;
        codec?.Dispose();
        codec = null;
        Frame = 0;
        frameTime = 0;
    }

    protected internal override void OnFrame()
    {
        if (isPreparing) Open();
        else if (IsPlaying) Advance(Time.UnscaledDelta);
    }

    protected internal override void OnDestroyed() => Stop();

    void Open()
    {
        isPreparing = false;
        try
        {
            codec = UntrustedImage.OpenAnimation(Url);
        }
        catch (InvalidDataException error)
        {
            ErrorReceived?.Invoke(error.Message);
            return;
        }
        frames = codec.FrameInfo;
        Texture = new(codec.Info.Width, codec.Info.Height, name: "Video");
        if (Decode(0)) PrepareCompleted?.Invoke();
    }

    void Advance(float seconds)
    {
        frameTime += seconds;
        while (IsPlaying && frameTime >= Duration(Frame))
        {
            frameTime -= Duration(Frame);
            if (Frame == FrameCount - 1) LoopPointReached?.Invoke();
            if (IsPlaying) Decode((Frame + 1) % FrameCount);
        }
    }

    float Duration(int frame) => frame < frames.Length && frames[frame].Duration / 1000f is var seconds and >= ShortestFrame
        ? seconds : UsualFrame;

    /// <summary>Frames come in order, so the texture holds the one before, which saves decoding all that this one builds on.</summary>
    unsafe bool Decode(int frame)
    {
        bool buildsOnLast = frame > 0 && frames[frame].RequiredFrame >= 0
            && frames[frame - 1].DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
        var info = new SKImageInfo(Texture!.Width, Texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        SKCodecResult result;
        fixed (byte* pixels = Texture.Pixels) result = codec!.GetPixels(info, (nint)pixels, new(frame, buildsOnLast ? frame - 1 : -1));
        if (result != SKCodecResult.Success)
        {
            Stop();
            ErrorReceived?.Invoke($"Frame {frame} can't be decoded: {result}.");
            return false;
        }
        Frame = frame;
        Texture.Changed();
        return true;
    }
}
