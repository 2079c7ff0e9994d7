namespace Engine.Interface;

public enum ControlState { Normal, Hovered, Pressed, Disabled }

/// <summary>
/// Base class of buttons, toggles, sliders and input fields. It tracks hover, press and selection, and can be disabled directly
/// or by a parent group. It has no visuals; those follow <see cref="State"/>.
/// </summary>
public abstract class Control : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    [Authored] bool interactable = true;

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The control's own enabled flag; <see cref="AcceptsInput"/> also considers parent groups.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (!value) IsPressed = false;
        }
    }

    public bool AcceptsInput => interactable && IsActive && CanvasGroup.Allows(Transform);

    public bool IsPressed { get; private set; }

    public bool IsHovered { get; private set; }

    public bool IsSelected { get; private set; }

    public ControlState State => !interactable || !CanvasGroup.Allows(Transform) ? ControlState.Disabled
        : IsPressed ? ControlState.Pressed : IsHovered ? ControlState.Hovered : ControlState.Normal;

    /// <summary>Raised on a press while the control accepts input.</summary>
    public event Action? Pressed;

    /// <summary>Raised on a press while the control is disabled.</summary>
    public event Action? Refused;

    public virtual void OnPointerEnter(PointerEvent e) => IsHovered = true;

    public virtual void OnPointerExit(PointerEvent e) => IsHovered = false;

    public virtual void OnPointerDown(PointerEvent e)
    {
        IsPressed = AcceptsInput;
        (IsPressed ? Pressed : Refused)?.Invoke();
    }

    public virtual void OnPointerUp(PointerEvent e) => IsPressed = false;

    public virtual void OnSelect(PointerEvent e) => IsSelected = true;

    public virtual void OnDeselect(PointerEvent e) => IsSelected = false;

    protected internal override void OnDisabled()
    {
        if (IsSelected && EventSystem.Selected == SceneObject) EventSystem.Select(null);
        IsPressed = false;
        IsHovered = false;
        IsSelected = false;
    }
}
