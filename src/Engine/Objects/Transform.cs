namespace Engine;

/// <summary>
/// Position, rotation and scale relative to a parent. World space has x to the right and y up, and the camera looks along +z.
/// Angles are in degrees; Euler angles apply around z, then x, then y. Matrices transform row vectors.
/// </summary>
public class Transform : Component
{
    static readonly List<Transform> noChildren = [];

    List<Transform>? children;
    Vector3 position, scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 local = Matrix4x4.Identity, world = Matrix4x4.Identity;
    bool isLocalDirty, isWorldDirty;
    PoseInterpolator? interpolator;
    long movedInStep, attachedInStep = Time.CurrentStep;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent == null ? this : Parent.Root;

    /// <summary>The children, in draw order. Iterate by index if the loop may modify the list.</summary>
    public IReadOnlyList<Transform> Children => children ?? noChildren;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    List<Transform>? Siblings => Parent?.children;

    /// <summary>A counter that increases with every change of the world pose, for invalidating caches.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => position;
        set { BeginMove(); position = value; Moved(); }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set { BeginMove(); rotation = value.LengthSquared() < 1e-12f ? Quaternion.Identity : value; Moved(); }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set { BeginMove(); scale = value; Moved(); }
    }

    public Vector3 LocalAngles
    {
        get => Euler.ToAngles(rotation);
        set => LocalRotation = Euler.FromAngles(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? rotation : Parent.Rotation * rotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Conjugate(Parent.Rotation) * value;
    }

    public Vector3 Angles
    {
        get => Euler.ToAngles(Rotation);
        set => Rotation = Euler.FromAngles(value);
    }

    /// <summary>The scale in world space; exact unless an ancestor is both rotated and non-uniformly scaled.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>The local-to-parent matrix.</summary>
    public Matrix4x4 Local
    {
        get
        {
            if (!isLocalDirty) return local;
            isLocalDirty = false;
            return local = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
        }
    }

    /// <summary>The local-to-world matrix.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!isWorldDirty) return world;
            isWorldDirty = false;
            return world = Parent == null ? Local : Local * Parent.World;
        }
    }

    /// <summary>
    /// The local-to-world matrix for rendering. An object moved during a physics step is interpolated between the last two steps,
    /// so that it moves smoothly at any frame rate; otherwise this equals <see cref="World"/>.
    /// </summary>
    public Matrix4x4 RenderMatrix
    {
        get
        {
            if (!IsInterpolated) return World;
            var own = interpolator != null && interpolator.Step == Time.Steps
                ? interpolator.To(position, rotation, scale, Time.StepFraction) : Local;
            return Parent == null ? own : own * Parent.RenderMatrix;
        }
    }

    /// <summary>Whether <see cref="RenderMatrix"/> is interpolated, and so changes every frame even if the pose doesn't.</summary>
    public bool IsInterpolated => movedInStep == Time.Steps && movedInStep > 0;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Rotation));

    /// <summary>Sets position and rotation in world space.</summary>
    public void SetPose(Vector3 worldPosition, Quaternion worldRotation)
    {
        Position = worldPosition;
        Rotation = worldRotation;
    }

    /// <summary>
    /// Sets the local matrix exactly. A shear, which position, rotation and scale can't express, is kept until one of them is
    /// set.
    /// </summary>
    public void SetLocal(in Matrix4x4 matrix)
    {
        BeginMove();
        Vector3 x = new(matrix.M11, matrix.M12, matrix.M13), y = new(matrix.M21, matrix.M22, matrix.M23),
            z = new(matrix.M31, matrix.M32, matrix.M33);
        position = matrix.Translation;
        scale = new(x.Length(), y.Length(), z.Length());
        if (scale.X > 1e-6f && scale.Y > 1e-6f)
        {
            x /= scale.X;
            y = Vector3.Normalize(y - x * Vector3.Dot(x, y));
            z = Vector3.Cross(x, y);
            rotation = Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }
        Moved();
        local = matrix;
        isLocalDirty = false;
    }

    /// <summary>Reparents this object.</summary>
    /// <param name="parent">The new parent; null makes the object a root of the active scene.</param>
    /// <param name="keepWorldPose">True keeps the world pose, false the local one.</param>
    /// <exception cref="InvalidOperationException">The new parent is this transform or one of its descendants.</exception>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (parent == null) parent = null;             // a destroyed parent becomes a real null
        if (parent == Parent && (parent != null || SceneObject.HomeScene != null)) return;
        if (parent != null && parent.IsDescendantOf(this))
            throw new InvalidOperationException($"\"{SceneObject.Path}\" can't be parented to itself or to its own descendant.");

        var oldPosition = Position;
        var oldRotation = Rotation;
        var oldScale = WorldScale;
        Detach();
        Parent = parent;
        attachedInStep = Time.CurrentStep;
        interpolator?.Step = 0;
        if (parent != null) (parent.children ??= []).Add(this);
        if (keepWorldPose)
        {
            position = Parent == null ? oldPosition : Parent.ToLocal(oldPosition);
            rotation = Parent == null ? oldRotation : Quaternion.Conjugate(Parent.Rotation) * oldRotation;
            var parentScale = Parent?.WorldScale ?? Vector3.One;
            scale = new(Divide(oldScale.X, parentScale.X), Divide(oldScale.Y, parentScale.Y), Divide(oldScale.Z, parentScale.Z));
        }
        Moved();
        OnParentChanged(keepWorldPose);
        // Last, as this calls hooks.
        if (parent == null && !Template.IsBeingMade) global::Engine.World.Current.Scenes.Active.Add(SceneObject);
        else Activation.Refresh(SceneObject);

        static float Divide(float dividend, float divisor) => divisor == 0 ? dividend : dividend / divisor;
    }

    /// <summary>Whether this transform is the other one or one of its descendants.</summary>
    public bool IsDescendantOf(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent) if (ReferenceEquals(at, other)) return true;
        return false;
    }

    public Transform? Find(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in Children)
        {
            if (child.SceneObject.Name != name) continue;
            return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        }
        return null;
    }

    /// <summary>Called after reparenting; rect transforms depend on their parent's size.</summary>
    protected virtual void OnParentChanged(bool keptWorldPose) { }

    /// <summary>Creates a new transform of the same class, for a clone of this object.</summary>
    protected internal virtual Transform CreateOfSameType() => new();

    protected internal virtual void CopyFrom(Transform original)
    {
        position = original.position;
        rotation = original.rotation;
        scale = original.scale;
        Moved();
    }

    /// <summary>Detaches this object from its parent or scene.</summary>
    internal void Detach()
    {
        if (Parent is { } parent) parent.children!.Remove(this);
        else SceneObject.HomeScene?.Remove(SceneObject);
        Parent = null;
    }

    /// <summary>Records the pose before a physics step, unless the object was created or reparented in that step.</summary>
    void BeginMove()
    {
        long step = Time.CurrentStep;
        if (step == 0) interpolator?.Step = 0;
        else if (step != attachedInStep && interpolator?.Step != step) (interpolator ??= new()).Begin(step, position, rotation, scale);
    }

    void Moved()
    {
        isLocalDirty = true;
        MarkWorldDirty(Time.CurrentStep);
    }

    void MarkWorldDirty(long step)
    {
        Version++;
        isWorldDirty = true;
        if (step != 0) movedInStep = step;
        if (children == null) return;
        foreach (var child in children) child.MarkWorldDirty(step);
    }
}
