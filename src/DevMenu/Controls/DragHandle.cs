using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

/// <summary>Reports the drags that begin on its graphic.</summary>
public sealed class DragHandle : Component, IDrag
{
    public event Action<PointerEvent>? Dragged;

    public void OnDrag(PointerEvent e) => Dragged?.Invoke(e);
}
