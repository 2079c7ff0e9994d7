namespace Engine.Sound.Synthesis;

/// <summary>A chord by its usual name: F, Dm7, G7, Bbmaj7, Csus4, Em7b5, D/F#.</summary>
sealed record Chord(int Root, int[] Steps, int Bass)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10],
        ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["7sus"] = [0, 5, 7, 10], ["add9"] = [0, 4, 7, 14], ["aug"] = [0, 4, 8],
        ["mmaj7"] = [0, 3, 7, 11], ["7b9"] = [0, 4, 10, 13], ["5"] = [0, 7],
    };

    public static Chord Read(string name, string location)
    {
        string[] parts = name.Split('/');
        if (!Note.TryReadName(parts[0], out int root, out string? kind) || !kinds.TryGetValue(kind, out int[]? steps))
            throw new FormatException($"{location}: '{name}' is no chord");
        return new Chord(root, steps, parts.Length > 1 && Note.TryReadName(parts[1], out int bass, out _) ? bass : root);
    }

    public bool IsMadeOf(int[] notes) =>
        notes.Select(note => note % 12).Order().SequenceEqual(Steps.Select(step => (Root + step) % 12).Order());

    /// <summary>Half steps from the root to the third, fifth or seventh; 8 is the octave.</summary>
    public int Degree(int degree) => degree switch
    {
        1 => 0,
        3 => Steps[1],
        5 => Steps.Length > 2 ? Steps[2] : 7,
        7 => Steps.Length > 3 ? Steps[3] : 12,
        8 => 12,
        _ => degree,
    };
}
