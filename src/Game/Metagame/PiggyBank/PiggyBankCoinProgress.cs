using Art.Controls;
using Engine;
using Engine.Interface;
using Foundation;

/// <summary>The fill bar and count of the piggy bank's box.</summary>
public sealed class PiggyBankCoinProgress : Component
{
    [Authored] public BarGraphic fillImage = null!;
    [Authored] public Label coinsText = null!;

    readonly SmoothedValue progress = new();

    /// <summary>The fill that is shown, from 0 to 1.</summary>
    public float progressValue => progress.Shown;
    public float targetProgress => progress.Target;

    public void SetCoins(int currentAmount, int maxAmmount) => coinsText.Text = $"{currentAmount}/{maxAmmount}";

    public void SetProgress(float value)
    {
        progress.Set(value);
        OnFrame();
    }

    protected override void OnFrame()
    {
        progress.Advance();
        fillImage.NormalizedValue = progressValue;
    }
}
