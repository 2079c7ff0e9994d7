using Engine.Interface;

namespace Engine;

/// <summary>
/// The state of the mouse and touches, in pixels from the screen's lower left corner. The mouse is pointer 0. The window and
/// tests report input here; reports are queued and replayed in order at the start of the next frame, so that a click shorter than
/// a frame counts. What follows the end of a drag waits for one frame more.
/// </summary>
public static class Pointers
{
    static readonly PerWorld<PointerState> state = new(() => new());

    /// <summary>The first pointer.</summary>
    public static Pointer Primary => Get(0);

    public static IReadOnlyList<Pointer> All => state.Value.Pointers;

    /// <summary>Whether several pointers may be down at once; otherwise only pointer 0 counts.</summary>
    public static bool AllowsMultiTouch { get => state.Value.IsMultiTouch; set => state.Value.IsMultiTouch = value; }

    /// <summary>The number of pointers that are down.</summary>
    public static int HeldCount
    {
        get
        {
            int count = 0;
            foreach (var pointer in state.Value.Pointers) if (pointer.IsHeld) count++;
            return count;
        }
    }

    /// <summary>The mouse's secondary button went down in this frame. The interface never sees that button.</summary>
    public static bool IsSecondaryPressed => state.Value.SecondaryPressFrame == Time.Frame;

    /// <summary>The secondary button went down; like every report it counts in the next frame.</summary>
    public static void ReportSecondaryPress() => state.Value.SecondaryPressFrame = Time.Frame + 1;

    /// <summary>Hides this frame's presses and releases from all who ask later in it, and takes held pointers from the world.</summary>
    public static void ResetInput()
    {
        state.Value.SecondaryPressFrame = -1;
        foreach (var pointer in state.Value.Pointers) pointer.Reset();
    }

    public static Pointer Get(int id)
    {
        var all = state.Value.Pointers;
        foreach (var pointer in all) if (pointer.Id == id) return pointer;
        var added = new Pointer(id);
        all.Add(added);
        return added;
    }

    /// <summary>Reports a pointer's position and button state. It is a mouse unless it is called a touch.</summary>
    public static void Report(int id, Vector2 position, bool isDown, int button = 0, bool isTouch = false)
    {
        // Reports must be dispatched even in a scene without UI.
        EventSystem.Start();
        var (last, lastDown) = state.Value.LastOf(id);
        if (last == position && lastDown == isDown || id != 0 && !AllowsMultiTouch && !lastDown) return;
        state.Value.Reports.Enqueue(new(id, position, isDown, button, default, isTouch));
        state.Value.Last[id] = (position, isDown);
    }

    /// <summary>Reports scrolling by mouse wheel or trackpad, in steps.</summary>
    public static void ReportScroll(int id, Vector2 steps)
    {
        var (last, lastDown) = state.Value.LastOf(id);
        if (steps != default) state.Value.Reports.Enqueue(new(id, last, lastDown, 0, steps, IsTouch: false));
    }

    internal static bool TakeReport(out PointerReport report) => state.Value.Reports.TryDequeue(out report);

    sealed class PointerState
    {
        public bool IsMultiTouch = true;
        public int SecondaryPressFrame = -1;
        public readonly List<Pointer> Pointers = [];
        public readonly Queue<PointerReport> Reports = new();
        public readonly Dictionary<int, (Vector2, bool)> Last = [];

        public (Vector2 Position, bool IsDown) LastOf(int id) => Last.TryGetValue(id, out var last) ? last : (new(float.NaN), false);
    }
}

readonly record struct PointerReport(int Id, Vector2 Position, bool IsDown, int Button, Vector2 Scroll, bool IsTouch);
