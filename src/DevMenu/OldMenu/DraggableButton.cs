using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace DevMenu;

/// <summary>Lets the button on its object be dragged about the screen. Releasing a drag is no click.</summary>
public sealed class DraggableButton : Component, IBeginDrag, IDrag, IEndDrag
{
    Button button = null!;
    Image? image;
    Color imageStartColor;

    public event Action? OnClick;

    public Image Image => image ??= GetComponent<Image>()!;

    public void ShowImage() => Image.Color = imageStartColor;

    /// <summary>The button stays where it is and can still be pressed.</summary>
    public void HideImage() => Image.Color = Color.Clear;

    public void OnBeginDrag(PointerEvent e) => button.Clicked -= Click;

    public void OnDrag(PointerEvent e)
    {
        // The pointer may leave the window; the button may not.
        var position = Vector2.Clamp(e.Position, Vector2.Zero, new(Screen.Width, Screen.Height));
        if (Picking.TryGetLocal((RectTransform)Transform.Parent!, position, out var local)) Transform.LocalPosition = new(local, 0);
    }

    public void OnEndDrag(PointerEvent e) => button.Clicked += Click;

    protected override void OnCreated()
    {
        imageStartColor = Image.Color;
        button = GetComponent<Button>()!;
        button.Clicked += Click;
    }

    void Click() => OnClick?.Invoke();
}
