using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Gameplay.Construction;
using Gameplay.Movable;

namespace Gameplay.Character;

/// <summary>
/// The vehicle that carries the hero over the road. It advances, presses on the blocks and tilts in physics steps, after the room's
/// tension check; once a frame it updates its state and passes that to its rider.
/// </summary>
[CallOrder(10)]
public sealed class TransportController : MovableObject
{
    static readonly int StopKey = Animator.IdOf("Stop"), MovementKey = Animator.IdOf("Movement"), IdleKey = Animator.IdOf("Idle"),
        JoyKey = Animator.IdOf("Joy"), ScratchKey = Animator.IdOf("Scratch"), MovementAngleKey = Animator.IdOf("Angle");

    /// <summary>The fall's initial motion: over the edge, nose first, even if the road gave way before the first wheel was on it.</summary>
    const float MinFallingSpeed = 2.5f, FallingSpin = 2;

    [Authored] public TransportConfig config = new();
    [Authored] public CharacterTransportConfig characterTransportConfig = new();

    /// <summary>Where the rider stands or sits.</summary>
    [Authored] public Transform characterPoint = null!;

    [Authored] public Animator? transportAnimator;

    /// <summary>Whether the animator has a trigger for every state of the ride, and not only "Movement" and "Stop".</summary>
    [Authored] public bool usesComplexAnimations;

    [Authored] public MovingDustEffect? movingDustEffectPrefab;

    readonly PortalFade portalFade = new();
    readonly RideMomentum momentum = new();
    CharController? character;
    ConstructionStage? prevStage, stage;
    State currentState, lastState;
    ConstructionPathPointInfo pathNode;
    CheatOverridedHelperColors? colorOverride;
    MovingDustEffect? movingDustEffect;
    TransportAnimationEvents? jumpEvents;
    TransportSoundManager? transportSoundManager;
    bool isMovementStarted, isInAir, hasReceivedForceFinishRecently;
    float interStageDistance, movementTimer;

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

    /// <summary>Metres per second, before the speed coefficient of the road.</summary>
    float MovementSpeed
    {
        get
        {
            float speed = config.MovementSpeed * Env.Instance.ABTestData.characterSpeedMultiplier;
            if (config.UsesCharMultiplier) speed *= character!.FootsSpeedMultiplier;
            return config.UsesAdvancedMovement && currentState != State.InterStage ? speed + momentum.AdditionalSpeed : speed;
        }
    }

    /// <summary>
    /// The timer of the wave runs only between sub-levels, so on the road the wave stays at 0. The levels are proven with that even load.
    /// </summary>
    float PressureAmplitude => config.MakesConstantPressure ? config.PressureConstantAmplitude
        : Math.Clamp(MathF.Sin(movementTimer * config.PressureWaveAngleSpeed), 0, 1) * stage!.PhysicsStepWeightCoeff;

    bool HasArrived => !IsRoadBroken && Position >= stage!.PathLength;

    bool IsRoadBroken => pathNode.PointState == ConstructionPathPointInfo.State.Broken;

    bool HasTransferred => Position >= interStageDistance;

    /// <summary>Places it and its rider for a sub-level.</summary>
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
        Mount(character);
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
            if (startPoint == StartPoint.StageFinish)
            {
                Position = stage.PathLength;
                PlaceAt(stage.GetWorldTargetPoint());
            }
        }
        SetTilt(0);
        hasReceivedForceFinishRecently = startPoint == StartPoint.StageFinish;
        jumpEvents = config.UsesJumpMovement ? GetComponentInChildren<TransportAnimationEvents>() : null;
        jumpEvents?.Controller = this;
    }

    /// <summary>Starts the ride along the stage's path.</summary>
    public void StartMovement()
    {
        Position = 0;
        currentState = State.Movement;
        pathNode = stage!.GetPathPointInfo(0);
        jumpEvents?.Restart();
        if (characterTransportConfig.HasStartAnimation) character!.AnimationEventsListener.AddListener(BeginMovement);
        else BeginMovement();
    }

    /// <summary>A jumping transport takes off; with <see cref="DisableMovementInternal"/> it has landed.</summary>
    public void EnableMovementInternal() => isInAir = true;

    public void DisableMovementInternal() => isInAir = false;

    public override void UpdateVisual()
    {
        if (currentState == State.Movement) base.UpdateVisual();
        if (currentState is not (State.Idle or State.InterStage or State.Win)) return;
        SetTilt(config.IgnoresAngle ? 0 : GroundAngle());
        if (config.ChangesVisualAngle) model?.LocalRotation = Euler.FromAngles(config.FlatSurfaceAngle);
    }

    /// <summary>Dismounts the rider and destroys the transport.</summary>
    /// <returns>Whether an effect should hide that.</returns>
    public bool Despawn()
    {
        if (character != null)
        {
            Dismount(character);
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
        float speed = MathF.Max(MovementSpeed * pathNode.CharacterSpeedCoeff, MinFallingSpeed);
        // First, or his arms and legs would fall as parts of the transport.
        if (character != null) Dismount(character);
        IgnoreOverlappingColliders();
        base.StartFalling();
        physicsBody?.Velocity = new(speed, 0, 0);
        physicsBody?.AngularVelocity = new(0, 0, -FallingSpin);
        transportAnimator?.Enabled = false;
    }

    protected override void OnCreated()
    {
        // All renderers share one copy of the material.
        foreach (var renderer in GetComponentsInChildren<MeshRenderer>(includeInactive: true).Where(ActorMaterials.IsRecolorable))
        {
            colorOverride ??= ActorMaterials.BindColors(renderer);
            renderer.Material = colorOverride.Material;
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

    protected override void OnPhysicsStep()
    {
        if (currentState == State.InterStage) Transfer();
        else if (currentState == State.Movement)
        {
            jumpEvents?.Step();
            if (isMovementStarted && (isInAir || !config.UsesJumpMovement)) Advance();
        }
        UpdateVisual();
    }

    /// <summary>The slope of the ground under it, in degrees. Standing upright, it would sink a wheel into a slope.</summary>
    float GroundAngle()
    {
        var ground = Transform.Position.X < stage!.GroundRight.MovePoints[0].X ? stage.GroundLeft : stage.GroundRight;
        Cell first = ground.MovePoints[0], last = ground.MovePoints[^1];
        return ConstructionUtils.AngleToHorinzont(new(last.X - first.X, last.Y - first.Y));
    }

    void BeginMovement()
    {
        isMovementStarted = true;
        momentum.Start(config);
        if (!config.PlaysMovementSound) return;
        StopSound();
        sound = (config.UsesMagicSound ? Env.Instance.Sound.TransportMagicLoop : Env.Instance.Sound.TransportLoop).Play();
    }

    void Advance()
    {
        if (HasArrived || IsRoadBroken) return;
        if (config.UsesAdvancedMovement) momentum.Step(config, currentAngle);
        Position = stage!.MoveAlong(Position, pathNode.CharacterSpeedCoeff * MovementSpeed);
        SetPosition(Position);
        stage.MakePressureByWeight(pathNode, PressureAmplitude, this);
    }

    /// <summary>Starts the move from the end of the previous stage's path to the start of this one's.</summary>
    void BeginTransfer()
    {
        currentState = State.InterStage;
        float from = prevStage!.GetPathPointInfo(prevStage.PathLength).WorldPosition.X, to = stage!.GetPathPointInfo(0).WorldPosition.X;
        interStageDistance = (to - from) / MovementSpeed;
        pathNode = prevStage.GetPathPointInfo(prevStage.PathLength);
        PlaceAt(pathNode.WorldPosition);
    }

    void Transfer()
    {
        if (interStageDistance <= 0) return;
        movementTimer += Time.PhysicsStep * pathNode.CharacterSpeedCoeff;
        Position = Math.Clamp(movementTimer * MovementSpeed, 0, interStageDistance);
        pathNode = prevStage!.GetPathPointInfo(prevStage.PathLength);
        PlaceAt(Vector2.Lerp(pathNode.WorldPosition, stage!.GetPathPointInfo(0).WorldPosition, Position / interStageDistance));
    }

    void EndTransfer()
    {
        movementTimer = 0;
        Position = 0;
        SetPosition(0);
        currentState = State.Idle;
    }

    void SetPosition(float distance)
    {
        pathNode = stage!.GetPathPointInfo(distance);
        SetDisappearance(portalFade.Update(stage.GetPortalPathCoord() - distance, Transform.Position));
        PlaceAt(pathNode.WorldPosition);
    }

    void SetDisappearance(float value)
    {
        if (colorOverride != null && colorOverride.Material.GetFloat(ActorMaterials.DisappearancePower) != value)
            colorOverride.Material.SetFloat(ActorMaterials.DisappearancePower, value);
        character?.UpdateTeleportationEffect(value);
    }

    void UpdateState()
    {
        if (currentState == State.Movement && HasArrived)
        {
            SetPosition(stage!.PathLength);
            // A portal near the end would leave him half faded.
            SetDisappearance(0);
            HasReachedFinal = true;
            currentState = State.Win;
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

    void Mount(CharController rider)
    {
        rider.Transform.SetParent(characterPoint, keepWorldPose: false);
        rider.Transform.LocalPosition = default;
        rider.Transform.LocalRotation = Quaternion.Identity;
        rider.Transform.LocalScale = Vector3.One;
        rider.SetTransportConfig(characterTransportConfig);
    }

    /// <summary>It would get stuck between its rider and the bolts, and it already overlaps the rods that it rides past.</summary>
    void IgnoreOverlappingColliders()
    {
        var own = GetComponentsInChildren<Collider>(includeInactive: true);
        if (character != null) Ignore(character.body.Colliders);
        foreach (var block in stage!.Blocks)
            if (block.MovePoints.Count == 0) Ignore(block.GetComponentsInChildren<Collider>());

        void Ignore(IReadOnlyList<Collider> others)
        {
            foreach (var other in others)
                foreach (var collider in own) collider.Ignore(other);
        }
    }

    /// <summary>Reparents the rider to the level, upright, so that he outlives the transport.</summary>
    void Dismount(CharController rider)
    {
        rider.Transform.SetParent(Transform.Parent);
        rider.Transform.Rotation = Quaternion.Identity;
    }
}
