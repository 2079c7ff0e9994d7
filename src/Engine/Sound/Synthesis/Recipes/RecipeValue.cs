using System.Globalization;

namespace Engine.Sound.Synthesis;

/// <summary>
/// One value as written: 400, A4 (a note), 2x (times the note played), 380~420 (random), 300>900 (a sweep), C5,E5,G5 (one for
/// each repeat). They combine: 380~420>900.
/// </summary>
sealed class RecipeValue(string text, string location)
{
    readonly record struct Point(float Low, float High, bool OfNote);

    readonly string[] entries = text.Split(',');
    Point[][]? points;

    public string Text => text;

    /// <summary>File and line, for messages.</summary>
    public string Location => location;

    /// <summary>Whether anything has asked for it. Recipes that inherit a value share it, and so this too.</summary>
    public bool IsRead { get; set; }

    public int Count => entries.Length;
    public float First => Points[0][0].Low;

    Point[][] Points => points ??= [.. entries.Select(entry => entry.Split('>').Select(ReadPoint).ToArray())];

    /// <summary>Draws the random values and returns this value's envelope for one repeat.</summary>
    public Contour Draw(Random random, int repeat, float note)
    {
        var path = Points[repeat % Points.Length];
        float[] drawn = new float[path.Length];
        for (int i = 0; i < path.Length; i++)
        {
            var (low, high, ofNote) = path[i];
            drawn[i] = (low + (high - low) * random.NextSingle()) * (ofNote ? note : 1);
        }
        return new Contour(drawn);
    }

    Point ReadPoint(string part)
    {
        string[] ends = part.Split('~');
        return new Point(ReadNumber(ends[0]), ReadNumber(ends[^1]), part.EndsWith('x'));
    }

    float ReadNumber(string word)
    {
        if (float.TryParse(word.TrimEnd('x'), NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return number;
        if (Note.TryRead(word, out int note)) return Note.Hertz(note);
        throw new FormatException($"{location}: '{word}' is neither a number nor a note");
    }
}
