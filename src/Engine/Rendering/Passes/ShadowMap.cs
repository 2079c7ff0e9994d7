using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The world as the sun sees it: what lies behind in it is in shadow. Still things are drawn only when they change.</summary>
sealed class ShadowMap : IDisposable
{
    static readonly Shader depth = Shader.Add("Depth", "Depth.frag");

    readonly StaticRenderables still = new();

    Framebuffer? map, stillMap;
    Matrix4x4 view;

    /// <summary>The map with the still things only.</summary>
    public uint StillDepth => stillMap?.Depth ?? 0;

    public void Draw(DrawList list, DrawContext context)
    {
        int size = Detail.Pick(2048, 1024);
        if (map?.Width != size)
        {
            map?.Dispose();
            stillMap?.Dispose();
            map = new(size, size, hasColor: false);
            stillMap = new(size, size, hasColor: false);
            still.Forget();
        }
        var newView = ViewOf(SceneLighting.Current);
        if (newView != view) still.Forget();
        view = newView;
        var values = context.Values;
        values.Set("sunView", view);
        values.Set("viewProjection", view);
        values.Set("lens", default(Vector4));                    // the sun sees the world unbent
        context.TestDepth(true);
        if (still.HaveChanged(list, onlyFirst: false))
        {
            stillMap!.Begin();
            Rlgl.ClearScreenBuffers();
            DrawCasters(list, context, isStill: true);
        }
        stillMap!.CopyDepthTo(map);
        map.Begin();
        DrawCasters(list, context, isStill: false);
        Use();
    }

    /// <summary>Lets whatever is drawn from now on lie in these shadows.</summary>
    /// <param name="onlyStill">Leave out those of moving things.</param>
    public void Use(bool onlyStill = false)
    {
        Rlgl.ActiveTextureSlot(ShaderProgram.ShadowUnit);
        Rlgl.EnableTexture((onlyStill ? stillMap : map)!.Depth);
        Rlgl.ActiveTextureSlot(0);
    }

    static void DrawCasters(DrawList list, DrawContext context, bool isStill)
    {
        var program = context.ProgramOf(depth, false);
        program.Use(context.Values, null);
        foreach (var thing in list.Meshes)
        {
            if (!thing.CastsShadow || thing.IsStatic != isStill || thing.Mesh is not { } mesh) continue;
            program.SetModel(thing.Transform.RenderMatrix);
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
        stillMap?.Dispose();
    }
}
