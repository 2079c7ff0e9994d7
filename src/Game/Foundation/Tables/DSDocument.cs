using Engine;

/// <summary>Tables that belong together, in the order of their making.</summary>
public sealed class DSDocument(string name)
{
    readonly OrderedDictionary<string, DSTable> tables = [];

    public DSDocument(DataWorker data) : this(data.ReadString())
    {
        for (int count = data.ReadInt(); count > 0; count--) AddTable(new(data));
    }

    public string Name => name;

    public IReadOnlyDictionary<string, DSTable> Tables => tables;

    /// <summary>The table of that name in small letters; none, with an error in the log, if there is none.</summary>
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
