using Engine;
using Engine.Interface;

/// <summary>Hands the touches on its object to the game's touch manager, where there is one.</summary>
public class TouchesHandler : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag
{
    static ITouchManager? TouchManager => CachedServices.TouchManager;

    public virtual void OnPointerDown(PointerEvent e) => TouchManager?.TouchBegan(e.PointerId, e.Position);

    public virtual void OnPointerUp(PointerEvent e) => TouchManager?.TouchEnded(e.PointerId);

    public virtual void OnDrag(PointerEvent e) => TouchManager?.TouchMoved(e.PointerId, e.Position);

    public virtual void OnBeginDrag(PointerEvent e) { }

    /// <summary>Lets the interface take touches only while those on the game are locked.</summary>
    public void ApplicationLauncher_OnApplicationStarted()
    {
        if (TouchManager is not { } touches) return;
        touches.OnTouchesLocked += TouchManager_OnTouchesLocked;
        touches.OnTouchesUnlocked += TouchManager_OnTouchesUnlocked;
    }

    public void ApplicationLauncher_OnApplicationUnload()
    {
        if (TouchManager is not { } touches) return;
        touches.OnTouchesLocked -= TouchManager_OnTouchesLocked;
        touches.OnTouchesUnlocked -= TouchManager_OnTouchesUnlocked;
    }

    static void ActivateEventSystem(bool isActive) => EventSystem.Enabled = isActive;

    static void TouchManager_OnTouchesLocked() => ActivateEventSystem(true);

    static void TouchManager_OnTouchesUnlocked() => ActivateEventSystem(false);
}
