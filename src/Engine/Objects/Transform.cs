namespace Engine;

/// <summary>
/// Place, direction and size, relative to a parent. The world has x to the right and y up, and is looked at along +z.
/// Angles are degrees; Euler angles turn around z first, then x, then y. Matrices transform row vectors.
/// </summary>
public class Transform : Component
{
    static readonly List<Transform> none = [];

    List<Transform>? children;
    Vector3 position, scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 local = Matrix4x4.Identity, world = Matrix4x4.Identity;
    bool localIsOld, worldIsOld;
    PoseInterpolator? glide;
    long glidesIn, stillIn = Time.CurrentStep;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent == null ? this : Parent.Root;

    /// <summary>In drawing order. Walk it by index where the loop may change it.</summary>
    public IReadOnlyList<Transform> Children => children ?? none;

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

    /// <summary>Counts every change of the world pose, for whoever keeps something made from it.</summary>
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

    /// <summary>Size in the world; exact as long as nothing above is turned and stretched at once.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>From this object's space to its parent's.</summary>
    public Matrix4x4 Local
    {
        get
        {
            if (!localIsOld) return local;
            localIsOld = false;
            return local = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
        }
    }

    /// <summary>From this object's space to the world's.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!worldIsOld) return world;
            worldIsOld = false;
            return world = Parent == null ? Local : Local * Parent.World;
        }
    }

    /// <summary>
    /// <see cref="World"/> as it is drawn. What a physics step or its hooks move is drawn on its way between the last
    /// two steps, so that it runs smoothly at any frame rate; what anything else moves is drawn where it is.
    /// </summary>
    public Matrix4x4 RenderMatrix
    {
        get
        {
            if (!IsInterpolated) return World;
            var own = glide != null && glide.Step == Time.Steps ? glide.To(position, rotation, scale, Time.StepFraction) : Local;
            return Parent == null ? own : own * Parent.RenderMatrix;
        }
    }

    /// <summary>Drawn at another place in each frame, although nothing moved it since the last physics step.</summary>
    public bool IsInterpolated => glidesIn == Time.Steps && glidesIn > 0;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Rotation));

    /// <summary>Sets place and direction in the world at once.</summary>
    public void SetPose(Vector3 worldPosition, Quaternion worldRotation)
    {
        Position = worldPosition;
        Rotation = worldRotation;
    }

    /// <summary>
    /// Sets place, direction and size at once, exactly as a matrix says: a slant, which the three can't tell, stays
    /// until one of them is set.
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
        localIsOld = false;
    }

    /// <summary>Hangs this object below another one, or at the root of the active scene.</summary>
    /// <param name="parent">None for the root.</param>
    /// <param name="keepWorldPose">Stay where it is in the world, or keep the numbers relative to the parent.</param>
    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        if (parent == null) parent = null;             // a destroyed one is none
        if (parent == Parent && (parent != null || SceneObject.HomeScene != null)) return;
        if (parent != null && parent.IsDescendantOf(this)) throw new InvalidOperationException($"\"{SceneObject.Path}\" can't hang below itself.");

        var place = Position;
        var turn = Rotation;
        var size = WorldScale;
        Leave();
        Parent = parent;
        stillIn = Time.CurrentStep;
        glide?.Step = 0;
        if (parent != null) (parent.children ??= []).Add(this);
        if (keepWorldPose)
        {
            position = Parent == null ? place : Parent.ToLocal(place);
            rotation = Parent == null ? turn : Quaternion.Conjugate(Parent.Rotation) * turn;
            var above = Parent?.WorldScale ?? Vector3.One;
            scale = new(Share(size.X, above.X), Share(size.Y, above.Y), Share(size.Z, above.Z));
        }
        Moved();
        OnParentChanged(keepWorldPose);
        // Last, as this calls hooks.
        if (parent == null && !Template.IsBeingMade) global::Engine.World.Current.Scenes.Active.Add(SceneObject);
        else Activation.Refresh(SceneObject);

        static float Share(float whole, float part) => part == 0 ? whole : whole / part;
    }

    /// <summary>Whether this is the other one, or hangs anywhere below it.</summary>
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

    /// <summary>For rectangles, which place themselves by their parent's size.</summary>
    protected virtual void OnParentChanged(bool keptWorldPose) { }

    /// <summary>A fresh transform of the same kind, for a copy of this object.</summary>
    protected internal virtual Transform MakeAlike() => new();

    protected internal virtual void CopyFrom(Transform original)
    {
        position = original.position;
        rotation = original.rotation;
        scale = original.scale;
        Moved();
    }

    /// <summary>Takes this object out of its parent or scene.</summary>
    internal void Leave()
    {
        if (Parent is { } parent) parent.children!.Remove(this);
        else SceneObject.HomeScene?.Remove(SceneObject);
        Parent = null;
    }

    /// <summary>Keeps the pose from before a physics step, unless this object has only just come here.</summary>
    void BeginMove()
    {
        long step = Time.CurrentStep;
        if (step == 0) glide?.Step = 0;
        else if (step != stillIn && glide?.Step != step) (glide ??= new()).Begin(step, position, rotation, scale);
    }

    void Moved()
    {
        localIsOld = true;
        MarkWorld(Time.CurrentStep);
    }

    void MarkWorld(long step)
    {
        Version++;
        worldIsOld = true;
        if (step != 0) glidesIn = step;
        if (children == null) return;
        foreach (var child in children) child.MarkWorld(step);
    }
}
