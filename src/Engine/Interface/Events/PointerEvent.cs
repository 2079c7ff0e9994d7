namespace Engine.Interface;

/// <summary>
/// What a receiver learns about a pointer. One record serves a pointer all its life, so read it and don't keep it.
/// Places are pixels of the screen from the lower left.
/// </summary>
public sealed class PointerEvent(int pointerId)
{
    public int PointerId => pointerId;

    public Vector2 Position { get; internal set; }

    /// <summary>Way since the last event.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>0 left or touch, 1 right, 2 middle.</summary>
    public int Button { get; internal set; }

    public Vector2 Scroll { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The topmost element under the pointer.</summary>
    public RectTransform? Hit { get; internal set; }

    /// <summary>The place in the world where the pointer meets that element, or met the last one.</summary>
    public Vector3 WorldPosition { get; internal set; }

    /// <summary>Who took the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>Who is being dragged. A receiver may hand the rest of the drag to another object, or to nobody.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>The pointer in a rectangle's own space; false where its line of sight misses the rectangle's plane.</summary>
    public bool TryGetLocal(RectTransform rect, out Vector2 point) => Picking.TryGetLocal(rect, Position, out point);
}
