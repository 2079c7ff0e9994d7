using Engine;
using static Gameplay.Construction.ConstructionFinalScene;

namespace Gameplay.Construction;

/// <summary>Builder of a level's final part. The level chain chooses the scene, unless the level's file does.</summary>
static class FinalSceneTemplate
{
    /// <param name="level">The level's root.</param>
    /// <param name="ground">The last ground.</param>
    /// <param name="stop">Where the rider stops on it.</param>
    /// <param name="ending">The scene that the level's file asks for, or null.</param>
    public static void Build(SceneObject level, ConstructionGround ground, Vector2 stop, LevelEnding? ending = null)
    {
        var final = new SceneObject("Final", level.Transform);
        final.AddComponent<ConstructionFinal>(part => part.Ground = ground);
        var scene = new SceneObject("Scene", final.Transform);
        scene.Transform.LocalPosition = new(stop, 0);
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
