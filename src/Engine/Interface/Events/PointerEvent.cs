namespace Engine.Interface;

/// <summary>
/// The data of a pointer event. One instance is reused per pointer, so don't keep it. Positions are screen pixels from the lower
/// left.
/// </summary>
public sealed class PointerEvent(int pointerId)
{
    public int PointerId => pointerId;

    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last event, in pixels.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>0 left or touch, 1 right, 2 middle.</summary>
    public int Button { get; internal set; }

    public Vector2 Scroll { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The topmost element under the pointer, or null.</summary>
    public RectTransform? Hit { get; internal set; }

    /// <summary>The world position at which the pointer hits that element, or hit the last one.</summary>
    public Vector3 WorldPosition { get; internal set; }

    /// <summary>The object that received the press, or null.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object being dragged, or null. A receiver may set it to hand the drag over or to cancel it.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>The pointer's position in a rectangle's local space; false if its ray misses the rectangle's plane.</summary>
    public bool TryGetLocal(RectTransform rect, out Vector2 point) => Picking.TryGetLocal(rect, Position, out point);
}
