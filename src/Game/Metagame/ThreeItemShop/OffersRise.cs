using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>Lets the store's offers rise from below whenever it opens.</summary>
public sealed class OffersRise : Component
{
    const float Distance = 480, Seconds = .6f;

    [Authored] public RectTransform offers = null!;

    protected override void OnEnabled()
    {
        offers.AnchoredPosition = new(0, -Distance);
        offers.AnchoredMoveTo(Vector2.Zero, Seconds).Eased(Ease.OutBack).Unscaled();
    }

    protected override void OnDisabled() => Tweens.Kill(offers);
}
