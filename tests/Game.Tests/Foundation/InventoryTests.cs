using Engine;
using Utils;

namespace Game.Tests.Foundation;

public sealed class InventoryTests : GameTest
{
    enum Block { Plank, Rod }

    static Inventory Inventory => Env.Instance.Inventory;

    [Fact]
    public void ANewPlayerHasTheFirstThings()
    {
        Assert.Equal((70, 0, 0, 1), (Inventory.Coins.Count, Inventory.Keys.Count, Inventory.Stars.Count, Inventory.Level));
        Assert.Equal(("skin_00", "transport_00"), (Inventory.Skin.GetCurrent(), Inventory.Transport.GetCurrent()));
        Assert.True(Inventory.IsPurchased("skin_00") && Inventory.IsPurchased("transport_00"));
        Assert.False(Inventory.Pet.TryAddPurchased("pet_00") || Inventory.Pet.TrySetCurrent("pet_00"));

        Inventory.Coins.TrySpend(70);
        Inventory.CheckInitialCoins();
        Assert.Equal(0, Inventory.Coins.Count);
    }

    [Fact]
    public void CurrenciesStayWithinTheirRange()
    {
        var coins = Inventory.Coins;
        Assert.False(coins.TrySpend(71) || coins.TryAdd(int.MaxValue) || coins.TrySpend(int.MinValue));
        Assert.True(coins.TryAdd(int.MaxValue - 70));
        Assert.Equal(int.MaxValue, Preferences.GetInt("soft_currency"));
    }

    [Fact]
    public void TheLastThingObtainedIsRemembered()
    {
        var last = Env.Instance.Storage.LastItemType;
        Assert.True(Inventory.Skin.TryAddPurchased("skin_01"));
        Assert.True(Inventory.Artifact.TryAddPurchased("artifact_00"));
        Assert.False(Inventory.Skin.TryAddPurchased("skin_01"));
        Assert.Equal("artifact_00", last.Value);
        Inventory.Artifact.RemovePurchased("artifact_00");
        Assert.Equal("", last.Value);

        Assert.True(Inventory.Skin.AddKnown(["skin_00", "skin_01"]));
        Assert.False(Inventory.Skin.HasUnknownItems(["skin_01"]));
    }

    [Fact]
    public void ThePigHoldsOnlySoMuch()
    {
        var pig = Env.Instance.PiggyBank;
        pig.AddPiggyCoins(40);
        pig.ApplyPiggyCoins();
        pig.AddPiggyCoins(40);
        Assert.Equal((50, 10), (pig.PiggyCoins, pig.TempPiggyCoins));
        pig.ClearTempCoins();
        Inventory.PiggyCoins.Count = 80;
        pig.AddPiggyCoins(10);
        Assert.Equal(80, pig.PiggyCoins);
    }

    [Fact]
    public void ALentTransportIsUsedAndNoted()
    {
        Inventory.SetTemporaryTransport("transport_05");
        Inventory.SetTemporaryTransport(" ");
        Assert.Equal(("transport_05", " "), (Inventory.Transport.GetCurrent(), Inventory.TemporaryTranport));
    }

    [Fact]
    public void NewNamesAreNewOnce()
    {
        new NewNamesDetector("test").AddEnums([Block.Rod, Block.Rod], out var fresh);
        Assert.Equal([Block.Rod], fresh);
        new NewNamesDetector("test").AddEnums([Block.Plank, Block.Rod], out fresh);
        Assert.Equal([Block.Plank], fresh);
        NewNamesDetector.ClearDetections("test");
        Assert.Empty(new NewNamesDetector("test").ExistingNames);
    }
}
