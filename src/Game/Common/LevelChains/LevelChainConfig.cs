using Engine;

/// <summary>
/// The level progression, read from the designer tables. Levels come in lines that share a theme; the main lines are played once, and
/// the loop lines then repeat for ever.
/// </summary>
public sealed class LevelChainConfig
{
    /// <summary>A chain line: consecutive levels with one visual config.</summary>
    public sealed record LevelChainLineConfig(string ChainLineID, string VisualConfig, List<LevelChainItemConfig> Levels);

    /// <summary>One level of a line.</summary>
    /// <param name="LevelAsset">A content id, or else an asset path.</param>
    /// <param name="FinalScene">The kind of final scene; "history" for a story scene.</param>
    /// <param name="History">The content id of the story item.</param>
    public sealed record LevelChainItemConfig(string LevelAsset, string FinalScene, string History)
    {
        /// <summary>Instantiates the level; the caller owns the instance. Null if there is no such level.</summary>
        public LevelAsset? LoadLevel() => Env.Instance.Content.GetItem(LevelAsset) is { } item
            ? item.LoadAndInstantiate<LevelAsset>()
            : Assets.Load<SceneObject>(LevelAsset) is { } template ? EngineObject.Instantiate(template).GetComponent<LevelAsset>() : null;
    }

    public const string DocumentName = "LevelChains";

    readonly Dictionary<string, LevelChainLineConfig> linesMap = [];

    /// <param name="document">With the tables "sequence", "lines", and those that the lines name.</param>
    /// <param name="forcedABGroup">The column of the sequence to follow, whatever the tables or the player's group say.</param>
    public LevelChainConfig(DSDocument document, string? forcedABGroup)
    {
        var sequence = document["sequence"]!;
        string group = GroupOf(sequence, forcedABGroup);
        MainSequence = sequence.Select("sequencepart", "main").GetColumn(group);
        LoopSequence = sequence.Select("sequencepart", "loop").GetColumn(group);
        foreach (var row in document["lines"]!.Rows)
        {
            var levels = document[row["sheet"]]!.Select("chainline", row["line"]).Rows;
            var line = new LevelChainLineConfig(row["line"], row["visualconfig"],
                levels.ConvertAll(level => new LevelChainItemConfig(level["levels"], level["finalScene"], level["history"])));
            Lines.Add(line);
            linesMap.Add(line.ChainLineID, line);
        }
    }

    public List<LevelChainLineConfig> Lines { get; } = [];
    public List<string> MainSequence { get; }
    public List<string> LoopSequence { get; }

    public static LevelChainConfig LoadFromConfig(string? forcedABGroup)
    {
        var tables = Env.Instance.Config.DSDocuments?[DocumentName]
            ?? throw new InvalidDataException($"GlobalConfig names no tables \"{DocumentName}\".");
        Gameplay.LevelChainTables.Validate(tables, $"{DocumentName}.bytes");
        return new(tables, forcedABGroup);
    }

    /// <summary>The chain that contains a 1-based level; null if the sequences name a line that doesn't exist.</summary>
    public LevelChain? GetChain(int anyChainLevel)
    {
        CheckConfigs(out bool valide);
        if (!valide || GetLine(anyChainLevel, out int number, out int first, out var next) is not { } line) return null;
        return new LevelChain(line, next!, number, first);
    }

    /// <summary>Logs every line that a sequence names and that doesn't exist.</summary>
    public void CheckConfigs(out bool valide)
    {
        valide = Check(MainSequence, nameof(MainSequence)) & Check(LoopSequence, nameof(LoopSequence));

        bool Check(List<string> sequence, string name)
        {
            bool isValid = true;
            foreach (string id in sequence)
            {
                if (linesMap.ContainsKey(id)) continue;
                Log.Error($"{name} tries to refer to a non-existent id: {id}");
                isValid = false;
            }
            return isValid;
        }
    }

    /// <summary>The line with that level; null, with an error in the log, if the loop has no levels.</summary>
    /// <param name="lineNum">The line's 1-based position in the played order.</param>
    /// <param name="veryFirstLevelInChain">Number of the line's first level.</param>
    public LevelChainLineConfig? GetLine(int anyChainLevel, out int lineNum, out int veryFirstLevelInChain,
        out LevelChainLineConfig? nextLineConfig)
    {
        veryFirstLevelInChain = 1;
        int levelsInLoop = LoopSequence.Sum(id => linesMap[id].Levels.Count);
        for (lineNum = 1; lineNum <= MainSequence.Count || levelsInLoop > 0; lineNum++)
        {
            if (lineNum == MainSequence.Count + 1)
            {
                // Whole rounds of the loop are skipped, so that the search ends within the next one.
                int rounds = Math.Max(0, anyChainLevel - veryFirstLevelInChain) / levelsInLoop;
                lineNum += rounds * LoopSequence.Count;
                veryFirstLevelInChain += rounds * levelsInLoop;
            }
            var line = linesMap[GetLineID(lineNum - 1)];
            if (anyChainLevel - veryFirstLevelInChain < line.Levels.Count)
            {
                nextLineConfig = linesMap[GetLineID(lineNum)];
                return line;
            }
            veryFirstLevelInChain += line.Levels.Count;
        }
        Log.Error("APPLICATION HANG!");
        veryFirstLevelInChain = -1;
        nextLineConfig = null;
        return null;
    }

    public string GetLineID(int lineNum_numerateFromZero) => lineNum_numerateFromZero < MainSequence.Count
        ? MainSequence[lineNum_numerateFromZero]
        : LoopSequence[(lineNum_numerateFromZero - MainSequence.Count) % LoopSequence.Count];

    /// <summary>Number of the first level made from that asset, up to the end of the first loop; -1 if there is none.</summary>
    public int GetLevelByRefID(string levelRefID)
    {
        var levels = MainSequence.Concat(LoopSequence).SelectMany(id => linesMap[id].Levels).ToList();
        int found = levels.FindIndex(item => item.LevelAsset == levelRefID);
        return found < 0 ? -1 : found + 1;
    }

    static string GroupOf(DSTable sequence, string? forcedABGroup)
    {
        if (!string.IsNullOrEmpty(forcedABGroup)) return forcedABGroup;
        string? forced = sequence.Select("sequencepart", "forced").Rows.FirstOrDefault()?.FindColumn(true);
        if (!string.IsNullOrEmpty(forced)) return forced;
        string group = Env.Instance.ABTestData.DifficultyGroup;
        // The first column says which part of the sequence a row belongs to.
        if (sequence.Header!.IndexByValue.GetValueOrDefault(group.ToLowerInvariant()) > 0) return group;
        Log.Warning($"The level tables have no group \"{group}\", so the default one is played.");
        return new AbTestData().DifficultyGroup;
    }
}
