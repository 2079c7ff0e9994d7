/*
 * Ties an object's lifetime to one event of a flow state. The constructor subscribes to either
 * entry or exit, and the first event, or a direct call to DestroyObject, unsubscribes and destroys
 * the object.
 */
using Engine;
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>Destroys an object when a state of the flow is next entered, or left.</summary>
public sealed class StateEventObjectHandler
{
    readonly SceneObject objectToDestroy;

    ISequencerState? state;

    public StateEventObjectHandler(SceneObject objectToDestroy, ISequencerState state, bool useOnEnter)
    {
        this.objectToDestroy = objectToDestroy;
        this.state = state;
        if (useOnEnter) state.OnEnterEvent += DestroyObject;
        else state.OnExitEvent += DestroyObject;
    }

    public void DestroyObject()
    {
        // A null state marks the work as done, so further calls do nothing.
        if (state == null) return;
        // Both events are cleared because the choice made in the constructor is not stored;
        // removing a handler that was not added has no effect.
        state.OnEnterEvent -= DestroyObject;
        state.OnExitEvent -= DestroyObject;
        state = null;
        EngineObject.Destroy(objectToDestroy);
    }
}
