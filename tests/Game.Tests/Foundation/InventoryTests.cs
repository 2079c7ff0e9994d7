/*
 * Checks the player's inventory and its neighbours, the piggy bank, the name detector and the
 * loading of content items, through the shared Env.Instance. The tests change that state and then
 * read it back, partly through the same objects and partly straight from Preferences, where the
 * key names matter. Expected numbers build on the defaults of a new player: 70 coins, skin_00 and
 * transport_00. IdOf turns content items into ids, so that results compare as plain strings.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Rendering;
using Utils;

namespace Game.Tests.Foundation;

public sealed class InventoryTests : GameTest
{
    enum Block { Plank, Rod }

    static Inventory Inventory => Env.Instance.Inventory;

    [Fact]
    public void ANewPlayerOwnsTheDefaultItems()
    {
        Assert.Equal((70, 0, 0, 1), (Inventory.Coins.Count, Inventory.Keys.Count, Inventory.Stars.Count, Inventory.Level));
        Assert.Equal(("skin_00", "transport_00"), (Inventory.Skin.GetCurrent(), Inventory.Transport.GetCurrent()));
        Assert.True(Inventory.IsPurchased("skin_00") && Inventory.IsPurchased("transport_00"));
        // The second call runs only if the first returned false, so passing proves that both are
        // refused.
        Assert.False(Inventory.Pet.TryAddPurchased("pet_00") || Inventory.Pet.TrySetCurrent("pet_00"));

        // Spending all 70 coins leaves a count of 0, which CheckInitialCoins must not mistake for
        // a new player and fill up again.
        Inventory.Coins.TrySpend(70);
        Inventory.CheckInitialCoins();
        Assert.Equal(0, Inventory.Coins.Count);
    }

    [Fact]
    public void CurrenciesStayWithinTheirRange()
    {
        var coins = Inventory.Coins;
        // From 70 coins, 71 is more than there is, adding int.MaxValue would overflow, and a
        // negative amount is no valid price. Each refusal must leave the 70 untouched, because the
        // next sum starts from it.
        Assert.False(coins.TrySpend(71) || coins.TryAdd(int.MaxValue) || coins.TrySpend(int.MinValue));
        // 70 + (int.MaxValue - 70) is exactly the largest int, so this is the biggest addition
        // that still fits.
        Assert.True(coins.TryAdd(int.MaxValue - 70));
        Assert.Equal(int.MaxValue, Preferences.GetInt("soft_currency"));
    }

    [Fact]
    public void TheLastObtainedItemIsRemembered()
    {
        var last = Env.Instance.Storage.LastItemType;
        Assert.True(Inventory.Skin.TryAddPurchased("skin_01"));
        Assert.True(Inventory.Artifact.TryAddPurchased("artifact_00"));
        // A duplicate is refused and must not count as newly obtained, so the artifact stays the
        // last item.
        Assert.False(Inventory.Skin.TryAddPurchased("skin_01"));
        Assert.Equal("artifact_00", last.Value);
        // Removing the remembered item clears the record. It doesn't fall back to skin_01,
        // although that is still owned.
        Inventory.Artifact.RemovePurchased("artifact_00");
        Assert.Equal("", last.Value);

        Assert.True(Inventory.Skin.AddKnown(["skin_00", "skin_01"]));
        Assert.False(Inventory.Skin.HasUnknownItems(["skin_01"]));
    }

    [Fact]
    public void ThePiggyBankIsCapped()
    {
        var pig = Env.Instance.PiggyBank;
        pig.AddPiggyCoins(40);
        pig.ApplyPiggyCoins();
        // With 40 coins applied, only 10 fit below the cap of 50. The other 30 are dropped, and
        // the 10 show up both as temporary coins and in the total.
        pig.AddPiggyCoins(40);
        Assert.Equal((50, 10), (pig.PiggyCoins, pig.TempPiggyCoins));
        pig.ClearTempCoins();
        // A count set directly may lie above the cap. Adding to it then neither raises it nor cuts
        // it back to 50.
        Inventory.PiggyCoins.Count = 80;
        pig.AddPiggyCoins(10);
        Assert.Equal(80, pig.PiggyCoins);
    }

    [Fact]
    public void ATemporaryTransportIsUsedAndRecorded()
    {
        Inventory.SetTemporaryTransport("transport_05");
        // A blank id is recorded but not worn, so transport_05 stays the current one.
        Inventory.SetTemporaryTransport(" ");
        Assert.Equal(("transport_05", " "), (Inventory.Transport.GetCurrent(), Inventory.TemporaryTranport));
    }

    [Fact]
    public void NewNamesAreNewOnce()
    {
        // The repeated Rod is reported once. The next detector has the same key and so knows Rod
        // already, which leaves Plank as the only new name.
        new NewNamesDetector("test").AddEnums([Block.Rod, Block.Rod], out var fresh);
        Assert.Equal([Block.Rod], fresh);
        new NewNamesDetector("test").AddEnums([Block.Plank, Block.Rod], out fresh);
        Assert.Equal([Block.Plank], fresh);
        NewNamesDetector.ClearDetections("test");
        Assert.Empty(new NewNamesDetector("test").ExistingNames);
    }

    [Fact]
    public void OwnedItemsSortFirstInTheOrderTheyCame()
    {
        Inventory.Skin.TryAddPurchased("skin_03");
        Inventory.SetPurchased(Env.Instance.Content.GetItem("skin_02")!.Load<SkinAsset>()!);
        // Owned skins come first in the order of purchase, 00, 03, 02, and the unowned ones
        // follow, beginning with skin_01.
        var sorted = Inventory.Skin.SortByPurchasingOrder(Env.Instance.Content.GetItems<SkinAsset>());
        Assert.Equal(["skin_00", "skin_03", "skin_02", "skin_01"], sorted.Take(4).Select(IdOf));
        // Index 0 gives the first skin not owned, and 99, far past the end, gives the last one.
        Assert.Equal(("skin_01", IdOf(sorted[^1])),
            (IdOf(Inventory.Skin.GetUnpurchasedAtOrLast(0)), IdOf(Inventory.Skin.GetUnpurchasedAtOrLast(99))));
        // The list holds skins only, so nothing of it remains when pets are asked for.
        Assert.Empty(Inventory.Pet.SortByPurchasingOrder(sorted));
    }

    /// <summary>
    /// Without the owned skin_00 and the id that has no content, transport_01 and skin_01 remain.
    /// Index -1 is raised to the first, 1 gives the second, and 2 lies past the end and gives null.
    /// </summary>
    [Theory]
    [InlineData(-1, "transport_01")]
    [InlineData(1, "skin_01")]
    [InlineData(2, null)]
    public void TheUnlockingOrderSkipsWhatIsOwned(int index, string? expected) => Assert.Equal(expected,
        IdOf(Inventory.GetUnpurchasedInUnlockingOrderAtOrLast(["skin_00", "transport_01", "unknown", "skin_01"], index)));

    [Fact]
    public void ItemsLoadAsTemplatesOrAsInstances()
    {
        IPurchasableItem skins = Inventory.Skin, pets = Inventory.Pet;
        var lent = Env.Instance.Content.GetItem("skin_01")!;
        // An item can be made current without being purchased.
        Assert.True(skins.TrySetCurrent(lent));
        // Loading hands out the shared template itself, while instantiating gives an active copy.
        Assert.Same(lent.Load<SkinAsset>(), skins.LoadCurrentItem());
        Assert.True(skins.LoadAndInstantiateCurrentItem()!.IsActive);
        Assert.Null(skins.LoadCurrentItem<PetAsset>());

        // The lent skin isn't owned, so every draw gives the first one.
        Assert.Same(skins.LoadRandomPurchased(), skins.LoadRandomPurchased<SkinAsset>());
        Assert.Equal("skin_00", skins.LoadAndInstantiateRandomPurchased<SkinAsset>()!.Info.AssetID);
        Assert.Null(pets.LoadAndInstantiateRandomPurchased() ?? pets.LoadCurrentItem());
    }

    [Fact]
    public void AnIdleTemplateIsFreedWhileItsCopyLivesAndIsBuiltAgainOnDemand()
    {
        const int RoomSwitches = 10;
        var item = Env.Instance.Content.GetItem("skin_01")!;
        var worn = item.LoadAndInstantiate()!;
        var template = Watch(item);
        // Each call stands for one room switch. The template has to stay idle through them before
        // it is let go.
        for (int i = 0; i < RoomSwitches; i++) Assets.UnloadUnused();
        GC.Collect();

        Assert.False(template.IsAlive);
        // The worn copy must keep its meshes after its template is gone, so it is compared with a
        // copy from a rebuilt one.
        Assert.Equal(TrianglesOf(worn), TrianglesOf(item.LoadAndInstantiate()!));

        // Inlined, the strong reference from Load could stay alive in the caller's frame and keep
        // the collector from freeing the template.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Watch(ContentItemDescription item) => new(item.Load<SkinAsset>());

        static int TrianglesOf(SceneObject skin) => skin.GetComponentsInChildren<MeshRenderer>().Sum(part => part.Mesh!.Triangles);
    }

    [Fact]
    public void StagesAndKnownItemsAreStoredUnderTheirKeys()
    {
        Inventory.SetStage(2);
        Inventory.IncreaseStage(3);
        Inventory.Skin.AddKnown(["skin_04"]);
        // Only skin_04 may be left in the stored string. Saves are found by these literal keys, so
        // renaming one would lose what is stored under it.
        Inventory.Skin.RemoveKnown(["skin_00"]);
        Assert.Equal((5, "skin_04"), (Preferences.GetInt("Inv_Stage"), Preferences.GetString("PurchasableItem_known_Skin", null)));
    }

    static string? IdOf(ContentItemDescription? item) => item?.AssetInfo.AssetID;
}
