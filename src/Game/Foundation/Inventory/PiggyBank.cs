/// <summary>The piggy bank. Coins gathered in a level are temporary until they are applied, and are dropped if the level is lost.</summary>
public sealed class PiggyBank
{
    public int TempPiggyCoins { get; private set; }

    /// <summary>The saved and the temporary coins.</summary>
    public int PiggyCoins => Saved.Count + TempPiggyCoins;

    public int MaxPiggyCoins => Env.Instance.ABTestData.maxCoinsInPiggyBank;

    static Currency Saved => Env.Instance.Inventory.PiggyCoins;

    /// <summary>Adds temporary coins up to the capacity. Saved coins above the capacity are kept.</summary>
    public void AddPiggyCoins(int n) => TempPiggyCoins = Math.Clamp(TempPiggyCoins + n, 0, Math.Max(0, MaxPiggyCoins - Saved.Count));

    public void ApplyPiggyCoins()
    {
        Saved.TryAdd(TempPiggyCoins);
        Env.Instance.Inventory.Save();
        ClearTempCoins();
    }

    public void ClearTempCoins() => TempPiggyCoins = 0;
}
