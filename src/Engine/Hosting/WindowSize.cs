namespace Engine.Hosting;

/// <summary>The window's size in the units of the mouse (points on macOS, pixels elsewhere), and in pixels.</summary>
public readonly record struct WindowSize(Vector2 Units, Vector2 Pixels)
{
    /// <summary>Windows gives a minimised window no size.</summary>
    public bool IsEmpty => Units.X < 1 || Units.Y < 1;

    public Vector2 ToPixels(Vector2 mouse) => mouse * Pixels / Units;
}
