using Engine;
using Engine.Animation;
using Faces;
using Gameplay.Construction;
using Modules.UiKit;

namespace Gameplay.Character;

/// <summary>The hero of a level. A transport carries him and tells him each frame how it goes.</summary>
public sealed class CharController : Component
{
    [Authored] PlayerFaces? faces;

    public enum FinalScene { Intro, ChestPunch, Chest, Goblin, Artifact }

    public enum SpecialScene { Flowers }

    public SceneObject? waterSplashVfx;

    /// <summary>He still cheers over the sub-level that he has passed.</summary>
    public bool IsAnimationInProgress { get; private set; }

    public bool ShouldScratchOnIdle { get; set; }

    public PlayerFaces? Faces => faces;

    public Animator? Animator => GetComponentInChildren<Animator>();

    public AnimationEventsListener? AnimationEventsListener => GetComponentInChildren<AnimationEventsListener>();

    /// <summary>Makes him ready for a sub-level.</summary>
    public void Init(bool shouldScratch) => ShouldScratchOnIdle = shouldScratch;

    public void SetVfxPrefabs(SceneObject? waterSplashVfx) => this.waterSplashVfx = waterSplashVfx;

    /// <param name="state">What the transport does.</param>
    /// <param name="stage">None in scenes without a road.</param>
    /// <param name="pathNode">Where he is on the road.</param>
    /// <param name="isTransition">The state has just begun.</param>
    /// <param name="isMinigame">Nothing is won or lost by it.</param>
    public void DoUpdate(TransportController.State state, ConstructionStage? stage, ConstructionPathPointInfo? pathNode, bool isTransition, bool isMinigame) { }

    public void DoFinalScene(FinalScene scene, GoblinSceneVariant princessSceneVariant, Action? animationCallback, int chestSceneVariant) { }

    public void DoSpecialScene(SpecialScene scene) { }

    public void DoAngryFace() { }

    public void DoSpawnVfx() { }

    public void GiveItem(SceneObject item, StoryItemCollectableObject.Data data) { }

    public bool DespawnItems() => false;
}
