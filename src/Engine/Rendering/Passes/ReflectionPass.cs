using Raylib_cs;

namespace Engine.Rendering;

/// <summary>The planar reflection of the water, rendered at half resolution and in low detail.</summary>
sealed class ReflectionPass : IDisposable
{
    Framebuffer? reflection;

    public void Draw(DrawList list, DrawContext context, Backdrop backdrop, Framebuffer target)
    {
        int width = Math.Max(target.Width / 2, 1), height = Math.Max(target.Height / 2, 1);
        if (reflection?.Width != width || reflection.Height != height)
        {
            reflection?.Dispose();
            reflection = new(width, height);
        }
        context.Width = width;
        context.Height = height;
        reflection.Bind();
        Rlgl.ClearScreenBuffers();
        context.TestDepth(false);
        context.SetBlend(Blend.None);
        backdrop.DrawSky(context, Renderer.Lighting, upsideDown: true);
        context.TestDepth(true);
        context.Uniforms.Set("isReflection", 1);
        Rlgl.SetCullFace(0);                        // mirroring reverses the winding order
        foreach (var renderer in list.Meshes)
            if (renderer.Mesh is { } mesh && renderer.Material is { } material)
                context.Mesh(mesh, renderer.Transform.RenderMatrix, material, isHigh: false);
        Rlgl.SetCullFace(1);
        context.Uniforms.Set("isReflection", 0);
        context.TestDepth(false);
        Rlgl.ActiveTextureSlot(ShaderProgram.ReflectionUnit);
        Rlgl.EnableTexture(reflection.Color);
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => reflection?.Dispose();
}
