using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>
/// A shape that bodies and rays meet. It belongs to the nearest <see cref="Body"/> on its object or above; without one it
/// stands still in the world, unless its transform is moved.
/// </summary>
public abstract class Collider : Component
{
    HashSet<Collider>? ignored;
    SolverBody? home;

    /// <summary>Where the shape's middle lies in the object's own space.</summary>
    [Authored] public Vector3 Center { get; set => Change(field = value); }

    /// <summary>Nothing bumps into a trigger: it only tells what comes and goes.</summary>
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

    /// <summary>None for a collider that stands for itself.</summary>
    public Body? Body => home?.Body;

    internal RigidBodyShape? Shape { get; set; }

    /// <summary>Lets these two pass through each other, or no longer.</summary>
    public void Ignore(Collider other, bool ignore = true)
    {
        if (ignore) (ignored ??= []).Add(other);
        else
        {
            ignored?.Remove(other);
            other.ignored?.Remove(this);
        }
    }

    /// <summary>The point of this collider nearest to another one, which is that itself if it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 to)
    {
        if (home == null) return Transform.Position;
        home.Follow();
        var point = new SupportPrimitives.Point();
        return Shape!.Distance(point, JQuaternion.Identity, to, out _, out var own, out _, out _) ? own : to;
    }

    /// <summary>Whether a ray meets this collider, whatever stands in its way.</summary>
    public bool Raycast(Ray ray, out RayHit hit, float length = float.PositiveInfinity)
    {
        hit = default;
        if (home == null) return false;
        home.Follow();
        return Raycasts.Meets(this, ray, length, out hit);
    }

    protected internal override void OnEnabled()
    {
        FindHome();
        if (IsTrigger) Simulation.Current.Triggers.Refresh(this);
    }

    protected internal override void OnDisabled()
    {
        if (home is { Body: null }) home.End();
        else home?.Remove(this);
        home = null;
    }

    internal void FindHome()
    {
        if (!IsRunning) return;
        var body = BodyAbove();
        if (home != null && ReferenceEquals(home.Body, body)) return;
        OnDisabled();
        home = body?.Solid ?? Simulation.Current.AddLoose(Transform);
        home.Add(this);
    }

    /// <summary>When the home ends by itself.</summary>
    internal void Leave()
    {
        home = null;
        Shape = null;
    }

    internal bool Ignores(Collider other) => ignored?.Contains(other) == true || other.ignored?.Contains(this) == true;

    /// <summary>The solver's shape, placed relative to a body.</summary>
    internal RigidBodyShape MakeShape(Transform body, Vector3 center)
    {
        var shape = MakeShape(Vector3.Max(Vector3.Abs(Transform.WorldScale), new(1e-3f)));
        var back = Quaternion.Conjugate(body.Rotation);
        var place = Vector3.Transform(Transform.ToWorld(Center) - body.Position, back) - center;
        var turn = Quaternion.Normalize(back * Transform.Rotation * Along);
        bool isTurned = MathF.Abs(turn.W) < .999999f;
        if (!isTurned && place.LengthSquared() < 1e-10f) return shape;
        return isTurned ? new TransformedShape(shape, place, JMatrix.CreateFromQuaternion(turn)) : new TransformedShape(shape, place);
    }

    private protected abstract RigidBodyShape MakeShape(Vector3 scale);

    /// <summary>How the solver's shape is turned in the object's own space.</summary>
    private protected virtual Quaternion Along => Quaternion.Identity;

    private protected void Change<T>(T _) => home?.Renew();

    Body? BodyAbove()
    {
        for (var at = Transform; at != null; at = at.Parent)
            foreach (var part in at.SceneObject.Components) if (part is Body { IsActive: true } body) return body;
        return null;
    }
}
