using Engine;
using Engine.Animation;
using Modules.General;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>Lets any animator on a power meter's template react to the strikes, with the triggers below.</summary>
public sealed class TempAnimController : Component
{
    static readonly string[] triggers = ["HitWeak", "HitNormal", "HitHard"];

    [Authored] public Animator animator = null!;

    ISubscriptionToken? onHitStartToken;

    protected override void OnEnabled() => onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit =>
    {
        if (triggers.ElementAtOrDefault(hit.hitCount - 1) is { } trigger) animator.SetTrigger(trigger);
    });

    protected override void OnDisabled() => EventDispatcher.Unsubscribe(onHitStartToken);
}
