namespace Engine;

/// <summary>A file that is fetched by its address, such as "file:///folder/name.txt", on another thread.</summary>
public sealed class Download
{
    readonly Task<byte[]> reading;

    public Download(string address) => reading = Task.Run(() => File.ReadAllBytes(PathOf(address)));

    /// <summary>Whether it has ended, well or not.</summary>
    public bool IsDone => reading.IsCompleted;

    /// <summary>Ends when the file is there or can't be had; it never throws.</summary>
    public Task Completion => reading.ContinueWith(static _ => { }, TaskScheduler.Default);

    /// <summary>Why it failed; none if it didn't.</summary>
    public string? Error => reading.Exception?.InnerException?.Message;

    public byte[] Bytes => reading.IsCompletedSuccessfully ? reading.Result : [];

    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>Addresses may say that the file lies in a package, which here it never does.</summary>
    static string PathOf(string address)
    {
        if (address.StartsWith("jar:", StringComparison.Ordinal)) address = address[4..];
        return address.StartsWith("file://", StringComparison.Ordinal) ? address[7..] : address;
    }
}
