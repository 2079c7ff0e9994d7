using Engine;

/// <summary>A document of designer tables, in the order they were added.</summary>
public sealed class DSDocument(string name)
{
    readonly OrderedDictionary<string, DSTable> tables = [];

    public DSDocument(DataWorker data) : this(data.ReadString())
    {
        for (int count = data.ReadInt(); count > 0; count--) AddTable(new(data));
    }

    public string Name => name;

    public IReadOnlyDictionary<string, DSTable> Tables => tables;

    /// <summary>The table with the lower-cased name; null, with an error in the log, if it is missing.</summary>
    public DSTable? this[string tableName]
    {
        get
        {
            if (tables.TryGetValue(tableName.ToLowerInvariant(), out var table)) return table;
            Log.Error($"Can not find table {tableName}");
            return null;
        }
    }

    public void AddTable(DSTable table) => tables.Add(table.Name, table);

    public void Save(DataWorker data)
    {
        data.Add(name);
        data.Add(tables.Count);
        foreach (var table in tables.Values) table.Save(data);
    }
}
