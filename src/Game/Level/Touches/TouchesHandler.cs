using Engine;
using Engine.Interface;

/// <summary>
/// Forwarder of the pointer events on its object to the <see cref="ITouchManager"/>. Without that service it does nothing.
/// </summary>
public class TouchesHandler : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag
{
    static ITouchManager? TouchManager => CachedServices.TouchManager;

    public virtual void OnPointerDown(PointerEvent e) => TouchManager?.TouchBegan(e.PointerId, e.Position);

    public virtual void OnPointerUp(PointerEvent e) => TouchManager?.TouchEnded(e.PointerId);

    public virtual void OnDrag(PointerEvent e) => TouchManager?.TouchMoved(e.PointerId, e.Position);

    public virtual void OnBeginDrag(PointerEvent e) { }

    /// <summary>Subscribes to the touch manager, so that the UI gets input only while the game's touches are locked.</summary>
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

    public void ActivateEventSystem(bool isActive) => EventSystem.Enabled = isActive;

    void TouchManager_OnTouchesLocked() => ActivateEventSystem(true);

    void TouchManager_OnTouchesUnlocked() => ActivateEventSystem(false);
}
