namespace Engine.Sound.Synthesis;

/// <summary>
/// Reads the bars of a piece into notes. A word in a bar is
/// C5 or C4+E4 (notes), 1 3 5 7 8 (steps of the chord, for basses), a b c d (voices of the chord from below, for broken chords),
/// x (the whole chord, or a drum's one sound), . (rest), - (hold; a held x follows the chords). A ! behind it plays it louder.
/// Notes end at the bar line.
/// </summary>
sealed class Arranger(Library library, Piece piece)
{
    readonly List<NoteEvent> events = [];
    readonly Dictionary<string, int[]> voicings = [];
    readonly int beats = (int)piece.Beats;

    public int Bars { get; private set; }

    public List<NoteEvent> Arrange()
    {
        foreach (var section in piece.Order)
        {
            foreach (var (name, bars) in section.Parts)
                if (name != "chords") AddPart(name, bars, section.Chords);
            Bars += section.Chords.Count;
        }
        return events;
    }

    /// <summary>A part with fewer bars than the section starts again from its first one.</summary>
    void AddPart(string name, List<Bar> bars, List<Bar> chords)
    {
        if (bars.Count == 0) return;
        var instrument = library.Instruments.GetValueOrDefault(name) ?? throw Error(name, "instrument", bars[0].Location);
        for (int bar = 0; bar < chords.Count; bar++) AddBar(instrument, bars[bar % bars.Count], chords[bar], (Bars + bar) * beats);
    }

    void AddBar(Recipe instrument, Bar bar, Bar chords, double start)
    {
        string[] words = bar.Words;
        string ChordAt(int i) => chords.Words[i * chords.Words.Length / words.Length];
        string word = ".";
        for (int i = 0; i < words.Length; i++)
        {
            bool isNew = words[i] != "-";
            if (isNew) word = words[i];
            bool isChord = word[0] == 'x';
            if (word == "." || !isNew && !(isChord && ChordAt(i) != ChordAt(i - 1))) continue;
            int end = i + 1;
            while (end < words.Length && words[end] == "-" && !(isChord && ChordAt(end) != ChordAt(i))) end++;
            double beat = (double)beats / words.Length;
            foreach (int note in Notes(word.TrimEnd('!'), instrument, Chord.Read(ChordAt(i), chords.Location), bar.Location))
                events.Add(new NoteEvent(instrument.Name, start + i * beat, (end - i) * beat, note, word.EndsWith('!')));
        }
    }

    IEnumerable<int> Notes(string word, Recipe instrument, Chord chord, string location)
    {
        int lowest = (int)instrument.Settings.Number("lowest", 0);
        if (word == "x") return lowest == 0 ? [Note.A4] : Voices(instrument, chord);
        if (word[0] is >= 'a' and <= 'f') return [Voice(Voices(instrument, chord), word[0] - 'a')];
        if (word == "1") return [Above(lowest, chord.Bass)];
        if (char.IsDigit(word[0])) return [Above(lowest, chord.Root) + chord.Degree(word[0] - '0')];
        return word.Split('+').Select(name => Note.TryRead(name, out int note) ? note : throw Error(name, "note", location));
    }

    static int Above(int lowest, int name) => lowest + ((name - lowest) % 12 + 12) % 12;

    static int Voice(int[] voices, int index) => voices[index % voices.Length] + index / voices.Length * 12;

    /// <summary>An instrument keeps its voicing while the chord stays.</summary>
    int[] Voices(Recipe instrument, Chord chord)
    {
        int[]? before = voicings.GetValueOrDefault(instrument.Name);
        if (before != null && chord.IsMadeOf(before)) return before;
        int lowest = (int)instrument.Settings.Number("lowest", 0);
        int highest = (int)instrument.Settings.Number("highest", lowest + 19);
        return voicings[instrument.Name] = Voicing.Next(chord, before, lowest, highest);
    }

    static FormatException Error(string word, string kind, string location) => new($"{location}: '{word}' is no {kind}");
}
