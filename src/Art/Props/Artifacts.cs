/*
 * Models small collectables by adding painted primitives to the caller's MeshBuilder. Paint and
 * Place set state on the builder that holds for the shapes after them, so the order of calls
 * matters. Methods that place parts finish with the identity matrix, so that later shapes are not
 * tilted or shifted.
 */
using Engine.Rendering;

namespace Art;

/// <summary>Rare finds, each about half a unit high, standing on y = 0.</summary>
public static class Artifacts
{
    /// <summary>The half-full cup.</summary>
    public static void Cup(MeshBuilder mesh)
    {
        // The profile of (radius, height) climbs the outside to the rim at .50, then turns inwards
        // and down to the bowl's floor at .35, so the cup is truly hollow.
        mesh.Paint(Palette.Gold, .6f).Lathe(22, true, new(.17f, 0), new(.17f, .03f), new(.05f, .09f), new(.045f, .17f), new(.10f, .21f),
            new(.19f, .30f), new(.21f, .50f), new(.18f, .50f), new(.17f, .36f), new(0, .35f));
        // At height .41 the inner wall's radius is about .174; .175 tucks the water's edge just
        // into the wall and leaves no gap.
        mesh.Paint(Palette.Water, .8f).Lathe(22, true, new(.175f, .41f), new(0, .41f));
        foreach (int side in new[] { -1, 1 })
            mesh.Paint(Palette.GoldDark, .5f).Cord([new(side * .20f, .46f, 0), new(side * .32f, .44f, 0), new(side * .31f, .32f, 0),
                new(side * .18f, .28f, 0)], .025f);
        mesh.Paint(Palette.Coat, .9f).Ball(new(0, .33f, .195f), new(.045f, .045f, .02f));
    }

    /// <summary>The moon lantern.</summary>
    public static void MoonLantern(MeshBuilder mesh)
    {
        mesh.Paint(Palette.WoodDark).Lathe(16, false, new(.19f, 0), new(.19f, .05f), new(.14f, .07f), new(0, .07f));
        for (int i = 0; i < 4; i++)
        {
            // Starting at 45 degrees puts the posts on the diagonals, which leaves the front open
            // to show the moon.
            float a = MathF.PI / 4 + i * MathF.PI / 2, x = MathF.Cos(a) * .15f, z = MathF.Sin(a) * .15f;
            mesh.Paint(Palette.GoldDark, .4f).Beam(new(x, .05f, z), new(x, .43f, z), .03f, .03f, .012f);
        }
        mesh.Paint(Palette.WoodDark).Lathe(16, false, new(.20f, .42f), new(.18f, .47f), new(.05f, .54f), new(0, .55f));
        mesh.Paint(Palette.Gold, .5f).Place(0, .59f, 0, turnX: 90).Ring(Vector3.Zero, .05f, .014f);
        mesh.Paint(Palette.Lighter(Palette.Gold, .45f), .8f).Place(0, .25f, 0, turnZ: 18).Prism(Crescent(), .07f, .02f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The compass.</summary>
    public static void Compass(MeshBuilder mesh)
    {
        // The tilt brings the rim's lowest point to .27 - .27 * sin 76° = .008, just above the
        // ground.
        mesh.Place(0, .27f, 0, turnX: 76);
        mesh.Paint(Palette.Gold, .6f).Lathe(26, true, new(.26f, -.05f), new(.27f, 0), new(.25f, .045f), new(.21f, .045f), new(.21f, .02f),
            new(0, .02f));
        // Lies .004 above the gold floor, as faces at the same height would flicker.
        mesh.Paint(Palette.Cream).Lathe(26, true, new(.205f, .024f), new(0, .024f));
        mesh.Paint(Palette.Coat, .4f).Beam(new(0, .05f, 0), new(.11f, .05f, -.13f), .05f, .02f, .008f);
        mesh.Paint(Palette.FarBlue, .4f).Beam(new(0, .05f, 0), new(-.11f, .05f, .13f), .05f, .02f, .008f);
        mesh.Paint(Palette.GoldDark, .6f).Ball(0, .06f, 0, .03f);
        mesh.Paint(Palette.GoldDark, .5f).Place(0, .57f, -.03f, turnX: 90).Ring(Vector3.Zero, .05f, .016f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The golden acorn.</summary>
    public static void Acorn(MeshBuilder mesh)
    {
        // The body is open at the top; the cap starts lower, at .31, and wider, which hides the
        // opening.
        mesh.Paint(Palette.Gold, .7f).Lathe(20, true, new(.005f, 0), new(.06f, .03f), new(.17f, .15f), new(.20f, .28f), new(.18f, .34f));
        mesh.Paint(Palette.WoodDark).Lathe(20, true, new(.21f, .31f), new(.235f, .35f), new(.20f, .44f), new(.09f, .50f), new(0, .51f));
        mesh.Paint(Palette.Wood).Beam(new(0, .49f, 0), new(.05f, .61f, 0), .05f, .05f, .02f);
        for (int i = 0; i < 9; i++)
        {
            float a = MathF.Tau * i / 9;
            mesh.Paint(Palette.Wood).Ball(MathF.Cos(a) * .19f, .39f, MathF.Sin(a) * .19f, .042f);
        }
    }

    /// <summary>The last cookie.</summary>
    public static void LastCookie(MeshBuilder mesh)
    {
        mesh.Place(0, .27f, 0, turnX: 78);
        mesh.Paint(Palette.Mix(Palette.Sand, Palette.Wood, .5f)).Lathe(18, true, new(.22f, -.045f), new(.27f, -.01f), new(.26f, .03f),
            new(.18f, .055f), new(0, .06f));
        mesh.Paint(Palette.Darker(Palette.WoodDark, .25f), .3f);
        // Each chip is within .18 of the centre, where the top is nearly flat at .055 to .06, so
        // about half of it shows.
        foreach (var (x, z) in new[] { (-.12f, -.10f), (.05f, -.15f), (.15f, .02f), (-.02f, .03f), (-.15f, .08f), (.08f, .15f) })
            mesh.Ball(new(x, .055f, z), new(.036f, .026f, .036f));
        // The stand is upright, so the cookie's tilt must end before it is drawn.
        mesh.Matrix = Matrix4x4.Identity;
        mesh.Paint(Palette.Gold, .6f).Lathe(18, true, new(.20f, 0), new(.20f, .03f), new(.10f, .05f), new(0, .05f));
    }

    /// <summary>
    /// The outer arc runs from -120 to 120 degrees and the smaller, shifted inner one back from 96
    /// to -96, so the outline closes without crossing itself. The moon is .11 - (.088 - .045) =
    /// .067 thick in the middle.
    /// </summary>
    static Vector2[] Crescent() =>
    [
        .. Outlines.Of(11, i => Outlines.On(-120 + i * 24) * .11f),
        .. Outlines.Of(9, i => Outlines.On(96 - i * 24) * .088f + new Vector2(-.045f, 0)),
    ];
}
