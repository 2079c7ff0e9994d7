/// <summary>One row of a table.</summary>
public sealed class DSRow(DSTable table, params string[] values)
{
    public DSRow(DSTable table, DataWorker data) : this(table, data.ReadStringsList().ToArray()) { }

    public DSRow(DSTable table, DSRow copyFrom) : this(table, [.. copyFrom.Values]) { }

    public DSRow(DSTable table, string[,] data, int columnsCount, int rowNum)
        : this(table, [.. Enumerable.Range(0, columnsCount).Select(column => data[column, rowNum])]) { }

    public DSTable ParentTable => table;

    /// <summary>Its line in the designer's file, for errors; 0 in a compiled table.</summary>
    public int Line { get; set; }

    public int Length => values.Length;

    public string[] Values => values;

    /// <summary>The cell in a column. Throws <see cref="KeyNotFoundException"/> for an unknown column.</summary>
    public string this[string column] => values[(table.Header ?? throw NoSuchColumn(column)).IndexOf(column)];

    /// <summary>True for "true" and "1".</summary>
    public bool ReadBool(string column) => IsTrue(this[column]);

    /// <summary>The name of the first column whose cell reads as that value, or null.</summary>
    public string? FindColumn(bool boolValue)
    {
        foreach (string column in table.Header?.ValueByIndex ?? []) if (ReadBool(column) == boolValue) return column;
        return null;
    }

    public bool IsEmpty() => values.Length == 0;

    public bool HasContent() => values.Any(cell => !string.IsNullOrEmpty(cell));

    public void Save(DataWorker data)
    {
        data.Add(values.Length);
        data.Add(values);
    }

    static bool IsTrue(string? cell) => cell == "1" || string.Equals(cell, "true", StringComparison.OrdinalIgnoreCase);

    KeyNotFoundException NoSuchColumn(string column) => new($"The table \"{table.Name}\" has no column \"{column}\".");
}
