namespace Engine.Hosting;

/// <summary>
/// The log file of one run; that of the previous run is kept. Lines are buffered until the folder is known. Thread-safe; write
/// failures are ignored.
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "game.log";

    const string PreviousName = "game.previous.log";

    /// <summary>An error in every frame must not fill the disk.</summary>
    const int MaxCharacters = 2_000_000;

    readonly Lock gate = new();

    TextWriter writer = new StringWriter();
    string? lastMessage;
    long characters;

    public void Open(string folder)
    {
        lock (gate)
        {
            string? waiting = writer.ToString();
            try
            {
                string file = Path.Combine(folder, Name);
                if (File.Exists(file)) File.Move(file, Path.Combine(folder, PreviousName), overwrite: true);
                // Unbuffered, so that a crash loses no line and closing has nothing left to fail on.
                var stream = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
                writer = new StreamWriter(stream) { AutoFlush = true };
                writer.Write(waiting);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                writer = TextWriter.Null;
            }
        }
    }

    /// <summary>A message that repeats the one before is left out.</summary>
    public void Write(LogLevel level, string message)
    {
        lock (gate)
        {
            if (message == lastMessage || characters > MaxCharacters) return;
            lastMessage = message;
            characters += message.Length;
            try
            {
                writer.WriteLine($"{DateTime.UtcNow:u} {level}: {message}");
                if (characters > MaxCharacters) writer.WriteLine("The log is full.");
            }
            catch (IOException)
            {
                writer = TextWriter.Null;
            }
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            writer.Dispose();
            writer = TextWriter.Null;
        }
    }
}
