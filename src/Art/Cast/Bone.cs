using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>A rigid bone of a rig, named as clips refer to it, with its pivot and its current pose.</summary>
public sealed class Bone : Component
{
    const float Vanished = .06f;                    // below this size a part is not there

    [Authored] MeshRenderer? look;
    [Authored] int turn, shift, size;

    /// <summary>The parent bone; null for the root.</summary>
    [Authored] public Bone? Above { get; private set; }

    [Authored] public Vector3 Joint { get; private set; }

    /// <summary>Whether the mesh was modelled in the parent bone's space (hats, scarves, lids).</summary>
    [Authored] public bool IsBuiltAbove { get; private set; }

    /// <summary>Whether the bone is hidden until a clip scales it from 0 (absent) to 1 (natural size).</summary>
    [Authored] public bool IsProp { get; private set; }

    /// <summary>The spring for secondary motion, or null.</summary>
    [Authored] public Spring? Spring { get; private set; }

    /// <summary>The indices of the bone's animation channels.</summary>
    public int Turn => turn;
    public int Shift => shift;
    public int Size => size;

    /// <summary>Frame is the joint's matrix, which child bones inherit; Place adds the bone's own stretch.</summary>
    public Matrix4x4 Frame = Matrix4x4.Identity, Place = Matrix4x4.Identity;

    public Vector3 Scale = Vector3.One;

    Matrix4x4? back;

    internal void Build(Bone? above, Vector3 joint, bool isBuiltAbove = false, bool isProp = false, Spring? spring = null)
    {
        Above = above;
        Joint = joint;
        IsBuiltAbove = isBuiltAbove;
        IsProp = isProp;
        Spring = spring;
        turn = Channel.Of(Name);
        shift = Channel.Of(Name + ".at");
        size = Channel.Of(Name + ".size");
    }

    internal void Show(MeshShape shape) => look = AddComponent<MeshRenderer>(shown =>
    {
        shown.Mesh = shape;
        shown.Material = Materials.Toy();
        shown.CastsShadow = !IsProp;
    });

    /// <summary>A squash-and-stretch scale that roughly preserves volume.</summary>
    public static Vector3 Stretch(float more)
    {
        float along = MathF.Max(1 + more, .05f), across = MathF.Min(1 / MathF.Sqrt(along), 1.4f);
        return new(across, along, across);
    }

    /// <summary>The current position of a point in bone space.</summary>
    public Vector3 At(Vector3 point) => Vector3.Transform(point, Place);

    /// <summary>Rotates and translates the bone by its channels.</summary>
    public void Follow(Pose pose, in Matrix4x4 root)
    {
        var angles = pose[turn];
        var fromAbove = Above is { IsBuiltAbove: true } ? Joint - Above.Joint : Joint;
        Frame = MeshBuilder.Turned(angles.X, angles.Y, angles.Z)
            * Matrix4x4.CreateTranslation(fromAbove * (Above?.Scale ?? Vector3.One) + pose[shift]) * (Above?.Frame ?? root);
        Finish(pose[size].X);
    }

    /// <summary>Applies the stretch after the frame was set.</summary>
    public void Finish(float stretch)
    {
        Scale = IsProp ? new(stretch) : Stretch(stretch);
        Place = Matrix4x4.CreateScale(Scale) * Frame;
        if (IsBuiltAbove) Place = Matrix4x4.CreateTranslation(-Joint) * Place;
    }

    /// <summary>Applies the bone's pose to its transform.</summary>
    public void Settle(in Matrix4x4 rootBack)
    {
        back = null;
        bool isThere = Scale.Y > Vanished;
        look?.Enabled = isThere;
        if (!isThere) return;
        bool hangs = Above is not null && ReferenceEquals(Transform.Parent, Above.Transform);
        Transform.SetLocal(Space.Mirrored(Place * (hangs ? Above!.Back : rootBack)));
    }

    Matrix4x4 Back => back ??= Matrix4x4.Invert(Place, out var inverse) ? inverse : Matrix4x4.Identity;
}
