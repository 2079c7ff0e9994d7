/// <summary>The letter to the gameplay room: which level to play.</summary>
public sealed class GameplayRoomContext(LevelChain.LevelChainItemInstance gameplayInfo, GameplayReplayInfoBase? replayInfo)
{
    /// <summary>The level's place in its chain. A replay takes its look and its ending from here too.</summary>
    public LevelChain.LevelChainItemInstance GameplayInfo { get; } = gameplayInfo;

    public GameplayReplayInfoBase? ReplayInfo { get; } = replayInfo;

    /// <summary>How many sub-levels count as passed already.</summary>
    public int? ForcedSublevel { get; set; }

    public bool IsReplay => ReplayInfo != null;

    public int Level => ReplayInfo?.Level ?? GameplayInfo.Level;
}

/// <summary>Which level is played once more.</summary>
public class GameplayReplayInfoBase
{
    public int Level { get; init; }
}
