using Art.Controls;
using Engine;
using Engine.Interface;
using Foundation;

/// <summary>How full the pig is, as a bar with a count.</summary>
public sealed class PiggyBankCoinProgress : Component
{
    [Authored] public BarGraphic fillImage = null!;
    [Authored] public Label coinsText = null!;

    readonly SmoothedValue progress = new();

    public void SetCoins(int currentAmount, int maxAmmount) => coinsText.Text = $"{currentAmount}/{maxAmmount}";

    public void SetProgress(float value)
    {
        progress.Set(value);
        OnFrame();
    }

    protected override void OnFrame()
    {
        progress.Advance();
        fillImage.NormalizedValue = progress.Shown;
    }
}
