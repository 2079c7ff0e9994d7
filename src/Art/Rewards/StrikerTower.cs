/*
 * Builds the high striker's tower as a tree of meshes below one root. Make adds the frame, pad,
 * puck and bell as separate named children, so that each can move alone, then for each strike a
 * hidden set of lit lamps and an empty child that marks where a prize goes. BuildFrame and Make
 * both index Shelves by strike and place things by Foot and Step, so panels, lamps, puck and bell
 * stay aligned when those constants change.
 */
using Engine;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>The high striker as a model, moved by "content/Animation/StrikerTower.clips". Its origin is the middle of its foot.</summary>
public static class StrikerTower
{
    /// <summary>The middle of each prize's plank, and the width of its niche.</summary>
    public static readonly (float X, float Y, float Size)[] Shelves = [(2, 1.8f, 1.3f), (-2.1f, 4, 1.55f), (2.1f, 4.8f, 1.8f)];

    /// <summary>Step is the puck's travel for one strike.</summary>
    const float Foot = .85f, Step = 1.84f, Top = Foot + Step * HighStriker.Strikes, Width = 1.4f, Depth = .5f, LampX = .46f;

    /// <summary>Depths in mesh coordinates: of the middle of a niche, and of the prize in it.</summary>
    const float NicheZ = -.1f, PrizeZ = .16f;

    const int ArchSegments = 16, RosettePoints = 14;

    /// <summary>
    /// One colour per strike, for its panel and its niche; like Shelves, it needs at least
    /// HighStriker.Strikes entries.
    /// </summary>
    static readonly Color[] colors = [Palette.Water, Palette.GoldDark, Palette.Coat];

    /// <summary>Builds it below a parent, with an empty child named by <see cref="HighStriker.PrizeBone"/> for each prize.</summary>
    public static Transform Make(Transform parent, Material material)
    {
        var root = new SceneObject("Striker", parent).Transform;
        root.Show("Frame", BuildFrame, material);
        root.Show("Pad", static mesh => mesh.Place(0, 0, .55f).Paint(Palette.Coat, .6f)
            .Lathe(20, true, new(.55f, .2f), new(.55f, .46f), new(.42f, .58f), new(0, .6f)), material);
        root.Show("Puck", static mesh => mesh.Paint(Palette.Cream, .6f).Box(.58f, .34f, .3f, .12f, new(0, Foot, Depth * .8f)), material);
        root.Show("Bell", BuildBell, material).Transform.LocalPosition = new(0, Top + 1.42f, -Depth * .7f);
        for (int index = 0; index < HighStriker.Strikes; index++)
        {
            // A copy for the lambda: a captured loop variable would hold its final value if the
            // mesh were built later.
            int field = index;
            var (x, y, size) = Shelves[index];
            // The lit balls sit where BuildFrame puts dark ones, but with a radius of .17 against
            // .11 they enclose them once shown.
            root.Show($"Lamps{index + 1}", mesh => AddLamps(mesh.Paint(Palette.Gold.Lighter(.55f)), field, .17f), Materials.Toy(0, 1))
                .SceneObject.SetActive(false);
            // Transforms take depth with the opposite sign to mesh coordinates, hence the minus.
            new SceneObject(HighStriker.PrizeBone(index + 1), root).Transform.LocalPosition = new(x, y + size * .52f, -PrizeZ);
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
            mesh.Paint(Palette.Wood).Beam(new(0, y - .9f, -.1f), new(x, y - .2f, -.1f), .2f, .2f);
            mesh.Paint(Palette.WoodLight).Box(size + .44f, .26f, .8f, .1f, new(x, y - .12f, .05f));
            mesh.Place(x, y, NicheZ).Paint(colors[index]).Prism(Outlines.Arch(size + .28f, size + .3f, ArchSegments), .26f, .05f);
            mesh.Place(x, y, NicheZ + .1f).Paint(Palette.Cream).Prism(Outlines.Arch(size + .04f, size + .18f, ArchSegments), .14f, .02f);
            // Place stays in force, so without this reset the next round's panel, beam and plank
            // would start from this niche.
            mesh.Place(0, 0);
        }
        mesh.Place(0, Top + .95f, -.1f).Paint(Palette.Gold, .4f).Prism(Outlines.Star(1.06f, .85f, RosettePoints), .24f, .05f);
        mesh.Place(0, Top + .95f, 0).Paint(Palette.Night.Lighter(.12f)).Prism(Outlines.Star(.76f, 1, RosettePoints), .12f, .02f);
    }

    static void AddLamps(MeshBuilder mesh, int field, float radius)
    {
        // Rows are centred in equal parts of the step; with 4 rows the first is at .125 of it.
        for (int row = 0; row < HighStriker.LampRows; row++)
            for (int side = -1; side <= 1; side += 2)
                mesh.Ball(side * LampX, Foot + Step * (field + (row + .5f) / HighStriker.LampRows), Depth * .7f, radius);
    }

    static void BuildBell(MeshBuilder mesh)
    {
        // The profile hangs down from 0, so the bell swings about its top.
        mesh.Paint(Palette.Gold, .8f).Lathe(18, true, new(0, -.86f), new(.56f, -.86f), new(.4f, -.62f), new(.32f, -.18f), new(0, 0));
        mesh.Paint(Palette.GoldDark).Ball(0, -.92f, 0, .14f);
    }
}
