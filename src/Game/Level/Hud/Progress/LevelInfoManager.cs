using Engine;

namespace Gameplay;

/// <summary>Selector of the <see cref="LevelInfo"/> that fits a level: ordinary, boss or bonus.</summary>
public sealed class LevelInfoManager : Component
{
    [Authored] public LevelInfo generalLevelInfo = null!, bossLevelInfo = null!, bonusLevelInfo = null!;

    [Authored] public LevelInfo? CurrentLevelInfo { get; set; }

    /// <param name="typeLevel">The level's final scene type, as the chain names it.</param>
    /// <param name="level">The level's number.</param>
    /// <param name="amountSubLevels">The number of sub-levels.</param>
    /// <param name="amountPassed">The number passed in earlier visits.</param>
    public void Init(string typeLevel, int level, int amountSubLevels, int amountPassed)
    {
        CurrentLevelInfo = typeLevel switch
        {
            Construction.ConstructionFinalScene.FORCED_SCENE_TYPE_PRINCESS => bossLevelInfo,
            Construction.ConstructionFinalScene.FORCED_SCENE_TYPE_BONUSLEVEL => bonusLevelInfo,
            _ => generalLevelInfo,
        };
        SwitchOffAll();
        CurrentLevelInfo.SceneObject.SetActive(true);
        CurrentLevelInfo.Init(level, amountSubLevels, amountPassed);
    }

    public void SwitchOffAll()
    {
        generalLevelInfo.SceneObject.SetActive(false);
        bossLevelInfo.SceneObject.SetActive(false);
        bonusLevelInfo.SceneObject.SetActive(false);
    }
}
