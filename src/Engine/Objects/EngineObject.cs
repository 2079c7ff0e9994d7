namespace Engine;

/// <summary>
/// Base class of everything that can be destroyed: scene objects, components and assets. A destroyed object equals null, but "is
/// null", "?." and "??" bypass that. They are fine for an object's own children; for whatever can be destroyed first use "==
/// null", or <see cref="EngineObjects.IsNullOrDestroyed"/> behind an interface.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    internal EngineObject? Copy;

    protected EngineObject() => InstanceId = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>An id that is unique in this process; older objects have lower ids.</summary>
    public int InstanceId { get; private set; }

    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null || a.IsDestroyed) && (b is null || b.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other) || other is null && IsDestroyed;

    public override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>
    /// Destroys an object with its descendants, or a single component, at the end of this frame or after a delay in seconds of
    /// scaled game time. Until then it stays usable. A null target is ignored.
    /// </summary>
    public static void Destroy(EngineObject? target, float delay = 0)
    {
        if (target != null) World.Current.PendingDestruction.Add(target, delay);
    }

    /// <summary>
    /// Clones a template or a live object with its descendants. The hooks of an active clone run inside the call. Given a
    /// component, clones its whole object and returns the clone's component. Given an asset, returns an independent copy.
    /// </summary>
    /// <param name="prepare">Runs before any hook of the copy.</param>
    /// <exception cref="ArgumentNullException">The original is null or destroyed.</exception>
    public static T Instantiate<T>(T original, Transform? parent = null, bool keepWorldPose = false, Action<T>? prepare = null)
        where T : EngineObject => Cloner.Instantiate(original, parent, keepWorldPose, prepare);

    /// <summary>A shallow copy, for assets. Those that own GPU resources override it.</summary>
    internal virtual EngineObject MakeCopy()
    {
        var copy = (EngineObject)MemberwiseClone();
        copy.InstanceId = Interlocked.Increment(ref lastId);
        return copy;
    }

    /// <summary>Clones an object and sets its world position and rotation before any hook runs.</summary>
    public static T Instantiate<T>(T original, Vector3 position, Quaternion rotation, Transform? parent = null) where T : EngineObject =>
        Cloner.Instantiate(original, parent, false, copy =>
        {
            var transform = (copy as SceneObject)?.Transform ?? ((Component)(EngineObject)copy).Transform.Root;
            transform.LocalPosition = parent == null ? position : parent.ToLocal(position);
            transform.LocalRotation = parent == null ? rotation : Quaternion.Conjugate(parent.Rotation) * rotation;
        });
}

public static class EngineObjects
{
    /// <summary>True for null and for destroyed objects, also when they are referenced through an interface.</summary>
    public static bool IsNullOrDestroyed([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] this object? value) =>
        value is null or EngineObject { IsDestroyed: true };
}
