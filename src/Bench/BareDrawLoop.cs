/*
 * Draws a complete frame into its own framebuffers and copies the result to the window. The
 * constructor reads the camera, the sun's view, the lens and the list of meshes once, so the scene
 * must stand and the renderer must have drawn it before an instance is made; objects that move or
 * appear later are not followed. Draw then runs the passes in a fixed order. They share the
 * uniforms, the culled face and the depth test, so each pass relies on the state in which the one
 * before it left them.
 */
using Engine.Rendering;
using Raylib_cs;
using Material = Engine.Rendering.Material;
using Shader = Engine.Rendering.Shader;

namespace Bench;

/// <summary>
/// The passes of a high-detail frame (shadows, reflection, sky, meshes, outlines, anti-aliasing) from a fixed list of draw calls,
/// with the uniforms that the renderer set last. It does no culling, sorting or caching.
/// </summary>
sealed class BareDrawLoop
{
    const int Width = 720, Height = 1280, ShadowMapSize = 2048, FrontFace = 0, BackFace = 1;

    static readonly Vector4 outlineColor = new(.17f, .14f, .19f, .3f);

    readonly Framebuffer shadowMap = new(ShadowMapSize, ShadowMapSize, hasColor: false);
    readonly Framebuffer reflection = new(Width / 2, Height / 2);
    readonly Framebuffer frame = new(Width, Height), frameCopy = new(Width, Height, hasDepth: false);
    readonly Matrix4x4 view = Camera.Main!.ViewProjection, sunView;
    readonly float unitsPerPixel = Camera.Main!.UnitsPerPixel();
    readonly Vector4 lens;
    readonly PassUniforms uniforms;
    readonly ShaderProgram depth, sky, antiAliasing;
    readonly DrawCall[] calls;

    public BareDrawLoop(DrawContext context)
    {
        uniforms = context.Uniforms;
        sunView = uniforms.Matrix(uniforms.IndexOf("sunView"));
        // Kept here because the shadow pass sets this uniform to zero, and Draw has to put the
        // value back for the visible passes.
        lens = uniforms.Vector(uniforms.IndexOf("lens"));
        depth = context.ProgramOf(Shader.Find("Depth")!, false);
        sky = context.ProgramOf(Shader.Find("Sky")!, true);
        antiAliasing = context.ProgramOf(Shader.Find("AntiAliasing")!, true);
        // Sorting by material within one sorting order keeps meshes of the same material next to
        // each other. The model matrices are copied here, so a call keeps the place that its
        // object has now.
        calls =
        [
            .. Renderable.Active.OfType<MeshRenderer>().OrderBy(item => item.SortingOrder).ThenBy(item => item.Material!.InstanceId)
                .Select(item => new DrawCall(item.Mesh!, item.Transform.RenderMatrix, item.Material!,
                    context.ProgramOf(item.Material!.Shader, true), context.ProgramOf(item.Material!.Shader, false), item.CastsShadow)),
        ];
    }

    public void Draw()
    {
        DrawShadows();
        SetView(view, lens);
        DrawReflection();
        BeginWithSky(frame);
        foreach (var call in calls) Draw(call, call.HighDetail);
        DrawOutlines();
        DrawAntiAliasing();
        frame.CopyToWindow();
    }

    void DrawShadows()
    {
        // The anti-aliasing of the frame before leaves the depth test off, and without the test
        // OpenGL would write no depths into the shadow map.
        Rlgl.EnableDepthTest();
        SetView(sunView, default);
        shadowMap.Bind();
        Rlgl.ClearScreenBuffers();
        depth.Use(uniforms, null);
        foreach (var call in calls)
        {
            if (!call.CastsShadow) continue;
            depth.SetModel(call.Model);
            call.Mesh.Draw();
        }
    }

    void DrawReflection()
    {
        BeginWithSky(reflection);
        // Set only after the sky is drawn, and back to 0 at the end, or the main pass would be
        // shaded as a reflection too.
        uniforms.Set("isReflection", 1);
        Rlgl.SetCullFace(FrontFace);
        foreach (var call in calls) Draw(call, call.LowDetail);
        Rlgl.SetCullFace(BackFace);
        uniforms.Set("isReflection", 0);
    }

    void DrawOutlines()
    {
        // With front faces culled, only the far side of each widened mesh is drawn. The depth test
        // hides it behind the mesh itself, so just a rim remains.
        Rlgl.SetCullFace(FrontFace);
        foreach (var call in calls)
        {
            if (call.Material.Outline <= 0) continue;
            call.HighDetail.Use(uniforms, null);
            call.HighDetail.SetOutline(call.Material.Outline * unitsPerPixel, outlineColor);
            Draw(call, call.HighDetail);
            // The main pass of the next frame uses this same program, so the width must return to
            // zero or the mesh itself would be drawn widened.
            call.HighDetail.SetOutline(0, default);
        }
        Rlgl.SetCullFace(BackFace);
    }

    void DrawAntiAliasing()
    {
        Rlgl.DisableDepthTest();
        // A framebuffer can't be reliably read while it is drawn into, so the shader reads this
        // copy and writes over the frame.
        frame.CopyColorTo(frameCopy);
        frame.Bind();
        antiAliasing.Use(uniforms, null);
        antiAliasing.SetTexture("source", frameCopy.Color);
        Backdrop.DrawFullScreenQuad();
    }

    void SetView(in Matrix4x4 viewProjection, Vector4 lensValues)
    {
        uniforms.Set("viewProjection", viewProjection);
        uniforms.Set("lens", lensValues);
    }

    void BeginWithSky(Framebuffer target)
    {
        target.Bind();
        Rlgl.ClearScreenBuffers();
        // While the depth test is off no depth is written either, so the sky leaves the cleared
        // depths as they are and can't hide a mesh that is drawn later.
        Rlgl.DisableDepthTest();
        sky.Use(uniforms, null);
        Backdrop.DrawFullScreenQuad();
        Rlgl.EnableDepthTest();
    }

    void Draw(in DrawCall call, ShaderProgram program)
    {
        program.Use(uniforms, call.Material);
        program.SetModel(call.Model);
        call.Mesh.Draw();
    }

    readonly record struct DrawCall(
        MeshShape Mesh, Matrix4x4 Model, Material Material, ShaderProgram HighDetail, ShaderProgram LowDetail, bool CastsShadow);
}
