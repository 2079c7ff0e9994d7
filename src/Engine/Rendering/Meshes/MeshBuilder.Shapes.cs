/*
 * Computes boxes, balls, tubes and other shapes in model units and appends their triangles to the
 * builder's vertex list. Smooth shapes pass a grid function to Surface, which turns each triangle
 * to agree with the given normals and drops those without area. Faceted ones use Triangle and
 * Quad, whose normals follow from the corner order, so corners must run counter-clockwise seen
 * from outside. The current Matrix, Deform, colour and gloss act on each vertex as it is added.
 */
namespace Engine.Rendering;

/// <summary>The primitive shapes.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>Adds a box with rounded edges, centred on the current transform.</summary>
    public MeshBuilder Box(float width, float height, float depth, float radius = .04f, Vector3 center = default)
    {
        var half = new Vector3(width, height, depth) / 2;
        // A radius above half the smallest side would make the core negative. A box of 1 by .1 by
        // .5 with radius .2 gets radius .05 and core half sizes of .45, 0 and .2.
        radius = MathF.Min(radius, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var core = half - new Vector3(radius);
        int steps = radius > .1f ? Pick(4, 2) : Pick(2, 1);
        for (int axis = 0; axis < 3; axis++)
            for (int sign = -1; sign <= 1; sign += 2)
            {
                int u = (axis + 1) % 3, v = (axis + 2) % 3;
                float[] us = EdgeSteps(core[u], radius, steps), vs = EdgeSteps(core[v], radius, steps);
                Surface(us.Length - 1, vs.Length - 1, (i, j) =>
                {
                    var p = new Vector3();
                    p[axis] = sign * half[axis];
                    p[u] = sign * us[i];
                    p[v] = vs[j];
                    // The nearest core point gives both normal and position: over the flat part
                    // the normal is straight, near edges and corners it fans out, and the vertex
                    // lands one radius from the core.
                    var inner = Vector3.Clamp(p, -core, core);
                    var normal = Vector3.Normalize(p - inner);
                    return (center + inner + normal * radius, normal, default);
                });
            }
        return this;
    }

    /// <summary>Vertex positions across one side of a rounded box: dense at the rounded edges, with one wide step between.</summary>
    static float[] EdgeSteps(float core, float radius, int steps)
    {
        var list = new List<float>();
        // The tangent spaces the steps evenly in angle over a side's 45 degree share of the
        // rounding. Two steps lie at 1, .41 and 0 radii beyond the core; the next loop mirrors
        // them.
        for (int i = 0; i <= steps; i++) list.Add(-core - radius * MathF.Tan(MathF.PI / 4 * (1 - (float)i / steps)));
        for (int i = steps; i >= 0; i--) list.Add(-list[i]);
        return [.. list];
    }

    /// <summary>Adds a rounded bar from a to b.</summary>
    public MeshBuilder Beam(Vector3 a, Vector3 b, float height, float depth, float radius = .03f)
    {
        var old = Matrix;
        var x = Vector3.Normalize(b - a);
        // A helper axis parallel to the bar would make the cross product vanish, so bars close to
        // z use y. The points a and b must differ, or the bar has no direction.
        var z = MathF.Abs(x.Z) > .9f ? Vector3.UnitY : Vector3.UnitZ;
        var y = Vector3.Normalize(Vector3.Cross(z, x));
        z = Vector3.Cross(x, y);
        var c = (a + b) / 2;
        // The rows are the bar's axes and centre. Multiplying by the old matrix last keeps a and b
        // in the space of the current transform.
        Matrix = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, c.X, c.Y, c.Z, 1) * old;
        Box((b - a).Length(), height, depth, radius);
        Matrix = old;
        return this;
    }

    /// <summary>Adds a smooth-shaded ellipsoid.</summary>
    public MeshBuilder Ball(Vector3 center, Vector3 radii, int around = 0)
    {
        if (around == 0) around = radii.X > .2f ? Pick(22, 12) : radii.X > .06f ? Pick(14, 8) : Pick(8, 5);
        // Both halvings of the count round down alike, so the last row ends at the lower pole: 5
        // around gives 2 rows, bounded at 0, 90 and 180 degrees.
        Surface(around, around / 2, (i, j) =>
        {
            float a = -MathF.Tau * i / around, b = MathF.PI * j / (around / 2);
            var n = new Vector3(MathF.Cos(a) * MathF.Sin(b), MathF.Cos(b), MathF.Sin(a) * MathF.Sin(b));
            return (center + n * radii, n / radii, default);
        });
        return this;
    }

    public MeshBuilder Ball(float x, float y, float z, float radius) => Ball(new(x, y, z), new(radius));

    /// <summary>Adds a bumpy flat-shaded ellipsoid for foliage and stones; each facet varies a little in colour.</summary>
    public MeshBuilder Lump(Vector3 center, Vector3 radii, int seed, float rough = .08f, int detail = 2)
    {
        var basis = color;
        int facet = 0;
        foreach (var (a, b, c) in Icosphere.Faces(Pick(detail, 1)))
        {
            color = basis * (1 + .05f * Noise.At(facet++, seed)) * (.93f + .09f * (a.Y + b.Y + c.Y) / 3);
            Triangle(Bumped(a), Bumped(b), Bumped(c));
        }
        color = basis;
        return this;

        // The bump depends only on direction and seed, so facets that share a corner stay joined.
        // It changes the radius by at most 1.6 times rough, or 12.8 percent by default.
        Vector3 Bumped(Vector3 n) => center + n * radii *
            (1 + rough * (MathF.Sin(n.X * 5 + seed) * MathF.Sin(n.Y * 4 + seed * 2) + .6f * MathF.Sin(n.Z * 6 + seed * 3)));
    }

    /// <summary>Adds a surface of revolution around the y axis, from a profile of (radius, height) points, bottom to top.</summary>
    public MeshBuilder Lathe(int around, bool smooth, params Vector2[] profile)
    {
        around = Pick(around, Math.Max(6, around * 2 / 3));
        Vector2 Slope(int i)
        {
            var d = profile[i + 1] - profile[i];
            // This quarter turn points outward because the profile runs upward: a wall (0, 1)
            // gives (1, 0).
            return Vector2.Normalize(new(d.Y, -d.X));
        }
        for (int i = 0; i < profile.Length - 1; i++)
        {
            Vector2 low = profile[i], high = profile[i + 1], own = Slope(i);
            if (!smooth)
            {
                for (int k = 0; k < around; k++)
                {
                    float a = -MathF.Tau * k / around, b = -MathF.Tau * (k + 1) / around;
                    Quad(Around(a, low), Around(b, low), Around(b, high), Around(a, high));
                }
                continue;
            }
            // Normals are averaged with the neighbour where the profile bends gently, and hard at sharp bends.
            Vector2 Soft(int neighbour) => neighbour < 0 || neighbour > profile.Length - 2 || Vector2.Dot(own, Slope(neighbour)) < .55f
                ? own : Vector2.Normalize(own + Slope(neighbour));
            // The limit of .55 is a bend of about 57 degrees, so 45 degrees is smoothed and a
            // right angle stays hard. Ends on the axis point straight down or up, as their ring is
            // a single point.
            Vector2 lowSlope = low.X < .001f ? new(0, -1) : Soft(i - 1), highSlope = high.X < .001f ? new(0, 1) : Soft(i + 1);
            Surface(around, 1, (k, j) =>
            {
                float a = -MathF.Tau * k / around;
                var (p, n) = j == 0 ? (low, lowSlope) : (high, highSlope);
                return (Around(a, p), new(MathF.Cos(a) * n.X, n.Y, MathF.Sin(a) * n.X), default);
            });
        }
        return this;

        static Vector3 Around(float a, Vector2 p) => new(MathF.Cos(a) * p.X, p.Y, MathF.Sin(a) * p.X);
    }

    /// <summary>Adds a torus around the y axis.</summary>
    public MeshBuilder Ring(Vector3 center, float radius, float thickness, float flatten = 1)
    {
        int around = Pick(24, 14), across = Pick(10, 6);
        Surface(around, across, (i, j) =>
        {
            float a = MathF.Tau * i / around, b = MathF.Tau * j / across;
            var outward = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var n = outward * MathF.Cos(b) + Vector3.UnitY * MathF.Sin(b);
            // The radius reaches the middle of the tube: radius 1 and thickness .2 span .8 to 1.2.
            return (center + outward * radius + n * thickness * new Vector3(1, flatten, 1), n, default);
        });
        return this;
    }

    /// <summary>Adds a tube along a polyline. With an end radius, it tapers evenly from point to point.</summary>
    public MeshBuilder Cord(IReadOnlyList<Vector3> points, float radius, float? endRadius = null)
    {
        int across = Pick(7, 4);
        Surface(points.Count - 1, across, (i, j) =>
        {
            // Each ring stands across the line from the previous point to the next, so adjoining
            // segments share it; an end uses its one neighbour. Fewer than two points add nothing,
            // and the ends get no caps.
            var along = Vector3.Normalize(points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)]);
            var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Z) > .9f ? Vector3.UnitY : Vector3.UnitZ));
            var up = Vector3.Cross(side, along);
            float a = -MathF.Tau * j / across;
            var n = side * MathF.Cos(a) + up * MathF.Sin(a);
            return (points[i] + n * float.Lerp(radius, endRadius ?? radius, (float)i / (points.Count - 1)), n, default);
        });
        return this;
    }

    /// <summary>Adds an extruded polygon (counter-clockwise in x, y) with a chamfered front edge.</summary>
    public MeshBuilder Prism(IReadOnlyList<Vector2> outline, float depth, float bevel = .03f)
    {
        int n = outline.Count;
        float back = -depth / 2, front = depth / 2;
        var face = new Vector2[n];
        for (int i = 0; i < n; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + n - 1) % n]);
            var after = Vector2.Normalize(outline[(i + 1) % n] - outline[i]);
            // The sum of both inward edge normals, divided by 1 plus their dot product, moves each
            // edge in by exactly the bevel: a right angle from (1, 0) to (0, 1) shifts by (-1, 1)
            // bevels. The floor of .4 keeps sharp corners within about 2.24 bevels.
            var inward = new Vector2(-before.Y - after.Y, before.X + after.X);
            face[i] = outline[i] + inward / MathF.Max(1 + Vector2.Dot(before, after), .4f) * bevel;
        }
        for (int i = 0; i < n; i++)
        {
            int k = (i + 1) % n;
            Quad(new(outline[i], back), new(outline[k], back), new(outline[k], front - bevel), new(outline[i], front - bevel));
            Quad(new(outline[i], front - bevel), new(outline[k], front - bevel), new(face[k], front), new(face[i], front));
        }
        foreach (var (a, b, c) in Triangulation.Of(face)) Triangle(new(a, front), new(b, front), new(c, front));
        // Reversed corners make the back cap face away from the front one.
        foreach (var (a, b, c) in Triangulation.Of(outline)) Triangle(new(c, back), new(b, back), new(a, back));
        return this;
    }

    // ---- special surfaces ----

    /// <summary>Adds a blade of grass whose tip moves in the wind.</summary>
    public void Blade(Vector3 root, Vector3 tip, float width, Color rootColor, Color tipColor)
    {
        var side = new Vector3(width / 2, 0, 0);
        // The normals point up, not across the blade, and only the tip sways, so the root stays in
        // place. Paint leaves the tip colour and zero gloss set for later shapes.
        Paint(rootColor); Add(root - side, Vector3.UnitY); Add(root + side, Vector3.UnitY);
        Paint(tipColor); Add(tip, Vector3.UnitY, default, 1);
    }

    /// <summary>Adds a textured patch on the front (+z) of an ellipsoid, for eyes and mouths.</summary>
    public MeshBuilder Decal(Vector3 center, Vector3 radii, Vector2 middle, Vector2 size)
    {
        const int Columns = 12, Rows = 8;
        Surface(Columns, Rows, (i, j) =>
        {
            var uv = new Vector2((float)i / Columns, (float)j / Rows);
            float x = middle.X + (uv.X - .5f) * size.X, y = middle.Y + (uv.Y - .5f) * size.Y;
            // Solves the ellipsoid equation for z. The floor keeps the root real where the patch
            // reaches past the outline; z is then about .14 of radii.Z.
            float z = MathF.Sqrt(MathF.Max(1 - x * x / (radii.X * radii.X) - y * y / (radii.Y * radii.Y), .02f)) * radii.Z;
            return (center + new Vector3(x, y, z), new Vector3(x, y, z) / radii, new(uv.X, 1 - uv.Y));
        });
        return this;
    }
}
