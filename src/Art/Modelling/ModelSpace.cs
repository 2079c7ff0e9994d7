namespace Art;

/// <summary>
/// The conversion between model space (x to the right, y up, z towards the viewer), in which characters are modelled and posed,
/// and world space, whose z points away. Poses change handedness only here, as meshes do in
/// <see cref="Engine.Rendering.MeshBuilder"/>.
/// </summary>
static class ModelSpace
{
    /// <summary>Converts a matrix between the two spaces; it is its own inverse.</summary>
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
