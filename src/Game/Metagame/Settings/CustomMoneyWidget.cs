using Engine;
using Modules.UiKit;

/// <summary>The game's purse. Its number runs up to a new amount.</summary>
public sealed class CustomMoneyWidget : MoneyWidget
{
    const string FlyCoinsSequenceId = "FlyCoinsSequenceId";
    const float CountingTime = .6f;

    public override void SetValueWithBounce(int value)
    {
        int before = MoneyCount;
        base.SetValueWithBounce(value);
        MoneyCount = before;
        Tweens.Kill(FlyCoinsSequenceId);
        Tween.Value((float)before, value, CountingTime, count => MoneyCount = (int)count).Unscaled().WithId(FlyCoinsSequenceId);
    }

    protected override void OnDisabled() => Tweens.Kill(FlyCoinsSequenceId);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Tweens.Kill(FlyCoinsSequenceId);
    }
}
