using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The mesh builders of a rig's bones, kept until their meshes are built. When a mesh must be built again, so is the whole rig, on a
/// hidden object.
/// </summary>
sealed class Model(Func<Dictionary<string, MeshBuilder>> build)
{
    Dictionary<string, MeshBuilder> shapes = [];

    /// <summary>Builds a rig into a template.</summary>
    public static T Build<T>(SceneObject root, Action<T> build) where T : Rig, new()
    {
        var rig = root.AddComponent<T>();
        build(rig);
        var model = new Model(() =>
        {
            Dictionary<string, MeshBuilder>? again = null;
            Template.Make("Model", stage =>
            {
                var other = stage.AddComponent<T>();
                build(other);
                again = other.TakeShapes();
            });
            return again!;
        });
        model.shapes = rig.TakeShapes();
        rig.Finish(model);
        return rig;
    }

    public bool Has(string part) => shapes.TryGetValue(part, out var shape) && shape.Triangles > 0;

    public MeshShape MeshOf(string part) => new(mesh =>
    {
        mesh.IsDetailed = true;
        mesh.Add(Take(part));
    }, part);

    MeshBuilder Take(string part)
    {
        if (shapes.Remove(part, out var shape)) return shape;
        shapes = build();
        shapes.Remove(part, out shape);
        return shape!;
    }
}
