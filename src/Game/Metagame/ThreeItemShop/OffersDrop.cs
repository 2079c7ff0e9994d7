using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>
/// Lets the store's offers come down from above whenever it opens. They take no clicks until they have landed and the player has paused:
/// the room of nine chests closes by itself, so he may still be clicking on its last chest, where a card now lies. The interface ignores
/// only the first moment of that everywhere; here the rest would cost coins.
/// </summary>
public sealed class OffersDrop : Component
{
    const float Distance = 620, Seconds = .6f;

    /// <summary>Seconds without a click.</summary>
    const float Pause = .4f;

    [Authored] public CanvasGroup offers = null!;

    float secondsToWait;

    protected override void OnEnabled()
    {
        var cards = (RectTransform)offers.Transform;
        cards.AnchoredPosition = new(0, Distance);
        cards.AnchoredMoveTo(Vector2.Zero, Seconds).Eased(Ease.OutBack).Unscaled();
        offers.Interactable = false;
        secondsToWait = Seconds + Pause;
    }

    protected override void OnFrame()
    {
        if (offers.Interactable) return;
        secondsToWait -= Time.UnscaledDelta;
        if (Pointers.Primary.IsHeld || Pointers.Primary.IsPressed) secondsToWait = MathF.Max(secondsToWait, Pause);
        offers.Interactable = secondsToWait <= 0;
    }

    protected override void OnDisabled() => Tweens.Kill(offers.Transform);
}
