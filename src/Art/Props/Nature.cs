/*
 * Builds faceted plants, stones and a lighthouse into a MeshBuilder, and scatters a wood with
 * undergrowth over the banks of a valley. Some shapes add their position to each coordinate,
 * others set the mesh's matrix; the latter put it back to identity before they return, since the
 * next shape would inherit it. The public Plant walks the banks, and its private overload picks
 * spots, drops those for which the ground has no room and calls the methods for single plants.
 * Variation comes from Noise, keyed by indices and seeds.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Trees, bushes, stones, flowers: faceted, without outline.</summary>
public static class Nature
{
    /// <summary>
    /// The seed serves as a turn in radians as well, so that neighbouring trees show different
    /// facets. The trunk starts .1 below the ground at any height, which hides its foot on uneven
    /// land.
    /// </summary>
    public static void Pine(MeshBuilder mesh, Vector3 at, float height, int seed)
    {
        mesh.Matrix = Matrix4x4.CreateRotationY(seed) * Matrix4x4.CreateTranslation(at);
        mesh.Paint(Palette.WoodDark).Lathe(7, false, new(.09f * height, -.1f), new(.06f * height, .3f * height));
        for (int i = 0; i < 3; i++)
        {
            // The three tiers start at .18, .43 and .68 of the height and are .36 tall, so each
            // overlaps the one below and the tip ends at 1.04 of the height. Higher tiers are
            // narrower and take less of the hat colour.
            float y = height * (.18f + .25f * i), r = height * (.30f - .065f * i), h = height * .36f;
            var color = Palette.Mix(Palette.GrassDark, Palette.Hat, .38f - .10f * i) * (1 + .05f * Noise.At(seed, i));
            // The underside is a separate, darker lathe that shares the rim (r, y) with the tier
            // above it; moving one without the other opens a gap.
            mesh.Paint(Palette.Darker(color, .25f)).Lathe(9, false, new(.1f * r, y + .05f * h), new(r, y));
            mesh.Paint(color).Lathe(9, false, new(r, y), new(r * .95f, y + .07f * h), new(r * .42f, y + .58f * h), new(.01f, y + h));
        }
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>
    /// The crown is one large lump with a smaller one on either side, each with its own seed so
    /// that their facets differ. Null leaves give a green between the two grass colours, chosen by
    /// the seed.
    /// </summary>
    public static void Tree(MeshBuilder mesh, Vector3 at, float height, int seed, Color? leaves = null)
    {
        var green = leaves ?? Palette.Mix(Palette.Grass, Palette.GrassLight, .5f + .5f * Noise.At(seed));
        mesh.Paint(Palette.WoodDark).Beam(at, at + new Vector3(.04f, .55f, 0) * height, .10f * height, .10f * height, .03f);
        mesh.Paint(green).Lump(at + new Vector3(0, .72f, 0) * height, new Vector3(.32f, .29f, .30f) * height, seed);
        mesh.Lump(at + new Vector3(.22f, .56f, .08f) * height, new Vector3(.20f, .17f, .18f) * height, seed + 1);
        mesh.Lump(at + new Vector3(-.22f, .60f, .10f) * height, new Vector3(.17f, .15f, .16f) * height, seed + 2);
    }

    public static void Bush(MeshBuilder mesh, Vector3 at, float size, int seed, Soil? soil = null)
    {
        soil ??= Soil.Meadow;
        mesh.Paint(Palette.Mix(soil.Grass, soil.GrassDark, .5f + .5f * Noise.At(seed)));
        mesh.Lump(at + new Vector3(0, .30f, 0) * size, new Vector3(.48f, .40f, .40f) * size, seed);
        mesh.Lump(at + new Vector3(.42f, .18f, .1f) * size, new Vector3(.32f, .26f, .30f) * size, seed + 1);
        mesh.Lump(at + new Vector3(-.40f, .16f, .1f) * size, new Vector3(.27f, .22f, .25f) * size, seed + 2);
    }

    /// <summary>
    /// The centre lies .18 of the size above the ground but the half-height is .34, so the lower
    /// part is buried and the stone looks embedded.
    /// </summary>
    public static void Stone(MeshBuilder mesh, Vector3 at, float size, int seed) =>
        mesh.Paint(Palette.Mix(Palette.RockDark, Palette.FarBlue, .35f + .1f * Noise.At(seed)))
            .Lump(at + new Vector3(0, .18f * size, 0), new Vector3(.5f, .34f, .42f) * size, seed, .12f, 1);

    public static void Tuft(MeshBuilder mesh, Vector3 at, float size, int seed, Soil? soil = null)
    {
        soil ??= Soil.Meadow;
        for (int i = 0; i < 5; i++)
        {
            // At size 1 the five blades lean from -.14 to .14, plus noise. Their roots are spread
            // by only half the lean, so the tuft fans out from a narrow base.
            float lean = (i - 2) * .07f * size + .03f * Noise.At(seed, i);
            var root = at + new Vector3(lean * .5f, 0, .03f * Noise.At(i, seed));
            mesh.Blade(root, root + new Vector3(lean, size * (.26f + .07f * Noise.At(i, seed, 2)), 0), .05f * size, soil.GrassDark,
                Palette.Lighter(soil.GrassLight, .15f));
        }
    }

    public static void Flower(MeshBuilder mesh, Vector3 at, Color petals, float size = 1)
    {
        mesh.Paint(Palette.GrassDark).Cord([at, at + new Vector3(.01f, .20f, 0) * size], .012f * size);
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5;
            mesh.Paint(petals).Ball(at + new Vector3(MathF.Cos(a) * .048f, .21f + MathF.Sin(a) * .035f, .02f) * size,
                new Vector3(.038f, .032f, .02f) * size, 6);
        }
        // The heart sits at z = .04, in front of the petals at .02, so that it isn't hidden by
        // them.
        mesh.Paint(Palette.GoldDark).Ball(at + new Vector3(0, .21f, .04f) * size, new Vector3(.026f) * size, 6);
    }

    public static void Mushroom(MeshBuilder mesh, Vector3 at, float size)
    {
        mesh.Place(at.X, at.Y, at.Z, scale: size);
        mesh.Paint(Palette.Cream).Lathe(8, true, new(.07f, 0), new(.05f, .16f));
        mesh.Paint(Palette.Coat).Lathe(10, true, new(.03f, .13f), new(.15f, .14f), new(.13f, .22f), new(.06f, .28f), new(0, .29f));
        mesh.Paint(Palette.Cream).Ball(-.05f, .24f, .09f, .022f).Ball(.06f, .22f, .10f, .018f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    public static void Cactus(MeshBuilder mesh, Vector3 at, float height, int seed)
    {
        var green = Palette.Mix(Palette.GrassDark, Palette.Hat, .30f) * (1 + .05f * Noise.At(seed));
        mesh.Matrix = Matrix4x4.CreateTranslation(at);
        mesh.Paint(green).Lathe(7, false, Trunk(height, .13f * height));
        for (int side = -1; side <= 1; side += 2)
        {
            // An arm's upright starts .06 below its foot and rises at most .4, so it ends no
            // higher than .84 of the height, below the trunk's top. Swapping side and seed in the
            // noise keys lets the two lengths vary separately.
            float foot = height * Noise.Between(.3f, .5f, seed, side), rise = height * Noise.Between(.26f, .4f, side, seed);
            float reach = side * .26f * height;
            // The previous pass left the matrix at the other arm, so it must return to the trunk
            // before the crossbar is drawn.
            mesh.Matrix = Matrix4x4.CreateTranslation(at);
            mesh.Beam(new(0, foot, 0), new(reach, foot, 0), .13f * height, .13f * height, .05f);
            // The crossbar is .13 thick, so a drop of .06 brings the upright's base almost level
            // with its underside and closes the elbow.
            mesh.Matrix = Matrix4x4.CreateTranslation(at + new Vector3(reach, foot - .06f * height, 0));
            mesh.Lathe(6, false, Trunk(rise, .08f * height));
        }
        mesh.Matrix = Matrix4x4.Identity;

        static Vector2[] Trunk(float height, float radius) =>
            [new(radius * .85f, 0), new(radius, height * .5f), new(radius * .9f, height * .88f), new(radius * .5f, height * .97f),
                new(.01f, height)];
    }

    public static void Lighthouse(MeshBuilder mesh, Vector3 at, float height)
    {
        const int bands = 5;
        mesh.Place(at.X, at.Y, at.Z, scale: height);
        // Everything is modelled at height 1 and scaled by Place. Neighbouring bands take their
        // radius from this one taper, .13 at the ground and .092 at .76, so their edges meet; five
        // bands make both the lowest and the highest cream.
        float Wide(float y) => .13f - .05f * y;
        for (int i = 0; i < bands; i++)
        {
            float low = .76f * i / bands, high = .76f * (i + 1) / bands;
            mesh.Paint(i % 2 == 0 ? Palette.Cream : Palette.Coat).Lathe(14, true, new(Wide(low), low), new(Wide(high), high));
        }
        mesh.Paint(Palette.MetalDark).Lathe(14, false, new(.08f, .76f), new(.13f, .77f), new(.13f, .79f), new(.07f, .80f));
        mesh.Paint(Palette.Gold).Lathe(10, true, new(.06f, .79f), new(.06f, .88f));
        mesh.Paint(Palette.Coat).Lathe(12, false, new(.10f, .87f), new(.085f, .90f), new(.01f, 1));
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>Woods, bushes, stones and flowers on all grounds of a valley; the road stays free.</summary>
    public static void Plant(MeshBuilder mesh, Valley valley, int seed = 1)
    {
        for (int i = 0; i < valley.Banks.Count; i++)
        {
            // Plants are built on level coordinates and follow the terrain through this bank's
            // Lift. It is cleared after the loop, or later shapes in the same mesh would be bent
            // too.
            mesh.Deform = valley.Banks[i].Lift;
            // Integer division comes first: banks 0 and 1 share the seed, banks 2 and 3 use seed +
            // 17.
            Plant(mesh, valley.Banks[i], valley.Soil, seed + i / 2 * 17);
        }
        mesh.Deform = null;
    }

    /// <summary>
    /// Each group asks Find for a spot and skips the plant when its distance inland plus the room
    /// it needs isn't below the bank's reach at that depth. Narrow ground thus gets fewer plants,
    /// not crowded ones.
    /// </summary>
    static void Plant(MeshBuilder mesh, Bank bank, Soil soil, int seed)
    {
        int side = bank.Side;
        for (int i = 0; i < Detail.Pick(34, 20); i++)
        {
            // One tree per row, receding from z = -3.2. The range inland widens with distance,
            // from 6.62 in the first row to about 18.7 in the 34th, to fill the wider view there.
            float z = -3.2f - i * 1.05f;
            if (Find(Noise.Between(.9f, 5.5f - z * .35f, i, side, seed), z, .5f) is { } at) Wood(at, i, side);
        }
        // Further out than a portrait screen shows, for wide windows.
        if (bank.Opposite == null)
            for (int i = 0; i < Detail.Pick(26, 14); i++)
                Wood(bank.Ground(Noise.Between(8, 24, i, side, seed + 9), -3 - i * .8f), i, side + 2);
        for (int i = 0; i < 5; i++)
            if (Find(.9f + i * 1.1f, -1.9f - .5f * (i % 2), .4f) is { } at)
                Bush(mesh, at, Noise.Between(.5f, .85f, i, side, seed), i + side, soil);
        for (int i = 0; i < 3; i++)
            if (Find(.5f + i * 1.6f, .26f - .02f * i, .2f) is { } at) Stone(mesh, at, Noise.Between(.18f, .30f, i, side, 7), i + side);
        for (int i = 0; i < 16; i++)
        {
            // Even tufts stand in front of the road and odd ones behind it. The road takes up z
            // from -.92 to 0, so these ranges, like the depths of the stones and flowers, must
            // stay outside that.
            float z = i % 2 == 0 ? Noise.Between(.10f, .34f, i, side, 2) : Noise.Between(-1.7f, -1.0f, i, side, 2);
            if (Find(Noise.Between(.15f, 5, i, side, seed), z, .05f) is { } at) Tuft(mesh, at, Noise.Between(.7f, 1.2f, i, side), i, soil);
        }
        for (int i = 0; i < 6; i++)
            if (Find(Noise.Between(.3f, 4, i, side, seed + 8), i % 2 == 0 ? .24f : -1.15f, .1f) is { } at)
                Flower(mesh, at, i % 3 == 0 ? Palette.Gold : i % 3 == 1 ? Palette.Cream : Palette.Rosy, 1.15f);

        // Null if the ground ends before that.
        Vector3? Find(float inland, float z, float room) => inland + room < bank.Reach(z) ? bank.Ground(inland, z) : null;

        void Wood(Vector3 at, int i, int kind)
        {
            // A draw between 0 and 1 below RoundTrees gives a round tree, otherwise a pine. Of the
            // round ones, even indices take the soil's leaf colour and odd ones a grass green.
            if (Noise.Between(0, 1, i, kind, seed + 1) < soil.RoundTrees) Tree(mesh, at, Noise.Between(1.9f, 2.6f, i, 3), i + seed,
                i % 2 == 0 ? soil.Leaves : Palette.Mix(soil.Grass, soil.GrassLight, .5f + .5f * Noise.At(i + seed)));
            else Pine(mesh, at, Noise.Between(2.2f, 3.6f, i, kind, 5), i + seed);
        }
    }
}
