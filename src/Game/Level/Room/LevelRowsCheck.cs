using Engine;
using Foundation;
using static Gameplay.Construction.ConstructionFinalScene;

namespace Gameplay.Construction;

/// <summary>The content check of the level chains' rows: each names a line, a level and a fitting ending, and each level has one.</summary>
sealed class LevelRowsCheck : ContentModule
{
    const string TableFile = $"Tables/{LevelChainConfig.DocumentName}.table";

    static readonly string[] bridgeEndings =
    [
        FORCED_SCENE_TYPE_INTRO, FORCED_SCENE_TYPE_CHEST, FORCED_SCENE_TYPE_ARTIFACT, FORCED_SCENE_TYPE_PRINCESS, FORCED_SCENE_TYPE_HISTORY,
    ];

    public override void Check(ContentReport report)
    {
        // Only the source has line numbers; the game reads the compiled table.
        var document = TableText.Read(File.ReadAllText(Path.Combine(Assets.Folder, TableFile)), TableFile);
        var lines = document["lines"]!;
        var rows = lines.GetColumn("sheet").Distinct().SelectMany(sheet => document[sheet]!.Rows).ToList();
        foreach (var row in rows)
            if (ProblemOf(row, lines.GetColumn("line")) is { } problem) report.Add(TableFile, row.Line, problem);
        foreach (string level in Assets.In(LevelFile.Folder).Concat(Assets.In(BonusFile.Folder)))
            if (!rows.Exists(row => row["levels"] == Path.GetFileName(level)))
                report.Add(level, $"Nobody can play it: it has no row in {TableFile}.");
    }

    /// <summary>Null for a correct row.</summary>
    static string? ProblemOf(DSRow row, List<string> lines)
    {
        string level = row["levels"], ending = row["finalScene"].ToLowerInvariant();
        if (!lines.Contains(row["chainline"])) return Unknown("line", row["chainline"], lines);
        if (NamesIn(BonusFile.Folder).Contains(level))
            return ending == FORCED_SCENE_TYPE_BONUSLEVEL ? null : $"A bonus level ends with \"{FORCED_SCENE_TYPE_BONUSLEVEL}\".";
        if (!NamesIn(LevelFile.Folder).Contains(level))
            return $"There is no level \"{level}\" in \"{LevelFile.Folder}\" or \"{BonusFile.Folder}\". Leave out folder and extension.";
        if (!bridgeEndings.Contains(ending)) return Unknown("final scene of a bridge level", ending, bridgeEndings);
        var stories = NamesIn(StoryContent.StoriesFolder);
        return ending == FORCED_SCENE_TYPE_HISTORY && !stories.Contains(row["history"]) ? Unknown("story", row["history"], stories) : null;
    }

    static List<string> NamesIn(string folder) => [.. Assets.In(folder).Select(path => Path.GetFileName(path))];

    static string Unknown(string kind, string name, IEnumerable<string> known) =>
        $"There is no {kind} \"{name}\". There are: {string.Join(", ", known)}.";
}
