using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>An amount of a currency, as the settings state it.</summary>
[Authored]
public class CurrencyData
{
    /// <summary>The choices that a settings editor offers for <see cref="currencyKey"/>; none in the game.</summary>
    public static readonly string[] AllKeys = [];

    public int amount;
    public string currencyKey = "";
}

public static class CurrencyExtension
{
    public static Reward ToReward(this CurrencyData data, Sprite? sprite = null) =>
        Reward.CreateCurrencyReward(data.amount, sprite, data.currencyKey, contentType: "");
}
