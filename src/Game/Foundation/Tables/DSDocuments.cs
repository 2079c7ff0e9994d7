using Engine;

/// <summary>The designers' tables, by document.</summary>
public sealed class DSDocuments
{
    readonly Dictionary<string, DSDocument> documents = [];

    /// <param name="compiledDSFiles">Asset names of compiled documents.</param>
    public DSDocuments(IEnumerable<string>? compiledDSFiles)
    {
        foreach (string file in compiledDSFiles ?? [])
        {
            var stored = Assets.Load<StoredBytesContainer>(file)
                ?? throw new FileNotFoundException($"There are no compiled tables \"{file}\".");
            var document = Read(stored, file);
            documents.Add(document.Name.ToLowerInvariant(), document);
        }
    }

    public IReadOnlyDictionary<string, DSDocument> Documents => documents;

    /// <summary>The document of that name, ignoring case; null, with an error in the log, if it is missing.</summary>
    public DSDocument? this[string name]
    {
        get
        {
            if (documents.TryGetValue(name.ToLowerInvariant(), out var document)) return document;
            Log.Error($"Can not find document {name}");
            return null;
        }
    }

    static DSDocument Read(StoredBytesContainer stored, string file)
    {
        try
        {
            return new(new DataWorker(stored.Content));
        }
        catch (ArgumentException error)
        {
            throw new ContentException(file + Assets.ExtensionOf(file), 0, "It ends too early or holds no compiled tables.", error);
        }
    }
}
