using Engine;
using Gameplay.Construction;

namespace Game.Tests.Foundation;

/// <summary>A program that buys one skin after another until it is killed.</summary>
static class Shopper
{
    public const int Budget = 100_000, Price = 10;

    public static int Worth => Env.Instance.Inventory.Coins.Count + (Skins - 1) * Price;

    public static int Skins => Env.Instance.Inventory.Skin.GetAllPurchased()!.Count;

    static void Main(string[] arguments)
    {
        using var world = Open(arguments[0]);
        var inventory = Env.Instance.Inventory;
        if (Skins == 1) inventory.Coins.Count = Budget;
        while (inventory.Coins.TrySpend(Price))
        {
            inventory.Skin.TryAddPurchased($"skin {Skins}");
            world.Advance(1 / 60f);
        }
    }

    /// <summary>Starts the game on the save in a folder.</summary>
    public static World Open(string folder)
    {
        var world = new World();
        Preferences.SaveFolder = folder;
        LevelBench.StartGame();
        return world;
    }
}
