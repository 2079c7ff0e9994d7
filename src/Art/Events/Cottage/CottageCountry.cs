using Engine;
using Engine.Rendering;

namespace Art.Events;

/// <summary>
/// The country that a wide window shows beside the cottage: woods and mountains by the lowest storey, clouds and floating islets by
/// the others. Each side has its own meshes, so that they can be culled.
/// </summary>
static class CottageCountry
{
    /// <summary>From the middle of the house to the end of the country, in world units: enough for a window of 21:9.</summary>
    public const float Reach = 12;

    /// <summary>The distance from the middle of the house to its posts.</summary>
    const float Wall = 3.4f;

    /// <param name="storey">The centre of the lowest storey.</param>
    /// <param name="ground">The height of the garden, relative to that.</param>
    public static void Show(Transform storey, float ground)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Add("Hills", mesh => Hills(mesh, side), Materials.Backdrop(.5f));
            Add("Woods", mesh => Woods(mesh, side), Materials.Backdrop(.2f));
            Add("Clouds", mesh => Clouds(mesh, side), Materials.Backdrop(.7f));
            Add("Islets", mesh => Islets(mesh, side), Materials.Backdrop(.3f));
        }

        void Add(string name, Action<MeshBuilder> build, Material material)
        {
            var renderer = storey.Show(name, build, material, shadow: false);
            renderer.IsCulled = true;
            renderer.Transform.LocalPosition = new(0, ground, 0);
        }
    }

    static void Hills(MeshBuilder mesh, int side)
    {
        var rock = Palette.Mix(Palette.FarBlue, Palette.Night, .1f);
        for (int i = 0; i < 3; i++)
        {
            float x = Wall + 3.1f + i * 2.7f, height = Noise.Between(5.4f, 7.4f, i, side);
            Facets.Rock(mesh, new(side * x, 0, -22 - i % 2 * 2), new(2.9f, height, 2), 9, i + side, (0, 1, Palette.Foam),
                (.22f, .8f, rock), (.6f, .48f, rock), (1, .15f, rock), (1, 0, rock));
            Facets.Rock(mesh, new(side * (x - .6f + i * .3f), 0, -16 - i % 2 * 2), new(2.3f, height * .52f, 1.6f), 9, i - side,
                (0, 1, Palette.FarGreen), (.5f, .74f, Palette.FarGreen), (1, .36f, Palette.FarGreen), (1.05f, 0, Palette.FarGreen));
        }
        const float Crest = 1.9f, Depth = -12;
        var far = Palette.Mix(Palette.GrassLight, Palette.FarGreen, .4f);
        float left = side < 0 ? -Reach : Wall, right = side < 0 ? -Wall : Reach;
        mesh.Gradient(new(left, Crest, Depth), new(left, 0, Depth), new(right, 0, Depth), new(right, Crest, Depth), far, Palette.Grass);
    }

    static void Woods(MeshBuilder mesh, int side)
    {
        for (int i = 0; i < 9; i++)
            Nature.Pine(mesh, new(side * (Wall + .7f + i * .92f), Noise.Between(1.3f, 1.7f, i, side), -10 + i % 2),
                Noise.Between(1.4f, 2.2f, side, i), i);
        Nature.Tree(mesh, new(side * (Wall + 1.4f), .5f, -3), 2.7f, 2 + side, side < 0 ? Soil.Meadow.Leaves : null);
        for (int i = 0; i < 3; i++)
            Nature.Pine(mesh, new(side * (Wall + 4.4f + i * 1.7f), .4f + i % 2 * .3f, -3 - i % 2 * 2),
                Noise.Between(3.8f, 5.2f, i, side, 1), i);
        for (int i = 0; i < 4; i++) Nature.Bush(mesh, new(side * (Wall + .9f + i * 2), .3f, -1), Noise.Between(.8f, 1.1f, i, side), i);
    }

    static void Clouds(MeshBuilder mesh, int side)
    {
        const float Lowest = 7.6f, Rise = 2.9f;
        mesh.Paint(Palette.Cream);
        for (int i = 0; i < 6; i++)
        {
            float x = Wall + ((i + side) % 3 == 0 ? 4.4f : 1.9f + i % 2 * 1.2f), y = Lowest + (i + .2f * side) * Rise;
            CloudModels.Cloud(mesh, new(side * x, y, -8), Noise.Between(.5f, .75f, i, side), i);
        }
    }

    /// <summary>One beside each upper storey, at another height on each side, but never so low that its tip hangs into the page below.</summary>
    static void Islets(MeshBuilder mesh, int side)
    {
        for (int storey = 1; storey < RoomPlan.All.Count; storey++)
        {
            int turn = storey % 2 == 0 ? side : -side;
            var top = new Vector3(side * (Wall + 2.6f + .4f * turn), (storey + .61f + .05f * turn) * RoomShell.Height, -4);
            Facets.Islet(mesh, top, new(1.25f, 1.7f, 1), storey + side, Soil.Meadow);
            Nature.Pine(mesh, top + new Vector3(-.4f * side, 0, 0), 2.1f, storey);
            if (turn > 0) Nature.Pine(mesh, top + new Vector3(.5f * side, 0, .4f), 1.4f, storey + 1);
            else Nature.Tree(mesh, top + new Vector3(.5f * side, 0, .4f), 1.4f, storey, Soil.Meadow.Leaves);
        }
    }
}
