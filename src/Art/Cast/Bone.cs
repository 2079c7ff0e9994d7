using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>A rigid part of a rig, named as clips call it: the joint it turns around, and where it is now.</summary>
public sealed class Bone : Component
{
    const float Vanished = .06f;                    // below this size a part is not there

    [Authored] MeshRenderer? look;
    [Authored] int turn, shift, size;

    /// <summary>The part that it hangs on; none for the whole body.</summary>
    [Authored] public Bone? Above { get; private set; }

    [Authored] public Vector3 Joint { get; private set; }

    /// <summary>The shape was built in the upper part's space instead (hats, scarves, lids).</summary>
    [Authored] public bool IsBuiltAbove { get; private set; }

    /// <summary>Not there until a clip says so: its size counts from 0 (absent) to 1 (natural).</summary>
    [Authored] public bool IsProp { get; private set; }

    /// <summary>Set for things that swing by themselves.</summary>
    [Authored] public Spring? Spring { get; private set; }

    /// <summary>Channels of the clips.</summary>
    public int Turn => turn;
    public int Shift => shift;
    public int Size => size;

    /// <summary>The joint and its direction; lower parts hang on this. Place is the same with the part's own stretch.</summary>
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

    /// <summary>Longer means thinner: the volume stays, as far as that looks good.</summary>
    public static Vector3 Stretch(float more)
    {
        float along = MathF.Max(1 + more, .05f), across = MathF.Min(1 / MathF.Sqrt(along), 1.4f);
        return new(across, along, across);
    }

    /// <summary>Where a point of the part is now.</summary>
    public Vector3 At(Vector3 point) => Vector3.Transform(point, Place);

    /// <summary>Ordinary parts: turned and shifted by their channels.</summary>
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

    /// <summary>Moves the object to where the part is now.</summary>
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
