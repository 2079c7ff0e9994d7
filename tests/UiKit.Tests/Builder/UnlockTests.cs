using Engine;
using Modules.General;
using Modules.UiKit.Builder;

namespace UiKit.Tests.Builder;

/// <summary>What can be built, with data of its own.</summary>
public sealed class UnlockTests : WorldTest
{
    readonly BuilderService builder;
    int stars = 15;

    public UnlockTests()
    {
        File.WriteAllText(Path.Combine(TempFolder, "BuilderData.json"), """
            {
              "itemsUnlockOrder": [
                { "id": "mill", "price": 10, "variants": [{ "variantId": "a" }, { "variantId": "b" }, { "variantId": "c" }] },
                { "id": "dock", "price": 20, "variants": [{ "variantId": "a" }] }
              ],
              "locationIds": ["bay", "hill"],
              "locationIdsUnlockedByDefault": ["bay"],
              "trophiesTypes": { "cup": { "levels": ["", "", ""] } }
            }
            """);
        Assets.Folder = TempFolder;
        builder = new SceneObject("Builder").AddComponent<BuilderService>();
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(builder);
        builder.Initialize(new BuilderSettings { IsEnoughCurrency = amount => stars >= amount });
    }

    [Fact]
    public void TheFirstItemThatIsMissingComesNext()
    {
        var unlocks = builder.UnlockService;
        var events = new List<string>();
        builder.Events.ItemUnlocked += info => events.Add($"{info.itemId} {info.variantId}");
        Assert.Equal(("mill", 10), (unlocks.GetNextUnlockItemData()?.Id, unlocks.GetNextUnlockPrice()));
        unlocks.UnlockItem("mill", "b");
        Assert.Equal("b", unlocks.GetUnlockedVariantId("mill"));
        unlocks.UnlockItem("mill", "a");
        Assert.Equal("a", unlocks.GetUnlockedVariantId("mill"));
        Assert.Equal((null, 20), (unlocks.GetNextUnlockItemData(), unlocks.GetNextUnlockPrice()));      // unaffordable
        stars = 20;
        Assert.Equal("dock", unlocks.GetNextUnlockItemData()?.Id);
        unlocks.UnlockItem("dock", "a");
        Assert.Equal(-1, unlocks.GetNextUnlockPrice());
        Assert.Equal(["mill b", "mill a", "dock a"], events);
    }

    [Fact]
    public void ALocationLeavesTheQueueWhenItOpens()
    {
        var unlocks = builder.UnlockService;
        unlocks.QueueLocationUnlock("hill");
        Assert.Equal((true, false), (unlocks.IsLocationUnlocked("bay"), unlocks.IsLocationUnlocked("hill")));
        Assert.True(unlocks.IsLocationQueued("hill"));
        unlocks.UnlockLocation("hill");
        Assert.Equal((true, false), (unlocks.IsLocationUnlocked("hill"), unlocks.IsLocationQueued("hill")));
    }

    [Fact]
    public void ALocationCanLeaveTheQueueWithoutOpening()
    {
        var unlocks = builder.UnlockService;
        unlocks.QueueLocationUnlock("hill");
        unlocks.EnqueueLocationUnlock("hill");
        Assert.Equal((false, false), (unlocks.IsLocationUnlocked("hill"), unlocks.IsLocationQueued("hill")));
    }

    [Fact]
    public void AModelWhoseNameEndsWithAdsAsksForAVideo()
    {
        string[] models = ["mill", "mill_ADS", "mill_ads_old"];
        var group = new SceneObject("Plot").AddComponent<ItemGroup>(plot =>
            plot.variants = [.. models.Select(name => new ItemGroupVariant { gameObject = new(name) })]);
        Assert.Equal([ItemUnlockType.Hammers, ItemUnlockType.RewardedVideo, ItemUnlockType.Hammers],
            Enumerable.Range(0, group.GetCount()).Select(group.GetUnlockType));
    }

    [Fact]
    public void ATrophyGrowsUpToItsLastLevel()
    {
        var trophies = builder.TrophiesService;
        for (int i = 0; i < 4; i++) trophies.IncrementLevelTrophy("cup");
        trophies.IncrementLevelTrophy("plate");
        Assert.Equal((3, 0, 0), (trophies.GetLevelTrophy("cup"), trophies.GetLevelTrophyInLobby("cup"), trophies.GetLevelTrophy("plate")));
        Assert.False(trophies.IsMaxLevelInLobby("cup"));
        trophies.EqualizeLevelTrophy("cup");
        Assert.True(trophies.IsMaxLevelInLobby("cup") && trophies.IsMaxLevelInLobby("plate"));
        Assert.Null(BuilderData.Instance.GetTrophyPrefab("cup", 0) ?? BuilderData.Instance.GetTrophyPrefab("cup", 4));
    }
}
