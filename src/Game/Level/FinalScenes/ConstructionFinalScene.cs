using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Chooses which of its variants ends the level.</summary>
public sealed class ConstructionFinalScene : Component
{
    public const string FORCED_SCENE_TYPE_INTRO = "intro", FORCED_SCENE_TYPE_CHEST = "chest", FORCED_SCENE_TYPE_ARTIFACT = "artifact";
    public const string FORCED_SCENE_TYPE_PRINCESS = "princess", FORCED_SCENE_TYPE_BONUSLEVEL = "bonuslevel", FORCED_SCENE_TYPE_HISTORY = "history";

    [Authored] public TargetSceneType WantedSceneType;
    [Authored] public ConstructionFinalSceneVariant? FinalObject_Chest, FinalObject_Artifact, FinalObject_Princess, FinalObject_BonusLevel, FinalObject_Intro;

    public enum TargetSceneType { Chest, Artifact_FallbackChest, Artifact_FallbackPrincess, Princess, BonusLevel, UsingForcedType, Intro, History }

    public enum CurrentSceneType { Intro, Chest, Artifact, Princess, BonusLevel, History }

    public ConstructionFinalSceneVariant? CurrentSceneFinalVariant { get; set; }

    public CurrentSceneType ActualSceneType { get; set; }

    /// <summary>The variant has a goblin in it.</summary>
    public bool HasGoblin => false;

    public void Init(string sceneType, ConstructionFinalSceneVariant? historyScene) => CurrentSceneFinalVariant = FinalObject_Chest;

    /// <param name="character">Who acts.</param>
    /// <param name="rewardedMoney">The level's coins.</param>
    /// <param name="onFinished">The level may end.</param>
    public void StartActions(CharController character, int rewardedMoney, Action onFinished) =>
        CurrentSceneFinalVariant!.StartActions(character, rewardedMoney, onFinished);

    // The teaser before the level, and the scene itself.
    public float GetStartTimeDuration() => CurrentSceneFinalVariant!.StartStateTimeDuration;
    public float GetFinalTimeDuration() => CurrentSceneFinalVariant!.FinalStateTimeDuration;
    public float GetStartCameraHeight() => CurrentSceneFinalVariant!.StartCameraHeight;
    public float GetFinalCameraHeight() => CurrentSceneFinalVariant!.FinalCameraHeight;
    public Vector2 GetWorldStartCameraPosition() => CurrentSceneFinalVariant!.GetWorldStartCameraPosition();
    public Vector2 GetWorldFinalCameraPosition() => CurrentSceneFinalVariant!.GetWorldFinalCameraPosition();
}
