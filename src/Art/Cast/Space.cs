namespace Art;

/// <summary>
/// Characters are modelled and posed as they stand before the viewer: x to the right, y up, z towards him, looking out
/// of the picture. The world's z points away from him. This is the one place where poses change sides, as
/// <see cref="Engine.Rendering.MeshBuilder"/> is for shapes.
/// </summary>
static class Space
{
    /// <summary>From one side to the other; twice is no change.</summary>
    public static Matrix4x4 Mirrored(Matrix4x4 m)
    {
        m.M13 = -m.M13;
        m.M23 = -m.M23;
        m.M43 = -m.M43;
        m.M31 = -m.M31;
        m.M32 = -m.M32;
        m.M34 = -m.M34;
        return m;
    }

    public static Vector3 Mirrored(Vector3 point) => point with { Z = -point.Z };
}
