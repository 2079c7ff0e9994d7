namespace Engine.Rendering;

/// <summary>Blurs what was drawn so far, as behind frosted glass.</summary>
sealed class BlurPass : IDisposable
{
    /// <summary>A blurred picture needs few pixels.</summary>
    const int Coarseness = 4;

    static readonly Shader shader = Shader.Add("Frost", "Frost.frag", "Full.vert");

    Framebuffer? across, down;

    /// <param name="context">Whose target to blur.</param>
    /// <param name="strength">How much of the clear picture gives way: all of it at 1.</param>
    public void Draw(DrawContext context, float strength)
    {
        var seen = context.Target;
        int width = Math.Max(seen.Width / Coarseness, 1);
        int height = Math.Max(seen.Height / Coarseness, 1);
        if (across?.Width != width || across.Height != height)
        {
            across?.Dispose();
            down?.Dispose();
            across = new(width, height, hasDepth: false);
            down = new(width, height, hasDepth: false);
        }
        // As soft in a window of any size.
        const float step = .0042f;
        context.BeginOwn();
        context.SetBlend(Blend.None);
        Smear(context, seen.Color, across, step * height / width, 0, 1);
        Smear(context, across.Color, down!, 0, step, 1);
        context.SetBlend(Blend.Normal);
        Smear(context, down!.Color, seen, 0, 0, strength);
        context.BeginOwn();
    }

    static void Smear(DrawContext context, uint picture, Framebuffer target, float x, float y, float strength)
    {
        target.Begin();
        context.Values.Set("smear", x, y);
        context.Values.Set("frost", strength);
        var program = context.ProgramOf(shader, true);
        program.Use(context.Values, null);
        program.SetTexture("clear", picture);
        Backdrop.FillWhole();
    }

    public void Dispose()
    {
        across?.Dispose();
        down?.Dispose();
    }
}
