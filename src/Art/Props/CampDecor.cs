/*
 * Fills a mesh builder with lanterns, pennants or pumpkins for the island, each standing on y 0 at
 * one of the fixed places. The smaller and larger versions of lantern and mast share a helper and
 * differ in height and in the list of arms or flags. The methods leave the builder at their place,
 * so a caller that adds more to the same builder must set its matrix first.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The decorations with which the <see cref="Camp"/> can grow, each modelled at its place on the island.</summary>
public static class CampDecor
{
    /// <summary>In mesh coordinates, whose z points at the viewer.</summary>
    public static readonly Vector3 LanternPlace = new(-1.62f, 0, .1f), FlagPlace = new(1.15f, 0, -1.3f);

    /// <inheritdoc cref="LanternPlace"/>
    public static readonly Vector3 GardenPlace = new(1.3f, 0, 1.15f);

    public static void Lantern(MeshBuilder mesh) => AddLanterns(mesh, height: 1.1f, [1]);

    public static void TwinLanterns(MeshBuilder mesh) => AddLanterns(mesh, height: 1.7f, [-1, 1]);

    public static void Pennant(MeshBuilder mesh) => AddMast(mesh, height: 2.2f, [Palette.Coat]);

    public static void FlagMast(MeshBuilder mesh) => AddMast(mesh, height: 2.9f, [Palette.Coat, Palette.Gold, Palette.Water]);

    public static void Pumpkins(MeshBuilder mesh)
    {
        const int Ribs = 7;
        foreach (var (x, z, size) in new[] { (0, 0, .26f), (.42f, -.2f, .19f), (-.36f, .22f, .15f) })
        {
            // The scale makes the numbers below multiples of the pumpkin's size. At .26 the body's
            // top, .72 + .75 = 1.47, comes to about .38, and its underside dips slightly into the
            // ground.
            mesh.Place(GardenPlace.X + x, 0, GardenPlace.Z + z, scale: size).Paint(Palette.GoldDark);
            for (int i = 0; i < Ribs; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Ribs);
                // Seven overlapping balls in a circle form the ribs: their centres are .45 out and
                // they are .6 in radius, so the body reaches 1.05 from its axis.
                mesh.Ball(new(sin * .45f, .72f, cos * .45f), new(.6f, .75f, .6f));
            }
            mesh.Paint(Palette.GrassDark).Box(.2f, .5f, .2f, .06f, new(0, 1.55f, 0));
        }
    }

    static void AddLanterns(MeshBuilder mesh, float height, int[] sides)
    {
        const float Reach = .3f;
        mesh.Place(LanternPlace.X, 0, LanternPlace.Z).Paint(Palette.Wood).Box(.09f, height, .09f, .03f, new(0, height / 2, 0));
        foreach (int side in sides)
        {
            // Each side is -1 or 1 and mirrors the arm. The parts hang from the post's top: at
            // height 1.1 the arm is at 1.04, the cap at .96 and the light at .8.
            mesh.Paint(Palette.Wood).Beam(new(0, height - .06f, 0), new(side * Reach, height - .06f, 0), .06f, .06f);
            mesh.Paint(Palette.Hat).Box(.24f, .08f, .24f, .03f, new(side * Reach, height - .14f, 0));
            mesh.Paint(Palette.Gold.Lighter(), .8f).Ball(new(side * Reach, height - .3f, 0), new(.12f, .15f, .12f));
        }
    }

    static void AddMast(MeshBuilder mesh, float height, Color[] flags)
    {
        const float FlagHeight = .38f, FlagLength = .8f;
        mesh.Place(FlagPlace.X, 0, FlagPlace.Z).Paint(Palette.WoodLight).Box(.07f, height, .07f, .03f, new(0, height / 2, 0));
        mesh.Paint(Palette.Gold, .8f).Ball(0, height, 0, .09f);
        foreach (var (index, color) in flags.Index())
        {
            // Flags are listed from the top down, each starting where the last one ended. On the
            // mast of 2.9 the tops are at 2.8, 2.42 and 2.04, and the lowest corner is at 1.66.
            float top = height - .1f - index * FlagHeight;
            mesh.Paint(color).Prism([new(0, top - FlagHeight), new(FlagLength, top - FlagHeight / 2), new(0, top)], .04f, .01f);
        }
    }
}
