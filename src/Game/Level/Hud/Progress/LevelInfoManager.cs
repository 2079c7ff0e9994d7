using Engine;

namespace Gameplay;

/// <summary>Shows the level's number and how far it has come, in a look of its own for bosses and bonus levels.</summary>
public sealed class LevelInfoManager : Component
{
    [Authored] public LevelInfo generalLevelInfo = null!, bossLevelInfo = null!, bonusLevelInfo = null!;

    [Authored] public LevelInfo? CurrentLevelInfo { get; set; }

    /// <param name="typeLevel">How its chain wants the level to end.</param>
    /// <param name="level">Its number.</param>
    /// <param name="amountSubLevels">All of them.</param>
    /// <param name="amountPassed">Of these, in an earlier visit.</param>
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
