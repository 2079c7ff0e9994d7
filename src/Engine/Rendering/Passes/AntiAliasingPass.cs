namespace Engine.Rendering;

/// <summary>
/// Smooths the edges of what was drawn so far, where the picture is not drawn finer than the window. A whole picture costs too much
/// without a graphics card, so low detail does that once for the stored one, and each frame only around the inked things.
/// </summary>
sealed class AntiAliasingPass : IDisposable
{
    /// <summary>A few pixels: the ink lies outside the meshes, and each pixel looks at its neighbours.</summary>
    const float Margin = .01f;

    static readonly Shader shader = Shader.Add("Smooth", "Smooth.frag", "Full.vert");

    Framebuffer? rough;

    public void Draw(DrawContext context, Framebuffer target, ScreenArea area, bool isHigh)
    {
        if (!area.IsSeen) return;
        if (rough?.Width != target.Width || rough.Height != target.Height)
        {
            rough?.Dispose();
            rough = new(target.Width, target.Height, hasDepth: false);
        }
        context.Finish();
        area.Widened(Margin).Confine(target);
        target.CopyColorTo(rough);
        area.Confine(target);
        target.Begin();
        context.TestDepth(false);
        context.SetBlend(Blend.None);
        var program = context.ProgramOf(shader, isHigh);
        program.Use(context.Values, null);
        program.SetTexture("rough", rough.Color);
        Backdrop.FillWhole();
        ScreenArea.Release();
    }

    /// <summary>Around all inked things that the camera sees.</summary>
    public static ScreenArea InkedArea(DrawList list, Camera camera)
    {
        var all = ScreenArea.None;
        foreach (var thing in list.Meshes)
        {
            if (thing.Material is not { Outline: > 0 } || thing.Mesh is not { } mesh) continue;
            var one = ScreenArea.Of(mesh, thing.Transform.RenderMatrix, camera);
            if (one.IsSeen) all = all.With(one);
        }
        return all.Widened(Margin);
    }

    public void Dispose() => rough?.Dispose();
}
