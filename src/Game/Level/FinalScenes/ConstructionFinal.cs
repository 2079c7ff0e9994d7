using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>The end of a level: the ground behind the last gap, and the scene that plays there.</summary>
public sealed class ConstructionFinal : ConstructionItem
{
    [Authored] public ConstructionGround? Ground;

    public ConstructionController? Controller { get; set; }

    /// <param name="controller">The level that it ends.</param>
    /// <param name="forcedFinalSceneType">How the chain of levels wants it to end.</param>
    /// <param name="historyScene">The scene of a story, if there is one.</param>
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
