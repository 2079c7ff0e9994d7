namespace Engine;

/// <summary>
/// Anything that can be destroyed: scene objects, components, assets. Once destroyed it equals null, while
/// references to it remain. "is null" and "?." look past that, so test with "== null", or with
/// <see cref="EngineObjects.IsNullOrDestroyed"/> where the static type is not known.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    internal EngineObject? Copy;

    protected EngineObject() => InstanceId = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>Unique in this process, and rising: older objects have smaller numbers.</summary>
    public int InstanceId { get; private set; }

    public bool IsDestroyed { get; internal set; }

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null || a.IsDestroyed) && (b is null || b.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other) || other is null && IsDestroyed;

    public override int GetHashCode() => InstanceId;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>
    /// Ends an object with all below it, or one component, at the end of this frame; or later, in scaled game time.
    /// Until then it is found as ever.
    /// </summary>
    public static void Destroy(EngineObject? target, float delay = 0)
    {
        if (target != null) World.Current.Doomed.Add(target, delay);
    }

    /// <summary>
    /// Copies a template or a live object with all below it. Hooks of an active copy run inside the call.
    /// Given a component, copies its whole object and returns the copy's component. Assets get a copy that changes on its own.
    /// </summary>
    /// <param name="prepare">Runs before any hook of the copy.</param>
    public static T Instantiate<T>(T original, Transform? parent = null, bool keepWorldPose = false, Action<T>? prepare = null)
        where T : EngineObject => Cloner.Instantiate(original, parent, keepWorldPose, prepare);

    /// <summary>For assets. Those that hold memory of the graphics card make their copies themselves.</summary>
    internal virtual EngineObject MakeCopy()
    {
        var copy = (EngineObject)MemberwiseClone();
        copy.InstanceId = Interlocked.Increment(ref lastId);
        return copy;
    }

    /// <summary>The same, standing at a place in the world before any hook runs.</summary>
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
    /// <summary>True for null and for what was destroyed, whatever the static type says.</summary>
    public static bool IsNullOrDestroyed([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] this object? value) =>
        value is null or EngineObject { IsDestroyed: true };
}
