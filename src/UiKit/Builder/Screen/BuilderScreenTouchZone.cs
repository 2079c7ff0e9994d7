using Engine;
using Engine.Interface;

namespace Modules.UiKit.Builder;

/// <summary>Reports touches beside the screen's controls to the event hub. Each begin is followed by exactly one end.</summary>
public class BuilderScreenTouchZone : BuilderComponent
{
    /// <summary>The trigger of a full-screen area below all controls.</summary>
    [Authored] public EventTrigger touchZoneEventTrigger = null!;

    bool isTouching;

    public virtual void BeginTouch()
    {
        if (isTouching) return;
        isTouching = true;
        Events.BeginTouch();
    }

    public virtual void EndTouch()
    {
        if (!isTouching) return;
        isTouching = false;
        Events.EndTouch();
    }

    protected override void OnEnabled()
    {
        touchZoneEventTrigger.Add(EventKind.Down, TouchZone_OnPointerDown);
        touchZoneEventTrigger.Add(EventKind.Up, TouchZone_OnPointerUp);
    }

    protected override void OnDisabled()
    {
        touchZoneEventTrigger.Remove(EventKind.Down, TouchZone_OnPointerDown);
        touchZoneEventTrigger.Remove(EventKind.Up, TouchZone_OnPointerUp);
        EndTouch();
    }

    void TouchZone_OnPointerDown(PointerEvent e) => BeginTouch();

    void TouchZone_OnPointerUp(PointerEvent e) => EndTouch();
}
