using Art.Controls;
using Engine;
using Engine.Interface;

/// <summary>How full the pig is, as a bar with a count.</summary>
public sealed class PiggyBankCoinProgress : Component
{
    const float Speed = 5;

    [Authored] public ProgressBar fillImage = null!;
    [Authored] public Label coinsText = null!;

    float progressValue, targetProgress;

    public void SetCoins(int currentAmount, int maxAmmount) => coinsText.Text = $"{currentAmount}/{maxAmmount}";

    public void SetProgress(float value)
    {
        (progressValue, targetProgress) = (targetProgress, value);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (progressValue == targetProgress && fillImage.Share == progressValue) return;
        progressValue = float.Lerp(progressValue, targetProgress, MathF.Min(Time.Delta * Speed, 1));
        if (MathF.Abs(progressValue - targetProgress) < .001f) progressValue = targetProgress;
        fillImage.Share = progressValue;
    }
}
