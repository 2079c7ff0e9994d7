using Engine;
using Modules.UiKit;

/// <summary>The game's coin counter. A new value counts at once; only the label runs up to it.</summary>
public sealed class CustomMoneyWidget : MoneyWidget
{
    const float CountingTime = .6f;

    /// <summary>The tween id of this widget's count-up.</summary>
    readonly object FlyCoinsSequenceId = new();

    /// <summary>The value that the label is running up to; null while it shows the value itself.</summary>
    int? countTarget;

    public event Action? CustomOnFlightStart { add => OnFlightStart += value; remove => OnFlightStart -= value; }
    public event Action? CustomOnFlightEnd { add => OnFlightEnd += value; remove => OnFlightEnd -= value; }

    /// <summary>Writing it ends a count-up.</summary>
    public override int MoneyCount
    {
        get => countTarget ?? base.MoneyCount;
        set
        {
            Tweens.Kill(FlyCoinsSequenceId);
            countTarget = null;
            base.MoneyCount = value;
        }
    }

    public override void SetValueWithBounce(int value)
    {
        int shown = base.MoneyCount;
        base.SetValueWithBounce(value);
        if (!SceneObject.IsActive) return;
        countTarget = value;
        Tween.Value(0f, 1f, CountingTime, progress => base.MoneyCount = (int)double.Lerp(shown, value, progress))
            .Unscaled().WithId(FlyCoinsSequenceId).OnComplete(FinishCounting).StartedNow();
    }

    protected override void OnDisabled() => FinishCounting();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Tweens.Kill(FlyCoinsSequenceId);
    }

    void FinishCounting()
    {
        if (countTarget is { } value) MoneyCount = value;
    }
}
