using Engine.Rendering;

/// <summary>A chain line at its position in the progression.</summary>
public sealed class LevelChain
{
    /// <param name="Level">Number of the level in the whole game, from 1.</param>
    /// <param name="LevelInChain">From 0.</param>
    public sealed record LevelChainItemInstance(int Level, int LevelInChain, LevelChainConfig.LevelChainLineConfig LevelChainLineConfig,
        LevelChainConfig.LevelChainItemConfig LevelConfig, int ChainNum);

    public LevelChain(LevelChainConfig.LevelChainLineConfig line, LevelChainConfig.LevelChainLineConfig nextLine, int chainNum,
        int veryFirstLevel)
    {
        LevelChainLineConfig = line;
        ChainNum = chainNum;
        VeryFirstLevelInChain = veryFirstLevel;
        ChainIcon = IconOf(line);
        NextChainIcon = IconOf(nextLine);
        for (int i = 0; i < line.Levels.Count; i++)
            ChainItems.Add(veryFirstLevel + i, new(veryFirstLevel + i, i, line, line.Levels[i], chainNum));
    }

    public int VeryFirstLevelInChain { get; }

    /// <summary>From 1; it goes on counting through the loops.</summary>
    public int ChainNum { get; }

    /// <summary>The levels by global level number, in order.</summary>
    public OrderedDictionary<int, LevelChainItemInstance> ChainItems { get; } = [];

    public Sprite? ChainIcon { get; }
    public Sprite? NextChainIcon { get; }
    public LevelChainConfig.LevelChainLineConfig LevelChainLineConfig { get; }

    static Sprite? IconOf(LevelChainConfig.LevelChainLineConfig line) => LevelChainVisualConfig.Load(line)?.Icon;
}
