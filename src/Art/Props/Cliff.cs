/*
 * Turns a shore line into strips of quads for grass, rock and foam. Each part takes an outward
 * normal per shore point, shifts the point along it by a profile of offsets and heights, and joins
 * the results of neighbouring points. Wall combines grass and rock, while Foam is called
 * separately with the same shore and flip. The shore needs at least two points, and the noise
 * depends on index and seed, so adjoining quads compute the same shared corners.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Walls of ground: an icing of grass over chunky layers of rock, along a shore line.</summary>
public static class Cliff
{
    /// <summary>
    /// Shore points are (x, z); walking along them, the open side lies to the left when isFlipped is
    /// false. Every wall layer is a slab with chamfered edges that steps in or out a little.
    /// </summary>
    public static void Wall(MeshBuilder mesh, IReadOnlyList<Vector2> shore, bool isFlipped, float waterHeight, int seed, Soil? soil = null)
    {
        Grass(mesh, shore, isFlipped, seed, soil ?? Soil.Meadow);
        Rock(mesh, shore, isFlipped, waterHeight, seed, soil ?? Soil.Meadow);
    }

    /// <summary>The layers alone.</summary>
    public static void Rock(MeshBuilder mesh, IReadOnlyList<Vector2> shore, bool isFlipped, float waterHeight, int seed, Soil soil)
    {
        Color[] layers =
        [
            soil.RockLight, soil.Rock, Palette.Mix(soil.RockLight, soil.Rock, .4f), Palette.Mix(soil.Rock, soil.RockDark, .45f),
            soil.Rock, Palette.Mix(soil.Rock, soil.RockDark, .75f), soil.RockDark,
        ];
        var outward = Normals(shore, isFlipped);
        // The rock starts under the grass lip and layers are stacked until one ends at least .2
        // below the water, which hides the foot. For water at -1.35 and noise 0 the layers start
        // at -.16, -.78 and -1.40, and the next, at -2.02, is past the limit of -1.55.
        float top = -.16f;
        for (int layer = 0; top > waterHeight - .2f; layer++)
        {
            // The bevel is a quarter of the thickness at most, so the upper and lower chamfers
            // can't meet.
            float thick = .62f + .22f * Noise.At(layer, seed, 3), bottom = top - thick, bevel = MathF.Min(.09f, thick / 4);
            // The last term pushes odd layers out, by .03 for layer 1 and .09 for layer 3, and is
            // zero for even ones, so the wall steps in and out.
            float step = .10f * Noise.At(layer, seed, 5) + .03f * layer * (layer % 2);
            // Halving the index gives two neighbouring points the same main offset, which makes
            // chunky blocks; the smaller term roughens each point.
            float Out(int i) => step + .085f * Noise.At(i / 2, layer, seed) + .03f * Noise.At(i, layer, seed + 1);
            Vector3 At(int i, float y, float inset) => Point(shore[i] + outward[i] * (Out(i) - inset),
                y + .05f * Noise.At(i / 2, layer, seed + 9));
            for (int i = 0; i < shore.Count - 1; i++)
            {
                var basis = layers[layer % layers.Length] * (1 + .045f * Noise.At(i / 2, layer, seed + 4));
                mesh.Paint(Palette.Lighter(basis, .20f));
                // This shelf and the last strip below run to .5 inside the face and slightly past
                // the layer's own top and bottom, which closes the gap where the next layer steps
                // further in or out.
                Strip(mesh, isFlipped, At(i, top + .04f, .5f), At(i + 1, top + .04f, .5f), At(i + 1, top, bevel), At(i, top, bevel));
                Strip(mesh, isFlipped, At(i, top, bevel), At(i + 1, top, bevel), At(i + 1, top - bevel, 0), At(i, top - bevel, 0));
                mesh.Paint(basis);
                Strip(mesh, isFlipped, At(i, top - bevel, 0), At(i + 1, top - bevel, 0), At(i + 1, bottom + bevel, 0),
                    At(i, bottom + bevel, 0));
                mesh.Paint(Palette.Darker(basis, .22f));
                Strip(mesh, isFlipped, At(i, bottom + bevel, 0), At(i + 1, bottom + bevel, 0), At(i + 1, bottom, bevel),
                    At(i, bottom, bevel));
                Strip(mesh, isFlipped, At(i, bottom, bevel), At(i + 1, bottom, bevel), At(i + 1, bottom - .06f, .5f),
                    At(i, bottom - .06f, .5f));
            }
            top = bottom;
        }
    }

    /// <summary>The rounded green edge with its drips.</summary>
    public static void Grass(MeshBuilder mesh, IReadOnlyList<Vector2> shore, bool isFlipped, int seed, Soil soil)
    {
        var outward = Normals(shore, isFlipped);
        // How far the grass hangs down at a point: .17 to .43 before the noise, so the tips
        // overlap the rock, which starts at -.16.
        float Drip(int i) => .30f + .13f * MathF.Sin(i * 2.1f + seed) + .07f * Noise.At(i, seed, 2);
        for (int i = 0; i < shore.Count - 1; i++)
        {
            (float Out, float Y)[] Profile(int k) =>
                [(-.60f, .004f), (-.05f, .004f), (.07f, -.035f), (.135f, -.12f), (.14f, -Drip(k) + .06f), (.09f, -Drip(k)),
                    (-.05f, -Drip(k) + .03f)];
            // One colour per strip between two profile points, so there must be one fewer than the
            // seven points; a further colour would read past the profile's end.
            Color[] colors = [soil.GrassLight, Palette.Lighter(soil.GrassLight, .22f), soil.GrassLight, soil.Grass,
                Palette.Mix(soil.Grass, soil.GrassDark, .6f), Palette.Darker(soil.GrassDark, .2f)];
            var a = Profile(i); var b = Profile(i + 1);
            for (int k = 0; k < colors.Length; k++)
            {
                mesh.Paint(colors[k]);
                Strip(mesh, isFlipped, At(i, a[k]), At(i + 1, b[k]), At(i + 1, b[k + 1]), At(i, a[k + 1]));
            }
        }
        Vector3 At(int i, (float Out, float Y) p) => Point(shore[i] + outward[i] * p.Out, p.Y);
    }

    /// <summary>White water where the wall meets the river: a wide wavy band and a thin line further out.</summary>
    public static void Foam(MeshBuilder mesh, IReadOnlyList<Vector2> shore, bool isFlipped, float waterHeight, int seed, float width = 1)
    {
        var outward = Normals(shore, isFlipped);
        mesh.Paint(Palette.Foam);
        for (int i = 0; i < shore.Count - 1; i++)
        {
            // The band's outer edge. At width .5, with sine and noise at zero, it lies .18 out,
            // and the thin line follows from .28 to .34.
            float Wave(int k) => width * (.36f + .10f * MathF.Sin(k * 1.1f + seed) + .04f * Noise.At(k, seed));
            // Slightly above the water, so that the two surfaces don't fight for the same depth.
            Vector3 At(int k, float o) => Point(shore[k] + outward[k] * o, waterHeight + .02f);
            Strip(mesh, isFlipped, At(i, -.3f), At(i + 1, -.3f), At(i + 1, Wave(i + 1)), At(i, Wave(i)));
            // Decided for three segments at a time, so the thin line breaks into dashes rather
            // than specks.
            if (Noise.At(i / 3, seed, 7) > -.35f)
                Strip(mesh, isFlipped, At(i, Wave(i) + .20f * width), At(i + 1, Wave(i + 1) + .20f * width),
                    At(i + 1, Wave(i + 1) + .20f * width + .06f), At(i, Wave(i) + .20f * width + .06f));
        }
    }

    static Vector3 Point(Vector2 xz, float y) => new(xz.X, y, xz.Y);

    static void Strip(MeshBuilder mesh, bool isFlipped, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // Flipping mirrors the normals, which would turn the faces inside out; the reversed corner
        // order turns them back.
        if (isFlipped) mesh.Quad(a, d, c, b);
        else mesh.Quad(a, b, c, d);
    }

    static Vector2[] Normals(IReadOnlyList<Vector2> shore, bool isFlipped)
    {
        // A shore whose ends coincide is closed. Its first and last points then take neighbours
        // across the seam, skipping the duplicate: with 49 points both use 47 and 1 and get the
        // same normal. At an open end the point itself stands in for the missing neighbour.
        bool closed = (shore[0] - shore[^1]).Length() < 1e-3f;
        var normals = new Vector2[shore.Count];
        for (int i = 0; i < shore.Count; i++)
        {
            var before = shore[i > 0 ? i - 1 : closed ? shore.Count - 2 : 0];
            var after = shore[i < shore.Count - 1 ? i + 1 : closed ? 1 : i];
            // The points before and after must differ, as normalising a zero vector gives NaN and
            // would spoil the corners built from it.
            var along = Vector2.Normalize(after - before);
            // A quarter turn of the direction: walking along (0, 1) gives (1, 0), or (-1, 0) when
            // flipped.
            normals[i] = isFlipped ? new(-along.Y, along.X) : new(along.Y, -along.X);
        }
        return normals;
    }
}
