namespace Engine.Rendering;

/// <summary>A separable blur of what was rendered so far, for a frosted glass effect.</summary>
sealed class BlurPass : IDisposable
{
    /// <summary>The blur runs at reduced resolution.</summary>
    const int Downsampling = 4;

    static readonly Shader shader = Shader.Add("Blur", "Blur.frag", "FullScreen.vert");

    Framebuffer? horizontal, vertical;

    /// <param name="context">The context whose target is blurred.</param>
    /// <param name="strength">The blend factor of the blurred image, from 0 to 1.</param>
    public void Draw(DrawContext context, float strength)
    {
        var source = context.Target;
        int width = Math.Max(source.Width / Downsampling, 1);
        int height = Math.Max(source.Height / Downsampling, 1);
        if (horizontal?.Width != width || horizontal.Height != height)
        {
            horizontal?.Dispose();
            vertical?.Dispose();
            horizontal = new(width, height, hasDepth: false);
            vertical = new(width, height, hasDepth: false);
        }
        // A step relative to the target's size, so that the blur is independent of resolution.
        const float step = .0042f;
        context.BeginCustomDraw();
        context.SetBlend(Blend.None);
        Blur(context, source.Color, horizontal, step * height / width, 0, 1);
        Blur(context, horizontal.Color, vertical!, 0, step, 1);
        context.SetBlend(Blend.Normal);
        Blur(context, vertical!.Color, source, 0, 0, strength);
        context.BeginCustomDraw();
    }

    static void Blur(DrawContext context, uint texture, Framebuffer target, float x, float y, float strength)
    {
        target.Bind();
        context.Uniforms.Set("blurStep", x, y);
        context.Uniforms.Set("blurStrength", strength);
        var program = context.ProgramOf(shader, true);
        program.Use(context.Uniforms, null);
        program.SetTexture("source", texture);
        Backdrop.DrawFullScreenQuad();
    }

    public void Dispose()
    {
        horizontal?.Dispose();
        vertical?.Dispose();
    }
}
