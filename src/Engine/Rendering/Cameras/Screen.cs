namespace Engine.Rendering;

/// <summary>
/// The portrait region of the window that the game is laid out for, in pixels, with the origin at its lower left. In a window of
/// another aspect ratio it is centred, and the world fills the margins.
/// </summary>
public static class Screen
{
    /// <summary>The limits of the aspect ratio (width divided by height).</summary>
    public const float Narrowest = .46f, Widest = .75f;

    static readonly PerWorld<Size> size = new(() => new());

    public static int Width => size.Value.Width;
    public static int Height => size.Value.Height;

    public static int WindowWidth => size.Value.WindowWidth;
    public static int WindowHeight => size.Value.WindowHeight;

    /// <summary>The window's margin on each side of the screen, in pixels.</summary>
    public static Vector2 Margin => new((WindowWidth - Width) / 2f, (WindowHeight - Height) / 2f);

    public static float Aspect => (float)Width / Height;

    /// <summary>The pixels along the window's top edge that the game's controls avoid.</summary>
    public static int TopInset => size.Value.TopInset;

    /// <summary>The pixels along the window's bottom edge that the game's controls avoid.</summary>
    public static int BottomInset => size.Value.BottomInset;

    /// <summary>The part of the screen that no notch or system bar covers. In a desktop window that is all of it.</summary>
    public static Interface.Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>The target frame rate, in frames per second.</summary>
    public static int FrameRate
    {
        get => size.Value.FrameRate;
        set => size.Value.FrameRate = Math.Max(value, 1);
    }

    /// <summary>Called by the host, and by tests that need a certain size.</summary>
    public static void Resize(int windowWidth, int windowHeight) => size.Value.Set(Math.Max(windowWidth, 1), Math.Max(windowHeight, 1));

    /// <summary>
    /// Reserves fractions of the window's height for a banner. The screen shrinks to fit between them and stays centred.
    /// </summary>
    public static void SetInsets(float top, float bottom)
    {
        size.Value.TopFraction = top;
        size.Value.BottomFraction = bottom;
        Resize(WindowWidth, WindowHeight);
    }

    sealed class Size
    {
        public int Width, Height, WindowWidth, WindowHeight, TopInset, BottomInset, FrameRate = 60;
        public float TopFraction, BottomFraction;

        public Size() => Set(720, 1280);

        public void Set(int width, int height)
        {
            WindowWidth = width;
            WindowHeight = height;
            TopInset = (int)(height * TopFraction);
            BottomInset = (int)(height * BottomFraction);
            height -= 2 * Math.Max(TopInset, BottomInset);
            Width = Math.Min(width, (int)MathF.Round(height * Widest));
            Height = Math.Min(height, (int)MathF.Round(width / Narrowest));
        }
    }
}
