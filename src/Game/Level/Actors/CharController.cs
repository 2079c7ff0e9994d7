using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Faces;
using Modules.UiKit;

namespace Gameplay.Character;

/// <summary>
/// The hero of a level. His transport carries him and calls <see cref="DoUpdate"/> in every frame; he reacts to the road, falls as a
/// ragdoll and acts in the final scenes.
/// </summary>
public sealed partial class CharController : Component
{
    public const float MaxAngleDelta = Movable.MovableObject.MaxAngleDelta;

    const float MinMovingEmotionsDuration = 1.3f, SpawnVfxLifetime = 2, WaterVfxLifetime = 3, AngryFaceDuration = .5f;
    const int FallVariantsCount = 3;

    /// <summary>His items can't fade with him in a portal, so they are hidden from this point of his fade on.</summary>
    const float ItemsHiddenFrom = .4f;

    static readonly int IdleKey = Animator.IdOf("Idle"), ScratchKey = Animator.IdOf("Scratch"), WalkKey = Animator.IdOf("Walk"),
        FallKey = Animator.IdOf("Fall"), WinKey = Animator.IdOf("Win"), AbyssKey = Animator.IdOf("Abyss"),
        AngleKey = Animator.IdOf("Angle"), FearKey = Animator.IdOf("Fear"), HasStartAnimationKey = Animator.IdOf("HasStartAnimation"),
        FallVariantKey = Animator.IdOf("FallVariant");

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
    FaceState? previousState;
    CarriedItems? items;
    bool isFaceOverriden, isLookingIntoAbyss;
    float currentAngle, disappearance;

    /// <summary>Whether he scratches his head once when he next idles.</summary>
    public bool ShouldScratchOnIdle { get; set; }

    public float FootsSpeedMultiplier => config.FootsSpeedMultiplier;

    /// <summary>Whether the win animation of a sub-level is still playing.</summary>
    public bool IsAnimationInProgress { get; private set; }

    public PlayerFaces Faces => faces;

    public Animator Animator => animator;

    public AnimationEventsListener AnimationEventsListener => animationEvents;

    public bool UsesFunnyDeadVisuals => Env.Instance.Overrides.CharacterFunnyDeadVisuals;

    CarriedItems Items => items ??= new(this);

    /// <summary>Resets him for a sub-level.</summary>
    /// <param name="shouldScratch">Whether the sub-level has been attempted before.</param>
    public void Init(bool shouldScratch)
    {
        IsAnimationInProgress = false;
        isFaceOverriden = false;
        isLookingIntoAbyss = false;
        hasHitWater = false;
        hasHitGround = false;
        foreach (var bone in body.Bodies) bone.SceneObject.GetOrAddComponent<CharCollisionEventListener>().Controller = this;
        body.Recover();
        bubble.Hide();
        ShouldScratchOnIdle = shouldScratch;
    }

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

    /// <summary>Shows a face and suspends the automatic ones; null ends the override.</summary>
    public void OverrideFace(FaceState? state)
    {
        isFaceOverriden = state != null;
        if (state != null) previousState = face.CurrentFace ?? faces.Idle;
        face.SetState(state ?? previousState);
    }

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

    public void DoSpawnVfx() => ShowVfx(config.SpawnVfx, Transform.Position, SpawnVfxLifetime);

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
}
