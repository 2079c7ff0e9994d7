using Engine;
using Engine.Interface;

/// <summary>A coin counter with flying coins and a bounce when the amount changes.</summary>
public sealed class BucksCounterController : Component
{
    [Authored] public Label text = null!;
    [Authored] public SpriteFlightController flightController = null!;
    [Authored] public Curve gainAnimationCurve = Curve.Linear;
    [Authored] public float gainAnimationScale = 1.1f, gainAnimationDuration;

    /// <param name="coinsSource">Where coins fly from on a gain; null for no flight.</param>
    /// <param name="prevAmount">The amount before.</param>
    /// <param name="newAmount">The amount after.</param>
    /// <param name="onFinished">Called when the new amount is shown.</param>
    public void SetAmount(Transform? coinsSource, int prevAmount, int newAmount, Action? onFinished)
    {
        if (coinsSource != null && newAmount > prevAmount) CreateFlyingCoins(coinsSource, () => PlayGainAnimation(Finish));
        else if (newAmount != prevAmount) PlayGainAnimation(Finish);
        else Finish();

        void Finish()
        {
            UpdateCounter(newAmount);
            onFinished?.Invoke();
        }
    }

    /// <summary>Starts a bounce. A running one is completed first, with its callbacks.</summary>
    /// <param name="onPeak">Called at the largest scale.</param>
    /// <param name="onComplete">Called at the end.</param>
    public Tween GainAnimation(Action? onPeak, Action? onComplete)
    {
        Tweens.Kill(this, complete: true);
        bool wasPeak = false;
        return Transform.ScaleTo(Transform.LocalScale * gainAnimationScale, gainAnimationDuration * .5f).Eased(gainAnimationCurve)
            .Looped(2, LoopKind.Yoyo).WithId(this).OnLoop(Peak).OnComplete(() =>
            {
                Peak();
                onComplete?.Invoke();
            });

        void Peak()
        {
            if (wasPeak) return;
            wasPeak = true;
            onPeak?.Invoke();
        }
    }

    public void PlayGainAnimation(Action? onFinished) => GainAnimation(onFinished, null);

    public void CreateFlyingCoins(Transform flyingFrom, Action? onFinished) =>
        flightController.ProcessFlyingAnimation(flyingFrom, onFinished);

    public void UpdateCounter(int newAmount) => text.Text = newAmount.ToString();

    protected override void OnDestroyed() => Tweens.Kill(this, complete: true);
}
