namespace Engine;

/// <summary>An asynchronous read of a file by its URL, such as "file:///folder/name.txt".</summary>
public sealed class Download
{
    readonly Task<byte[]> reading;

    public Download(string address) => reading = Task.Run(() => File.ReadAllBytes(PathOf(address)));

    /// <summary>Whether the download has succeeded or failed.</summary>
    public bool IsDone => reading.IsCompleted;

    /// <summary>A task that completes on success or failure; it never faults.</summary>
    public Task Completion => reading.ContinueWith(static _ => { }, TaskScheduler.Default);

    /// <summary>The error message; null unless the download failed.</summary>
    public string? Error => reading.Exception?.InnerException?.Message;

    public byte[] Bytes => reading.IsCompletedSuccessfully ? reading.Result : [];

    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>Converts a URL to a path. The archive prefix "jar:" is ignored, as no files are packed here.</summary>
    static string PathOf(string address)
    {
        if (address.StartsWith("jar:", StringComparison.Ordinal)) address = address[4..];
        return address.StartsWith("file://", StringComparison.Ordinal) ? address[7..] : address;
    }
}
