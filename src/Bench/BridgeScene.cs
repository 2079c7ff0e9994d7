/*
 * Builds a small broken bridge with its land, camera and one actor in the world that the caller
 * has already made. One lens is shared by the camera, the land and the anchors, so that all of
 * them agree on the tilt. The road's parts are separate meshes on one transform, laid out on a
 * grid of whole units.
 */
using Art;
using Engine;
using Engine.Rendering;
using Showcases;

namespace Bench;

/// <summary>A fixed scene with the meshes of a typical level and nothing else, so that a bare loop can draw all of it too.</summary>
static class BridgeScene
{
    public static void Build()
    {
        var lens = new Lens();
        Diorama.AddCamera(LightingPresets.Day, new(0, .35f), 8.5f, lens);
        Land.Make(null, lens, LightingPresets.Day);

        var road = new SceneObject("Road").Transform;
        road.Show("Planks", mesh =>
        {
            // Each number is the left end of a plank one unit long: -3 to -1 cover -3 up to 0, and
            // 2 covers 2 to 3, which leaves a gap from 0 to 2.
            foreach (int x in new[] { -3, -2, -1, 2 }) Blocks.Plank(mesh, new(x, 0), new(x + 1, 0), x);
        }, Materials.Toy());
        road.Show("Struts", mesh =>
        {
            (Vector2 A, Vector2 B)[] struts =
            [
                (new(-3, -1), new(-2, -1)), (new(-2, -1), new(-2, 0)), (new(-2, -1), new(-1, -1)), (new(-1, -1), new(-1, 0)),
                (new(3, -1), new(2, -1)), (new(2, -1), new(2, 0)),
            ];
            foreach (var (a, b) in struts) Blocks.Connector(mesh, a, b);
        }, Materials.Toy());
        road.Show("Joints", mesh =>
        {
            foreach (var (x, y) in new[] { (-3, 0), (-3, -1), (3, 0), (3, -1) }) Blocks.Anchor(mesh, new(x, y), lens.Tilt);
            foreach (var (x, y) in new[] { (-2, 0), (-1, 0), (0, 0), (-2, -1), (-1, -1), (2, 0), (2, -1) }) Blocks.Joint(mesh, new(x, y));
        }, Materials.Toy(1.8f));
        Diorama.AddActor("Traveller", new(-3.78f, 0, Depths.Middle), 6);
    }
}
