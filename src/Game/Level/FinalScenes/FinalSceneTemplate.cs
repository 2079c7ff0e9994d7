using Engine;
using static Gameplay.Construction.ConstructionFinalScene;

namespace Gameplay.Construction;

/// <summary>Gives a level its end. Which scene that is, the chain of levels says, unless the level does.</summary>
static class FinalSceneTemplate
{
    /// <param name="level">Its root.</param>
    /// <param name="ground">The last one.</param>
    /// <param name="place">Where the rider halts on it.</param>
    /// <param name="ending">What the level's file asks for, or null.</param>
    public static void Build(SceneObject level, ConstructionGround ground, Vector2 place, LevelEnding? ending = null)
    {
        var final = new SceneObject("Final", level.Transform);
        final.AddComponent<ConstructionFinal>(part => part.Ground = ground);
        var scene = new SceneObject("Scene", final.Transform);
        scene.Transform.LocalPosition = new(place, 0);
        scene.AddComponent<ConstructionFinalScene>(choice =>
        {
            choice.WantedSceneType = ending switch
            {
                LevelEnding.Intro => TargetSceneType.Intro,
                LevelEnding.Chest => TargetSceneType.Chest,
                LevelEnding.Artifact => TargetSceneType.Artifact_FallbackChest,
                LevelEnding.Princess => TargetSceneType.Princess,
                _ => TargetSceneType.UsingForcedType,
            };
            choice.FinalObject_Chest = FinalSceneContent.Chest;
            choice.FinalObject_Intro = FinalSceneContent.Intro;
            choice.FinalObject_Princess = FinalSceneContent.Princess;
            choice.FinalObject_BonusLevel = FinalSceneContent.Bonus;
            choice.FinalObject_Artifact = FinalSceneContent.Artifact;
        });
    }
}
