using Engine;
using Engine.Interface;

/// <summary>Counts coins: they fly in, and the number hops when it changes.</summary>
public sealed class BucksCounterController : Component
{
    [Authored] public Label text = null!;
    [Authored] public SpriteFlightController flightController = null!;
    [Authored] public Curve gainAnimationCurve = Curve.Linear;
    [Authored] public float gainAnimationScale = 1.1f, gainAnimationDuration;

    /// <param name="coinsSource">Where coins fly from if it becomes more; none for no coins.</param>
    /// <param name="prevAmount">What it shows now.</param>
    /// <param name="newAmount">What it shows in the end.</param>
    /// <param name="onFinished">Called when the new amount stands there.</param>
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

    /// <summary>Hops. A hop that still runs ends first, with its callbacks.</summary>
    /// <param name="onPeak">At its largest.</param>
    /// <param name="onComplete">Back at rest.</param>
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
