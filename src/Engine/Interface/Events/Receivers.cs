namespace Engine.Interface;

// A component takes part in an event by its interface. Each event goes to the nearest receiver from the element under the
// pointer upwards; only entering and leaving are told to all of them. Inactive ones get nothing.

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>Goes to whoever got the press, wherever the pointer is by then.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Down and up on the same element, without a drag of something else in between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>A press that may become a drag.</summary>
public interface IPressBeforeDrag { void OnPressBeforeDrag(PointerEvent e); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

public interface IEndDrag { void OnEndDrag(PointerEvent e); }

public interface IScroll { void OnScroll(PointerEvent e); }

public interface ISelect { void OnSelect(PointerEvent e); }

public interface IDeselect { void OnDeselect(PointerEvent e); }
