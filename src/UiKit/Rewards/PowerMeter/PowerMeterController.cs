using Engine;
using Engine.Animation;
using Modules.General;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>
/// The 2D meter: chooses the three rewards, and turns each strike into hit, fill, lamps and the slot's animation, at whose end
/// it publishes <see cref="PowerMeterOnHitFinish"/>.
/// </summary>
public class PowerMeterController : Component
{
    public const string RewardsPoolSlot1 = "power_meter_1", RewardsPoolSlot2 = "power_meter_2";

    const float FillSeconds = .5f;

    /// <summary>The parent of lamp and slot effects.</summary>
    [Authored] public Transform root = null!;
    [Authored] public Skeleton animator = null!;
    [Authored] public PowerMeterAnimations animations = new();
    [Authored] public List<PowerMeterRewardSlot> slots = [];

    protected PowerMeterService powerMeterService = new();

    readonly List<SceneObject> lamps = [];

    /// <summary>Everything created under the root in this showing.</summary>
    readonly List<SceneObject> spawned = [];
    PowerMeterEffects? effects;
    TrackEntry? powerMeterAnimation, fillProgressAnimation, slotAnimation;
    ISubscriptionToken? onHitStartToken;

    /// <summary>One for each strike.</summary>
    public List<Reward> Rewards { get; private set; } = [];

    /// <summary>Sets the layer of an object and all below it, inactive ones included.</summary>
    public static void SetLayer(SceneObject target, int layer) => target.SetLayer(layer);

    public virtual void Initialize(IPowerMeterSettings settings, PowerMeterService service)
    {
        powerMeterService = service;
        Rewards = ComposeRewards(settings);
        RemoveSpawnedEffects();
        animator.Clear();
        effects = GetComponent<PowerMeterEffects>()!;
        effects.StopAll();
        effects.idleFrame.Play();
        effects.idleSign.Play();
        fillProgressAnimation = PlayAnimation(animations.fillProgress, false, animations.fillAnimationIndex);
        fillProgressAnimation?.Speed = 0;
        foreach (var (slot, reward) in slots.Zip(Rewards)) slot.Initialize(reward);
    }

    /// <summary>The new entry of the track; null, with a note in the log, if the skeleton has no such animation.</summary>
    public virtual TrackEntry? PlayAnimation(string name, bool loop, int trackIndex)
    {
        if (!animator.Has(name)) CustomDebug.Log($"Not found anim data. Name = {name}");
        return animator.Set(name, loop, trackIndex);
    }

    protected override void OnEnabled()
    {
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        animator.EventFired += PowerMeterAnimation_Event;
    }

    protected override void OnDisabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        animator.EventFired -= PowerMeterAnimation_Event;
        Tweens.Kill(this);
        powerMeterAnimation = null;
        ForgetSlotAnimation();
        effects?.StopAll();
    }

    protected virtual void PowerMeter_OnHitStart(int hitCount)
    {
        effects?.idleFrame.Stop();
        var state = animations.states[hitCount - 1];
        AfterGameTime(state.delay, () => powerMeterAnimation = PlayAnimation(state.hit, false, animations.powerMeterAnimationIndex));
    }

    /// <summary>Only the first event of a strike animation counts.</summary>
    protected virtual void PowerMeterAnimation_Event(TrackEntry entry, ClipEvent clipEvent)
    {
        if (entry != powerMeterAnimation) return;
        powerMeterAnimation = null;
        if (clipEvent.Name == animations.fillProgressEvent) OnButtonHit(powerMeterService.Hits);
    }

    protected virtual void OnButtonHit(int hits)
    {
        OnProgressStartFill(hits);
        Tween.Value(hits - 1f, hits, FillSeconds, time => fillProgressAnimation?.Time = time).WithId(this).OnComplete(OnProgressFillEnd);
    }

    protected virtual void OnProgressStartFill(int hits)
    {
        foreach (var group in animations.states[hits - 1].lamps)
            AfterGameTime(group.enableDelay, () => Array.ForEach(group.lightBones, LightLamp));
    }

    protected virtual void OnProgressFillEnd()
    {
        int index = powerMeterService.Hits - 1;
        var state = animations.states[index];
        slotAnimation = PlayAnimation(state.slot, false, animations.slotsAnimationIndex);
        slotAnimation?.Completed += SlotAnimation_Complete;
        var burst = Spawn(state.rewardReachEffect, root);
        burst.Transform.SetPose(animations.FindRewardElementWorldPosition(index, animator), Quaternion.Identity);
        spawned.Add(burst);
        if (powerMeterService.Hits == powerMeterService.MaxHits) ExplodeLamps();
    }

    protected virtual void SlotAnimation_Complete()
    {
        ForgetSlotAnimation();
        PublishHitFinish();
    }

    protected void ForgetSlotAnimation()
    {
        slotAnimation?.Completed -= SlotAnimation_Complete;
        slotAnimation = null;
    }

    protected void PublishHitFinish() => EventDispatcher.Dispatch(new PowerMeterOnHitFinish(powerMeterService.Hits));

    /// <summary>The rewards of the three strikes. If the pool has only one item, the last strike gets it.</summary>
    internal static List<Reward> ComposeRewards(IPowerMeterSettings settings)
    {
        var draw = new RewardDraw(settings);
        var first = draw.Next(RewardsPoolSlot1, settings.GetRewardPoolListsSlot(0));
        var second = draw.Next(RewardsPoolSlot2, settings.GetRewardPoolListsSlot(1));
        return first != null && second != null
            ? [settings.CurrencyReward, first, second]
            : [settings.CurrencyReward, settings.GetRewardForSlot(1), first ?? second ?? settings.GetRewardForSlot(2)];
    }

    void AfterGameTime(float seconds, Action action) => this.CallAfter(seconds, action).Unscaled(false);

    SceneObject Spawn(SceneObject template, Transform parent)
    {
        var effect = Instantiate(template, parent);
        SetLayer(effect, SceneObject.Layer);
        return effect;
    }

    void LightLamp(string bone)
    {
        var lampRoot = new SceneObject("LampFxRoot", root);
        lampRoot.AddComponent<Follower>(follower => follower.Target = animator.Bone(bone));
        spawned.Add(lampRoot);
        lamps.Add(Spawn(animations.lampLightEffectPrefab, lampRoot.Transform));
    }

    void ExplodeLamps()
    {
        effects?.idleSign.Stop();
        effects?.wiresSign.Play();
        foreach (var lamp in lamps)
        {
            Spawn(animations.lampExplodeEffectPrefab, lamp.Transform.Parent!);
            Destroy(lamp);
        }
        lamps.Clear();
    }

    /// <summary>The screen is pooled: the lamps of the last showing would still be lit, and its bursts would play again.</summary>
    void RemoveSpawnedEffects()
    {
        foreach (var effect in spawned)
        {
            effect.SetActive(false);
            Destroy(effect);
        }
        spawned.Clear();
        lamps.Clear();
    }
}
