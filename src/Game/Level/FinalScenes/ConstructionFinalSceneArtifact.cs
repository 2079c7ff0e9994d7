/*
 * Shows the first unowned artifact as the prize of a goblin scene. Init loads it under the pivot,
 * where OnFrame lets it hover until TakeArtifact switches it to the winning bounce. That switch
 * comes from the end of the character's animation or of the scene, whichever is first. Owning the
 * artifact is a separate step, GrantPrize, which only needs the id stored by Init.
 */
using Engine;
using Gameplay.Character;
using Modules.UiKit.Builder;
using static Gameplay.GoblinSceneVariant;

namespace Gameplay.Construction;

/// <summary>Final scene in which a goblin guards the first artifact that the player doesn't own, which is the level's prize.</summary>
public sealed class ConstructionFinalSceneArtifact : ConstructionFinalSceneGoblin
{
    [Authored] public Transform artifactPivot = null!;

    /// <summary>The artifact's hover offset over seconds; it loops.</summary>
    [Authored] public Curve verticalOffsetCurve = Curve.Line(0, 0, 1, 0);
    [Authored] public float verticalOffsetCurveDuration = 1;

    /// <summary>The artifact's scale over the seconds since it was won.</summary>
    [Authored] public Curve acquiredBounceCurve = Curve.Line(0, 1, 2, 1);

    [Authored] public SceneObject? additionalVfx;

    /// <summary>
    /// Both stay null when Init finds no unowned artifact; the scene then plays without a prize.
    /// </summary>
    ArtifactAsset? artifact;
    string? artifactId;
    bool hasReachedFinal, hasPlayedStartSound;
    float timer, bounceTimer;

    static SoundHelper Sound => Env.Instance.Sound;

    /// <summary>
    /// Picks among the same four variants that GetAllowedSceneVariants lists, so the two lists must
    /// be changed together.
    /// </summary>
    public override GoblinSceneVariant ResolveSceneVariant() => ResolveRotation("Artifact", HandHit, SwordInToe, SwordHit, Threatening);

    public override List<GoblinSceneVariant> GetAllowedSceneVariants() => [HandHit, SwordInToe, SwordHit, Threatening];

    public override void Init()
    {
        base.Init();
        if (Env.Instance.Inventory.Artifact.GetUnpurchasedAt(0) is not { } item) return;
        artifactId = item.AssetInfo.AssetID;
        artifact = item.LoadAndInstantiate<ArtifactAsset>();
        // Dropping the world pose makes the artifact take its place relative to the pivot.
        artifact?.Transform.SetParent(artifactPivot, keepWorldPose: false);
    }

    /// <summary>
    /// Wraps the callback so that the artifact is taken before the caller learns that the scene is
    /// over.
    /// </summary>
    public override void StartActions(CharController character, int rewardedMoney, Action onFinished) =>
        base.StartActions(character, rewardedMoney, () =>
        {
            // The scene's timer may end before the character's animation does.
            TakeArtifact();
            onFinished();
        });

    /// <summary>
    /// The trophy is counted only if the artifact was really added, so a refused add doesn't raise
    /// the count.
    /// </summary>
    public override void GrantPrize()
    {
        if (artifactId != null && Env.Instance.Inventory.Artifact.TryAddPurchased(artifactId))
            BuilderService.Service?.TrophiesService.IncrementLevelTrophy(artifactId);
    }

    protected override void PostCharacterAnimation()
    {
        base.PostCharacterAnimation();
        TakeArtifact();
    }

    protected override SoundTrackSingle? SoundOf(GoblinSceneVariant variant) => variant switch
    {
        HandHit => Sound.GoblinArtifactHit,
        SwordHit => Sound.GoblinArtifactSwordHit,
        SwordInToe => Sound.GoblinArtifactSwordInToe,
        ScaryGoblin => Sound.GoblinArtifactScary,
        Threatening => Sound.GoblinArtifactThreatening,
        _ => null,
    };

    protected override void OnFrame()
    {
        base.OnFrame();
        // The roar state lasts for many frames; the flag limits the sound to the first of them.
        if (GoblinRoarState == Roar.Roaring && !hasPlayedStartSound)
        {
            hasPlayedStartSound = true;
            Sound.GoblinArtifactStart.Play(Transform.Position);
        }
        // The sound above doesn't depend on the artifact, so it plays even without one.
        if (artifact == null) return;
        if (hasReachedFinal)
        {
            bounceTimer += Time.Delta;
            // Clears the hover offset, so the bounce happens exactly at the pivot.
            artifact.Transform.LocalPosition = default;
            artifact.Transform.LocalScale = new(acquiredBounceCurve.Evaluate(bounceTimer));
            return;
        }
        timer += Time.Delta;
        // The remainder loops the curve: with a duration of 1, a timer of 2.5 reads it at 0.5.
        artifact.Transform.LocalPosition = new(0, verticalOffsetCurve.Evaluate(timer % verticalOffsetCurveDuration), 0);
    }

    /// <summary>
    /// Can be reached from both endings; the flag makes the second call do nothing.
    /// </summary>
    void TakeArtifact()
    {
        if (hasReachedFinal) return;
        hasReachedFinal = true;
        additionalVfx?.SetActive(true);
    }
}
