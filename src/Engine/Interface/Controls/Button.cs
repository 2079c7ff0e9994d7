namespace Engine.Interface;

public class Button : Control, IPointerClick
{
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (AcceptsInput) Click();
    }

    /// <summary>Raises <see cref="Clicked"/> from code, even if the button is not interactable.</summary>
    public void Click() => Clicked?.Invoke();
}
