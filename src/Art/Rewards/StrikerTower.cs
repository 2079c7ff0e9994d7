using Engine;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>The high striker as a model, moved by "content/Animation/StrikerTower.clips". Its origin is the middle of its foot.</summary>
public static class StrikerTower
{
    /// <summary>The middle of each prize's plank, and the width of its niche.</summary>
    public static readonly (float X, float Y, float Size)[] Shelves = [(2, 1.8f, 1.3f), (-2.1f, 4, 1.55f), (2.1f, 4.8f, 1.8f)];

    /// <summary>A step is the way of the puck for one strike.</summary>
    const float Foot = .85f, Step = 1.84f, Top = Foot + Step * HighStriker.Strikes, Width = 1.4f, Depth = .5f, LampX = .46f;

    static readonly Color[] colors = [Palette.Water, Palette.GoldDark, Palette.Coat];

    /// <summary>Builds it below a parent, with an empty child named by <see cref="HighStriker.PrizeBone"/> for each prize.</summary>
    public static Transform Make(Transform parent, Material material)
    {
        var root = new SceneObject("Striker", parent).Transform;
        root.Show("Frame", BuildFrame, material);
        root.Show("Pad", static mesh => mesh.Place(0, 0, .55f).Paint(Palette.Coat, .6f)
            .Lathe(20, true, new(.55f, .2f), new(.55f, .46f), new(.42f, .58f), new(0, .6f)), material);
        root.Show("Puck", static mesh => mesh.Paint(Palette.Cream, .6f).Box(.58f, .34f, .3f, .12f, new(0, Foot, Depth * .8f)), material);
        root.Show("Bell", BuildBell, material).Transform.LocalPosition = new(0, Top + 1.45f, -Depth);
        for (int index = 0; index < HighStriker.Strikes; index++)
        {
            int field = index;
            var (x, y, size) = Shelves[index];
            root.Show($"Lamps{index + 1}", mesh => AddLamps(mesh.Paint(Palette.Gold.Lighter(.7f)), field, .16f), Materials.Toy(0, 1))
                .SceneObject.SetActive(false);
            new SceneObject(HighStriker.PrizeBone(index + 1), root).Transform.LocalPosition = new(x, y + size * .55f, -Depth);
        }
        return root;
    }

    static void BuildFrame(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Hat).Box(2.4f, .34f, 2, .12f, new(0, .1f, .2f));
        mesh.Paint(Palette.WoodLight).Box(Width + .2f, Top + .1f, Depth, .1f, new(0, Top / 2 + .2f, 0));
        mesh.Paint(Palette.Night).Box(.22f, Top - Foot, .2f, .08f, new(0, (Top + Foot) / 2, Depth / 2));
        for (int index = 0; index < HighStriker.Strikes; index++)
        {
            var (x, y, size) = Shelves[index];
            mesh.Paint(colors[index]).Box(Width - .08f, Step - .08f, .14f, .06f, new(0, Foot + Step * (index + .5f), Depth / 2));
            AddLamps(mesh.Paint(Palette.WoodDark, .7f), index, .11f);
            mesh.Paint(Palette.Wood).Beam(new(0, y - .9f, -.1f), new(x, y - .15f, -.1f), .2f, .2f);
            mesh.Paint(Palette.WoodLight).Box(size + .4f, .22f, .9f, .08f, new(x, y - .1f, .1f));
            mesh.Paint(colors[index]).Ball(new(x, y + size * .55f, -.15f), new(size * .62f, size * .62f, .12f));
            mesh.Paint(Palette.Cream).Ball(new(x, y + size * .55f, -.05f), new(size * .52f, size * .52f, .12f));
        }
        mesh.Paint(Palette.Gold, .6f).Ball(new(0, Top + .95f, -.1f), new(.95f, .95f, .16f));
        mesh.Paint(Palette.Night).Ball(new(0, Top + .95f, .02f), new(.8f, .8f, .16f));
    }

    static void AddLamps(MeshBuilder mesh, int field, float radius)
    {
        for (int row = 0; row < HighStriker.LampRows; row++)
            for (int side = -1; side <= 1; side += 2)
                mesh.Ball(side * LampX, Foot + Step * (field + (row + .5f) / HighStriker.LampRows), Depth * .7f, radius);
    }

    static void BuildBell(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Gold, .8f).Lathe(18, true, new(0, -.86f), new(.56f, -.86f), new(.4f, -.62f), new(.32f, -.18f), new(0, 0));
        mesh.Paint(Palette.GoldDark).Ball(0, -.92f, 0, .14f);
    }
}
