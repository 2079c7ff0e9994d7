using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Full-screen passes: the sky, and the blit of a finished frame.</summary>
sealed class Backdrop
{
    static readonly Shader sky = Shader.Add("Sky", "Sky.frag", "FullScreen.vert"),
        blit = Shader.Add("Blit", "Blit.frag", "FullScreen.vert");

    static readonly MeshShape fullScreenQuad = new([Vertex(-1, -1), Vertex(1, -1), Vertex(1, 1), Vertex(-1, 1)], [0, 1, 2, 0, 2, 3]);

    public void DrawSky(DrawContext context, LightingPreset lighting, bool upsideDown = false)
    {
        var values = context.Uniforms;
        var camera = context.Camera;
        float horizon = camera.Lens == null ? .45f : .5f + (camera.Lens.Horizon - camera.Transform.Position.Y) / (2 * camera.Size);
        values.Set("skyHigh", lighting.SkyHigh);
        values.Set("skyMiddle", lighting.SkyMiddle);
        values.Set("skyLow", lighting.SkyLow);
        if (upsideDown) values.Set("skyBand", 1 - horizon, 0);
        else values.Set("skyBand", horizon - .04f, 1);
        values.Set("sunSpot", new Vector3(lighting.SunSpot, 9));
        values.Set("sunGlow", lighting.SunGlow);
        values.Set("aspect", (float)context.Width / context.Height);
        context.ProgramOf(sky, true).Use(values, null);
        fullScreenQuad.Draw();
    }

    /// <summary>Draws a texture over the whole target.</summary>
    public void Blit(DrawContext context, uint texture)
    {
        context.ProgramOf(blit, true).Use(context.Uniforms, null);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        fullScreenQuad.Draw();
    }

    /// <summary>Draws a full-screen quad with the bound shader.</summary>
    public static void DrawFullScreenQuad() => fullScreenQuad.Draw();

    static MeshVertex Vertex(float x, float y) => new(new(x, y, 0), new((x + 1) / 2, (y + 1) / 2), -Vector3.UnitZ, uint.MaxValue, default);
}
