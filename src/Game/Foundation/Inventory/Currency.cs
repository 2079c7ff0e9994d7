using Engine;
using Engine.Rendering;

public enum CurrencyType { Unknown = 0, Coins = 1, Stars = 2, Keys = 3, PiggyCoins = 4, Hammers = 5 }

/// <summary>A balance of the player's, written to the preferences on every change.</summary>
public sealed class Currency(CurrencyItemConfig currencyItemConfig)
{
    readonly int min = currencyItemConfig.MinAvailableValue, max = currencyItemConfig.MaxAvailableValue;
    readonly StorableInt storableInt = Load(currencyItemConfig);

    /// <summary>The balance. The setter doesn't check the range.</summary>
    public int Count { get => storableInt.Value; set => storableInt.Value = value; }

    public Sprite? Icon => currencyItemConfig.Icon;

    public CurrencyType CurrencyType => currencyItemConfig.TypeOfCurrency;

    public bool CanAdd(int n) => (long)Count + n is var sum && sum >= min && sum <= max;

    /// <summary>Adds, or takes if negative, unless the sum would leave the range.</summary>
    public bool TryAdd(int n)
    {
        if (!CanAdd(n)) return false;
        Count += n;
        return true;
    }

    public bool TrySpend(int n) => HasEnough(n) && TryAdd(-n);

    public bool HasEnough(int n) => (long)Count - n is var rest && rest >= min && rest <= max;

    /// <summary>A saved amount is first brought into the range: outside it, nothing could ever be added or spent.</summary>
    static StorableInt Load(CurrencyItemConfig config) => new(config.PlayerPrefsKey,
        Preferences.GetInt(config.PlayerPrefsKey, config.DefaultValue, config.MinAvailableValue, config.MaxAvailableValue));
}
