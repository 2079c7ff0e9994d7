using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>Lets the store's offers come down from above whenever it opens.</summary>
public sealed class OffersDrop : Component
{
    const float Distance = 620, Seconds = .6f;

    [Authored] public RectTransform offers = null!;

    protected override void OnEnabled()
    {
        offers.AnchoredPosition = new(0, Distance);
        offers.AnchoredMoveTo(Vector2.Zero, Seconds).Eased(Ease.OutBack).Unscaled();
    }

    protected override void OnDisabled() => Tweens.Kill(offers);
}
