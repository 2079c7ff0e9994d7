using Engine;

/// <summary>A designer table: rows of strings under named columns. Lookups ignore case.</summary>
public sealed class DSTable(string name, int columnsCount, DSHeader? header, List<DSRow> rows)
{
    public DSTable(DataWorker data) : this(data.ReadString(), data.ReadInt(), data.ReadBool() ? new DSHeader(data) : null, [])
    {
        int count = data.ReadInt();
        for (int i = 0; i < count; i++) Rows.Add(new(this, data));
    }

    /// <summary>Takes a sheet, by column and row, whose first row holds the names. Rows with nothing in them are left out.</summary>
    public DSTable(string name, int columnsCount, int rowsCount, string[,] data)
        : this(name, columnsCount, rowsCount < 2 ? null : new DSHeader(data, columnsCount, 0), [])
    {
        for (int i = 1; i < rowsCount; i++)
        {
            var row = new DSRow(this, data, columnsCount, i);
            if (row.HasContent()) Rows.Add(row);
        }
    }

    public string Name => name;

    public int ColumnsCount => columnsCount;

    public DSHeader? Header => header;

    public List<DSRow> Rows { get; } = rows;

    /// <summary>The first row with that value in the column; null, with an error in the log, if there is none.</summary>
    public DSRow? this[string column, string value]
    {
        get
        {
            foreach (var row in Rows) if (Matches(row, column, value)) return row;
            Log.Error($"Can not find row with value = {value.ToLowerInvariant()} in column {column.ToLowerInvariant()}");
            return null;
        }
    }

    /// <summary>A table of all rows with that value in the column.</summary>
    public DSTable Select(string column, string value) => new(name, columnsCount, header, Rows.FindAll(row => Matches(row, column, value)));

    public DSTable GetSubtable(string column, string value) => Select(column, value);

    public List<string> GetColumn(string column) => Rows.ConvertAll(row => row[column]);

    public void Save(DataWorker data)
    {
        data.Add(name);
        data.Add(columnsCount);
        data.Add(header != null);
        header?.Save(data);
        data.Add(Rows.Count);
        foreach (var row in Rows) row.Save(data);
    }

    static bool Matches(DSRow row, string column, string value) => row[column].Equals(value, StringComparison.OrdinalIgnoreCase);
}
