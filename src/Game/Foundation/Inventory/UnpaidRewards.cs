using Engine;
using Modules.General.Abstraction;
using Modules.UiKit;

namespace Gameplay;

/// <summary>
/// What a won level owes: coins and stars until the result screen credits them, and a free chest until it is opened. It outlives the
/// process.
/// </summary>
public sealed class UnpaidRewards(Inventory inventory)
{
    const string CoinsKey = "unpaid_result_coins", StarsKey = "unpaid_result_stars", ChestKey = "unopened_free_chest";

    public bool HasFreeChest => Preferences.HasKey(ChestKey);

    /// <summary>Records the level's coins and stars, and its chest if the player's new level offers that for free.</summary>
    public void Record(int coins, int stars)
    {
        Preferences.SetInt(CoinsKey, coins);
        Preferences.SetInt(StarsKey, stars);
        var chest = RewardedVideoPlacements.SettingsOf(RewardedVideoPlacements.SingleChest).showAdsState;
        if (chest == RewardedVideoShowingAdsState.FreeReward) Preferences.SetInt(ChestKey, 1);
    }

    /// <summary>Credits the coins and stars that the last run recorded and didn't pay. A free chest comes after the next win.</summary>
    public void CreditLeftovers()
    {
        if (Preferences.HasKey(CoinsKey)) PayCoins(Preferences.GetInt(CoinsKey, 0, 0, int.MaxValue));
        if (Preferences.HasKey(StarsKey)) PayStars(Preferences.GetInt(StarsKey, 0, 0, int.MaxValue));
    }

    /// <summary>Credits coins in place of those that are recorded: a video may have multiplied them.</summary>
    public void PayCoins(int amount) => Pay(inventory.Coins, amount, CoinsKey);

    /// <summary>Credits stars in place of those that are recorded.</summary>
    public void PayStars(int amount) => Pay(inventory.Stars, amount, StarsKey);

    public void TakeFreeChest() => Preferences.DeleteKey(ChestKey);

    static void Pay(Currency currency, int amount, string key)
    {
        currency.TryAdd(amount);
        Preferences.DeleteKey(key);
    }
}
