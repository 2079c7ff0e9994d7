/*
 * Turns each PowerMeterOnHitStart into a delayed animator trigger and a delayed effect, and
 * reports the end of the strike with PowerMeterOnHitFinish. Initialize must run before the first
 * strike, because it takes the animator, slots and effects from the chosen variant. The end comes
 * from the animator: leaving a PowerMeterBehaviour state raises the event that
 * SlotAnimation_Complete listens to. Entry n - 1 of each list of strikes belongs to strike n.
 */
using Engine;
using Engine.Animation;
using Modules.General;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>The 3D meter: chooses the three rewards, plays each strike, and publishes <see cref="PowerMeterOnHitFinish"/>.</summary>
public class PowerMeter3DController : Component
{
    public const string ResetAnimatorTrigger = "Reset";
    public const string RewardsPoolSlot1 = PowerMeterController.RewardsPoolSlot1, RewardsPoolSlot2 = PowerMeterController.RewardsPoolSlot2;

    const float StandardPixelsPerUnit = 100;

    /// <summary>One for each variant.</summary>
    [Authored] public List<PowerMeterSetup> powerMeterSettings = [];

    /// <summary>One for each strike; the delays are unscaled seconds.</summary>
    [Authored] public List<AnimationSettings> animationSettings = [];

    /// <summary>The size in pixels of an icon that is shown at its slot's coefficient.</summary>
    [Authored] public float textureSize = 256;
    [Authored] public List<float> scaleCoefficient = [];

    protected PowerMeterService powerMeterService = new();
    protected Animator animator = null!;
    protected List<PowerMeterSlotSettings> slotSettings = [];
    protected List<ParticlesSettings> rewardParticles = [];

    ISubscriptionToken? onHitStartToken;

    /// <summary>One for each strike.</summary>
    public List<Reward> Rewards { get; private set; } = [];

    public virtual void Initialize(IPowerMeterSettings settings, PowerMeterService service, PowerMeterType type)
    {
        powerMeterService = service;
        Rewards = PowerMeterController.ComposeRewards(settings);
        // The chosen variant is activated before its animator gets the reset trigger further down,
        // and the others are switched off.
        foreach (var setup in powerMeterSettings) setup.root.SetActive(setup.type == type);
        // A type without an entry in powerMeterSettings makes Find return null, and this line then
        // throws.
        var variant = powerMeterSettings.Find(setup => setup.type == type)!.powerMeterInfo;
        animator = variant.animator;
        slotSettings = variant.slotSettings;
        rewardParticles = variant.rewardParticles;
        animator.SetTrigger(ResetAnimatorTrigger);
        foreach (var particles in rewardParticles) particles.effect.Clear();
        SetRewards(Rewards);
    }

    protected override void OnEnabled()
    {
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        // The event is shared by the behaviours of a world and isn't tied to this meter's
        // animator, so OnDisabled has to remove the handler or a closed meter would go on
        // reporting strikes.
        PowerMeterBehaviour.OnAnimationEnded += SlotAnimation_Complete;
    }

    protected override void OnDisabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        PowerMeterBehaviour.OnAnimationEnded -= SlotAnimation_Complete;
        Tweens.Kill(this);
    }

    protected virtual void SetRewards(List<Reward> rewards)
    {
        foreach (var (slot, reward) in slotSettings.Zip(rewards))
        {
            slot.spriteRenderer.Sprite = reward.Icon;
            slot.text.Text = reward.Amount.ToString();
            // The frame with the amount is shown for currencies alone; other rewards appear as a
            // bare icon.
            slot.textFrame.SetActive(reward.Type == RewardType.Currency);
        }
        NormalizeIcons();
    }

    protected virtual void NormalizeIcons()
    {
        foreach (var (slot, coefficient) in slotSettings.Zip(scaleCoefficient))
        {
            if (slot.spriteRenderer.Sprite is not { } icon) continue;
            // Icons drawn from vectors have more pixels to the unit than portraits.
            float size = MathF.Max(icon.Size.X, icon.Size.Y) * StandardPixelsPerUnit / icon.PixelsPerUnit;
            // An icon of 512 by 256 pixels at 100 pixels per unit has size 512 and is scaled by
            // half its coefficient. At 200 pixels per unit its size is 256, and the scale is the
            // coefficient itself.
            slot.imageTransform.LocalScale = new(textureSize / size * coefficient);
        }
    }

    protected virtual void PowerMeter_OnHitStart(int hitCount)
    {
        // Strikes count from one, so a hitCount of 0, or one beyond the end of either list, throws
        // here before anything is scheduled.
        var strike = animationSettings[hitCount - 1];
        var particles = rewardParticles[hitCount - 1];
        this.CallAfter(strike.animationDelay, () => animator.SetTrigger(strike.triggerName));
        this.CallAfter(particles.particleDelay, () => particles.effect.Play());
    }

    protected virtual void SlotAnimation_Complete() => EventDispatcher.Dispatch(new PowerMeterOnHitFinish(powerMeterService.Hits));
}
