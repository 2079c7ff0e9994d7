using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The world as the sun sees it: what lies behind in it is in shadow.</summary>
sealed class ShadowMap
{
    static readonly Shader depth = Shader.Add("Depth", "Depth.frag");

    DrawTarget? map;

    public void Draw(DrawList list, DrawContext context)
    {
        int size = Detail.Pick(2048, 1024);
        if (map?.Width != size)
        {
            map?.Dispose();
            map = new(size, size, hasColor: false);
        }
        var view = ViewOf(Surroundings.Current);
        var values = context.Values;
        values.Set("sunView", view);
        values.Set("viewProjection", view);
        values.Set("lens", default(Vector4));                    // the sun sees the world unbent
        map.Begin();
        Rlgl.ClearScreenBuffers();
        context.TestDepth(true);
        var program = context.ProgramOf(depth, false);
        program.Use(values, null);
        foreach (var thing in list.Items)
        {
            if (thing is not MeshRenderer { CastsShadow: true, Mesh: { } mesh }) continue;
            program.SetModel(thing.Transform.Drawn);
            mesh.Draw();
        }
        Rlgl.ActiveTextureSlot(ShaderProgram.ShadowUnit);
        Rlgl.EnableTexture(map.Depth);
        Rlgl.ActiveTextureSlot(0);
    }

    static Matrix4x4 ViewOf(Surroundings? scene)
    {
        var mirror = Matrix4x4.CreateScale(1, 1, -1);
        var sun = Vector3.Transform(Renderer.Mood.SunDirection, mirror);
        var center = Vector3.Transform(scene?.ShadowCenter ?? default, mirror);
        float size = scene?.ShadowSize ?? 26;
        return mirror * Matrix4x4.CreateLookAt(center + sun * 40, center, Vector3.UnitY) * Matrix4x4.CreateOrthographic(size, size, 10, 70);
    }
}
