/*
 * Drops 300 balls and boxes into a tub to load the physics. The visible tub is a single static
 * mesh, while its collisions come from separate invisible walls, so a change of size has to be
 * made in both. Build then stacks the things in a grid above the floor and lets them fall.
 */
using Art;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Showcases;

/// <summary>300 loose bodies fall into a tub.</summary>
public sealed class PileShowcase : Showcase
{
    static readonly Color[] colors = [Palette.Coat, Palette.Gold, Palette.Go, Palette.Sky, Palette.Hat];

    public override void Build()
    {
        Diorama.AddCamera(LightingPresets.Day, new(0, 7), 13, new() { Tilt = .4f, PlayDepth = 60 }, light => light.ShadowSize = 30);
        // The side towards the viewer is of glass.
        new SceneObject("Tub").Transform.Show("Wood", mesh =>
        {
            mesh.Paint(Palette.Wood).Box(12.5f, 1, 12, .1f, new(0, -.5f, 0));
            mesh.Paint(Palette.WoodLight).Box(12.5f, 8, .5f, .1f, new(0, 3, -6));
            foreach (float side in (float[])[-6, 6]) mesh.Paint(Palette.WoodDark).Box(.5f, 8, 12, .1f, new(side, 3, 0));
        }, Materials.Toy(), isStatic: true);
        // One shape per colour is made up front and shared, so each of these ten meshes serves 30
        // things.
        MeshShape[] balls = [.. colors.Select(color => new MeshShape(mesh => mesh.Paint(color, .4f).Ball(0, 0, 0, .5f), "Ball"))],
            boxes = [.. colors.Select(color => new MeshShape(mesh => mesh.Paint(color).Box(.9f, .9f, .9f, .08f, Vector3.Zero), "Box"))];

        Wall(new(0, -.5f, 0), new(12, 1, 12));
        foreach (float side in (float[])[-6, 6])
        {
            Wall(new(side, 3, 0), new(.5f, 8, 12));
            // Here side is a z position, so the front gets a collider too, although no board is
            // drawn there.
            Wall(new(0, 3, side), new(12, 8, .5f));
        }
        for (int i = 0; i < 300; i++)
        {
            var item = new SceneObject("thing");
            // Layers of 5 by 5, twelve in all. The integer division i / 25 gives the layer: thing
            // 0 starts at height 2.6, thing 299 at 19.76.
            item.Transform.Position = new Vector3(i % 5 - 2, 2 + i / 25 * 1.2f, i / 5 % 5 - 2) * 1.3f;
            item.Transform.LocalAngles = new(i * 31, i * 17, 0);
            if (i % 2 == 0) item.AddComponent<SphereCollider>();
            else item.AddComponent<BoxCollider>(box => box.Size = new(.9f));
            // Even things are balls and odd ones boxes; i / 2 counts within a shape. Thing 7 is a
            // box with colour 3, Palette.Sky.
            var shape = (i % 2 == 0 ? balls : boxes)[i / 2 % colors.Length];
            item.AddComponent<MeshRenderer>(renderer =>
            {
                renderer.Mesh = shape;
                renderer.Material = Materials.Toy();
            });
            item.AddComponent<Body>();
        }
    }

    static void Wall(Vector3 at, Vector3 size)
    {
        var wall = new SceneObject("wall");
        wall.Transform.Position = at;
        wall.AddComponent<BoxCollider>(box => box.Size = size);
    }
}
