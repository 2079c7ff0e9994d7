using System.Text;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>One file of the content folder.</summary>
public sealed class ContentFile
{
    readonly string file;
    Task<byte[]>? ahead;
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

    /// <summary>With its dot.</summary>
    public string Extension { get; }

    /// <summary>Path below the content folder, for messages.</summary>
    public string RelativeName { get; }

    /// <summary>For libraries that open files themselves.</summary>
    public string FullName => file;

    public string Name => System.IO.Path.GetFileName(Path);

    internal bool IsJson => Extension.Equals(".json", StringComparison.OrdinalIgnoreCase);

    public byte[] ReadBytes()
    {
        // What was read ahead is used once; the asset made from it is what stays.
        if (Interlocked.Exchange(ref ahead, null) is { } read) return read.GetAwaiter().GetResult();
        return File.ReadAllBytes(file);
    }

    public string ReadText() => new StreamReader(new MemoryStream(ReadBytes()), Encoding.UTF8).ReadToEnd();

    /// <summary>For a JSON file: the class that it names, or whose name it bears.</summary>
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

    /// <summary>What the file says, for one reader to use up.</summary>
    internal JToken TakeTree() => Interlocked.Exchange(ref tree, null) ?? ContentJson.Parse(ReadText(), RelativeName);

    internal Task ReadAhead() => ahead ??= Task.Run(() => File.ReadAllBytes(file));
}
