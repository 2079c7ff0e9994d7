using Engine;

namespace Gameplay;

/// <summary>The coins and stars of a won level, from its end until the result screen credits them. They outlive the process.</summary>
public sealed class UnpaidRewards(Inventory inventory)
{
    const string CoinsKey = "unpaid_result_coins", StarsKey = "unpaid_result_stars";

    public void Record(int coins, int stars)
    {
        Preferences.SetInt(CoinsKey, coins);
        Preferences.SetInt(StarsKey, stars);
    }

    /// <summary>Credits what the last run recorded and didn't pay.</summary>
    public void CreditLeftovers()
    {
        if (Preferences.HasKey(CoinsKey)) PayCoins(Preferences.GetInt(CoinsKey, 0, 0, int.MaxValue));
        if (Preferences.HasKey(StarsKey)) PayStars(Preferences.GetInt(StarsKey, 0, 0, int.MaxValue));
    }

    /// <summary>Credits coins in place of those that are recorded: a video may have multiplied them.</summary>
    public void PayCoins(int amount) => Pay(inventory.Coins, amount, CoinsKey);

    /// <summary>Credits stars in place of those that are recorded.</summary>
    public void PayStars(int amount) => Pay(inventory.Stars, amount, StarsKey);

    static void Pay(Currency currency, int amount, string key)
    {
        currency.TryAdd(amount);
        Preferences.DeleteKey(key);
    }
}
