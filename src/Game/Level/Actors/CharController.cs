using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Faces;
using Gameplay.Construction;
using Modules.UiKit;
using static Gameplay.Character.TransportController;

namespace Gameplay.Character;

/// <summary>
/// The hero of a level. His transport carries him and calls <see cref="DoUpdate"/> in every frame; he reacts to the road, falls as a
/// ragdoll and acts in the final scenes.
/// </summary>
public sealed class CharController : Component
{
    public const float MaxAngleDelta = Movable.MovableObject.MaxAngleDelta;

    const float KeyReachHeight = .34f, SpawnVfxLifetime = 2, WaterVfxLifetime = 3, AngryFaceDuration = .5f;
    const int FallVariantsCount = 3;

    /// <summary>His items can't fade with him in a portal, so they are hidden from this point of his fade on.</summary>
    const float ItemsHiddenFrom = .4f;

    /// <summary>Degrees below which the lean snaps to its target.</summary>
    const float LeanPrecision = .1f;

    internal static readonly int WinKey = Animator.IdOf("Win");

    static readonly int IdleKey = Animator.IdOf("Idle"), ScratchKey = Animator.IdOf("Scratch"), WalkKey = Animator.IdOf("Walk"),
        FallKey = Animator.IdOf("Fall"), AbyssKey = Animator.IdOf("Abyss"), AngleKey = Animator.IdOf("Angle"),
        HasStartAnimationKey = Animator.IdOf("HasStartAnimation"), FallVariantKey = Animator.IdOf("FallVariant");

    [Authored] public CharacterConfig config = new();
    [Authored] public FaceController face = null!;
    [Authored] public PlayerFaces faces = null!;
    [Authored] public Animator animator = null!;
    [Authored] public AnimationEventsListener animationEvents = null!;
    [Authored] public BubbleController bubble = null!;
    [Authored] public Ragdoll body = null!;
    [Authored] public Body headBone = null!;
    [Authored] public Transform backItemSlot = null!, leftHandItemSlot = null!, rightHandItemSlot = null!;

    readonly List<CheatOverridedHelperColors> colorOverrides = [];
    CharacterTransportConfig transportConfig = new();
    AnimatorController? originalAnimationController;
    SceneObject? waterSplashVfx;
    bool isLookingIntoAbyss;
    float currentAngle, disappearance, lastStepTime;

    public enum FinalScene { Intro, ChestPunch, Chest, Goblin, Artifact }

    public enum SpecialScene { Flowers }

    /// <summary>Whether he scratches his head once when he next idles.</summary>
    public bool ShouldScratchOnIdle { get; set; }

    public float FootsSpeedMultiplier => config.FootsSpeedMultiplier;

    /// <summary>Whether the win animation of a sub-level is still playing.</summary>
    public bool IsAnimationInProgress { get; private set; }

    public PlayerFaces Faces => faces;

    public Animator Animator => animator;

    public AnimationEventsListener AnimationEventsListener => animationEvents;

    public bool UsesFunnyDeadVisuals => Env.Instance.Overrides.CharacterFunnyDeadVisuals;

    CarriedItems Items => field ??= new(this);

    CharEmotions Emotions => field ??= new(this);

    CharFall Fall => field ??= new(this);

    CharActing Acting => field ??= new(this);

    /// <summary>Resets him for a sub-level.</summary>
    /// <param name="shouldScratch">Whether the sub-level has been attempted before.</param>
    public void Init(bool shouldScratch)
    {
        IsAnimationInProgress = false;
        isLookingIntoAbyss = false;
        Emotions.Resume();
        Fall.Reset();
        bubble.Hide();
        ShouldScratchOnIdle = shouldScratch;
    }

    /// <summary>
    /// The point that touches keys while the hero rides over a point of the road. It is the same on every transport, so
    /// that a road's key is never missed. On a high seat or in a hop his real position may reach further keys.
    /// </summary>
    public static Vector3 KeyReachAt(Vector2 roadPoint) => new(roadPoint.X, roadPoint.Y + KeyReachHeight, 0);

    /// <summary>
    /// Reacts to the transport's state. The transport calls it in every frame, and scenes call it for a single transition.
    /// </summary>
    /// <param name="state">The transport's state.</param>
    /// <param name="stage">The stage; null in scenes without a road.</param>
    /// <param name="pathNode">The path point under the transport; required while it moves.</param>
    /// <param name="isTransition">Whether the state has just begun.</param>
    /// <param name="isMinigame">Whether a win is that of a bonus level, which has no announcer.</param>
    public void DoUpdate(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition, bool isMinigame)
    {
        stage?.CheckNearestKeys(Transform.Position);
        if (state == State.Movement && pathNode is { } node) stage?.CheckNearestKeys(KeyReachAt(node.WorldPosition));
        UpdateAnimation(state, stage, pathNode, isTransition);
        Emotions.Update(state, pathNode?.Tension ?? 0, isTransition, isLookingIntoAbyss);
        if (state == State.Movement && transportConfig.ProducesStepSounds) PlayFootsteps(pathNode?.ConstructionItem);
        if (isTransition) EnterState(state, isMinigame);
    }

    public void DoSpecialScene(SpecialScene scene)
    {
        BeginScene();
        if (scene == SpecialScene.Flowers) face.SetState(faces.Happy);
    }

    /// <param name="scene">The scene to act.</param>
    /// <param name="princessSceneVariant">The variant of a goblin scene.</param>
    /// <param name="animationCallback">Called at the decisive event of a punch or a goblin scene; may be null.</param>
    /// <param name="chestSceneVariant">The index of the dance at a chest.</param>
    public void DoFinalScene(FinalScene scene, GoblinSceneVariant princessSceneVariant, Action? animationCallback, int chestSceneVariant)
    {
        BeginScene();
        Acting.Play(scene, princessSceneVariant, animationCallback, chestSceneVariant);
    }

    public void OnChildCollisionEnter(Contact contact) => Fall.OnCollision(contact);

    public void OnChildTriggerEnter(Collider other, Vector3 collisionPoint) => Fall.OnTrigger(other, collisionPoint);

    public void SetTransportConfig(CharacterTransportConfig config)
    {
        transportConfig = config;
        if (config.OverrideAnimationController != null) OverrideAnimations(config.OverrideAnimationController);
        animator.SetFlag(HasStartAnimationKey, config.HasStartAnimation);
    }

    public void SetVfxPrefabs(SceneObject? waterSplashVfx) => this.waterSplashVfx = waterSplashVfx;

    /// <summary>Replaces the skin's animator controller; null restores it.</summary>
    public Animator OverrideAnimations(AnimatorController? controller)
    {
        if (controller != null)
        {
            originalAnimationController ??= animator.Controller;
            animator.Controller = controller;
        }
        else if (originalAnimationController != null)
        {
            animator.Controller = originalAnimationController;
            animator.Play("Idle");
            originalAnimationController = null;
        }
        return animator;
    }

    /// <inheritdoc cref="CharEmotions.Override"/>
    public void OverrideFace(FaceState? state) => Emotions.Override(state);

    public void DoAngryFace()
    {
        OverrideFace(faces.Threatening);
        TimerComponent.Create(SceneObject, AngryFaceDuration, () => OverrideFace(null));
    }

    /// <summary>Sets the portal's fade, from 0 (visible) to 1 (gone).</summary>
    public void UpdateTeleportationEffect(float value)
    {
        if (value == disappearance) return;
        disappearance = value;
        foreach (var colors in colorOverrides) colors.Material.SetFloat(ActorMaterials.DisappearancePower, value);
        face.SetDisappearance(value);
        Items.SetVisible(value < ItemsHiddenFrom);
    }

    /// <inheritdoc cref="CarriedItems.Give"/>
    public void GiveItem(SceneObject item, StoryItemCollectableObject.Data data) => Items.Give(item, data);

    /// <inheritdoc cref="CarriedItems.Despawn"/>
    public bool DespawnItems() => Items.Despawn();

    public void DoSpawnVfx() => ShowVfx(config.SpawnVfx, Fall.LastSeenAt ?? Transform.Position, SpawnVfxLifetime);

    public void DoWaterVfx(Vector3 position) => ShowVfx(waterSplashVfx, position, WaterVfxLifetime);

    public void UpdateColors()
    {
        foreach (var colors in colorOverrides) colors.UpdateSelf();
    }

    protected override void OnCreated()
    {
        var faceRenderers = face.GetAllRenderers();
        foreach (var renderer in GetComponentsInChildren<MeshRenderer>(includeInactive: true).Except(faceRenderers))
            if (ActorMaterials.IsRecolorable(renderer)) colorOverrides.Add(ActorMaterials.BindColors(renderer));
    }

    internal static void ShowVfx(SceneObject? template, Vector3 position, float lifetime)
    {
        if (template == null || !Env.Instance.Overrides.IngameParticlesEnabled) return;
        Destroy(Instantiate(template, position, Quaternion.Identity), lifetime);
    }

    void BeginScene()
    {
        bubble.Hide();
        Emotions.Suspend();
    }

    void UpdateAnimation(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode, bool isTransition)
    {
        if (isTransition || state == State.Idle && animator.State?.Has("Idle") != true)
        {
            if (!StartAnimation(state, stage, pathNode)) return;
        }
        if (state is State.Movement or State.InterStage) Lean(pathNode?.TiltAngle ?? 0);
    }

    /// <summary>Triggers a state's animation; false if the transport animates the movement, so that the lean is skipped once.</summary>
    bool StartAnimation(State state, ConstructionStage? stage, in ConstructionPathPointInfo? pathNode)
    {
        switch (state)
        {
            case State.Idle:
                animator.SetTrigger(IdleKey);
                if (!ShouldScratchOnIdle) break;
                ShouldScratchOnIdle = false;
                animator.SetTrigger(ScratchKey);
                break;
            case State.Movement or State.InterStage:
                isLookingIntoAbyss = false;
                if (!transportConfig.HandlesMovementAnimations) return false;
                animator.SetTrigger(WalkKey);
                break;
            case State.Win:
                animator.SetTrigger(WinKey);
                if (stage != null) Cheer(stage);
                break;
            case State.Fall:
                isLookingIntoAbyss = false;
                animator.SetNumber(FallVariantKey, Env.Instance.Overrides.FallVariantOverride ?? GameRandom.Range(0, FallVariantsCount));
                animator.SetTrigger(FallKey);
                animationEvents.AddListener(Fall.StartRagdoll);
                break;
            case State.Stop:
                LookIntoAbyss(stage, pathNode);
                break;
        }
        return true;
    }

    void Cheer(ConstructionStage stage)
    {
        IsAnimationInProgress = true;
        animationEvents.AddListener(() => EndCheering(stage));
    }

    void EndCheering(ConstructionStage stage)
    {
        IsAnimationInProgress = false;
        bubble.Hide();
        if (stage.Controller is { } level && level.GetStage(level.GetStagesCount() - 1) != stage) animator.SetTrigger(IdleKey);
    }

    void LookIntoAbyss(ConstructionStage? stage, ConstructionPathPointInfo? pathNode)
    {
        isLookingIntoAbyss = true;
        animator.SetTrigger(AbyssKey);
        animationEvents.AddListener(() => TurnFromAbyss(stage, pathNode));
    }

    void TurnFromAbyss(ConstructionStage? stage, in ConstructionPathPointInfo? pathNode)
    {
        // The player may have finished the road and sent him over it by now.
        if (!isLookingIntoAbyss) return;
        bubble.Hide();
        DoUpdate(State.Idle, stage, pathNode, isTransition: true, isMinigame: false);
    }

    void Lean(float tilt)
    {
        float target = Math.Clamp(tilt, -MaxAngleDelta, MaxAngleDelta), delta = target - currentAngle;
        float maxStep = config.AngleSpeed * Time.Delta;
        currentAngle = MathF.Abs(delta) < LeanPrecision ? target : currentAngle + Math.Clamp(delta, -maxStep, maxStep);
        animator.SetNumber(AngleKey, currentAngle);
    }

    void PlayFootsteps(ConstructionItem? ground)
    {
        if (ground == null || (float)Time.Game - lastStepTime < config.StepSoundPeriod) return;
        lastStepTime = (float)Time.Game;
        var sounds = Env.Instance.Sound;
        (ground is ConstructionBlock ? sounds.CharFootstapWood : sounds.CharFootstapRock).Play(Transform.Position);
    }

    void EnterState(State state, bool isMinigame)
    {
        bubble.Hide();
        if (state == State.Win && !isMinigame) ShowAnnouncer();
        if (state == State.Fall) Items.Drop();
        if (state == State.Stop) bubble.Show(false, 0);
    }

    static void ShowAnnouncer()
    {
        if (GameplayRoom.Current is not { Session: { } session } room) return;
        if (room.Controller?.Construction?.CurrentStage?.shouldIgnoreAnnouncerShowing == true) return;
        room.UI?.ShowLevelCompleteAnnouncer(session.CurrentQuality);
    }
}
