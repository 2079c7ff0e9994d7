/// <summary>The letter to the gameplay room: which level to play.</summary>
public sealed class GameplayRoomContext(LevelChain.LevelChainItemInstance gameplayInfo, GameplayReplayInfoBase? replayInfo)
{
    /// <summary>The level's entry in its chain. A replay also takes its visual config and final scene from it.</summary>
    public LevelChain.LevelChainItemInstance GameplayInfo { get; } = gameplayInfo;

    public GameplayReplayInfoBase? ReplayInfo { get; } = replayInfo;

    /// <summary>The number of sub-levels that count as passed; null takes it from the save.</summary>
    public int? ForcedSublevel { get; set; }

    public bool IsReplay => ReplayInfo != null;

    public int Level => ReplayInfo?.Level ?? GameplayInfo.Level;
}

/// <summary>The number of a level to replay.</summary>
public class GameplayReplayInfoBase
{
    public int Level { get; init; }
}
