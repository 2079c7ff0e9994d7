using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>
/// A hierarchy of bones, posed by the animator on the same object. Chests and vehicles are plain rigs; figures add limbs and a
/// face.
/// </summary>
public class Rig : Component, IPosable
{
    [Authored] List<Bone> bones = [];

    Dictionary<string, MeshBuilder> shapes = [];

    /// <summary>The root bone, which moves, rotates and squashes the whole rig about the ground.</summary>
    [Authored] public Bone Body { get; private set; } = null!;

    public IReadOnlyList<Bone> Bones => bones;

    public Bone this[string name] => Find(name) ?? throw new KeyNotFoundException($"\"{SceneObject.Path}\" has no bone \"{name}\".");

    public virtual bool HasProceduralMotion => true;

    /// <summary>Whether it is modelled in high detail.</summary>
    internal bool IsDetailed { get; set; } = Detail.IsHigh;

    public Bone? Find(string name)
    {
        foreach (var bone in bones) if (bone.Name == name) return bone;
        return null;
    }

    // ---- building ----

    /// <summary>The first step of modelling a rig; see <see cref="Model.Build{T}"/>.</summary>
    public virtual void Begin() => Body = Add("body", null, Vector3.Zero);

    /// <summary>Adds a bone that is modelled in its parent's space and rotates about the joint.</summary>
    public MeshBuilder AddBone(string name, string parent, Vector3 joint, Spring? spring = null) =>
        Shape(Add(name, this[parent], joint, isInParentSpace: true, spring: spring));

    /// <summary>Adds a prop that only some clips show, modelled around the origin.</summary>
    public MeshBuilder AddProp(string name, string parent, Vector3 joint = default) => Shape(Add(name, this[parent], joint, isProp: true));

    /// <summary>Adds a socket to parent carried items to.</summary>
    public Transform AddSocket(string name, string parent, Vector3 position) => Add(name, this[parent], position).Transform;

    /// <summary>The builder of a bone's mesh.</summary>
    protected MeshBuilder Shape(Bone bone) =>
        shapes.TryGetValue(bone.Name, out var shape) ? shape : shapes[bone.Name] = new() { IsDetailed = IsDetailed };

    internal Dictionary<string, MeshBuilder> TakeShapes()
    {
        var taken = shapes;
        shapes = [];
        return taken;
    }

    /// <summary>Gives the bones their meshes and materials, and applies the rest pose.</summary>
    internal virtual void Finish(Model model)
    {
        foreach (var bone in bones) if (model.Has(bone.Name)) bone.Show(model.MeshOf(bone.Name));
        ApplyPose(new Pose(), 0);
    }

    protected Bone Add(string name, Bone? parent, Vector3 joint, bool isInParentSpace = false, bool isProp = false, Spring? spring = null,
        bool isFree = false)
    {
        var bone = new SceneObject(name, parent == null || isFree ? Transform : parent.Transform).AddComponent<Bone>();
        bone.Build(parent, joint, isInParentSpace, isProp, spring);
        bones.Add(bone);
        return bone;
    }

    // ---- posing ----

    public virtual void ApplyPose(Pose pose, float seconds)
    {
        var at = ModelSpace.Mirrored(Transform.RenderMatrix);
        if (!Matrix4x4.Invert(at, out var inverse)) return;            // a scale of zero
        var turn = pose[Body.RotationChannel];
        Body.JointMatrix = Matrix4x4.CreateScale(Bone.Stretch(pose[Body.StretchChannel].X)) * MeshBuilder.Rotation(turn.X, turn.Y, turn.Z)
            * Matrix4x4.CreateTranslation(pose[Body.PositionChannel]) * at;
        PlaceParts(pose, at);
        Body.Matrix = Body.JointMatrix;
        foreach (var bone in bones)
        {
            if (IsExtra(bone))
            {
                bone.ApplyPose(pose, at);
                if (bone.Spring != null && seconds > 0)
                {
                    bone.Spring.Swing(bone, seconds);
                    bone.ApplyStretch(pose[bone.StretchChannel].X);
                }
            }
            bone.WriteTransform(inverse);
        }
    }

    protected virtual void PlaceParts(Pose pose, in Matrix4x4 at) { }

    protected virtual bool IsExtra(Bone bone) => !ReferenceEquals(bone, Body);
}
