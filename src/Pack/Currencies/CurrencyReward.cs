using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>An amount of one currency, as templates write it.</summary>
[Authored]
public sealed class CurrencyReward
{
    /// <summary>The currency's key.</summary>
    public string type = "";
    public float amount;

    public string UiRewardText => amount.ToShortFormat(isThreeDigits: false);
}
