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

    /// <summary>Pixels along the window's upper edge that the game's controls keep out of.</summary>
    public static int TopInset => size.Value.TopInset;

    /// <summary>The same along its lower edge.</summary>
    public static int BottomInset => size.Value.BottomInset;

    /// <summary>The part of the screen that no notch or system bar covers. In a desktop window that is all of it.</summary>
    public static Interface.Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>Pictures a second that the game asks for.</summary>
    public static int FrameRate
    {
        get => size.Value.FrameRate;
        set => size.Value.FrameRate = Math.Max(value, 1);
    }

    /// <summary>Called by the host, and by tests that need a certain size.</summary>
    public static void Resize(int windowWidth, int windowHeight) => size.Value.Set(Math.Max(windowWidth, 1), Math.Max(windowHeight, 1));

    /// <summary>Reserves shares of the window's height, for a banner. The screen shrinks to fit between, and stays centred.</summary>
    public static void SetInsets(float top, float bottom)
    {
        size.Value.TopShare = top;
        size.Value.BottomShare = bottom;
        Resize(WindowWidth, WindowHeight);
    }

    sealed class Size
    {
        public int Width, Height, WindowWidth, WindowHeight, TopInset, BottomInset, FrameRate = 60;
        public float TopShare, BottomShare;

        public Size() => Set(720, 1280);

        public void Set(int width, int height)
        {
            WindowWidth = width;
            WindowHeight = height;
            TopInset = (int)(height * TopShare);
            BottomInset = (int)(height * BottomShare);
            height -= 2 * Math.Max(TopInset, BottomInset);
            Width = Math.Min(width, (int)MathF.Round(height * Widest));
            Height = Math.Min(height, (int)MathF.Round(width / Narrowest));
        }
    }
}
