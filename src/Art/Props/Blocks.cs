using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Which way a portal leads.</summary>
public enum Gate { In, Out, Idle }

/// <summary>The pieces the player builds with. Points are grid points; one piece spans one unit.</summary>
public static class Blocks
{
    /// <summary>Aligns the mesh builder with the line from a to b, x running from -length/2, and returns the length.</summary>
    static float Along(MeshBuilder mesh, Vector2 a, Vector2 b)
    {
        var d = b - a;
        mesh.Matrix = Matrix4x4.CreateRotationZ(MathF.Atan2(d.Y, d.X)) * Matrix4x4.CreateTranslation(new((a + b) / 2, 0));
        return d.Length();
    }

    /// <summary>The holes at both ends through which a joint goes. Call while the builder still lies along the piece.</summary>
    static void Eyelets(MeshBuilder mesh, float length, float inset, float height, float z, float size = 1)
    {
        var piece = mesh.Matrix;
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Matrix = Matrix4x4.CreateScale(size) * MeshBuilder.Rotation(90, 0, 0)
                * Matrix4x4.CreateTranslation(side * (length / 2 - inset), height, z) * piece;
            mesh.Paint(Palette.Metal, .4f).Ring(Vector3.Zero, .052f, .022f);
            mesh.Paint(Palette.Ink).Lathe(12, true, new(.05f, -.01f), new(0, -.005f));
        }
        mesh.Matrix = piece;
    }

    /// <summary>Road: cross boards on a rail.</summary>
    public static void Plank(MeshBuilder mesh, Vector2 a, Vector2 b, int seed = 0)
    {
        float length = Along(mesh, a, b);
        mesh.Paint(Palette.WoodDark).Box(length - .04f, .12f, .10f, .025f, new(0, -.05f, -.06f));
        mesh.Box(length - .04f, .12f, .10f, .025f, new(0, -.05f, .06f - Depths.Depth));
        int boards = (int)MathF.Round(length * 4);
        float width = length / boards;
        for (int i = 0; i < boards; i++)
        {
            float x = (i + .5f - boards / 2f) * width, jut = .03f * Noise.At(i, seed, 2);
            var tone = Palette.Mix(Palette.WoodLight, i % 2 == 0 ? Palette.Horizon : Palette.Wood, .14f + .10f * Noise.At(i, seed));
            mesh.Paint(tone).Box(width - .012f, .085f, Depths.Depth + jut, .018f, new(x, .052f, -Depths.Middle + .02f + jut / 2));
            var dark = Palette.Mix(tone, Palette.WoodDark, .55f);
            for (int line = 0; line < 2; line++)
            {
                float lx = x + width * (.24f * line - .14f + .07f * Noise.At(i, seed, line)),
                    from = Noise.Between(-.30f, -.16f, i, seed, line + 3), to = from - Noise.Between(.2f, .45f, i, seed, line + 5);
                Mark(mesh, dark, lx, from, to, .016f, .0965f);
            }
            Mark(mesh, Palette.Darker(Palette.WoodDark, .45f), x, -.055f, -.10f, .038f, .097f);
        }
        Eyelets(mesh, length, .085f, -.05f, -.012f, .48f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>A thin painted stroke on top of a board, from z to z.</summary>
    static void Mark(MeshBuilder mesh, Color color, float x, float front, float back, float width, float height) =>
        mesh.Paint(color).Quad(new(x - width / 2, height, front), new(x + width / 2, height, front), new(x + width / 2, height, back),
            new(x - width / 2, height, back));

    /// <summary>Strut: a slim bar with a binding at each end. It is pale, to stand out against the deck behind it.</summary>
    /// <param name="isPainted">The newer look: green with cream bindings, in place of bare birch.</param>
    public static void Connector(MeshBuilder mesh, Vector2 a, Vector2 b, bool isPainted = false)
    {
        float length = Along(mesh, a, b);
        mesh.Paint(isPainted ? Palette.Go.Lighter(.25f) : Palette.Mix(Palette.Gold, Palette.Cream, .52f));
        mesh.Box(length - .10f, .145f, .13f, .045f, new(0, 0, -.05f));
        mesh.Paint(isPainted ? Palette.Cream : Palette.GoldDark);
        for (int side = -1; side <= 1; side += 2) mesh.Box(.08f, .17f, .16f, .04f, new(side * (length / 2 - .21f), 0, -.05f));
        Eyelets(mesh, length, .04f, 0, -.05f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>Road that never moves: one steel plate with treads and a warning edge.</summary>
    public static void FixedPlank(MeshBuilder mesh, Vector2 a, Vector2 b)
    {
        float length = Along(mesh, a, b);
        mesh.Paint(Palette.MetalDark, .25f).Box(length - .03f, .10f, Depths.Depth - .04f, .02f, new(0, -.06f, -Depths.Middle - .02f));
        mesh.Paint(Palette.Metal, .35f).Box(length - .012f, .11f, Depths.Depth + .03f, .02f, new(0, .042f, -Depths.Middle + .015f));
        for (int i = 0; i < 7; i++)
            for (int row = 0; row < 3; row++)
            {
                float x = (i - 3f) * length / 7.4f, z = -.18f - row * .25f, slant = (i + row) % 2 == 0 ? .032f : -.032f;
                mesh.Paint(Palette.Lighter(Palette.Metal, .35f))
                    .Quad(new(x - .018f - slant, .0985f, z), new(x + .018f - slant, .0985f, z), new(x + .018f + slant, .0985f, z - .12f),
                    new(x - .018f + slant, .0985f, z - .12f));
            }
        Eyelets(mesh, length, .075f, -.075f, -.03f, .42f);
        const int stripes = 6;
        for (int i = 0; i < stripes; i++)
        {
            float x = (i + .25f) * (length - .06f) / stripes - length / 2 + .03f, w = length / stripes * .5f;
            mesh.Paint(Palette.Gold).Quad(new(x, .005f, .032f), new(x + w, .005f, .032f), new(x + w + .035f, .080f, .032f),
                new(x + .035f, .080f, .032f));
        }
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>Strut of steel: an I-beam with holes.</summary>
    public static void FixedConnector(MeshBuilder mesh, Vector2 a, Vector2 b)
    {
        float length = Along(mesh, a, b);
        mesh.Paint(Palette.MetalDark, .3f).Box(length - .08f, .10f, .08f, .02f, new(0, 0, -.08f));
        for (int side = -1; side <= 1; side += 2)
            mesh.Paint(Palette.Metal.Lighter(.35f), .5f).Box(length - .06f, .05f, .15f, .02f, new(0, side * .065f, -.07f));
        for (int i = -1; i <= 1; i++)
            mesh.Paint(Palette.Gold, .5f).Ball(new(i * length * .2f, 0, -.035f), new(.030f, .030f, .02f));
        Eyelets(mesh, length, .02f, 0, -.07f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The round pin where pieces meet.</summary>
    public static void Joint(MeshBuilder mesh, Vector2 at, float z = .03f)
    {
        mesh.Place(at.X, at.Y, z, turnX: 90);
        mesh.Paint(Palette.MetalDark, .3f)
            .Lathe(18, true, new(.112f, -.10f), new(.112f, .00f), new(.094f, .032f), new(.068f, .032f));
        mesh.Paint(Palette.Cream, .3f).Lathe(14, true, new(.072f, .01f), new(.070f, .038f), new(.045f, .058f), new(0, .064f));
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>
    /// A joint bolted to the ground. It stands in front of the cliff and is raised by the tilt, so
    /// that it still appears exactly on its grid point.
    /// </summary>
    public static void Anchor(MeshBuilder mesh, Vector2 at, float tilt)
    {
        const float forward = .62f;
        mesh.Place(at.X, at.Y + tilt * forward, forward - .06f);
        mesh.Paint(Palette.Metal, .4f).Box(.33f, .33f, .08f, .035f);
        for (int i = 0; i < 4; i++)
            mesh.Paint(Palette.MetalDark).Ball(new((i % 2 - .5f) * .225f, (i / 2 - .5f) * .225f, .04f), new(.022f, .022f, .012f));
        mesh.Matrix = Matrix4x4.Identity;
        var basis = new Vector2(at.X, at.Y + tilt * forward);
        Joint(mesh, basis, forward);
    }

    /// <summary>Lifts the joint it is tied to.</summary>
    public static void Balloon(MeshBuilder mesh, Vector2 joint, float rise = 1.15f, Color? color = null, float lean = .06f)
    {
        var skin = color ?? Palette.Coat;
        var cord = Enumerable.Range(0, 9).Select(i =>
            new Vector3(joint.X + lean * i / 8f + .035f * MathF.Sin(i * .9f), joint.Y + rise * i / 8f, -.10f)).ToList();
        mesh.Paint(Palette.Cream).Cord(cord, .016f);
        mesh.Place(joint.X + lean, joint.Y + rise, -.10f, turnZ: -4);
        BalloonSkin(mesh, skin);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The bow with which a balloon's string is tied to its joint.</summary>
    public static void BalloonKnot(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Cream).Ball(0, .1f, .16f, .035f);
        foreach (int side in (int[])[-1, 1]) mesh.Ball(new(side * .075f, .125f, .16f), new(.06f, .036f, .02f), 8);
    }

    /// <summary>The balloon alone, above its knot.</summary>
    public static void BalloonSkin(MeshBuilder mesh, Color skin)
    {
        mesh.Paint(Palette.Darker(skin, .15f)).Lathe(10, true, new(.065f, -.05f), new(.03f, .0f), new(.05f, .03f));
        mesh.Paint(skin, .55f).Lathe(26, true, new(.03f, .0f), new(.13f, .10f), new(.25f, .26f), new(.315f, .44f), new(.305f, .58f),
            new(.24f, .71f), new(.13f, .79f), new(0, .815f));
    }

    /// <summary>One link of a weight's chain, at the mesh builder's current transform.</summary>
    public static void ChainLink(MeshBuilder mesh, bool isEdgeOn)
    {
        mesh.Matrix = MeshBuilder.Rotation(90, isEdgeOn ? 70 : 0, 0) * mesh.Matrix;
        mesh.Paint(Palette.Metal.Lighter(.3f), .5f).Ring(Vector3.Zero, .058f, .021f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The weight without its chain, hanging below the mesh builder's current transform.</summary>
    public static void Weight(MeshBuilder mesh, Color body, Color band)
    {
        mesh.Paint(Palette.Metal, .5f).Box(.16f, .08f, .14f, .035f, new(0, -.01f, 0));
        mesh.Paint(body, .4f).Lathe(24, true, new(0, -.52f), new(.20f, -.52f), new(.275f, -.47f), new(.285f, -.38f),
            new(.20f, -.10f), new(.14f, -.04f), new(0, -.03f));
        mesh.Paint(band, .4f).Lathe(24, true, new(.272f, -.345f), new(.292f, -.335f), new(.266f, -.255f), new(.246f, -.25f));
    }

    /// <summary>Middle of a portal's opening above its foot.</summary>
    public const float PortalHeight = .6f;

    /// <summary>
    /// The depth of a portal's ring, far enough back that a road which overlaps it on screen passes cleanly in front.
    /// </summary>
    public const float PortalDepth = 1.04f;

    /// <summary>A ring of stones behind a steel threshold, with a key stone that shows which way it leads.</summary>
    public static void Portal(MeshBuilder mesh, Vector2 foot, Gate gate)
    {
        var center = new Vector3(foot.X, foot.Y + PortalHeight, -PortalDepth);
        const int stones = 11;
        for (int i = 0; i < stones; i++)
        {
            float a = 360f * i / stones + 90;
            mesh.Place(center.X + MathF.Cos(a * Euler.ToRadians) * .45f, center.Y + MathF.Sin(a * Euler.ToRadians) * .52f, center.Z,
                turnZ: a - 90);
            bool key = i == 0;
            mesh.Paint(key ? Tones(gate).Light : Palette.Mix(Palette.Cream, Palette.FarBlue, .5f + .12f * Noise.At(i)), key ? .4f : 0)
                .Box(key ? .28f : .27f, key ? .22f : .15f, key ? .22f : .18f, .055f);
        }
        mesh.Place(center.X, foot.Y, -PortalDepth / 2);
        mesh.Paint(Palette.Metal, .35f).Box(.56f, .16f, PortalDepth, .04f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The swirl in a portal's opening, centred so that it can rotate. An idle one is open too, but dim.</summary>
    public static void Swirl(MeshBuilder mesh, Gate gate)
    {
        var (light, dark) = Tones(gate);
        mesh.Matrix = MeshBuilder.Rotation(90, 0, 0) * Matrix4x4.CreateScale(1.06f, 1.06f, 1) * Matrix4x4.CreateTranslation(0, 0, -.04f);
        mesh.Paint(dark).Lathe(26, true, new(.44f, -.01f), new(0, .0f));
        for (int arm = 0; arm < 3; arm++)
            Spiral(mesh, Vector3.Zero, arm * 120, gate == Gate.Out ? -1 : 1, arm == 0 ? Palette.Lighter(light, .5f) : light);
        mesh.Matrix = Matrix4x4.Identity;
    }

    static (Color Light, Color Dark) Tones(Gate gate) => gate switch
    {
        Gate.In => (Palette.Lighter(Palette.Water, .35f), Palette.WaterDeep),
        Gate.Out => (Palette.Gold, Palette.GoldDark),
        _ => (Color.Hex(0xB49BF0), Color.Hex(0x5B43A0)),
    };

    static void Spiral(MeshBuilder mesh, Vector3 center, float start, int turn, Color color)
    {
        mesh.Matrix = Matrix4x4.Identity;
        mesh.Paint(color);
        const int steps = 14;
        Vector3 At(int i, float width)
        {
            float t = (float)i / steps, r = .04f + .36f * t + width * (1 - t) * t, a = (start + turn * t * 230) * MathF.PI / 180;
            return center + new Vector3(MathF.Cos(a) * r, MathF.Sin(a) * r * 1.12f, 0);
        }
        for (int i = 0; i < steps; i++)
        {
            mesh.Quad(At(i, 0), At(i, .30f), At(i + 1, .30f), At(i + 1, 0));
            mesh.Quad(At(i + 1, 0), At(i + 1, .30f), At(i, .30f), At(i, 0));
        }
    }
}
