using Engine;
using Gameplay.Construction;

namespace Gameplay.Character;

// The movement along the path and between stages, in physics steps.
public sealed partial class TransportController
{
    /// <summary>The fraction of the acceleration that is kept from one physics step to the next.</summary>
    const float AccelerationDecay = .75f;

    readonly PortalFade portalFade = new();
    bool isMovementStarted, isInAir;
    float interStageDistance, movementTimer, additionalSpeed, acceleration;

    /// <summary>Metres per second, before the speed coefficient of the road.</summary>
    float MovementSpeed
    {
        get
        {
            float speed = config.MovementSpeed * Env.Instance.ABTestData.characterSpeedMultiplier;
            if (config.UsesCharMultiplier) speed *= character!.FootsSpeedMultiplier;
            return config.UsesAdvancedMovement && currentState != State.InterStage ? speed + additionalSpeed : speed;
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

    /// <summary>Starts the ride along the stage's path.</summary>
    public void StartMovement()
    {
        Position = 0;
        currentState = State.Movement;
        pathNode = stage!.GetPathPointInfo(0);
        if (characterTransportConfig.HasStartAnimation) character!.AnimationEventsListener.AddListener(BeginMovement);
        else BeginMovement();
    }

    /// <summary>An animation event of jumping transports, as is <see cref="DisableMovementInternal"/>.</summary>
    public void EnableMovementInternal() => isInAir = true;

    public void DisableMovementInternal() => isInAir = false;

    public override void UpdateVisual()
    {
        if (currentState == State.Movement) base.UpdateVisual();
        if (currentState is not (State.Idle or State.InterStage or State.Win)) return;
        SetTilt(config.IgnoresAngle ? 0 : GroundAngle());
        if (config.ChangesVisualAngle) model?.LocalRotation = Euler.FromAngles(config.FlatSurfaceAngle);
    }

    protected override void OnPhysicsStep()
    {
        if (currentState == State.InterStage) Transfer();
        else if (currentState == State.Movement && isMovementStarted && (isInAir || !config.UsesJumpMovement)) Advance();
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
        additionalSpeed = 0;
        acceleration = config.StartAcceleration;
        if (!config.PlaysMovementSound) return;
        StopSound();
        sound = (config.UsesMagicSound ? Env.Instance.Sound.TransportMagicLoop : Env.Instance.Sound.TransportLoop).Play();
    }

    void Advance()
    {
        if (HasArrived || IsRoadBroken) return;
        if (config.UsesAdvancedMovement)
        {
            additionalSpeed = Math.Clamp(additionalSpeed + acceleration, -config.MaxAdditionalSpeed, config.MaxAdditionalSpeed);
            acceleration = acceleration * AccelerationDecay + config.AccelerationCurve.Evaluate(currentAngle);
            acceleration = Math.Clamp(acceleration, -config.MaxAcceleration, config.MaxAcceleration);
        }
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
}
