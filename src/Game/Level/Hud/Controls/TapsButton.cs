using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>
/// Full-screen gesture detector, below all other controls, for taps, clicks, double taps and drags. Points are screen pixels.
/// </summary>
public sealed class TapsButton : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag
{
    readonly List<Vector2> currentTaps = [];

    /// <summary>Touches that make a multi-tap.</summary>
    [Authored] public int taps = 2;

    /// <summary>A fraction of the screen's width; touches up to twice as far apart belong together.</summary>
    [Authored] public float maxTapsRadius = .06f;

    /// <summary>The time from the first touch of a sequence to its last, in real seconds. A click must end within it.</summary>
    [Authored] public float timeToDetect = .3f;

    double startTime;

    /// <summary>Raised at the last release of a multi-tap, with the point of its first touch.</summary>
    public event Action<Vector2>? OnTapsCompleteEvent;

    /// <summary>Raised at a release near the touch. The first touch of a multi-tap is a click as well.</summary>
    public event Action<Vector2>? OnClick;

    /// <summary>Raised when a drag starts, with the point of the press.</summary>
    public event Action<Vector2>? OnBeginDragEvent;

    /// <summary>Raised at every press.</summary>
    public event Action<Vector2>? OnTap;

    public void OnPointerDown(PointerEvent e)
    {
        OnTap?.Invoke(e.Position);
        // A touch elsewhere begins anew, or the second of two quick clicks on different planks would be lost. So does one after a
        // multi-tap whose last release never came, such as when a popup took it.
        if (currentTaps.Count >= taps || currentTaps.Count > 0 && !IsClose(currentTaps[0], e.Position)) currentTaps.Clear();
        if (currentTaps.Count == 0) startTime = Time.Real;
        currentTaps.Add(e.Position);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (currentTaps.Count == 1 && IsClose(currentTaps[0], e.Position)) OnClick?.Invoke(e.Position);
        if (currentTaps.Count < taps) return;
        var first = currentTaps[0];
        currentTaps.Clear();
        OnTapsCompleteEvent?.Invoke(first);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // A drag soon after a tap is no multi-tap.
        if (currentTaps.Count >= taps) currentTaps.Clear();
        OnBeginDragEvent?.Invoke(e.PressPosition);
    }

    public void OnDrag(PointerEvent e) { }

    protected override void OnFrame()
    {
        // The last touch may be held for as long as the player likes.
        if (currentTaps.Count < taps && Time.Real - startTime > timeToDetect) currentTaps.Clear();
    }

    bool IsClose(Vector2 a, Vector2 b) => Vector2.Distance(a, b) * .5f <= maxTapsRadius * Engine.Rendering.Screen.Width;
}
