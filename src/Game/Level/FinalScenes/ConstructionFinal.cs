using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>The final part of a level: the ground behind the last gap, with the final scene below it.</summary>
public sealed class ConstructionFinal : ConstructionItem
{
    [Authored] public ConstructionGround? Ground;

    public ConstructionController? Controller { get; set; }

    /// <param name="controller">The level's controller, whose final part this becomes; may be null.</param>
    /// <param name="forcedFinalSceneType">The scene type that the level chain names.</param>
    /// <param name="historyScene">The template of a story's scene, or null.</param>
    public void InitSelfForRuntime(ConstructionController? controller, string forcedFinalSceneType,
        ConstructionFinalSceneVariant? historyScene)
    {
        Controller = controller;
        controller?.OnNewFinal(this);
        GetFinalScene()?.Init(forcedFinalSceneType, historyScene);
    }

    public ConstructionFinalScene? GetFinalScene() => GetComponentInChildren<ConstructionFinalScene>();

    public void StartActions(CharController character, int rewardedMoney, Action onFinished) =>
        GetFinalScene()?.StartActions(character, rewardedMoney, onFinished);

    /// <summary>Holds the object at the world's origin, like the stages.</summary>
    public void UpdateSelf(float deltaTime) => PreventTransformations();

    public void PrecalculateControlPoints() => Ground?.PrecalculateWorldMovePoints();

    protected override void OnDestroyed()
    {
        if (Controller != null) Controller.OnFinalDestroy();
    }
}
