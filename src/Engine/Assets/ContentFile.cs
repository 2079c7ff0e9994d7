using System.Text;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>One file of the content folder.</summary>
public sealed class ContentFile
{
    readonly string file;
    Task<byte[]>? prefetch;
    JToken? tree;
    Type? namedKind;
    bool isKindKnown;

    internal ContentFile(string root, string file)
    {
        this.file = file;
        RelativeName = System.IO.Path.GetRelativePath(root, file).Replace('\\', '/');
        Extension = System.IO.Path.GetExtension(file);
        Path = RelativeName[..^Extension.Length];
    }

    /// <summary>The asset's name: the path without extension.</summary>
    public string Path { get; }

    /// <summary>The file extension, with its dot.</summary>
    public string Extension { get; }

    /// <summary>The path relative to the content folder, for messages.</summary>
    public string RelativeName { get; }

    /// <summary>The absolute path, for libraries that open files themselves.</summary>
    public string FullName => file;

    public string Name => System.IO.Path.GetFileName(Path);

    internal bool IsJson => Extension.Equals(".json", StringComparison.OrdinalIgnoreCase);

    public byte[] ReadBytes()
    {
        // Prefetched bytes are used once; only the asset built from them is cached.
        if (Interlocked.Exchange(ref prefetch, null) is { } read) return read.GetAwaiter().GetResult();
        return File.ReadAllBytes(file);
    }

    public string ReadText() => new StreamReader(new MemoryStream(ReadBytes()), Encoding.UTF8).ReadToEnd();

    /// <summary>The class that a JSON file declares or is named after, or null.</summary>
    internal Type? NamedKind
    {
        get
        {
            if (isKindKnown) return namedKind;
            tree = ContentJson.Parse(ReadText(), RelativeName);
            namedKind = ContentJson.NamedKindOf(tree, this);
            isKindKnown = true;
            return namedKind;
        }
    }

    /// <summary>The parsed JSON. The caller owns the tree and may modify it.</summary>
    internal JToken TakeTree() => Interlocked.Exchange(ref tree, null) ?? ContentJson.Parse(ReadText(), RelativeName);

    internal Task ReadAhead() => prefetch ??= Task.Run(() => File.ReadAllBytes(file));
}
