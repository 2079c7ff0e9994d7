using Engine;
using Engine.Animation;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Spawns an effect whenever a skeleton's animation sends an event.</summary>
[Authored]
public class SpineEventVfxCreator
{
    public Action<SpineEventVfxCreator>? OnEventHappend;
    public Skeleton? skeletonGraphic;
    public string eventName = "";
    public Transform fxRoot = null!;

    /// <summary>Keeps the looping shine below <see cref="fxRoot"/>, instead of playing <see cref="fxKey"/> once.</summary>
    public bool isLoop;
    public string fxKey = "";

    readonly KeptEffect handler = new();
    IEffectService effectService = null!;

    /// <summary>The choices that a template editor offers for <see cref="fxKey"/>; none in the game.</summary>
    public string[] Keys => [];

    public void Initialize()
    {
        effectService = BuilderService.Registered.Effects;
        if (skeletonGraphic != null && skeletonGraphic.Clips != null) skeletonGraphic.EventFired += AnimationState_Event;
        else CustomDebug.Log($"Can't start AnimationEffectPlayer for skeletonGraphic {skeletonGraphic}");
    }

    public void Deinitialize()
    {
        skeletonGraphic?.EventFired -= AnimationState_Event;
        effectService.ReturnHandlerToPool(handler.Handler);
    }

    public void SetSortingOrders(int value) => handler.Handler?.SetSortingOrder(value);

    void AnimationState_Event(TrackEntry entry, ClipEvent e)
    {
        if (e.Name != eventName) return;
        if (isLoop) StartShine();
        else effectService.PlayAt(fxKey, fxRoot);
        OnEventHappend?.Invoke(this);
    }

    void StartShine()
    {
        // A looping animation sends the event in each cycle, and one shine is enough. Its template plays by itself.
        if (handler.Handler is { IsAlive: true }) return;
        effectService.ReturnHandlerToPool(handler.Handler);
        handler.Handler = effectService.CreateSystem(
            EffectKeys.FxGUIChestShineInside, false, Vector3.Zero, Quaternion.Identity, fxRoot, TransformMode.Local);
        handler.Handler?.Transform.LocalScale = Vector3.One;
    }
}
