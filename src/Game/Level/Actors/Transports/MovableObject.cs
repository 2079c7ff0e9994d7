using Art;
using Engine;
using Engine.Physics;
using Gameplay.Character;
using Modules.General.Abstraction;

namespace Gameplay.Movable;

/// <summary>
/// Base of the vehicles that move along a road, tilt with it and fall from it. They move in physics steps, as the road does, so that
/// both look smooth at any time scale.
/// </summary>
public abstract class MovableObject : Component
{
    public const float MaxAngleDelta = 26.5f;

    const float WaterVfxLifetime = 3;

    /// <summary>Beyond this many degrees from its target the tilt catches up, by this fraction per degree.</summary>
    const float CatchUpAngle = 2, CatchUpRate = .125f;

    /// <summary>The model that switches between a flat and a sloped pose, or null.</summary>
    [Authored] public Transform? model;

    /// <summary>The contact points with the road: both or neither.</summary>
    [Authored] public Transform? leftPoint, rightPoint;

    /// <summary>The body that falls, or null.</summary>
    [Authored] public Body? physicsBody;

    protected float currentAngle;

    /// <summary>The playing movement loop, or null.</summary>
    protected IAudioSourceWrapper? sound;

    bool hasHitWater;

    public SceneObject? WaterPrefabVfx { get; set; }

    /// <summary>The horizontal distances of the contact points from the object's position.</summary>
    public float XDeltaLeftPoint { get; private set; }
    public float XDeltaRightPoint { get; private set; }

    public float Angle => currentAngle;

    public bool IsTwoPointTransport => leftPoint != null && rightPoint != null;

    public abstract MovableObjectConfig Config { get; }

    /// <summary>The distance along the path, in metres.</summary>
    public abstract float CurrentPoint { get; }
    public abstract Vector2 CurrentPosition { get; }
    public abstract float CurrentTiltAngle { get; }

    public abstract float? GetPortalPosition();

    public abstract Vector2 GetPositionForPoint(float point);

    public void Init()
    {
        if (leftPoint == null != (rightPoint == null) || leftPoint != null && leftPoint == rightPoint)
        {
            Log.Error("Incorrect configuration of transport with two points, controller will assume it's single point transport", this);
            leftPoint = null;
            rightPoint = null;
        }
        float x = Transform.Position.X;
        XDeltaLeftPoint = IsTwoPointTransport ? MathF.Abs(x - leftPoint!.Position.X) : 0;
        XDeltaRightPoint = IsTwoPointTransport ? MathF.Abs(rightPoint!.Position.X - x) : 0;
        hasHitWater = false;
        if (physicsBody == null) return;
        physicsBody.SceneObject.GetOrAddComponent<MovableCollisionEventListener>().Controller = this;
        physicsBody.Kinematic = true;
        EnableColliders(false);
    }

    public void EnableColliders(bool isEnabled)
    {
        if (physicsBody == null) return;
        foreach (var collider in physicsBody.GetComponentsInChildren<Collider>(includeInactive: true)) collider.Enabled = isEnabled;
    }

    /// <summary>Hands the body over to physics, and disables this component.</summary>
    public virtual void StartFalling()
    {
        EnableColliders(true);
        physicsBody?.Kinematic = false;
        Enabled = false;
    }

    /// <summary>Advances the tilt towards the road's slope by one physics step.</summary>
    public virtual void UpdateVisual()
    {
        float target = IsTwoPointTransport ? AngleBetweenPoints() : CurrentTiltAngle;
        float delta = DeltaAngle(currentAngle, target), maxStep = Config.AngleSpeed * Time.PhysicsStep;
        float angle = currentAngle + Math.Clamp(delta, -maxStep, maxStep);
        angle += DeltaAngle(angle, target) * Math.Clamp((MathF.Abs(delta) - CatchUpAngle) * CatchUpRate, 0, 1);
        currentAngle = Math.Clamp(angle, -MaxAngleDelta, MaxAngleDelta);
        SetTilt(Config.IgnoresAngle ? 0 : currentAngle);
        if (Config.ChangesVisualAngle && model != null) TurnModel(model);
    }

    public void OnChildTriggerEnter(Collider other, Vector3 collisionPoint)
    {
        if (hasHitWater || other.SceneObject.Tag != "Water") return;
        hasHitWater = true;
        DoWaterVfx(collisionPoint);
    }

    public void DoWaterVfx(Vector3 position) => CharController.ShowVfx(WaterPrefabVfx, position, WaterVfxLifetime);

    protected override void OnDestroyed() => StopSound();

    protected void StopSound()
    {
        if (sound != null) Env.Instance.Sound.Stop(sound);
        sound = null;
    }

    /// <summary>Moves it to a point of the road, raised by its vertical offset.</summary>
    protected void PlaceAt(Vector2 point)
    {
        var position = new Vector3(point.X, point.Y + Config.VerticalOffset, Depths.Middle);
        if (Transform.Position != position) Transform.Position = position;
    }

    protected void SetTilt(float angle)
    {
        var rotation = Euler.FromAngles(0, 0, angle);
        if (Transform.Rotation != rotation) Transform.Rotation = rotation;
    }

    float AngleBetweenPoints()
    {
        float middle = CurrentPoint, left = middle - XDeltaLeftPoint, right = middle + XDeltaRightPoint;
        Vector2 a = GetPositionForPoint(left), b = GetPositionForPoint(right);
        if (GetPortalPosition() is { } portal && left < portal && portal < right)
        {
            // The points are on either side of the portal, so each is taken relative to the road on its own side.
            const float past = .01f;
            if (portal > middle)
            {
                a -= CurrentPosition;
                b -= GetPositionForPoint(portal + past);
            }
            else
            {
                a -= GetPositionForPoint(portal - past);
                b -= CurrentPosition;
            }
        }
        return MathF.Abs(a.Y - b.Y) < .01f ? 0 : MathF.Atan2(b.Y - a.Y, b.X - a.X) * Euler.ToDegrees;
    }

    static float DeltaAngle(float from, float to) => MathF.IEEERemainder(to - from, 360);

    void TurnModel(Transform model)
    {
        var target = MathF.Abs(currentAngle) >= Config.VisualAngleChangeThreshold ? Config.NonFlatSurfaceAngle : Config.FlatSurfaceAngle;
        float distance = (target - model.LocalAngles).Length(), step = Time.PhysicsStep * Config.VisualAngleSpeed;
        var rotation = Euler.FromAngles(target);
        model.LocalRotation = distance < step ? rotation : Quaternion.Slerp(model.LocalRotation, rotation, step / distance);
    }
}
