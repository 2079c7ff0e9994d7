using Engine;
using Engine.Interface;
using Engine.Rendering;
using static UpgradesController;

namespace Game.Tests.Metagame;

/// <summary>A lobby of two stages: a house and a tree, and then a larger house.</summary>
public sealed class UpgradesTests : GameTest
{
    readonly UpgradesController upgrades;

    public UpgradesTests()
    {
        (string Id, string Tag)[] things = [("house", "a"), ("tree", "b"), ("mansion", "a")];
        var library = Assets.Load<ContentLibrary>("Items/ContentItemsLibrary")!;
        library.SetElements([.. library.Items, .. things.Select(thing =>
        {
            var info = new ContentAssetInfo { AssetID = thing.Id, Tags = thing.Tag };
            Assets.Register($"upgrades/{thing.Id}", root => root.AddComponent<UpgradableAsset>(asset =>
            {
                asset.Info = info;
                asset.NeedSpawnAnimation = true;
                asset.fx = Assets.Load<SceneObject>("effects/Spawn");
            }));
            return new ContentItemDescription
            {
                Asset = Modules.General.HelperClasses.AssetLink.To($"upgrades/{thing.Id}"),
                AssetType = nameof(UpgradableAsset),
                AssetInfo = info,
            };
        })]);
        Env.Instance.Config.Upgrades.Stages = [new() { ItemIds = ["house", "tree"] }, new() { ItemIds = ["mansion"] }];
        upgrades = new SceneObject("Upgrades").AddComponent<UpgradesController>();
        upgrades.Init(Env.Instance.Inventory.Coins);
    }

    string Standing => string.Join(" ", upgrades.CollectExistingUpgrades().Select(thing => thing.Info.AssetID));

    [Fact]
    public void ALargerHouseTakesThePlaceOfTheSmallOne()
    {
        var coins = Env.Instance.Inventory.Coins;
        int price = upgrades.NextUpgradePrice, calls = 0;
        Assert.Equal(("house tree", 99), (Standing, price));
        coins.Count = price - 1;
        upgrades.TryToMakeUpgrade(() => calls++);
        Assert.Equal((1, "house tree", UpgradePossibility.NotEnoughCurrency), (calls, Standing, upgrades.IsCanMakeUpgrade(out _, out _)));

        coins.Count = price;
        upgrades.TryToMakeUpgrade(() => calls++);
        Play(3);
        Assert.Equal((2, "tree mansion", 0), (calls, Standing, coins.Count));
        coins.Count = 1000;
        Assert.Equal(UpgradePossibility.NoMoreLevels, upgrades.IsCanMakeUpgrade(out _, out _));
    }

    [Fact]
    public void ANewHouseGrowsFromTheGroundInARoundCloud()
    {
        Env.Instance.Inventory.Coins.Count = 1000;
        upgrades.TryToMakeUpgrade(null);
        WaitFor(() => Standing == "tree mansion");
        var mansion = upgrades.CollectExistingUpgrades()[1];
        Assert.Equal(0, mansion.Transform.LocalScale.Y);
        var heights = mansion.GetComponentInChildren<Particles>()!.Alive.ToArray().Select(puff => puff.Position.Y).ToList();
        Assert.True(heights.Max() - heights.Min() > .1f);
    }

    [Fact]
    public void ASecondPurchaseDuringTheAnimationBuildsNothingTwice()
    {
        Env.Instance.Config.Upgrades.Stages.Add(new());
        Env.Instance.Inventory.Coins.Count = 1000;
        upgrades.TryToMakeUpgrade(null);
        upgrades.TryToMakeUpgrade(null);
        Play(3);
        Assert.Equal((3, "tree mansion"), (Env.Instance.Inventory.UpgradeLevel, Standing));
    }

    [Fact]
    public void TheBarCallsBackOnceWhenItArrives()
    {
        var image = RectTransform.Make("Bar").AddComponent<Image>();
        var bar = image.AddComponent<UnlockingProgressController>(made => made.OwnImage = image);
        int calls = 0;
        bar.Set(1, 2, () => calls++);
        bar.Set(1, 0, null);
        Assert.Equal(.075f, image.Fill, .0001f);
        Play(.2f);
        Assert.Equal(0, calls);
        Play(2);
        Assert.Equal((1, .5f), (calls, image.Fill));

        bar.Set(1, () => calls++);
        bar.SetImmediately(1, 4);
        Play(2);
        Assert.Equal((1, .25f), (calls, image.Fill));
    }
}
