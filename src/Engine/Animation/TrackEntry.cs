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

    /// <summary>Seconds since its start. Set it by hand with <see cref="Speed"/> 0 to show any moment.</summary>
    public float Time { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Each time the clip has been shown once.</summary>
    public event Action? Completed;

    /// <summary>When something else takes its place.</summary>
    public event Action? Ended;

    internal TrackEntry? Next { get; set; }

    /// <summary>Seconds after the start of the entry before; 0 or less for when that has been shown once.</summary>
    internal float Delay { get; }

    /// <summary>How many times the clip was over before a moment.</summary>
    internal int RoundsAt(float time) => Loops ? (int)(time / Clip.Length) : time >= Clip.Length ? 1 : 0;

    internal float MomentAt(float time) => Loops ? time % Clip.Length : MathF.Min(time, Clip.Length);

    internal void Complete() => Completed?.Invoke();

    internal void End() => Ended?.Invoke();
}
