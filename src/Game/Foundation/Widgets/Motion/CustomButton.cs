/*
 * Raises its own event before handing each press and release to the base button, so subscribers
 * run ahead of the base's response.
 */
using Engine.Interface;

/// <summary>A button with pointer-down and pointer-up events.</summary>
public class CustomButton : Button
{
    public event Action? PointerDown;
    public event Action? PointerUp;

    public override void OnPointerDown(PointerEvent e)
    {
        PointerDown?.Invoke();
        base.OnPointerDown(e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        PointerUp?.Invoke();
        base.OnPointerUp(e);
    }
}
