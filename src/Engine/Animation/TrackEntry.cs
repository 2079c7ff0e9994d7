namespace Engine.Animation;

/// <summary>One clip on a track of a <see cref="Skeleton"/>.</summary>
public sealed class TrackEntry
{
    internal TrackEntry(Clip clip, bool loops, float delay)
    {
        Clip = clip;
        Loops = loops;
        Delay = delay;
    }

    public Clip Clip { get; }

    public bool Loops { get; set; }

    /// <summary>The playback time in seconds. Set it with <see cref="Speed"/> 0 to scrub.</summary>
    public float Time { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Raised each time the clip has played to its end.</summary>
    public event Action? Completed;

    /// <summary>Raised when the entry is replaced or cleared.</summary>
    public event Action? Ended;

    internal TrackEntry? Next { get; set; }

    /// <summary>Seconds after the start of the previous entry; 0 or less waits until that has played once.</summary>
    internal float Delay { get; }

    /// <summary>The number of completed cycles at a time.</summary>
    internal int LoopsAt(float time) => Loops ? (int)(time / Clip.Length) : time >= Clip.Length ? 1 : 0;

    internal float ClipTimeAt(float time) => Loops ? time % Clip.Length : MathF.Min(time, Clip.Length);

    internal void Complete() => Completed?.Invoke();

    internal void End() => Ended?.Invoke();
}
