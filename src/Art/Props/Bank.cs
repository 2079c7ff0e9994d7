using Engine.Rendering;

namespace Art;

/// <summary>
/// One shore of a river with the ground behind it, up to the next river or for ever. The side is -1 if the ground lies to the
/// left of the water. As in all models, z points towards the viewer, so the far land has negative z here.
/// </summary>
public sealed class Bank(int side, float gap, Vector2 from, Vector2 to, float waterHeight)
{
    readonly float edge = side < 0 ? to.X : from.X, narrowing = MathF.Min(gap / 6, 1);

    public int Side => side;

    /// <summary>The other shore of the same ground; null if that ground is unbounded.</summary>
    public Bank? Opposite { get; set; }

    /// <summary>
    /// The x of the shore at a z: straight in the play zone, then opening so that water lies behind the puzzle, and winding
    /// towards the horizon.
    /// </summary>
    public float Edge(float z)
    {
        float back = MathF.Max(-z - 1.6f, 0), wind = Noise.SmoothStep(0, 6, back);
        float winding = 1.6f * Noise.SmoothStep(6, 22, back) * MathF.Sin(z * .17f + .6f) + .3f * narrowing * MathF.Sin(z * .9f + side);
        float opening = Opposite == null ? .5f + gap * .25f + back * .02f : MathF.Min((to.X - from.X) * .12f, 1);
        return edge + wind * (winding + side * opening);
    }

    /// <summary>How far the ground reaches inland.</summary>
    public float Reach(float z) => Opposite == null ? float.MaxValue : MathF.Abs(Opposite.Edge(z) - Edge(z)) / 2;

    /// <summary>A point on the ground, so many units inland from the river's edge: flat along the road, hills behind.</summary>
    public Vector3 Ground(float inland, float z)
    {
        float x = Edge(z) + side * inland;
        float hills = Noise.SmoothStep(0, 7, MathF.Max(inland - .5f, 0)) * Noise.SmoothStep(1.7f, 9, -z);
        float y = hills * (1.5f + .7f * MathF.Sin(x * .55f + z * .30f)) + .05f * Noise.SmoothStep(1.5f, 3, -z) * MathF.Sin(x * 1.7f + z);
        return new(x, y, z);
    }

    /// <summary>Raises what was built for a ground at height 0 to the line of this one; the water line stays.</summary>
    public Vector3 Lift(Vector3 p)
    {
        float line = from.Y + (to.Y - from.Y) * Math.Clamp((p.X - from.X) / (to.X - from.X), 0, 1);
        return p with { Y = p.Y + line * Math.Clamp(1 - p.Y / waterHeight, 0, 1) };
    }
}
