using System.Text;

/// <summary>
/// The reader and writer of a simple CSV dialect: a comma between two quotes belongs to the field, two quotes stand for one, and lines with
/// <see cref="COMMENT_KEY"/> are skipped.
/// </summary>
public static class CSVReader
{
    public const string COMMENT_KEY = "[@comment]";

    const string EscapedComma = "\",\"";

    public static string[] SplitCsvGridByRows(string text) => [.. text.Split('\n').Where(line => !line.Contains(COMMENT_KEY))];

    public static string[] SplitCsvLine(string line)
    {
        line = line.Replace("\"\"", "\"");
        var fields = new List<string>();
        int start = 0;
        for (int i = 0; i < line.Length; i++)
        {
            bool isLast = i == line.Length - 1;
            bool isSeparator = line[i] == ',' && (i == 0 || line[i - 1] != '"');
            if (!isSeparator && !isLast) continue;
            fields.Add(line[start..(isLast ? i + 1 : i)].Replace(EscapedComma, ","));
            start = i + 1;
        }
        return [.. fields];
    }

    /// <summary>Cells by column and row, with a spare column and a spare row at the end.</summary>
    public static string?[,] SplitCsvGrid(string text)
    {
        string[][] rows = SplitCsvGridByRows(text).Select(SplitCsvLine).ToArray();
        string?[,] grid = new string?[rows.Select(row => row.Length).DefaultIfEmpty().Max() + 1, rows.Length + 1];
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++) grid[x, y] = rows[y][x];
        return grid;
    }

    /// <summary>Escapes a text for use as one field.</summary>
    public static string GetJsonStringWithCsvFormat(string text) => text.Replace("\"", "\"\"").Replace(",", EscapedComma);

    public static void DebugOutputGrid(string?[,] grid)
    {
        var text = new StringBuilder();
        for (int y = 0; y < grid.GetLength(1) - 1; y++)
        {
            if (string.IsNullOrEmpty(grid[0, y])) continue;
            text.Clear();
            for (int x = 0; x < grid.GetLength(0) - 1; x++) text.Append(grid[x, y]).Append(", ");
            CustomDebug.Log(text);
        }
    }

    public static void SaveCSV(IReadOnlyDictionary<string, string> lines,
        string path = "Assets/Resources/Texts/Localisation/KeysData.csv") =>
        File.WriteAllLines(path, lines.Select(line => $"{line.Key},{line.Value}"));

    public static void SaveLineToCSV(string key, string value, string fileName) =>
        File.AppendAllLines($"Assets/Resources/Texts/{fileName}.csv", [$"{key},{value}"]);
}
