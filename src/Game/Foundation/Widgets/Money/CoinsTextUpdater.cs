using Engine;
using Engine.Interface;

/// <summary>Shows how many coins the player has.</summary>
public sealed class CoinsTextUpdater : Component
{
    [Authored] public Label coinsText = null!;

    int shown = int.MinValue;

    protected override void OnFrame()
    {
        int count = Env.Instance.Inventory.Coins.Count;
        if (count == shown) return;
        shown = count;
        coinsText.Text = count.ToString();
    }
}
