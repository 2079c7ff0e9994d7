namespace Engine.Sound.Synthesis;

/// <summary>Human hands: off-beats swing, nobody is exactly on time, the beat is a little louder.</summary>
sealed class Performer(float swing, float beat, int seed)
{
    const double Looseness = .010;

    readonly Random chance = new(seed);

    /// <summary>The sample at which a note starts.</summary>
    public int Start(NoteEvent note)
    {
        bool offBeat = Math.Abs(note.Time % 1 - .5) < .01;
        double seconds = (note.Time + (offBeat ? swing : 0)) * beat + (chance.NextDouble() - .5) * Looseness;
        return Math.Max(0, Clock.Samples((float)seconds));
    }

    /// <summary>Decibels by which a note stands out.</summary>
    public float Stress(NoteEvent note) => (note.Accent ? 2.5f : 0) + (note.Time % 1 == 0 ? .5f : -.8f) + (chance.NextSingle() - .5f) * 2;
}
