namespace Engine;

/// <summary>What the content check found, one line each, beginning with the file and, where known, the line.</summary>
public sealed class ContentReport
{
    readonly List<string> problems = [];

    public IReadOnlyList<string> Problems => problems;

    /// <param name="asset">The asset's name.</param>
    /// <param name="problem">A sentence.</param>
    /// <param name="near">A text in the file, such as the bad value, whose first line is told.</param>
    public void Add(string asset, string problem, string? near = null)
    {
        var file = Assets.FilesOf(asset) is [var first, ..] ? first : null;
        int line = near == null || file == null ? 0 : LineOf(near, file.ReadText());
        Add(new ContentException(file?.RelativeName ?? asset, line, problem).Message);
    }

    /// <summary>The same problem is told once, however many assets refer to its file.</summary>
    internal void Add(string message)
    {
        if (!problems.Contains(message)) problems.Add(message);
    }

    /// <summary>The line, from 1, on which a text first occurs in another; 0 if it doesn't.</summary>
    public static int LineOf(string near, string text)
    {
        int place = text.IndexOf(near, StringComparison.Ordinal);
        return place < 0 ? 0 : text.AsSpan(0, place).Count('\n') + 1;
    }
}
