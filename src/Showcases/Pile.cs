using Art;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Showcases;

/// <summary>300 loose bodies fall into a tub.</summary>
public sealed class Pile : Showcase
{
    public override void Build()
    {
        Diorama.Look(Moods.Day, new(0, 4), 13, new Lens { PlayDepth = 40 });
        Wall(new(0, -.5f, 0), new(12, 1, 12));
        foreach (float side in (float[])[-6, 6])
        {
            Wall(new(side, 3, 0), new(.5f, 8, 12));
            Wall(new(0, 3, side), new(12, 8, .5f));
        }
        foreach (int i in Enumerable.Range(0, 300))
        {
            var thing = new SceneObject("thing");
            thing.Transform.Position = new Vector3(i % 5 - 2, 2 + i / 25 * 1.2f, i / 5 % 5 - 2) * 1.3f;
            thing.Transform.LocalAngles = new(i * 31, i * 17, 0);
            var color = Palette.Mix(i % 3 == 0 ? Palette.Coat : Palette.Gold, Palette.Water, i % 7 / 7f);
            if (i % 2 == 0) thing.AddComponent<SphereCollider>();
            else thing.AddComponent<BoxCollider>(box => box.Size = new(.9f));
            thing.Transform.Show("Look", mesh =>
            {
                if (i % 2 == 0) mesh.Paint(color, .4f).Ball(0, 0, 0, .5f);
                else mesh.Paint(color).Box(.9f, .9f, .9f, .06f);
            }, Looks.Toy());
            thing.AddComponent<Body>();
        }
    }

    static void Wall(Vector3 at, Vector3 size)
    {
        var wall = new SceneObject("wall");
        wall.Transform.Position = at;
        wall.AddComponent<BoxCollider>(box => box.Size = size);
    }
}
