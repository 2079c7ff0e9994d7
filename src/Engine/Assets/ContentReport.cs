namespace Engine;

/// <summary>The problems found by the content check, one line each, beginning with the file and, where known, the line.</summary>
public sealed class ContentReport
{
    readonly List<string> problems = [];

    public IReadOnlyList<string> Problems => problems;

    /// <param name="asset">The asset's name.</param>
    /// <param name="problem">A sentence.</param>
    /// <param name="near">A substring of the file, such as the bad value, whose line is reported; null for no line.</param>
    public void Add(string asset, string problem, string? near = null)
    {
        var file = Assets.FilesOf(asset) is [var first, ..] ? first : null;
        int line = near == null || file == null ? 0 : LineOf(near, file.ReadText());
        Add(file?.RelativeName ?? asset, line, problem);
    }

    /// <summary>Adds a problem at a known 1-based line of a file, whose path is relative to the content folder.</summary>
    public void Add(string file, int line, string problem) => Add(new ContentException(file, line, problem).Message);

    /// <summary>Adds a problem unless it is a duplicate, as many assets may refer to one broken file.</summary>
    internal void Add(string message)
    {
        if (!problems.Contains(message)) problems.Add(message);
    }

    /// <summary>The 1-based line of the first occurrence of a substring; 0 if it doesn't occur.</summary>
    public static int LineOf(string near, string text)
    {
        int place = text.IndexOf(near, StringComparison.Ordinal);
        return place < 0 ? 0 : text.AsSpan(0, place).Count('\n') + 1;
    }
}
