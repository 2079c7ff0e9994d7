namespace Engine;

/// <summary>An error in a content file. The message begins with the file and, where known, the line.</summary>
public sealed class ContentException(string file, int line, string problem, Exception? cause = null)
    : Exception(line > 0 ? $"{file}({line}): {problem}" : $"{file}: {problem}", cause)
{
    public ContentException(ContentFile file, int line, string problem) : this(file.RelativeName, line, problem) { }

    /// <summary>The file's path, relative to the content folder.</summary>
    public string File => file;
}
