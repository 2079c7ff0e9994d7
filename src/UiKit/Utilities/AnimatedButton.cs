using Engine.Interface;

namespace Inkvale.Ui;

/// <summary>A button that shows nothing of its own when a pointer hovers over it or selects it.</summary>
public sealed class AnimatedButton : Button
{
    public override void OnPointerEnter(PointerEvent e) { }

    public override void OnPointerExit(PointerEvent e) { }

    public override void OnSelect(PointerEvent e) { }

    public override void OnDeselect(PointerEvent e) { }
}
