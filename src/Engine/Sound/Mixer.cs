namespace Engine.Sound;

/// <summary>
/// Sums up what is playing. One reader at a time takes the result: the sound device, or a tool or test that writes it
/// down. Reading neither waits nor allocates.
/// </summary>
public sealed class Mixer
{
    public const int Rate = Samples.Rate;

    const int Tracks = 32;

    /// <summary>Numbers in a block, left and right in turn: three milliseconds.</summary>
    const int Block = 256;

    /// <summary>How much louder or softer all becomes in a block when the game is put aside or back.</summary>
    const float Fade = .02f;

    static readonly PerWorld<Mixer> current = new(() => new Mixer());

    readonly Track[] tracks = [.. Enumerable.Range(0, Tracks).Select(_ => new Track())];
    readonly float[] block = new float[Block];
    readonly OutputLimiter ceiling = new(Block);
    int used = Block;
    float loudness = 1;

    Mixer() { }

    public static Mixer Current => current.Value;

    /// <summary>
    /// Somebody listens. Without it nothing is made or mixed, but every sound takes the time that it would take.
    /// </summary>
    public bool IsHeard { get; set; }

    /// <summary>The game was put aside: all sounds go on, but none is heard.</summary>
    internal bool IsAside { get; set; }

    /// <summary>The next moments: left and right in turn, 44,100 pairs a second.</summary>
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

    /// <summary>A free track, or that of the least important voice if it matters less than this one.</summary>
    internal Track? Take(Voice voice)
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
        // It is free a few milliseconds from now; until then the voice asks again on each frame.
        least.Owner!.Track = null;
        least.Owner = null;
        least.End();
        return null;
    }

    void Mix()
    {
        Array.Clear(block);
        foreach (var track in tracks) track.AddTo(block);
        ceiling.Pass(block);
        if (IsAside || loudness < 1) Quieten();
        used = 0;
    }

    void Quieten()
    {
        float next = Math.Clamp(loudness + (IsAside ? -Fade : Fade), 0, 1), step = (next - loudness) / Block;
        for (int i = 0; i < Block; i++) block[i] *= loudness += step;
        loudness = next;
    }
}
