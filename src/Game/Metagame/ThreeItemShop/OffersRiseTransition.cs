using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>
/// The store's transition: its offers rise from below. They stand where the screens before have their buttons, and take no input
/// until they have arrived, so the second half of a double click buys nothing.
/// </summary>
public sealed class OffersRiseTransition : UiItemTransition
{
    const float Distance = 480, Seconds = .6f;

    [Authored] public RectTransform offers = null!;

    public override void PlayShowTransition()
    {
        Tweens.Kill(offers);
        offers.AnchoredPosition = new(0, -Distance);
        offers.AnchoredMoveTo(Vector2.Zero, Seconds).Eased(Ease.OutBack).Unscaled().OnComplete(OnShown);
    }

    public override void PlayHideTransition()
    {
        Tweens.Kill(offers);
        OnHidden();
    }
}
