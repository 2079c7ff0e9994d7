namespace Gameplay;

/// <summary>A catcher that reports every contact with an item, caught or not.</summary>
public sealed class CoinsCatcher_Floor : CoinsCatcher
{
    protected override void Catch(GoldenPileItem item) => OnCatchPileItem?.Invoke(item);
}
