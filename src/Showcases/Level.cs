/*
 * Builds a daytime landscape and an unfinished road of four planks, with the camera and the land
 * sharing one lens.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>A level while it is built.</summary>
public sealed class Level : Showcase
{
    public override void Build()
    {
        var lens = new Lens();
        Diorama.Look(Moods.Day, new(0, .35f), 8.5f, lens);
        Diorama.AddLand(lens, Moods.Day);
        var toys = new SceneObject("Road").Transform;
        toys.Show("Planks", mesh =>
        {
            // Leaves out 0 and 1, so the road has a gap from 0 to 2.
            foreach (int x in new[] { -3, -2, -1, 2 }) Art.Blocks.Plank(mesh, new(x, 0), new(x + 1, 0), x);
        }, Looks.Toy());
    }
}
