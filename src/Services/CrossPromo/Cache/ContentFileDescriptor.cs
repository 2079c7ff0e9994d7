using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>A reference-counted cached file. The cache holds one reference; the last release deletes the file.</summary>
public interface IContentFileDescriptor
{
    /// <summary>Null once the file is deleted.</summary>
    string? Path { get; }
    string? ETag { get; }
    int ReferenceCount { get; }

    void RetainReference();
    void ReleaseReference();
}

public sealed class ContentFileDescriptor(string? path, string? eTag) : IContentFileDescriptor
{
    int referenceCount = 1;

    public string? Path { get; private set; } = path;
    public string? ETag { get; } = eTag;
    [JsonIgnore] public int ReferenceCount => referenceCount;

    public void RetainReference() => referenceCount++;

    public void ReleaseReference()
    {
        if (--referenceCount > 0) return;
        if (File.Exists(Path)) File.Delete(Path);
        Path = null;
    }
}
