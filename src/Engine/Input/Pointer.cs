namespace Engine;

/// <summary>The state of one pointer in the current frame.</summary>
public sealed class Pointer(int id)
{
    int pressedFrame = -1, releasedFrame = -1;

    public int Id => id;

    public Vector2 Position { get; private set; }

    public bool IsHeld { get; private set; }

    /// <summary>Whether this is a finger, which hides what it points at, rather than a mouse.</summary>
    public bool IsTouch { get; private set; }

    /// <summary>Whether it went down in this frame, even if it is already up again.</summary>
    public bool IsPressed => pressedFrame == Time.Frame;

    public bool IsReleased => releasedFrame == Time.Frame;

    /// <summary>Whether the UI has captured this pointer, so that the world must ignore it.</summary>
    public bool IsCaptured { get; internal set; }

    internal void Reset()
    {
        pressedFrame = -1;
        releasedFrame = -1;
        IsCaptured |= IsHeld;
    }

    internal void Apply(in PointerReport report)
    {
        Position = report.Position;
        IsTouch = report.IsTouch;
        if (report.IsDown && !IsHeld) pressedFrame = Time.Frame;
        if (!report.IsDown && IsHeld) releasedFrame = Time.Frame;
        IsHeld = report.IsDown;
    }
}
