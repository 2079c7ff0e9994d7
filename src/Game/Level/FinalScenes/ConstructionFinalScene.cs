using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>
/// Chooses how a level ends: as its template wants, or as the chain of levels says. Only the chosen scene is built.
/// </summary>
public sealed class ConstructionFinalScene : Component
{
    public const string
        FORCED_SCENE_TYPE_INTRO = "intro", FORCED_SCENE_TYPE_CHEST = "chest", FORCED_SCENE_TYPE_ARTIFACT = "artifact",
        FORCED_SCENE_TYPE_PRINCESS = "princess", FORCED_SCENE_TYPE_BONUSLEVEL = "bonuslevel", FORCED_SCENE_TYPE_HISTORY = "history";

    /// <summary>The story that is a rescue like those of the princess.</summary>
    public const string GoblinFightStory = "StoryItem_GoblinFight";

    [Authored] public TargetSceneType WantedSceneType;

    /// <summary>The scenes that this level can end with.</summary>
    [Authored]
    public AssetReference<ConstructionFinalSceneVariant>? FinalObject_Chest, FinalObject_Artifact, FinalObject_Princess,
        FinalObject_BonusLevel, FinalObject_Intro;

    readonly Dictionary<CurrentSceneType, ConstructionFinalSceneVariant> builtVariants = [];

    ConstructionFinalSceneVariant? finalObject_History;

    public enum TargetSceneType
    {
        Chest,
        Artifact_FallbackChest,
        Artifact_FallbackPrincess,
        Princess,
        BonusLevel,
        UsingForcedType,
        Intro,
        History,
    }

    /// <summary>The names are also kept in the list of teasers that the player knows.</summary>
    public enum CurrentSceneType { Intro, Chest, Artifact, Princess, BonusLevel, History }

    public ConstructionFinalSceneVariant? CurrentSceneFinalVariant { get; private set; }

    public CurrentSceneType ActualSceneType { get; private set; }

    /// <summary>The goblin waits there.</summary>
    public bool HasGoblin => CurrentSceneFinalVariant is ConstructionFinalSceneGoblin;

    static bool HasArtifacts => Env.Instance.Inventory.Artifact.GetAllUnpurchased().Count > 0;

    public void Init(string? sceneType, ConstructionFinalSceneVariant? historyScene)
    {
        ActualSceneType = PrepareSceneType(sceneType);
        if (ActualSceneType == CurrentSceneType.History && historyScene == null)
        {
            Log.Error("historyScene == null, fallback to chest", this);
            ActualSceneType = CurrentSceneType.Chest;
        }
        if (ActualSceneType == CurrentSceneType.History) finalObject_History = Build(historyScene!);
        else if (TemplateOf(ActualSceneType) == null)
        {
            Log.Error($"\"{SceneObject.Path}\" has no scene \"{ActualSceneType}\"; it ends with the treasure.", this);
            ActualSceneType = CurrentSceneType.Chest;
        }
        CurrentSceneFinalVariant = ActualSceneVariant()!;
        foreach (var variant in builtVariants.Values) variant.SceneObject.SetActive(variant == CurrentSceneFinalVariant);
        CurrentSceneFinalVariant.Init();
    }

    /// <summary>The variant of <see cref="ActualSceneType"/>, built when it is first asked for; null if the level has none.</summary>
    public ConstructionFinalSceneVariant? ActualSceneVariant()
    {
        if (ActualSceneType == CurrentSceneType.History) return finalObject_History;
        if (builtVariants.TryGetValue(ActualSceneType, out var built)) return built;
        return TemplateOf(ActualSceneType) is { } template ? builtVariants[ActualSceneType] = Build(template.Load()) : null;
    }

    public CurrentSceneType PrepareSceneType(string? sceneType) => WantedSceneType switch
    {
        TargetSceneType.Artifact_FallbackChest => HasArtifacts ? CurrentSceneType.Artifact : CurrentSceneType.Chest,
        TargetSceneType.Artifact_FallbackPrincess => HasArtifacts ? CurrentSceneType.Artifact : CurrentSceneType.Princess,
        TargetSceneType.Princess => CurrentSceneType.Princess,
        TargetSceneType.BonusLevel => CurrentSceneType.BonusLevel,
        TargetSceneType.Intro => IntroOrPrincess(),
        TargetSceneType.History => CurrentSceneType.History,
        TargetSceneType.UsingForcedType => sceneType?.ToLowerInvariant() switch
        {
            FORCED_SCENE_TYPE_INTRO => IntroOrPrincess(),
            FORCED_SCENE_TYPE_ARTIFACT => HasArtifacts ? CurrentSceneType.Artifact : CurrentSceneType.Chest,
            FORCED_SCENE_TYPE_PRINCESS => CurrentSceneType.Princess,
            FORCED_SCENE_TYPE_BONUSLEVEL => CurrentSceneType.BonusLevel,
            FORCED_SCENE_TYPE_HISTORY => CurrentSceneType.History,
            _ => CurrentSceneType.Chest,
        },
        _ => CurrentSceneType.Chest,
    };

    /// <param name="character">Who acts.</param>
    /// <param name="rewardedMoney">The level's coins.</param>
    /// <param name="onFinished">The level may end.</param>
    public void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        CurrentSceneFinalVariant!.StartActions(character, rewardedMoney, onFinished);
        if (ActualSceneType == CurrentSceneType.Artifact) Env.Instance.Sound.Artifact.Play();
    }

    // The teaser before the level, and the scene itself.
    public float GetStartTimeDuration() => CurrentSceneFinalVariant!.StartStateTimeDuration;
    public float GetFinalTimeDuration() => CurrentSceneFinalVariant!.FinalStateTimeDuration;
    public float GetStartCameraHeight() => CurrentSceneFinalVariant!.StartCameraHeight;
    public float GetFinalCameraHeight() => CurrentSceneFinalVariant!.FinalCameraHeight;
    public Vector2 GetWorldStartCameraPosition() => CurrentSceneFinalVariant!.GetWorldStartCameraPosition();
    public Vector2 GetWorldFinalCameraPosition() => CurrentSceneFinalVariant!.GetWorldFinalCameraPosition();

    /// <summary>Only the very first level is an introduction.</summary>
    static CurrentSceneType IntroOrPrincess() => Env.Instance.Inventory.Level > 1 ? CurrentSceneType.Princess : CurrentSceneType.Intro;

    /// <summary>Every level can end with a chest, since that is what the others fall back to.</summary>
    AssetReference<ConstructionFinalSceneVariant>? TemplateOf(CurrentSceneType type) => type switch
    {
        CurrentSceneType.Intro => FinalObject_Intro,
        CurrentSceneType.Artifact => FinalObject_Artifact,
        CurrentSceneType.Princess => FinalObject_Princess,
        CurrentSceneType.BonusLevel => FinalObject_BonusLevel,
        _ => FinalObject_Chest ?? FinalSceneContent.Chest,
    };

    ConstructionFinalSceneVariant Build(ConstructionFinalSceneVariant template)
    {
        var variant = Instantiate(template, Transform);
        variant.Transform.LocalPosition = default;
        variant.Transform.LocalRotation = Quaternion.Identity;
        variant.SceneObject.SetActive(true);
        return variant;
    }
}
