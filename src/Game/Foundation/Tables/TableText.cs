using Engine;

namespace Foundation;

/// <summary>
/// Tables as designers write them: a name in brackets, a row with the names of the columns, then the rows, with a line
/// between the cells. What follows a # at the start of a line is for readers.
/// <code>
/// [lines]
/// line     | sheet
/// tutorial | first levels
/// </code>
/// </summary>
public static class TableText
{
    /// <summary>Reads a document of that file's name. Errors name the file, the line, the table, the row and the column.</summary>
    public static DSDocument Read(string text, string file)
    {
        var document = new DSDocument(Path.GetFileNameWithoutExtension(file));
        string[] lines = text.ReplaceLineEndings("\n").Split('\n');
        for (int i = 0; i < lines.Length;)
        {
            string line = lines[i].Trim();
            if (line == "" || line[0] == '#') i++;
            else if (line[0] == '[' && line[^1] == ']') document.AddTable(ReadTable(line[1..^1].Trim().ToLowerInvariant(), ref i));
            else throw new ContentException(file, i + 1, "A table begins with its name in brackets.");
        }
        return document.Tables.Count > 0 ? document : throw new ContentException(file, 1, "There is no table in it.");

        DSTable ReadTable(string name, ref int i)
        {
            int start = ++i;
            if (name == "") throw Error(start, 0, null, "It needs a name.");
            if (document.Tables.ContainsKey(name)) throw Error(start, 0, null, "There are two of that name.");
            var rows = new List<string[]>();
            var rowLines = new List<int>();
            for (; i < lines.Length && !lines[i].TrimStart().StartsWith('['); i++)
            {
                string line = lines[i].Trim();
                if (line == "" || line[0] == '#') continue;
                string[] cells = [.. line.Split('|').Select(cell => cell.Trim())];
                Check(cells, rows, i + 1);
                if (rows.Count > 0 && cells.Any(cell => cell != "")) rowLines.Add(i + 1);
                rows.Add(cells);
            }
            if (rows.Count == 0) throw Error(start, 0, null, "It needs a row with the names of its columns.");
            string[,] grid = new string[rows[0].Length, rows.Count];
            var table = new DSTable(name, rows[0].Length, rows.Count, grid.FillWith((column, row) => rows[row][column]));
            foreach (var (row, line) in table.Rows.Zip(rowLines)) row.Line = line;
            return table;

            void Check(string[] cells, List<string[]> before, int line)
            {
                if (before.Count == 0)
                {
                    if (cells.Contains("")) throw Error(line, 0, null, "Every column needs a name.");
                    var duplicate = cells.GroupBy(cell => cell.ToLowerInvariant()).FirstOrDefault(group => group.Count() > 1);
                    if (duplicate != null) throw Error(line, 0, duplicate.Key, "There are two of that name.");
                }
                else if (cells.Length != before[0].Length)
                {
                    string problem = cells.Length < before[0].Length ? "There is no cell for it." : "There are more cells than columns.";
                    throw Error(line, before.Count, before[0][Math.Min(cells.Length, before[0].Length - 1)], problem);
                }
                int invalidIndex = Array.FindIndex(cells, cell => cell.Any(character => character > '\xff'));
                if (invalidIndex < 0) return;
                string column = before.Count == 0 ? cells[invalidIndex] : before[0][invalidIndex];
                throw Error(line, before.Count, column, $"\"{cells[invalidIndex]}\" has a character that is not in Latin-1.");
            }

            ContentException Error(int line, int row, string? column, string problem) => new(file, line,
                $"Table \"{name}\"{(row > 0 ? $", row {row}" : "")}{(column != null ? $", column \"{column}\"" : "")}: {problem}");
        }
    }
}
