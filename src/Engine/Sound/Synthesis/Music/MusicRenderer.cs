using System.Collections.Concurrent;

namespace Engine.Sound.Synthesis;

/// <summary>The music renderer: mixes the instruments of a piece, each with its pan, level and reverb send.</summary>
sealed class MusicRenderer(Library library, Synthesizer synthesizer)
{
    /// <summary>The number of round-robin takes per note, without which repeats sound mechanical.</summary>
    const int Takes = 3;

    const float LastEcho = 3;

    /// <summary>Half the cores, as the game is running meanwhile.</summary>
    static readonly ParallelOptions halfOfTheMachine = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };

    readonly record struct Sample(string Instrument, int Note, int Centiseconds, int Take);

    public Recording Play(Piece piece)
    {
        var settings = piece.Settings;
        var arranger = new Arranger(library, piece);
        var events = arranger.Arrange();
        float beat = piece.Beat;
        bool loops = piece.Loops;
        int length = Clock.Samples(piece.Seconds);
        if (length == 0) throw new FormatException($"{settings.Location}: '{piece.Name}' has no line of chords");
        var stage = new StereoMix(length + (loops ? 0 : Clock.Samples(LastEcho)), loops);

        Sample Needed(NoteEvent note, int index) => new(note.Instrument, note.Note, (int)(note.Length * beat * 100), index % Takes);
        var needed = events.Select(Needed).ToArray();
        var samples = new ConcurrentDictionary<Sample, float[]>();
        Parallel.ForEach(needed.Distinct(), halfOfTheMachine, sample => samples[sample] = Sound(sample));
        var player = new Performer(settings.Number("swing", 0), beat, Synthesizer.Seed(piece.Name));
        for (int i = 0; i < events.Count; i++)
        {
            var instrument = library.Instruments[events[i].Instrument].Settings;
            float level = Amplitude.Factor(instrument.Number("level", 0) + player.Stress(events[i]));
            stage.Add(samples[needed[i]], player.Start(events[i]), level, instrument.Number("pan", 0), instrument.Number("room", .2f));
        }
        var clip = new Recording(piece.Name, stage.Finish(settings.Number("tail", 1200) / 1000), loops);
        return Master.Finish(clip, library.Class(settings, "music"));
    }

    float[] Sound(Sample sample)
    {
        var random = new Random(sample.Note * 101 + sample.Take);
        return synthesizer.Play(library.Instruments[sample.Instrument], random, Note.Hertz(sample.Note), sample.Centiseconds / 100f);
    }
}
