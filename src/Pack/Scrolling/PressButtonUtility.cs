using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

public static class EventSystemController
{
    /// <summary>A new pointer event, for events that code sends by itself.</summary>
    public static PointerEvent CurrentPointerEventData => EventSystem.MakeEvent();

    /// <summary>Selects an object, or nothing for null. False if there is no world, and so no event system.</summary>
    public static bool SetSelectedObject(SceneObject? obj, PointerEvent pointerEventData)
    {
        if (!World.Exists) return false;
        EventSystem.Select(obj, pointerEventData);
        return true;
    }
}

/// <summary>Ends the press of a button whose list has taken over the pointer. Only the selected button reacts.</summary>
public static class PressButtonUtility
{
    /// <summary>Returns the button to its normal state, without a click.</summary>
    public static void ImmitateButtonUp(Button target, PointerEvent pointerEventData)
    {
        if (EventSystem.Selected != target.SceneObject) return;
        EventSystemController.SetSelectedObject(null, pointerEventData);
        target.OnPointerExit(pointerEventData);
        target.OnPointerUp(pointerEventData);
        target.OnDeselect(pointerEventData);
    }

    /// <summary>Clicks the button, if it is interactable, and releases it.</summary>
    public static void ImmitateButtonClick(Button target, PointerEvent pointerEventData)
    {
        if (EventSystem.Selected != target.SceneObject) return;
        target.OnPointerClick(pointerEventData);
        ImmitateButtonUp(target, pointerEventData);
        EventSystemController.SetSelectedObject(null, pointerEventData);
    }
}
