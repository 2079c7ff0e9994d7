using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The shapes shared by the beaver costume and the season's pet. Each is modelled at the mesh builder's current transform.
/// </summary>
static class BeaverParts
{
    /// <summary>The height of the helmet's brim over its origin, which is the middle of the head.</summary>
    public const float BrimHeight = .125f;

    public static readonly Color Fur = Palette.Mix(Palette.Wood, Palette.WoodLight, .75f), Dark = Palette.Darker(Palette.WoodDark, .3f);

    public static void Helmet(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Gold, .6f).Lathe(24, true, new(.30f, BrimHeight), new(.355f, .13f), new(.355f, .155f), new(.305f, .17f),
            new(.28f, .27f), new(.19f, .36f), new(0, .39f));
        mesh.Ball(new(0, .15f, .27f), new(.24f, .026f, .19f));
        mesh.Paint(Palette.GoldDark, .5f).Ball(new(0, .22f, 0), new(.062f, .205f, .31f));
    }

    /// <summary>A cross-hatched paddle that points upwards from the origin.</summary>
    public static void Tail(MeshBuilder mesh)
    {
        mesh.Paint(Dark).Ball(new(0, .36f, 0), new(.205f, .37f, .05f)).Paint(Palette.Wood);
        for (int i = 0; i < 3; i++)
            for (int side = -1; side <= 1; side += 2)
                mesh.Beam(new(side * -.125f, .22f + i * .11f, 0), new(side * .125f, .36f + i * .11f, 0), .016f, .098f, .008f);
    }
}
