namespace Engine.Sound.Synthesis;

/// <summary>One repeat of one layer, with its random values drawn.</summary>
/// <param name="note">Pitch of the note played, in Hz; sounds without notes have 440.</param>
/// <param name="noteSeconds">How long the note is held.</param>
/// <param name="bend">Makes the whole version a little higher or lower.</param>
sealed class Take(RecipeSettings settings, Library library, Random random, int repeat, float note, float noteSeconds, float bend)
{
    public Random Random => random;

    public Contour Contour(string key, float fallback) => settings.Find(key)?.Draw(random, repeat, note) ?? new Contour(fallback);

    public float Number(string key, float fallback) => Contour(key, fallback).Start;

    /// <summary>A setting written in milliseconds, converted to seconds.</summary>
    public float Seconds(string key, float fallback) => Math.Clamp(Number(key, fallback) / 1000, 0, Synthesizer.MaxSeconds);

    public string Word(string key, string fallback) => settings.Word(key, fallback);

    public Contour Pitch => Contour("pitch", note).Times(bend);

    public float Length => Seconds("length", noteSeconds * 1000);

    public StruckMaterial Material(string name) => library.Materials.TryGetValue(name, out var material)
        ? material : throw new FormatException($"{settings.Location}: no layer or material is called '{name}'");
}
