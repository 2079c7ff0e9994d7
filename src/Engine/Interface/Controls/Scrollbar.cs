/*
 * Turns pointer positions into a scroll value, and the value into the handle's anchors. The handle
 * covers the fraction size of the track, so value moves its start only over the remaining 1 -
 * size. Value raises Changed, whereas Set takes both numbers silently.
 */
namespace Engine.Interface;

/// <summary>A scrollbar, which shows and moves the visible range of longer content.</summary>
public sealed class Scrollbar : Control, IPressBeforeDrag, IDrag
{
    [Authored] float value, size = .2f;

    [Authored] public bool IsVertical { get; set; }

    [Authored] public RectTransform? Handle { get; set; }

    public event Action<float>? Changed;

    /// <summary>The position, from 0 (left or bottom) to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            float next = Math.Clamp(value, 0, 1);
            if (next == this.value) return;
            this.value = next;
            Show();
            Changed?.Invoke(next);
        }
    }

    internal void Set(float newValue, float newSize)
    {
        newValue = Math.Clamp(newValue, 0, 1);
        newSize = Math.Clamp(newSize, 0, 1);
        if (value == newValue && size == newSize) return;
        value = newValue;
        size = newSize;
        Show();
    }

    public void OnPressBeforeDrag(PointerEvent e) => Follow(e);

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnEnabled() => Show();

    void Follow(PointerEvent e)
    {
        // A handle of full size has no room to move, and 1 - size would be a zero divisor below.
        if (!AcceptsInput || size >= 1 || !e.TryGetLocal(Rect, out var point)) return;
        int axis = IsVertical ? 1 : 0;
        float fraction = (point[axis] - Rect.Rect.Min[axis]) / Rect.Size[axis];
        // Centers the handle on the pointer, the inverse of Show: with size .2, a pointer at .5
        // gives (.5 - .1) / .8 = .5. Near the ends the result leaves 0 to 1, and the setter clamps
        // it.
        Value = (fraction - size / 2) / (1 - size);
    }

    void Show()
    {
        if (Handle == null) return;
        float from = value * (1 - size), to = from + size;
        Handle.Anchor(IsVertical ? new(0, from) : new(from, 0), IsVertical ? new(1, to) : new(to, 1));
    }
}
