using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The mesh builders of a rig's bones, kept until their meshes are built. When a mesh is needed again, or in another detail, the rig is
/// modelled again on a hidden object.
/// </summary>
sealed class Model(Func<bool, Dictionary<string, MeshBuilder>> build)
{
    readonly Dictionary<(string Part, bool IsDetailed), MeshBuilder> shapes = [];

    /// <summary>Builds a rig into a template.</summary>
    public static T Build<T>(SceneObject root, Action<T> build) where T : Rig, new()
    {
        var rig = root.AddComponent<T>();
        build(rig);
        var model = new Model(isDetailed =>
        {
            Dictionary<string, MeshBuilder>? again = null;
            Template.Make("Model", stage =>
            {
                var other = stage.AddComponent<T>();
                other.IsDetailed = isDetailed;
                build(other);
                again = other.TakeShapes();
            });
            return again!;
        });
        model.Keep(rig.TakeShapes(), rig.IsDetailed);
        rig.Finish(model);
        return rig;
    }

    public bool Has(string part) => shapes.TryGetValue((part, Detail.IsHigh), out var shape) && shape.Triangles > 0;

    public MeshShape MeshOf(string part) => new(mesh => mesh.Add(Take(part, mesh.IsDetailed)), part);

    void Keep(Dictionary<string, MeshBuilder> parts, bool isDetailed)
    {
        foreach (var (part, shape) in parts) shapes[(part, isDetailed)] = shape;
    }

    MeshBuilder Take(string part, bool isDetailed)
    {
        if (!shapes.ContainsKey((part, isDetailed))) Keep(build(isDetailed), isDetailed);
        shapes.Remove((part, isDetailed), out var shape);
        return shape!;
    }
}
