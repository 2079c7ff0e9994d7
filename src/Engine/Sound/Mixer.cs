namespace Engine.Sound;

/// <summary>
/// The audio mixer, which sums the playing voices. It has one reader at a time: the audio device, or a tool or test that records
/// it. Reading neither blocks nor allocates.
/// </summary>
public sealed class Mixer
{
    public const int Rate = Samples.Rate;

    const int Tracks = 32;

    /// <summary>The interleaved stereo samples per block: three milliseconds.</summary>
    const int Block = 256;

    /// <summary>The gain change per block when the game is minimised or restored.</summary>
    const float Fade = .02f;

    static readonly PerWorld<Mixer> current = new(() => new Mixer());

    readonly Track[] tracks = [.. Enumerable.Range(0, Tracks).Select(_ => new Track())];
    readonly float[] block = new float[Block];
    readonly OutputLimiter limiter = new(Block);
    int used = Block;
    float loudness = 1;

    Mixer() { }

    public static Mixer Current => current.Value;

    /// <summary>Whether anything reads the output. If not, nothing is synthesized or mixed, but voices keep their timing.</summary>
    public bool HasOutput
    {
        get;
        set
        {
            field = value;
            if (value) return;
            // Nobody plays them to their end, and a later device would play them all at once.
            foreach (var track in tracks) track.Clear();
        }
    }

    /// <summary>
    /// Starts the decoding of a streamed clip's next piece; called by the reader. Whoever reads faster than real time replaces it with
    /// one that decodes at once.
    /// </summary>
    public Action<IThreadPoolWorkItem> StartDecoding { get; set; } =
        static work => ThreadPool.UnsafeQueueUserWorkItem(work, preferLocal: false);

    /// <summary>Whether the game is minimised: voices keep playing, but are muted.</summary>
    internal bool IsMuted { get; set; }

    /// <summary>Fills a buffer with the next interleaved stereo samples, at 44,100 Hz.</summary>
    public void Read(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (used == Block) Mix();
            int count = Math.Min(Block - used, stereo.Length);
            block.AsSpan(used, count).CopyTo(stereo);
            stereo = stereo[count..];
            used += count;
        }
    }

    /// <summary>A free track, or null. If all are busy, starts stealing that of a voice with lower priority.</summary>
    internal Track? AcquireTrack(Voice voice)
    {
        Track? least = null;
        foreach (var track in tracks)
        {
            if (track.IsFree)
            {
                track.Owner = voice;
                return track;
            }
            if (track.Owner is { } owner && owner.Priority > (least?.Owner!.Priority ?? voice.Priority)) least = track;
        }
        if (least == null) return null;
        // The track is free in a few milliseconds; until then the voice retries every frame.
        least.Owner!.Track = null;
        least.Owner = null;
        least.End();
        return null;
    }

    void Mix()
    {
        Array.Clear(block);
        foreach (var track in tracks) track.AddTo(block);
        limiter.Pass(block);
        if (IsMuted || loudness < 1) ApplyFade();
        used = 0;
    }

    void ApplyFade()
    {
        float next = Math.Clamp(loudness + (IsMuted ? -Fade : Fade), 0, 1), step = (next - loudness) / Block;
        for (int i = 0; i < Block; i++) block[i] *= loudness += step;
        loudness = next;
    }
}
