namespace Engine.Rendering;

/// <summary>
/// The upright part of the window that the game is laid out for, in pixels, with 0, 0 at its lower left. It keeps a
/// portrait shape; in a window of any other shape it stands in the middle, and the world fills what is left around it.
/// </summary>
public static class Screen
{
    /// <summary>Width to height.</summary>
    public const float Narrowest = .46f, Widest = .75f;

    static readonly PerWorld<Size> size = new(() => new());

    public static int Width => size.Value.Width;
    public static int Height => size.Value.Height;

    public static int WindowWidth => size.Value.WindowWidth;
    public static int WindowHeight => size.Value.WindowHeight;

    /// <summary>How much of the window lies left of and below the screen; the same lies on the other side.</summary>
    public static Vector2 Margin => new((WindowWidth - Width) / 2f, (WindowHeight - Height) / 2f);

    public static float Aspect => (float)Width / Height;

    /// <summary>Pictures a second that the game asks for.</summary>
    public static int FrameRate
    {
        get => size.Value.FrameRate;
        set => size.Value.FrameRate = Math.Max(value, 1);
    }

    /// <summary>Called by the host, and by tests that need a certain size.</summary>
    public static void Resize(int windowWidth, int windowHeight) => size.Value.Set(Math.Max(windowWidth, 1), Math.Max(windowHeight, 1));

    sealed class Size
    {
        public int Width, Height, WindowWidth, WindowHeight, FrameRate = 60;

        public Size() => Set(720, 1280);

        public void Set(int width, int height)
        {
            WindowWidth = width;
            WindowHeight = height;
            Width = Math.Min(width, (int)MathF.Round(height * Widest));
            Height = Math.Min(height, (int)MathF.Round(width / Narrowest));
        }
    }
}
