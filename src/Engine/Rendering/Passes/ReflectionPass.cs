using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The world upside down, as the water shows it. It is half as fine and has hard shadows.</summary>
sealed class ReflectionPass : IDisposable
{
    Framebuffer? picture;

    public void Draw(DrawList list, DrawContext context, Backdrop backdrop, Framebuffer target)
    {
        int width = Math.Max(target.Width / 2, 1), height = Math.Max(target.Height / 2, 1);
        if (picture?.Width != width || picture.Height != height)
        {
            picture?.Dispose();
            picture = new(width, height);
        }
        context.Width = width;
        context.Height = height;
        picture.Begin();
        Rlgl.ClearScreenBuffers();
        context.TestDepth(false);
        context.SetBlend(Blend.None);
        backdrop.DrawSky(context, Renderer.Lighting, upsideDown: true);
        context.TestDepth(true);
        context.Values.Set("mirrored", 1);
        Rlgl.SetCullFace(0);                        // a mirrored world turns its triangles round
        foreach (var thing in list.Meshes)
            if (thing.Mesh is { } mesh && thing.Material is { } material)
                context.Mesh(mesh, thing.Transform.RenderMatrix, material, isHigh: false);
        Rlgl.SetCullFace(1);
        context.Values.Set("mirrored", 0);
        context.TestDepth(false);
        Rlgl.ActiveTextureSlot(ShaderProgram.MirrorUnit);
        Rlgl.EnableTexture(picture.Color);
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => picture?.Dispose();
}
