using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Gameplay.Construction;
using Gameplay.Movable;
using Modules.General.Abstraction;

namespace Gameplay.Character;

/// <summary>
/// Carries the hero over the road. It advances, presses on the blocks and tilts in physics steps, after the room has looked
/// after the road; each frame it finds out what has become of the ride, and tells its rider.
/// </summary>
[CallOrder(10)]
public sealed partial class TransportController : MovableObject
{
    static readonly int StopKey = Animator.IdOf("Stop"), MovementKey = Animator.IdOf("Movement"), IdleKey = Animator.IdOf("Idle"),
        JoyKey = Animator.IdOf("Joy"), ScratchKey = Animator.IdOf("Scratch"), MovementAngleKey = Animator.IdOf("Angle");

    /// <summary>Over the edge, nose first, even if the road gave way before the first wheel was on it.</summary>
    const float LeastFallingSpeed = 2.5f, FallingSpin = 2;

    [Authored] public TransportConfig config = new();
    [Authored] public CharacterTransportConfig characterTransportConfig = new();

    /// <summary>Where the rider stands or sits.</summary>
    [Authored] public Transform characterPoint = null!;

    [Authored] public Animator? transportAnimator;

    /// <summary>The animator knows every state of the ride, and not only moving and standing.</summary>
    [Authored] public bool usesComplexAnimations;

    [Authored] public MovingDustEffect? movingDustEffectPrefab;

    CharController? character;
    ConstructionStage? prevStage, stage;
    State currentState, lastState;
    ConstructionPathPointInfo pathNode;
    CheatOverridedHelperColors? colorOverride;
    IAudioSourceWrapper? sound;
    MovingDustEffect? movingDustEffect;
    TransportSoundManager? transportSoundManager;
    bool hasReceivedForceFinishRecently;

    public enum State { None, Idle, Movement, InterStage, Win, Fall, Stop }

    public enum StartPoint { StageStart, StageFinish }

    public State CurrentState => currentState;

    /// <summary>Metres from the start of the road.</summary>
    public float Position { get; private set; }

    public bool HasReachedFinal { get; private set; }

    public bool HasSound => config.PlaysMovementSound;

    public override MovableObjectConfig Config => config;

    public override float CurrentPoint => Position;

    public override Vector2 CurrentPosition => pathNode.WorldPosition;

    public override float CurrentTiltAngle => pathNode.TiltAngle;

    /// <summary>Places it for a sub-level, with its rider.</summary>
    public void Init(ConstructionStage stage, CharController character, StartPoint startPoint, SceneObject? waterPrefabVfx)
    {
        Init();
        WaterPrefabVfx = waterPrefabVfx;
        prevStage = this.stage;
        this.stage = stage;
        this.character = character;
        currentState = State.None;
        HasReachedFinal = false;
        isMovementStarted = false;
        movementTimer = 0;
        Position = 0;
        TakeOn(character);
        if (movingDustEffect != null) Destroy(movingDustEffect.SceneObject);
        movingDustEffect = movingDustEffectPrefab == null ? null : Instantiate(movingDustEffectPrefab, Transform);
        movingDustEffect?.SetMovingStatus(false);
        StopSound();

        bool isNextStage = prevStage != null && prevStage != stage && startPoint == StartPoint.StageStart;
        if (isNextStage && !hasReceivedForceFinishRecently) BeginTransfer();
        else
        {
            currentState = State.Idle;
            SetPosition(0);
            if (startPoint == StartPoint.StageFinish) PlaceAt(stage.GetWorldTargetPoint());
        }
        SetTilt(0);
        hasReceivedForceFinishRecently = startPoint == StartPoint.StageFinish;
        if (config.UsesJumpMovement) GetComponentInChildren<TransportAnimationEvents>()?.Controller = this;
    }

    /// <summary>Lets the rider get off, and is gone.</summary>
    /// <returns>Whether an effect should hide that.</returns>
    public bool Despawn()
    {
        if (character != null)
        {
            LetGetOff(character);
            character.Transform.Position = Transform.Position;
            character.OverrideAnimations(null);
        }
        Destroy(SceneObject);
        return config.ProducesDespawnVfx;
    }

    public void UpdateColors() => colorOverride?.UpdateSelf();

    public override float? GetPortalPosition() => stage!.GetPortalPathCoord();

    public override Vector2 GetPositionForPoint(float point) => stage!.GetPathPointInfo(point).WorldPosition;

    public override void StartFalling()
    {
        float speed = MathF.Max(MovementSpeed * pathNode.CharacterSpeedCoeff, LeastFallingSpeed);
        // First, or his arms and legs would fall as parts of the transport.
        if (character != null) LetGetOff(character);
        ClearTheWay();
        base.StartFalling();
        physicsBody?.Velocity = new(speed, 0, 0);
        physicsBody?.AngularVelocity = new(0, 0, -FallingSpin);
        transportAnimator?.Enabled = false;
    }

    protected override void OnCreated()
    {
        foreach (var part in GetComponentsInChildren<MeshRenderer>(includeInactive: true))
        {
            if (colorOverride == null) colorOverride = BodyColors.Of(part);
            else if (part.Material?.Shader == Shader.Toy) part.Material = colorOverride.Material;
        }
        transportSoundManager = GetComponent<TransportSoundManager>();
        transportSoundManager?.Init(() => currentAngle);
    }

    protected override void OnFrame()
    {
        if (currentState == State.None) return;
        UpdateState();
        UpdateAnimations();
        character?.DoUpdate(currentState, stage, pathNode, isTransition: currentState != lastState, isMinigame: false);
        lastState = currentState;
        movingDustEffect?.SetMovingStatus(currentState is State.Movement or State.InterStage);
        transportSoundManager?.UpdateState(currentState);
    }

    protected override void OnDestroyed() => StopSound();

    void UpdateState()
    {
        if (currentState == State.Movement && HasArrived)
        {
            SetPosition(stage!.PathLength);
            HasReachedFinal = true;
            currentState = State.Win;
            // Joy can't wait for the next frame.
            if (usesComplexAnimations) transportAnimator?.SetTrigger(JoyKey);
        }
        else if (currentState is State.Movement or State.Stop && IsRoadBroken) LeaveRoad();
        else if (currentState == State.InterStage && HasTransferred) EndTransfer();
        if (currentState is not (State.Movement or State.InterStage)) StopSound();
    }

    void LeaveRoad()
    {
        pathNode = stage!.GetPathPointInfo(Position);
        bool isOnGround = pathNode.ConstructionItem != null;
        if (currentState == State.Movement)
        {
            if (!isOnGround) StartFalling();
            GameplayRoom.Current?.Controller?.RoomState?.SetStateFalling();
        }
        currentState = isOnGround ? State.Stop : State.Fall;
    }

    void UpdateAnimations()
    {
        if (transportAnimator == null) return;
        if (usesComplexAnimations) transportAnimator.SetNumber(MovementAngleKey, currentState == State.Movement ? currentAngle : 0);
        if (currentState == lastState) return;
        bool isMoving = currentState is State.Movement or State.InterStage;
        if (!usesComplexAnimations) transportAnimator.SetTrigger(isMoving ? MovementKey : StopKey);
        else if (isMoving) transportAnimator.SetTrigger(MovementKey);
        else if (currentState is State.Idle or State.Stop)
            transportAnimator.SetTrigger(character?.ShouldScratchOnIdle == true ? ScratchKey : IdleKey);
    }

    void TakeOn(CharController rider)
    {
        rider.Transform.SetParent(characterPoint, keepWorldPose: false);
        rider.Transform.LocalPosition = default;
        rider.Transform.LocalRotation = Quaternion.Identity;
        rider.Transform.LocalScale = Vector3.One;
        rider.SetTransportConfig(characterTransportConfig);
    }

    /// <summary>It would get stuck between its rider and the bolts, and it already overlaps the rods that it rides past.</summary>
    void ClearTheWay()
    {
        var own = GetComponentsInChildren<Collider>(includeInactive: true);
        if (character != null) Pass(character.body.Colliders);
        foreach (var block in stage!.Blocks)
            if (block.MovePoints.Count == 0) Pass(block.GetComponentsInChildren<Collider>());

        void Pass(IReadOnlyList<Collider> others)
        {
            foreach (var other in others)
                foreach (var part in own) part.Ignore(other);
        }
    }

    /// <summary>He stays with the level, whatever becomes of the transport.</summary>
    void LetGetOff(CharController rider)
    {
        rider.Transform.SetParent(Transform.Parent);
        rider.Transform.Rotation = Quaternion.Identity;
    }

    void StopSound()
    {
        if (sound != null) Env.Instance.Sound.Stop(sound);
        sound = null;
    }
}
