/*
 * Narrows a skeleton's events down to one name. After Initialize, AnimationState_Event compares
 * the name of each fired event and sends a match through OnMonitorEventHappened to the listeners,
 * until Deinitialize unsubscribes.
 */
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Turns one named event of a skeleton's animations into a notification.</summary>
public class AnimationActionHandler(Skeleton? skeletonGraphic, string eventName)
{
    protected readonly Skeleton? skeletonGraphic = skeletonGraphic;
    protected readonly string monitoredEventName = eventName;

    /// <summary>Its listeners are removed by <see cref="Deinitialize"/>.</summary>
    public event Action? OnEventHappened;

    public virtual void Initialize()
    {
        if (skeletonGraphic == null || skeletonGraphic.Clips == null)
        {
            CustomDebug.Log($"Can't start {this} for skeletonGraphic {skeletonGraphic}");
            return;
        }
        // Removing the handler first keeps a repeated Initialize from subscribing twice, which
        // would notify the listeners twice for one event.
        skeletonGraphic.EventFired -= AnimationState_Event;
        skeletonGraphic.EventFired += AnimationState_Event;
    }

    public virtual void Deinitialize()
    {
        skeletonGraphic?.EventFired -= AnimationState_Event;
        // A later Initialize does not bring the listeners back; they must be added again.
        OnEventHappened = null;
    }

    protected virtual void OnMonitorEventHappened() => OnEventHappened?.Invoke();

    protected virtual void AnimationState_Event(TrackEntry trackEntry, ClipEvent e)
    {
        if (e.Name == monitoredEventName) OnMonitorEventHappened();
    }
}
