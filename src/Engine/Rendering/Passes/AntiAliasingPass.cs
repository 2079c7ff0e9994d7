namespace Engine.Rendering;

/// <summary>
/// Post-process anti-aliasing, used when the target is not supersampled. A full-screen pass is too slow in software, so low
/// detail applies it once to the static layer cache, and each frame only around outlined objects; so does the UI with its models.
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

    /// <summary>The screen bounds of the outlined meshes in a range of the camera's items.</summary>
    public static ScreenArea OutlinedArea(List<Renderable> items, int from, int to, Camera camera)
    {
        var all = ScreenArea.None;
        for (int i = from; i < to; i++)
        {
            if (items[i] is not MeshRenderer { Material.Outline: > 0, Mesh: { } mesh } renderer) continue;
            var bounds = ScreenArea.Of(mesh, renderer.Transform.RenderMatrix, camera);
            if (bounds.IsOnScreen) all = all.With(bounds);
        }
        return all.Widened(Margin);
    }

    public void Dispose() => source?.Dispose();
}
