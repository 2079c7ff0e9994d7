using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The sun's shadow map. Static casters are cached in a second map and redrawn only when they change.</summary>
sealed class ShadowMap : IDisposable
{
    static readonly Shader depth = Shader.Add("Depth", "Depth.frag");

    readonly StaticRenderables staticCasters = new();

    Framebuffer? map, staticMap;
    Matrix4x4 view;

    /// <summary>The depth texture of the static casters alone; 0 before the first draw.</summary>
    public uint StaticDepth => staticMap?.Depth ?? 0;

    public void Draw(DrawList list, DrawContext context)
    {
        int size = Detail.Pick(2048, 1024);
        if (map?.Width != size)
        {
            map?.Dispose();
            staticMap?.Dispose();
            map = new(size, size, hasColor: false);
            staticMap = new(size, size, hasColor: false);
            staticCasters.Invalidate();
        }
        var newView = ViewOf(SceneLighting.Current);
        if (newView != view) staticCasters.Invalidate();
        view = newView;
        var values = context.Uniforms;
        values.Set("sunView", view);
        values.Set("viewProjection", view);
        values.Set("lens", default(Vector4));                    // shadows are cast without the lens
        context.TestDepth(true);
        if (staticCasters.HaveChanged(list, onlyFirst: false))
        {
            staticMap!.Bind();
            Rlgl.ClearScreenBuffers();
            DrawCasters(list, context, isStatic: true);
        }
        staticMap!.CopyDepthTo(map);
        map.Bind();
        DrawCasters(list, context, isStatic: false);
        Bind();
    }

    /// <summary>Binds the shadow map for subsequent draws.</summary>
    /// <param name="onlyStatic">Whether to omit the shadows of moving objects.</param>
    public void Bind(bool onlyStatic = false)
    {
        Rlgl.ActiveTextureSlot(ShaderProgram.ShadowUnit);
        Rlgl.EnableTexture((onlyStatic ? staticMap : map)!.Depth);
        Rlgl.ActiveTextureSlot(0);
    }

    static void DrawCasters(DrawList list, DrawContext context, bool isStatic)
    {
        var program = context.ProgramOf(depth, false);
        program.Use(context.Uniforms, null);
        foreach (var renderer in list.Meshes)
        {
            if (!renderer.CastsShadow || renderer.IsStatic != isStatic || renderer.Mesh is not { } mesh) continue;
            program.SetModel(renderer.Transform.RenderMatrix);
            mesh.Draw();
        }
    }

    static Matrix4x4 ViewOf(SceneLighting? scene)
    {
        var mirror = Matrix4x4.CreateScale(1, 1, -1);
        var sun = Vector3.Transform(Renderer.Lighting.SunDirection, mirror);
        var center = Vector3.Transform(scene?.ShadowCenter ?? default, mirror);
        float size = scene?.ShadowSize ?? 26;
        return mirror * Matrix4x4.CreateLookAt(center + sun * 40, center, Vector3.UnitY) * Matrix4x4.CreateOrthographic(size, size, 10, 70);
    }

    public void Dispose()
    {
        map?.Dispose();
        staticMap?.Dispose();
    }
}
