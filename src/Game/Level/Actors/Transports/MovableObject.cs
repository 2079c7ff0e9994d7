using Art;
using Engine;
using Engine.Physics;
using Gameplay.Character;

namespace Gameplay.Movable;

/// <summary>
/// Something that moves along a road, tilts with it and falls from it. It moves in physics steps, as the road does, so that
/// both look smooth at any speed of the game.
/// </summary>
public abstract class MovableObject : Component
{
    public const float MaxAngleDelta = 26.5f;

    const float WaterVfxLifetime = 3;

    /// <summary>What tilts by itself, if the object has such a model.</summary>
    [Authored] public Transform? model;

    /// <summary>Where it touches the road: two points or none.</summary>
    [Authored] public Transform? leftPoint, rightPoint;

    /// <summary>What falls.</summary>
    [Authored] public Body? physicsBody;

    protected float currentAngle;
    bool hasHitWater;

    public SceneObject? WaterPrefabVfx { get; set; }

    /// <summary>How far the points lie from the object's middle, along the road.</summary>
    public float XDeltaLeftPoint { get; private set; }
    public float XDeltaRightPoint { get; private set; }

    public float Angle => currentAngle;

    public bool IsTwoPointTransport => leftPoint != null && rightPoint != null;

    public abstract MovableObjectConfig Config { get; }

    /// <summary>Metres along the road, and what is there.</summary>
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
            leftPoint = rightPoint = null;
        }
        float x = Transform.Position.X;
        (XDeltaLeftPoint, XDeltaRightPoint) = IsTwoPointTransport
            ? (MathF.Abs(x - leftPoint!.Position.X), MathF.Abs(rightPoint!.Position.X - x)) : (0, 0);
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

    /// <summary>The road has gone: physics takes over.</summary>
    public virtual void StartFalling()
    {
        EnableColliders(true);
        physicsBody?.Kinematic = false;
        Enabled = false;
    }

    /// <summary>Tilts with the road, for the length of a physics step.</summary>
    public virtual void UpdateVisual()
    {
        float target = IsTwoPointTransport ? AngleBetweenPoints() : CurrentTiltAngle;
        float away = Way(currentAngle, target), most = Config.AngleSpeed * Time.PhysicsStep;
        float angle = currentAngle + Math.Clamp(away, -most, most);
        // Far behind it hurries up.
        angle += Way(angle, target) * Math.Clamp((MathF.Abs(away) - 2) * .125f, 0, 1);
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

    /// <summary>Stands on the road's middle, so many units above a point of it.</summary>
    protected void PlaceAt(Vector2 point)
    {
        var place = new Vector3(point.X, point.Y + Config.VerticalOffset, Depths.Middle);
        if (Transform.Position != place) Transform.Position = place;
    }

    protected void SetTilt(float angle)
    {
        var turn = Euler.FromAngles(0, 0, angle);
        if (Transform.Rotation != turn) Transform.Rotation = turn;
    }

    float AngleBetweenPoints()
    {
        float middle = CurrentPoint, left = middle - XDeltaLeftPoint, right = middle + XDeltaRightPoint;
        Vector2 a = GetPositionForPoint(left), b = GetPositionForPoint(right);
        if (GetPortalPosition() is { } portal && left < portal && portal < right)
        {
            // Only the half on this side of the gate counts.
            const float past = .01f;
            if (portal > middle)
            {
                a = a - CurrentPosition;
                b = b - GetPositionForPoint(portal + past);
            }
            else
            {
                a = a - GetPositionForPoint(portal - past);
                b = b - CurrentPosition;
            }
        }
        return MathF.Abs(a.Y - b.Y) < .01f ? 0 : MathF.Atan2(b.Y - a.Y, b.X - a.X) * Euler.ToDegrees;
    }

    static float Way(float from, float to) => MathF.IEEERemainder(to - from, 360);

    void TurnModel(Transform model)
    {
        var target = MathF.Abs(currentAngle) >= Config.VisualAngleChangeThreshold ? Config.NonFlatSurfaceAngle : Config.FlatSurfaceAngle;
        float away = (target - model.LocalAngles).Length(), step = Time.PhysicsStep * Config.VisualAngleSpeed;
        var turn = Euler.FromAngles(target);
        model.LocalRotation = away < step ? turn : Quaternion.Slerp(model.LocalRotation, turn, step / away);
    }
}
