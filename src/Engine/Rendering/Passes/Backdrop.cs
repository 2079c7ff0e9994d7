using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Shaders that fill the whole target: the sky, and a finished picture.</summary>
sealed class Backdrop
{
    static readonly Shader sky = Shader.Add("Sky", "Sky.frag", "Full.vert"), picture = Shader.Add("Picture", "Picture.frag", "Full.vert");

    static readonly MeshShape whole = new([Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)], [0, 1, 2, 0, 2, 3]);

    public void DrawSky(DrawContext context, LightingPreset mood, bool upsideDown = false)
    {
        var values = context.Values;
        var camera = context.Camera;
        float horizon = camera.Lens == null ? .45f : .5f + (camera.Lens.Horizon - camera.Transform.Position.Y) / (2 * camera.Size);
        values.Set("skyHigh", mood.SkyHigh);
        values.Set("skyMiddle", mood.SkyMiddle);
        values.Set("skyLow", mood.SkyLow);
        if (upsideDown) values.Set("skyBand", 1 - horizon, 0);
        else values.Set("skyBand", horizon - .04f, 1);
        values.Set("sunSpot", new Vector3(mood.SunSpot, 9));
        values.Set("sunGlow", mood.SunGlow);
        values.Set("aspect", (float)context.Width / context.Height);
        context.ProgramOf(sky, true).Use(values, null);
        whole.Draw();
    }

    /// <summary>With the shader on, whatever texture is asked for.</summary>
    public void DrawPicture(DrawContext context, uint texture)
    {
        context.ProgramOf(picture, true).Use(context.Values, null);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        whole.Draw();
    }

    /// <summary>Draws the whole target with the shader that is on.</summary>
    public static void FillWhole() => whole.Draw();

    static MeshVertex Corner(float x, float y) => new(new(x, y, 0), new((x + 1) / 2, (y + 1) / 2), -Vector3.UnitZ, uint.MaxValue, default);
}
