using Raylib_cs;

namespace Engine.Rendering;

/// <summary>
/// The rendering state of one camera: methods to draw meshes and batched quads, and the matrices for renderables that use their
/// own shader and batch (these call <see cref="BeginCustomDraw"/> first).
/// </summary>
public sealed class DrawContext : IDisposable
{
    readonly Dictionary<(Shader, bool), ShaderProgram> programs = [];
    readonly QuadBatch quads;

    bool testsDepth;
    Blend blend;

    internal DrawContext() => quads = new(this);

    public Camera Camera { get; internal set; } = null!;

    /// <summary>The matrix from world space to clip space, for row vectors.</summary>
    public Matrix4x4 ViewProjection { get; internal set; }

    /// <summary>The size of the render target in its own pixels, which may be supersampled.</summary>
    public int Width { get; internal set; }

    public int Height { get; internal set; }

    /// <summary>The render target. Code that binds another one must bind this again.</summary>
    internal Framebuffer Target { get; set; } = null!;

    internal PassUniforms Uniforms { get; } = new();

    internal BlurPass Blur { get; } = new();

    /// <summary>Whether blending is forced off, so that alpha is written unchanged.</summary>
    internal bool KeepsAlpha { get; set; }

    /// <summary>Draws a mesh immediately.</summary>
    public void Mesh(MeshShape mesh, in Matrix4x4 at, Material material) => Mesh(mesh, at, material, Detail.IsHigh);

    internal void Mesh(MeshShape mesh, in Matrix4x4 at, Material material, bool isHigh)
    {
        quads.Flush();
        SetBlend(material.Blend);
        var program = ProgramOf(material.Shader, isHigh);
        program.Use(Uniforms, material);
        program.SetModel(at);
        mesh.Draw();
    }

    /// <summary>Adds a quad with vertices in world space, in order around it. Consecutive quads of one material are batched.</summary>
    /// <param name="area">
    /// The UV rectangle (left, top, width, height), mapped to the vertices lower left, lower right, upper right, upper left.
    /// </param>
    public void Quad(Material material, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 area, Color color) =>
        quads.Add(material, a, b, c, d, area, color.ToBytes());

    /// <summary>
    /// Flushes the batch and sets alpha blending without depth test, so that the graphics library may be called directly.
    /// </summary>
    public void BeginCustomDraw()
    {
        quads.Flush();
        SetBlend(Blend.Normal);
        TestDepth(false);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    internal void Flush() => quads.Flush();

    internal ShaderProgram ProgramOf(Shader shader, bool isHigh)
    {
        if (!programs.TryGetValue((shader, isHigh), out var program)) programs[(shader, isHigh)] = program = new(shader, isHigh, Uniforms);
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
        quads.Flush();
        testsDepth = on;
        if (on) Rlgl.EnableDepthTest();
        else Rlgl.DisableDepthTest();
    }

    /// <summary>Restores the state that a draw call may have left changed when it threw.</summary>
    internal void Recover()
    {
        quads.Discard();
        Rlgl.DisableScissorTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        blend = Blend.Normal;
        Target?.Bind();
    }

    /// <summary>Resets the tracked state to the one that the library has between two frames.</summary>
    internal void Reset()
    {
        testsDepth = false;
        blend = Blend.Normal;
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose() => Blur.Dispose();
}
