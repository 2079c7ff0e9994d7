using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>
/// A shape for collisions and raycasts. It belongs to the nearest <see cref="Body"/> on its object or an ancestor; without one it
/// is static and moves only with its transform.
/// </summary>
public abstract class Collider : Component
{
    HashSet<Collider>? ignored;
    SolverBody? solverBody;

    /// <summary>The shape's centre in local space.</summary>
    [Authored] public Vector3 Center { get; set => MarkShapeDirty(field = value); }

    /// <summary>Whether this is a trigger, which causes no collisions and only reports what enters and exits.</summary>
    [Authored]
    public bool IsTrigger
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Simulation.Current.Triggers.Refresh(this);
        }
    }

    /// <summary>The body that owns this collider; null for a static collider.</summary>
    public Body? Body => solverBody?.Body;

    internal RigidBodyShape? Shape { get; set; }

    /// <summary>Disables collisions between this collider and another, or enables them again.</summary>
    public void Ignore(Collider other, bool ignore = true)
    {
        if (ignore) (ignored ??= []).Add(other);
        else
        {
            ignored?.Remove(other);
            other.ignored?.Remove(this);
        }
    }

    /// <summary>The closest point on this collider to a point in world space; the point itself if it is inside.</summary>
    public Vector3 ClosestPoint(Vector3 to)
    {
        if (solverBody == null) return Transform.Position;
        solverBody.ReadTransform();
        var point = new SupportPrimitives.Point();
        return Shape!.Distance(point, JQuaternion.Identity, to, out _, out var own, out _, out _) ? own : to;
    }

    /// <summary>Casts a ray against this collider only.</summary>
    public bool Raycast(Ray ray, out RayHit hit, float length = float.PositiveInfinity)
    {
        hit = default;
        if (solverBody == null) return false;
        solverBody.ReadTransform();
        return Raycasts.Intersects(this, ray, length, out hit);
    }

    protected internal override void OnEnabled()
    {
        AttachToBody();
        if (IsTrigger) Simulation.Current.Triggers.Refresh(this);
    }

    protected internal override void OnDisabled()
    {
        if (solverBody is { Body: null }) solverBody.Destroy();
        else solverBody?.Remove(this);
        solverBody = null;
    }

    internal void AttachToBody()
    {
        if (!IsRunning) return;
        var body = FindBodyInParents();
        if (solverBody != null && ReferenceEquals(solverBody.Body, body)) return;
        OnDisabled();
        solverBody = body?.SolverBody ?? Simulation.Current.AddStatic(Transform);
        solverBody.Add(this);
    }

    /// <summary>Called when the solver body is removed.</summary>
    internal void Detach()
    {
        solverBody = null;
        Shape = null;
    }

    internal bool Ignores(Collider other) => ignored?.Contains(other) == true || other.ignored?.Contains(this) == true;

    /// <summary>Creates the solver's shape, positioned relative to a body.</summary>
    internal RigidBodyShape MakeShape(Transform body, Vector3 center)
    {
        var shape = MakeShape(Vector3.Max(Vector3.Abs(Transform.WorldScale), new(1e-3f)));
        var inverseRotation = Quaternion.Conjugate(body.Rotation);
        var offset = Vector3.Transform(Transform.ToWorld(Center) - body.Position, inverseRotation) - center;
        var rotation = Quaternion.Normalize(inverseRotation * Transform.Rotation * ShapeRotation);
        bool isRotated = MathF.Abs(rotation.W) < .999999f;
        if (!isRotated && offset.LengthSquared() < 1e-10f) return shape;
        return isRotated
            ? new TransformedShape(shape, offset, JMatrix.CreateFromQuaternion(rotation)) : new TransformedShape(shape, offset);
    }

    private protected abstract RigidBodyShape MakeShape(Vector3 scale);

    /// <summary>The local rotation of the solver's shape.</summary>
    private protected virtual Quaternion ShapeRotation => Quaternion.Identity;

    private protected void MarkShapeDirty<T>(T _) => solverBody?.MarkShapesDirty();

    Body? FindBodyInParents()
    {
        for (var at = Transform; at != null; at = at.Parent)
            foreach (var component in at.SceneObject.Components) if (component is Body { IsActive: true } body) return body;
        return null;
    }
}
