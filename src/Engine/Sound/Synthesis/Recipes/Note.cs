namespace Engine.Sound.Synthesis;

/// <summary>MIDI note numbers; C4 is 60, and A4 is 69 and 440 Hz.</summary>
static class Note
{
    public const int A4 = 69;

    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - A4) / 12);

    public static bool TryRead(string word, out int note)
    {
        note = 0;
        if (!TryReadName(word, out int name, out string? rest) || !int.TryParse(rest, out int octave)) return false;
        note = name + 12 * (octave + 1);
        return true;
    }

    /// <summary>Reads a letter with its sharps or flats as 0 (C) to 11 (B) and gives back what follows.</summary>
    public static bool TryReadName(string word, out int name, out string rest)
    {
        name = 0;
        rest = "";
        if (word.Length == 0 || word[0] is < 'A' or > 'G') return false;
        name = "C D EF G A B".IndexOf(word[0]);
        int used = 1;
        for (; used < word.Length && word[used] is '#' or 'b'; used++) name += word[used] == '#' ? 1 : -1;
        rest = word[used..];
        return true;
    }
}
