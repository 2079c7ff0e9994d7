using Engine;

namespace Gameplay.Construction;

/// <summary>Builds the scenes that can end a level.</summary>
static class FinalSceneTemplate
{
    const float ViewHeight = 9;

    /// <param name="level">Its root.</param>
    /// <param name="ground">The last one.</param>
    /// <param name="place">Where the rider halts on it.</param>
    public static void Build(SceneObject level, ConstructionGround ground, Vector2 place)
    {
        var final = new SceneObject("Final", level.Transform);
        final.AddComponent<ConstructionFinal>(part => part.Ground = ground);
        var scene = new SceneObject("Scene", final.Transform);
        scene.Transform.LocalPosition = new(place, 0);
        var chest = new SceneObject("Chest", scene.Transform).AddComponent<ConstructionFinalSceneVariant>(variant =>
        {
            variant.isTeasedOnlyOnce = true;
            (variant.StartStateTimeDuration, variant.FinalStateTimeDuration) = (1.6f, 3);
            (variant.StartCameraPosition, variant.StartCameraHeight) = (new(1, 1), ViewHeight);
            (variant.FinalCameraPosition, variant.FinalCameraHeight) = (new(1, 1), ViewHeight);
        });
        scene.AddComponent<ConstructionFinalScene>(choice =>
            (choice.WantedSceneType, choice.FinalObject_Chest) = (ConstructionFinalScene.TargetSceneType.UsingForcedType, chest));
    }
}
