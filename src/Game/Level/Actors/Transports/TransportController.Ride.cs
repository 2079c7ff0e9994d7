using Engine;
using Gameplay.Construction;

namespace Gameplay.Character;

/// <summary>How a transport gets on, step by step.</summary>
public sealed partial class TransportController
{
    const float FadingDistance = 1.5f, TeleportInDistance = 1.4f, TeleportOutDistance = .3f;

    bool isMovementStarted, isInAir;
    float interStageDistance, movementTimer, additionalSpeed, acceleration, cachedTeleportDelta;

    /// <summary>Units a second on a road that neither holds up nor drives on.</summary>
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

    /// <summary>The player sends the hero over the finished road.</summary>
    public void StartMovement()
    {
        Position = 0;
        currentState = State.Movement;
        pathNode = stage!.GetPathPointInfo(0);
        if (characterTransportConfig.HasStartAnimation) character!.AnimationEventsListener.AddListener(BeginMovement);
        else BeginMovement();
    }

    /// <summary>Called by the clips of transports that jump.</summary>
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

    /// <summary>Degrees of the ground's slope under it; upright, it would sink a wheel into that.</summary>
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
            acceleration = acceleration * .75f + config.AccelerationCurve.Evaluate(currentAngle);
            acceleration = Math.Clamp(acceleration, -config.MaxAcceleration, config.MaxAcceleration);
        }
        Position = stage!.MoveAlong(Position, pathNode.CharacterSpeedCoeff * MovementSpeed);
        SetPosition(Position);
        stage.MakePressureByWeight(pathNode, PressureAmplitude, this);
    }

    /// <summary>Sets off from the end of the last road to the start of the next one.</summary>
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

    void SetPosition(float metre)
    {
        pathNode = stage!.GetPathPointInfo(metre);
        FadeAtPortal(metre);
        PlaceAt(pathNode.WorldPosition);
    }

    /// <summary>Whoever goes through a gate fades before it and comes back behind it.</summary>
    void FadeAtPortal(float metre)
    {
        float delta = 0, fading = 0;
        if (stage!.GetPortalPathCoord() is { } portal)
        {
            delta = portal - metre;
            fading = Math.Clamp(1 - MathF.Abs(delta) / FadingDistance, 0, 1);
            if (ComesWithin(TeleportInDistance)) Env.Instance.Sound.TeleportIn.Play(Transform.Position);
            else if (ComesWithin(TeleportOutDistance)) Env.Instance.Sound.TeleportOut.Play(Transform.Position);
        }
        cachedTeleportDelta = delta;
        if (colorOverride != null && colorOverride.Material.GetFloat("_DisappearancePower") != fading)
            colorOverride.Material.SetFloat("_DisappearancePower", fading);
        character?.UpdateTeleportationEffect(fading);

        bool ComesWithin(float distance) => delta <= distance && cachedTeleportDelta > distance;
    }
}
