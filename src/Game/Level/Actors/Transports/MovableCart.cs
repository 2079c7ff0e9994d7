using Engine;
using Engine.Animation;
using Gameplay.Character;
using Gameplay.Construction;

namespace Gameplay.Movable;

/// <summary>A second vehicle, which rolls along the road at some distance ahead of the hero's.</summary>
[CallOrder(11)]
public sealed class MovableCart : MovableObject
{
    static readonly int IsMovingKey = Animator.IdOf("IsMoving");

    [Authored] public MovableObjectConfig config = new();

    /// <summary>Metres ahead of the transport.</summary>
    [Authored] public float cartOffset;

    /// <summary>Offsets of its position: one that always applies, and one for a stage without a path.</summary>
    [Authored] public Vector3 worldOffset, invalidPathOffset;

    /// <summary>The factor on its distance beyond the end of the last stage.</summary>
    [Authored] public float postFinalMultiplier = 2;

    [Authored] public Animator? animator;

    ConstructionStage? stage;
    TransportController? transport;
    float offset;

    public override MovableObjectConfig Config => config;

    public override float CurrentPoint => transport!.Position + offset;

    public override Vector2 CurrentPosition => GetPositionForPoint(CurrentPoint);

    public override float CurrentTiltAngle => stage!.GetPathPointInfo(CurrentPoint).TiltAngle;

    public void Init(ConstructionStage stage, TransportController transport, SceneObject? waterPrefabVfx)
    {
        Init();
        WaterPrefabVfx = waterPrefabVfx;
        this.stage = stage;
        this.transport = transport;
        offset = cartOffset + XDeltaLeftPoint;
        // To its place at once, or a frame may show it inside the transport.
        OnPhysicsStep();
    }

    public override float? GetPortalPosition() => stage!.GetPortalPathCoord();

    /// <summary>The world position at a path distance. Beyond its end the path is mirrored, at the height of the end.</summary>
    public override Vector2 GetPositionForPoint(float point)
    {
        var position = stage!.GetPathPointInfo(point).WorldPosition;
        float overshoot = point - stage.PathLength;
        if (overshoot < 0) return position;
        var level = stage.Controller!;
        float factor = level.GetStage(level.GetStagesCount() - 1) == stage ? postFinalMultiplier : 1;
        float mirroredX = stage.GetPathPointInfo(stage.PathLength - overshoot).WorldPosition.X;
        return position with { X = position.X + factor * (position.X - mirroredX) };
    }

    public override void StartFalling()
    {
        StopSound();
        base.StartFalling();
    }

    protected override void OnPhysicsStep()
    {
        if (transport == null || stage == null) return;
        if (stage.PathLength <= 0)
        {
            Transform.Position = transport.Transform.Position + invalidPathOffset + worldOffset;
            // It may have stood on a slope that the player has taken away.
            currentAngle = 0;
            SetTilt(0);
            return;
        }
        UpdateVisual();
        if (stage.PathBroken)
        {
            StartFalling();
            return;
        }
        PlaceAt(CurrentPosition);
        Transform.Position += worldOffset;
        stage.MakePressureByWeight(stage.GetPathPointInfo(CurrentPoint), config.PressureConstantAmplitude, this);
    }

    protected override void OnFrame()
    {
        if (transport == null) return;
        bool isMoving = transport.CurrentState is TransportController.State.Movement or TransportController.State.InterStage;
        animator?.SetFlag(IsMovingKey, isMoving);
        if (!isMoving) StopSound();
        else if (sound == null && !transport.HasSound) sound = Env.Instance.Sound.TransportLoop.Play();
    }
}
