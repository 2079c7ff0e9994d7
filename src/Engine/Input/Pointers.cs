using Engine.Interface;

namespace Engine;

/// <summary>
/// The fingers and the mouse, in pixels from the window's lower left corner. The mouse is pointer 0. Whatever moves a
/// pointer reports it here, tests too; what was reported since the last frame is played back at the start of the next one,
/// in order, so that a click shorter than a frame counts.
/// </summary>
public static class Pointers
{
    static readonly PerWorld<Board> board = new(() => new());

    /// <summary>The first pointer.</summary>
    public static Pointer Primary => Get(0);

    public static IReadOnlyList<Pointer> All => board.Value.Pointers;

    /// <summary>Off: only the first finger counts.</summary>
    public static bool AllowsMultiTouch { get => board.Value.AllowsMany; set => board.Value.AllowsMany = value; }

    /// <summary>How many are held down.</summary>
    public static int HeldCount
    {
        get
        {
            int count = 0;
            foreach (var pointer in board.Value.Pointers) if (pointer.IsHeld) count++;
            return count;
        }
    }

    /// <summary>The mouse's secondary button went down in this frame. The interface never sees that button.</summary>
    public static bool IsSecondaryPressed => board.Value.SecondaryPressFrame == Time.Frame;

    /// <summary>The secondary button went down; like every report it counts in the next frame.</summary>
    public static void ReportSecondaryPress() => board.Value.SecondaryPressFrame = Time.Frame + 1;

    /// <summary>Hides this frame's presses and releases from all who ask later in it, and takes held pointers from the world.</summary>
    public static void ResetInput()
    {
        board.Value.SecondaryPressFrame = -1;
        foreach (var pointer in board.Value.Pointers) pointer.Reset();
    }

    public static Pointer Get(int id)
    {
        var all = board.Value.Pointers;
        foreach (var pointer in all) if (pointer.Id == id) return pointer;
        var added = new Pointer(id);
        all.Add(added);
        return added;
    }

    /// <summary>Reports a pointer's position and button state. It is a mouse unless it is called a touch.</summary>
    public static void Report(int id, Vector2 position, bool isDown, int button = 0, bool isTouch = false)
    {
        // Also where there is nothing to press.
        EventSystem.Start();
        var (last, lastDown) = board.Value.LastOf(id);
        if (last == position && lastDown == isDown || id != 0 && !AllowsMultiTouch && !lastDown) return;
        board.Value.Reports.Enqueue(new(id, position, isDown, button, default, isTouch));
        board.Value.Last[id] = (position, isDown);
    }

    /// <summary>The wheel or two fingers on a pad, in steps.</summary>
    public static void ReportScroll(int id, Vector2 steps)
    {
        var (last, lastDown) = board.Value.LastOf(id);
        if (steps != default) board.Value.Reports.Enqueue(new(id, last, lastDown, 0, steps, IsTouch: false));
    }

    internal static bool TakeReport(out PointerReport report) => board.Value.Reports.TryDequeue(out report);

    sealed class Board
    {
        public bool AllowsMany = true;
        public int SecondaryPressFrame = -1;
        public readonly List<Pointer> Pointers = [];
        public readonly Queue<PointerReport> Reports = new();
        public readonly Dictionary<int, (Vector2, bool)> Last = [];

        public (Vector2 Position, bool IsDown) LastOf(int id) => Last.TryGetValue(id, out var last) ? last : (new(float.NaN), false);
    }
}

readonly record struct PointerReport(int Id, Vector2 Position, bool IsDown, int Button, Vector2 Scroll, bool IsTouch);

/// <summary>A pointer as this frame sees it.</summary>
public sealed class Pointer(int id)
{
    int pressedFrame = -1, releasedFrame = -1;

    public int Id => id;

    public Vector2 Position { get; private set; }

    public bool IsHeld { get; private set; }

    /// <summary>A finger, which covers what it points at; false for a mouse.</summary>
    public bool IsTouch { get; private set; }

    /// <summary>Went down in this frame; also when it is up again already.</summary>
    public bool IsPressed => pressedFrame == Time.Frame;

    public bool IsReleased => releasedFrame == Time.Frame;

    /// <summary>The interface has what this pointer is doing: the world must leave it alone.</summary>
    public bool IsTaken { get; internal set; }

    /// <summary>Held, and left to the world.</summary>
    public bool IsHeldOverWorld => IsHeld && !IsTaken;

    internal void Reset()
    {
        pressedFrame = -1;
        releasedFrame = -1;
        IsTaken |= IsHeld;
    }

    internal void Follow(in PointerReport report)
    {
        Position = report.Position;
        IsTouch = report.IsTouch;
        if (report.IsDown && !IsHeld) pressedFrame = Time.Frame;
        if (!report.IsDown && IsHeld) releasedFrame = Time.Frame;
        IsHeld = report.IsDown;
    }
}
