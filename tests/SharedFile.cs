namespace Tests;

static class SharedFile
{
    /// <summary>The text of a file that another thread or process keeps replacing; empty while it is missing or refused.</summary>
    public static string ReadOrEmpty(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (IOException)
        {
            return "";
        }
    }
}
