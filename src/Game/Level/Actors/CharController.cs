using Art;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Faces;
using Modules.UiKit;

namespace Gameplay.Character;

/// <summary>
/// The hero of a level. His transport carries him and tells him each frame how it goes; the other parts of this class are
/// what he makes of it, how he falls, what he carries and how he acts at the end.
/// </summary>
public sealed partial class CharController : Component
{
    public const float MaxAngleDelta = Movable.MovableObject.MaxAngleDelta;

    const float MinMovingEmotionsDuration = 1.3f, SpawnVfxLifetime = 2, WaterVfxLifetime = 3, AngryFaceDuration = .5f;
    const int FallVariantsCount = 3;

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
    bool isFaceOverriden, isLookingIntoAbyss;
    float currentAngle, disappearance;

    /// <summary>Scratch his head once when he next stands idle.</summary>
    public bool ShouldScratchOnIdle { get; set; }

    public float FootsSpeedMultiplier => config.FootsSpeedMultiplier;

    /// <summary>He still cheers over the sub-level that he has passed.</summary>
    public bool IsAnimationInProgress { get; private set; }

    public PlayerFaces Faces => faces;

    public Animator Animator => animator;

    public AnimationEventsListener AnimationEventsListener => animationEvents;

    static bool UsesFunnyDeadVisuals => Env.Instance.Overrides.CharacterFunnyDeadVisuals;

    /// <summary>Makes him ready for a sub-level.</summary>
    /// <param name="shouldScratch">It is not his first try.</param>
    public void Init(bool shouldScratch)
    {
        IsAnimationInProgress = isFaceOverriden = isLookingIntoAbyss = hasHitWater = hasHitGround = false;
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

    /// <summary>Lets other movements take the place of his own; without any he gets those back.</summary>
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

    /// <summary>Holds one face, whatever happens; without one he is himself again.</summary>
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

    /// <summary>Fades him out, from 0 to 1.</summary>
    public void UpdateTeleportationEffect(float value)
    {
        if (value == disappearance) return;
        disappearance = value;
        foreach (var look in colorOverrides) look.Material.SetFloat("_DisappearancePower", value);
        face.SetDisappearance(value);
        ShowItems(value < ItemsHiddenFrom);
    }

    public void DoSpawnVfx() => ShowVfx(config.SpawnVfx, Transform.Position, SpawnVfxLifetime);

    public void DoWaterVfx(Vector3 position) => ShowVfx(waterSplashVfx, position, WaterVfxLifetime);

    public void UpdateColors()
    {
        foreach (var look in colorOverrides) look.UpdateSelf();
    }

    protected override void OnCreated()
    {
        var facePictures = face.GetAllRenderers();
        foreach (var part in GetComponentsInChildren<MeshRenderer>(includeInactive: true))
            if (!facePictures.Contains(part) && BodyColors.Of(part) is { } colors) colorOverrides.Add(colors);
    }

    internal static void ShowVfx(SceneObject? template, Vector3 position, float lifetime)
    {
        if (template == null || !Env.Instance.Overrides.IngameParticlesEnabled) return;
        Destroy(Instantiate(template, position, Quaternion.Identity), lifetime);
    }
}
