using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>A rigid bone of a rig, named as clips refer to it, with its pivot and its current pose.</summary>
public sealed class Bone : Component
{
    const float MinVisibleScale = .06f;                    // smaller bones are hidden

    [Authored] MeshRenderer? renderer;
    [Authored] int rotationChannel, positionChannel, stretchChannel;

    /// <summary>The parent bone; null for the root.</summary>
    [Authored] public Bone? ParentBone { get; private set; }

    [Authored] public Vector3 Joint { get; private set; }

    /// <summary>Whether the mesh was modelled in the parent bone's space (hats, scarves, lids).</summary>
    [Authored] public bool IsInParentSpace { get; private set; }

    /// <summary>Whether the bone is hidden until a clip scales it from 0 (absent) to 1 (natural size).</summary>
    [Authored] public bool IsProp { get; private set; }

    /// <summary>The spring for secondary motion, or null.</summary>
    [Authored] public Spring? Spring { get; private set; }

    /// <summary>The indices of the bone's animation channels.</summary>
    public int RotationChannel => rotationChannel;
    public int PositionChannel => positionChannel;
    public int StretchChannel => stretchChannel;

    /// <summary>JointMatrix is inherited by child bones; Matrix adds the bone's own stretch.</summary>
    public Matrix4x4 JointMatrix = Matrix4x4.Identity, Matrix = Matrix4x4.Identity;

    public Vector3 Scale = Vector3.One;

    Matrix4x4? cachedInverse;

    internal void Build(Bone? parent, Vector3 joint, bool isInParentSpace = false, bool isProp = false, Spring? spring = null)
    {
        ParentBone = parent;
        Joint = joint;
        IsInParentSpace = isInParentSpace;
        IsProp = isProp;
        Spring = spring;
        rotationChannel = Channel.Of(Name);
        positionChannel = Channel.Of(Name + ".at");
        stretchChannel = Channel.Of(Name + ".size");
    }

    internal void Show(MeshShape shape) => renderer = AddComponent<MeshRenderer>(shown =>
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
    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    /// <summary>Rotates and translates the bone by its channels.</summary>
    public void ApplyPose(Pose pose, in Matrix4x4 root)
    {
        var angles = pose[rotationChannel];
        var fromParent = ParentBone is { IsInParentSpace: true } ? Joint - ParentBone.Joint : Joint;
        JointMatrix = MeshBuilder.Rotation(angles.X, angles.Y, angles.Z)
            * Matrix4x4.CreateTranslation(fromParent * (ParentBone?.Scale ?? Vector3.One) + pose[positionChannel])
            * (ParentBone?.JointMatrix ?? root);
        ApplyStretch(pose[stretchChannel].X);
    }

    /// <summary>Applies the stretch after the joint matrix was set.</summary>
    public void ApplyStretch(float stretch)
    {
        Scale = IsProp ? new(stretch) : Stretch(stretch);
        Matrix = Matrix4x4.CreateScale(Scale) * JointMatrix;
        if (IsInParentSpace) Matrix = Matrix4x4.CreateTranslation(-Joint) * Matrix;
    }

    /// <summary>Applies the bone's pose to its transform.</summary>
    public void WriteTransform(in Matrix4x4 rootInverse)
    {
        cachedInverse = null;
        bool isVisible = Scale.Y > MinVisibleScale;
        renderer?.Enabled = isVisible;
        if (!isVisible) return;
        bool isChild = ParentBone is not null && ReferenceEquals(Transform.Parent, ParentBone.Transform);
        Transform.SetLocal(ModelSpace.Mirrored(Matrix * (isChild ? ParentBone!.Inverse : rootInverse)));
    }

    Matrix4x4 Inverse => cachedInverse ??= Matrix4x4.Invert(Matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
