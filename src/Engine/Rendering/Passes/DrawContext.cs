using Raylib_cs;

namespace Engine.Rendering;

/// <summary>
/// What something needs to draw itself for one camera: ready-made ways to draw meshes and flat shapes, and the numbers
/// for whoever brings a shader and a batch of its own (call <see cref="BeginOwn"/> before).
/// </summary>
public sealed class DrawContext : IDisposable
{
    readonly Dictionary<(Shader, bool), ShaderProgram> programs = [];
    readonly FlatBatch flats;

    bool testsDepth;
    Blend blend;

    internal DrawContext() => flats = new(this);

    public Camera Camera { get; internal set; } = null!;

    /// <summary>From the world to clip space, as row vectors have it.</summary>
    public Matrix4x4 ViewProjection { get; internal set; }

    /// <summary>Size of what is drawn to, in its own pixels: these may be finer than the screen's.</summary>
    public int Width { get; internal set; }

    public int Height { get; internal set; }

    /// <summary>What is drawn to. Whoever draws elsewhere in between begins it again.</summary>
    internal Framebuffer Target { get; set; } = null!;

    internal PassUniforms Values { get; } = new();

    internal BlurPass Frost { get; } = new();

    /// <summary>Writes opacity as it is instead of blending with it.</summary>
    internal bool KeepsAlpha { get; set; }

    /// <summary>Draws a mesh now.</summary>
    public void Mesh(MeshShape mesh, in Matrix4x4 at, Material material) => Mesh(mesh, at, material, Detail.IsHigh);

    internal void Mesh(MeshShape mesh, in Matrix4x4 at, Material material, bool isHigh)
    {
        flats.Flush();
        SetBlend(material.Blend);
        var program = ProgramOf(material.Shader, isHigh);
        program.Use(Values, material);
        program.SetModel(at);
        mesh.Draw();
    }

    /// <summary>
    /// Adds a flat four-cornered shape, its corners in the world and in turn around it. Shapes of one material that
    /// follow each other are drawn at once.
    /// </summary>
    /// <param name="area">Left, top, width and height on the material's picture, for the corners lower left, lower right, upper right,
    /// upper left.</param>
    public void Quad(Material material, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 area, Color color) =>
        flats.Add(material, a, b, c, d, area, color.ToBytes());

    /// <summary>Finishes what is pending, so that the drawing library may be called directly: blending, without a depth test.</summary>
    public void BeginOwn()
    {
        flats.Flush();
        SetBlend(Blend.Normal);
        TestDepth(false);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    internal void Finish() => flats.Flush();

    internal ShaderProgram ProgramOf(Shader shader, bool isHigh)
    {
        if (!programs.TryGetValue((shader, isHigh), out var program)) programs[(shader, isHigh)] = program = new(shader, isHigh, Values);
        return program;
    }

    internal void SetBlend(Blend mode)
    {
        if (KeepsAlpha) mode = Blend.None;
        if (blend == mode) return;
        if (blend == Blend.None) Rlgl.EnableColorBlend();
        blend = mode;
        if (mode == Blend.None) Rlgl.DisableColorBlend();
        else Rlgl.SetBlendMode(mode == Blend.Add ? BlendMode.Additive : mode == Blend.Multiply ? BlendMode.Multiplied : BlendMode.Alpha);
    }

    internal void TestDepth(bool on)
    {
        if (testsDepth == on) return;
        flats.Flush();
        testsDepth = on;
        if (on) Rlgl.EnableDepthTest();
        else Rlgl.DisableDepthTest();
    }

    /// <summary>Takes up the state in which the library leaves things between two frames.</summary>
    internal void Reset()
    {
        testsDepth = false;
        blend = Blend.Normal;
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose() => Frost.Dispose();
}
