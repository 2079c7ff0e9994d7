namespace Engine.Rendering;

/// <summary>
/// Post-process anti-aliasing, used when the target is not supersampled. A full-screen pass is too slow in software, so low
/// detail applies it once to the static layer cache, and each frame only around outlined objects.
/// </summary>
sealed class AntiAliasingPass : IDisposable
{
    /// <summary>A few pixels of padding: outlines extend beyond their meshes, and each pixel samples its neighbours.</summary>
    const float Margin = .01f;

    static readonly Shader shader = Shader.Add("AntiAliasing", "AntiAliasing.frag", "FullScreen.vert");

    Framebuffer? source;

    public void Draw(DrawContext context, Framebuffer target, ScreenArea area, bool isHigh)
    {
        if (!area.IsOnScreen) return;
        if (source?.Width != target.Width || source.Height != target.Height)
        {
            source?.Dispose();
            source = new(target.Width, target.Height, hasDepth: false);
        }
        context.Flush();
        area.Widened(Margin).BeginScissor(target);
        target.CopyColorTo(source);
        area.BeginScissor(target);
        target.Bind();
        context.TestDepth(false);
        context.SetBlend(Blend.None);
        var program = context.ProgramOf(shader, isHigh);
        program.Use(context.Uniforms, null);
        program.SetTexture("source", source.Color);
        Backdrop.DrawFullScreenQuad();
        ScreenArea.EndScissor();
    }

    /// <summary>The screen bounds of all outlined meshes that the camera sees.</summary>
    public static ScreenArea OutlinedArea(DrawList list, Camera camera)
    {
        var all = ScreenArea.None;
        foreach (var renderer in list.Meshes)
        {
            if (renderer.Material is not { Outline: > 0 } || renderer.Mesh is not { } mesh) continue;
            var bounds = ScreenArea.Of(mesh, renderer.Transform.RenderMatrix, camera);
            if (bounds.IsOnScreen) all = all.With(bounds);
        }
        return all.Widened(Margin);
    }

    public void Dispose() => source?.Dispose();
}
