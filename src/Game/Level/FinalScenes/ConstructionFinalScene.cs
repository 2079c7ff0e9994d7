using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>
/// Selector of a level's final scene, by the template's wanted type or the level chain's. Only the chosen variant is instantiated.
/// </summary>
public sealed class ConstructionFinalScene : Component
{
    public const string
        FORCED_SCENE_TYPE_INTRO = "intro", FORCED_SCENE_TYPE_CHEST = "chest", FORCED_SCENE_TYPE_ARTIFACT = "artifact",
        FORCED_SCENE_TYPE_PRINCESS = "princess", FORCED_SCENE_TYPE_BONUSLEVEL = "bonuslevel", FORCED_SCENE_TYPE_HISTORY = "history";

    /// <summary>The id of the story that counts as a boss level.</summary>
    public const string GoblinFightStory = "StoryItem_GoblinFight";

    [Authored] public TargetSceneType WantedSceneType;

    /// <summary>The templates of the variants; null for one that the level lacks.</summary>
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

    /// <summary>The member names are stored in the list of watched teasers.</summary>
    public enum CurrentSceneType { Intro, Chest, Artifact, Princess, BonusLevel, History }

    public ConstructionFinalSceneVariant? CurrentSceneFinalVariant { get; private set; }

    public CurrentSceneType ActualSceneType { get; private set; }

    public bool HasGoblin => CurrentSceneFinalVariant is ConstructionFinalSceneGoblin;

    /// <summary>Whether the teaser is shown only once and has been watched, so that the level starts immediately.</summary>
    public bool IsTeaserSkipped => IsTeasedOnce && WatchedTeasers.Contains(ActualSceneType.ToString());

    bool IsTeasedOnce => CurrentSceneFinalVariant is { IsTeasedOnlyOnce: true } && Env.Instance.ABTestData.IsTeaserShowOnceFeatureEnabled;

    static StorableStringList WatchedTeasers => ((Storage)Env.Instance.Storage).WatchedIntroForFinalScenes;

    /// <summary>Whether an artifact is left to be won.</summary>
    public static bool HasArtifacts => Env.Instance.Inventory.Artifact.GetAllUnpurchased().Count > 0;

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

    /// <summary>The variant of <see cref="ActualSceneType"/>, instantiated on first use; null if the level lacks it.</summary>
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

    /// <summary>Records the teaser as watched, if it is one that is shown only once.</summary>
    public void MarkTeaserWatched()
    {
        if (IsTeasedOnce && !IsTeaserSkipped) WatchedTeasers.Add(ActualSceneType.ToString());
    }

    /// <inheritdoc cref="ConstructionFinalSceneVariant.StartActions"/>
    public void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        CurrentSceneFinalVariant!.StartActions(character, rewardedMoney, onFinished);
        if (ActualSceneType == CurrentSceneType.Artifact) Env.Instance.Sound.Artifact.Play();
    }

    // "Start" is the teaser before the level, "final" the scene itself.
    public float GetStartTimeDuration() => CurrentSceneFinalVariant!.StartStateTimeDuration;
    public float GetFinalTimeDuration() => CurrentSceneFinalVariant!.FinalStateTimeDuration;
    public float GetStartCameraHeight() => CurrentSceneFinalVariant!.StartCameraHeight;
    public float GetFinalCameraHeight() => CurrentSceneFinalVariant!.FinalCameraHeight;
    public Vector2 GetWorldStartCameraPosition() => CurrentSceneFinalVariant!.GetWorldStartCameraPosition();
    public Vector2 GetWorldFinalCameraPosition() => CurrentSceneFinalVariant!.GetWorldFinalCameraPosition();

    /// <summary>Only the very first level is an introduction.</summary>
    static CurrentSceneType IntroOrPrincess() => Env.Instance.Inventory.Level > 1 ? CurrentSceneType.Princess : CurrentSceneType.Intro;

    /// <summary>A variant's template, or null. There is always one for the chest, which the others fall back to.</summary>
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
