using Engine;

namespace Gameplay;

/// <summary>Shows the level's number and how far it has come, in a look of its own for bosses and bonus levels.</summary>
public sealed class LevelInfoManager : Component
{
    [Authored] public LevelInfo generalLevelInfo = null!, bossLevelInfo = null!, bonusLevelInfo = null!;

    public LevelInfo? CurrentLevelInfo { get; set; }

    public void Init(string typeLevel, int level, int amountSubLevels, int amountPassed) { }
}

/// <summary>One look of it.</summary>
public sealed class LevelInfo : Component
{
    public void Init(int level, int amountSubLevels, int amountPassed) { }

    public void MarkSubLevelAsDone() { }
}
