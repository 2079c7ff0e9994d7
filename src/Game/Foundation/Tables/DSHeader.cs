/// <summary>The names of a table's columns.</summary>
public sealed class DSHeader
{
    readonly Dictionary<string, int> indexByValue = [];

    public DSHeader(params string[] names)
    {
        ValueByIndex = names;
        for (int i = 0; i < names.Length; i++) indexByValue.Add(names[i], i);
    }

    public DSHeader(DataWorker data) : this(data.ReadStringsList().ToArray()) { }

    /// <summary>Takes the lower-cased names from a row of a sheet.</summary>
    public DSHeader(string[,] data, int columnsCount, int rowNum)
        : this([.. Enumerable.Range(0, columnsCount).Select(column => data[column, rowNum].ToLowerInvariant())]) { }

    public int Length => ValueByIndex.Length;

    public string[] ValueByIndex { get; }

    public IReadOnlyDictionary<string, int> IndexByValue => indexByValue;

    public int IndexOf(string column) => indexByValue[column.ToLowerInvariant()];

    public void Save(DataWorker data)
    {
        data.Add(Length);
        data.Add(ValueByIndex);
    }
}
