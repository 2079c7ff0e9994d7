/// <summary>The coins that a level fed to the pig. They count once they are applied, and are gone if the level is lost.</summary>
public sealed class PiggyBank
{
    public int TempPiggyCoins { get; private set; }

    /// <summary>Saved and fresh ones.</summary>
    public int PiggyCoins => Saved.Count + TempPiggyCoins;

    public int MaxPiggyCoins => Env.Instance.ABTestData.maxCoinsInPiggyBank;

    static Currency Saved => Env.Instance.Inventory.PiggyCoins;

    /// <summary>Adds as many as still fit in. If the pig is overfull already, it keeps what it has.</summary>
    public void AddPiggyCoins(int n) => TempPiggyCoins = Math.Clamp(TempPiggyCoins + n, 0, Math.Max(0, MaxPiggyCoins - Saved.Count));

    public void ApplyPiggyCoins()
    {
        Saved.TryAdd(TempPiggyCoins);
        Env.Instance.Inventory.Save();
        ClearTempCoins();
    }

    public void ClearTempCoins() => TempPiggyCoins = 0;
}
