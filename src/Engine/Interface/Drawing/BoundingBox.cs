/*
 * Keeps a box as its lowest and highest corners, so that merging is a componentwise minimum and
 * maximum.
 */
namespace Engine.Interface;

/// <summary>An axis-aligned bounding box in world space.</summary>
public readonly record struct BoundingBox(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// The inverted limits make this the neutral start for With: merged with a box, it gives that
    /// box.
    /// </summary>
    public static readonly BoundingBox Empty = new(new(float.MaxValue), new(float.MinValue));

    public bool IsEmpty => Max.X < Min.X;

    public static BoundingBox Around(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
        new(Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d)), Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d)));

    public BoundingBox With(in BoundingBox other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
}
