/*
 * Validates the level tables before LevelChainConfig.LoadFromConfig builds a config from them. It
 * first counts the levels of each line, then uses these counts to check each group's column in the
 * sequence, so the lines must be read first.
 */
using Engine;

namespace Gameplay;

/// <summary>Checks that the tables that <see cref="LevelChainConfig"/> reads are there, and fit together.</summary>
public static class LevelChainTables
{
    const string SequencePart = "sequencepart";

    /// <summary>Throws <see cref="ContentException"/> for the first problem, with its line where that is known.</summary>
    public static void Validate(DSDocument document, string file)
    {
        var sequence = Require("sequence", 0, SequencePart);
        var levelCounts = new Dictionary<string, int>();
        foreach (var row in Require("lines", 0, "line", "visualconfig", "sheet").Rows)
        {
            var sheet = Require(row["sheet"], row.Line, "chainline", "levels", "finalscene", "history");
            // A line without rows in its sheet is accepted here with a count of 0; that matters
            // only if a whole loop adds up to nothing.
            if (!levelCounts.TryAdd(row["line"], sheet.Select("chainline", row["line"]).Rows.Count))
                throw new ContentException(file, row.Line, $"There are two lines \"{row["line"]}\".");
        }

        var loop = sequence.Select(SequencePart, "loop").Rows;
        var played = sequence.Select(SequencePart, "main").Rows.Concat(loop).ToList();
        foreach (string group in sequence.Header!.ValueByIndex.Where(column => column != SequencePart))
        {
            // This has to come before the sum below, which looks up each id of the loop and would
            // fail on an unknown one.
            if (played.Find(row => !levelCounts.ContainsKey(row[group])) is { } unknown)
                throw new ContentException(file, unknown.Line, $"There is no line \"{unknown[group]}\" under [lines].");
            // GetLine repeats the loop for ever and needs at least one level in it. Lines with 0
            // and 5 levels pass, since only the sum counts. Without any loop row, the error points
            // to the last row of the sequence.
            if (loop.Sum(row => levelCounts[row[group]]) == 0)
                throw new ContentException(file, (loop is [var first, ..] ? first : sequence.Rows[^1]).Line,
                    $"The loop of \"{group}\" has no level.");
        }

        DSTable Require(string name, int line, params string[] columns) =>
            document.Tables.GetValueOrDefault(name.ToLowerInvariant()) is { Header: { } header } table
            && columns.All(header.IndexByValue.ContainsKey) ? table
            : throw new ContentException(file, line, $"There must be a table [{name}] with rows under {string.Join(" | ", columns)}.");
    }
}
