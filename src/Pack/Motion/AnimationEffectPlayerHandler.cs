using Engine;
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Plays an effect of the <see cref="EffectManager"/> at a bone whenever a skeleton's animation sends an event.</summary>
public class AnimationEffectPlayerHandler(Skeleton? skeletonGraphic, string eventName, string fxBoneName, string fxKey)
    : AnimationActionHandler(skeletonGraphic, eventName)
{
    readonly KeptEffect effectHandler = new();
    string? stopEventName;
    bool shouldAttachToTransform = true;
    SceneObject? fxRoot;

    /// <summary>Names the event that ends the effect's emission.</summary>
    public void SetStopFxEvent(string eventName) => stopEventName = eventName;

    /// <summary>Whether the effect follows the bone, as it does by default, or stays where it began.</summary>
    public void SetAttachToRoot(bool shouldAttach) => shouldAttachToTransform = shouldAttach;

    public override void Initialize()
    {
        base.Initialize();
        if (skeletonGraphic == null) return;
        RemoveEffectAndRoot();
        fxRoot = SpineUtility.InstantiateBoneFollower(skeletonGraphic, fxBoneName, skeletonGraphic.Transform);
    }

    public override void Deinitialize()
    {
        RemoveEffectAndRoot();
        base.Deinitialize();
    }

    protected override void OnMonitorEventHappened()
    {
        base.OnMonitorEventHappened();
        // A listener may have deinitialised this handler.
        if (fxRoot == null) return;
        var bone = fxRoot.Transform;
        EffectManager.Instance.ReturnHandlerToPool(effectHandler.Handler);
        effectHandler.Handler = EffectManager.Instance.PlaySystemOnce(
            fxKey, bone.Position, Euler.FromAngles(new(0, 0, bone.Angles.Z)), shouldAttachToTransform ? bone : null);
    }

    protected override void AnimationState_Event(TrackEntry trackEntry, ClipEvent e)
    {
        base.AnimationState_Event(trackEntry, e);
        if (e.Name == stopEventName) effectHandler.Handler?.Stop();
    }

    void RemoveEffectAndRoot()
    {
        EffectManager.InstanceIfExist?.ReturnHandlerToPool(effectHandler.Handler);
        EngineObject.Destroy(fxRoot);
        fxRoot = null;
    }
}
