namespace Engine.Animation;

/// <summary>
/// The last line of clip and animator files. Without it, a file that was cut off would still be valid, and the game would wait
/// forever for an event or a transition of the lost part.
/// </summary>
static class EndMarker
{
    const string Marker = "end";

    /// <summary>Reads a file's text without the marker.</summary>
    /// <exception cref="ContentException">The last line is not the marker.</exception>
    public static string ReadBody(ContentFile file)
    {
        string text = file.ReadText().TrimEnd();
        int lastLine = text.LastIndexOf('\n') + 1;
        if (text.AsSpan(lastLine) is Marker) return text[..lastLine];
        throw new ContentException(file, text.AsSpan().Count('\n') + 1, $"the file is cut off: its last line must be \"{Marker}\"");
    }
}
