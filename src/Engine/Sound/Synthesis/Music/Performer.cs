namespace Engine.Sound.Synthesis;

/// <summary>Humanization: swung off-beats, timing jitter and a slight accent on the beat.</summary>
sealed class Performer(float swing, float beat, int seed)
{
    const double Looseness = .010;

    readonly Random random = new(seed);

    /// <summary>The sample at which a note starts.</summary>
    public int Start(NoteEvent note)
    {
        bool offBeat = Math.Abs(note.Time % 1 - .5) < .01;
        double seconds = (note.Time + (offBeat ? swing : 0)) * beat + (random.NextDouble() - .5) * Looseness;
        return Math.Max(0, Clock.Samples((float)seconds));
    }

    /// <summary>A note's gain offset, in decibels.</summary>
    public float Stress(NoteEvent note) => (note.Accent ? 2.5f : 0) + (note.Time % 1 == 0 ? .5f : -.8f) + (random.NextSingle() - .5f) * 2;
}
