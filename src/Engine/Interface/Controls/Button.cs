namespace Engine.Interface;

public class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (AcceptsInput) Click();
    }

    /// <summary>Does what a click does, for code that presses it.</summary>
    public void Click() => Clicked?.Invoke();
}
