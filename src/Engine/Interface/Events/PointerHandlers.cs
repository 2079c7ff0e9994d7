namespace Engine.Interface;

// A component receives an event by implementing its interface. Events bubble from the element under the pointer to the nearest
// receiver; only enter and exit go to all ancestors. Inactive components receive nothing.

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>Release handler, called on the object that received the press, wherever the pointer is by then.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Click handler: press and release on the same element, without another object being dragged in between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>Handler for a press on a draggable object, before any drag has begun.</summary>
public interface IPressBeforeDrag { void OnPressBeforeDrag(PointerEvent e); }

public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

public interface IEndDrag { void OnEndDrag(PointerEvent e); }

public interface IScroll { void OnScroll(PointerEvent e); }

public interface ISelect { void OnSelect(PointerEvent e); }

public interface IDeselect { void OnDeselect(PointerEvent e); }
