using Art.Builder;
using Engine;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Game.Tests.Builder;

/// <summary>The content check of the builder: the real data file with one mistake in it, against the real world.</summary>
public sealed class BuilderContentTests : WorldTest
{
    [Theory]
    [InlineData("\"id\": \"sweets\"", "\"id\": \"carousel\"", "There are 2 of the item \"carousel\"")]
    [InlineData("\"id\": \"sweets\"", "\"id\": \"sweet_stall\"", "must not be empty or contain \"_\"")]
    [InlineData("\"id\": \"sweets\"", "\"id\": \"kiosk\"", "must hold the plot of \"kiosk\" once")]
    [InlineData("\"price\": 7", "\"price\": 70", "more than three levels pay")]
    [InlineData("\"Hammers\"", "\"RewardedVideo\"", "needs a \"Hammers\" variant")]
    [InlineData("\"RewardedVideo\"", "\"None\"", "has no unlock type")]
    [InlineData("\"variantId\": \"royal\"", "\"variantId\": \"goblin\"", "each with an id of its own")]
    [InlineData("\"variantId\": \"royal\"", "\"variantId\": \"pirate\"", "must hold the model \"pirate\"")]
    [InlineData("\"garden\"]", "\"garden\", \"moon\"]", "must hold the location \"moon\" once")]
    [InlineData("[\"fair\", \"trophies\"],", "[\"fair\"],", "must be open from the start")]
    [InlineData("Trophies/artifact_04", "icons/star", "has no template for level 1")]
    [InlineData("\"artifact_04\":", "\"spoon\":", "must hold the place of the trophy \"spoon\" once")]
    [InlineData("\"artifact_04\":", "\"spoon\":", "no artifact has that id")]
    [InlineData("Trophies/artifact_04", "Builder/Sparkle", "has no appearance animation")]
    public void AMistakeIsReportedWithItsLine(string right, string wrong, string problem)
    {
        string original = Assets.Folder, folder = Preferences.SaveFolder;           // a temporary one, deleted with the world
        foreach (string source in Directory.EnumerateFiles(original, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(folder, Path.GetRelativePath(original, source));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(source, copy);
        }
        string file = Path.Combine(folder, "BuilderData.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace(right, wrong));
        Assets.Folder = folder;

        var report = new ContentReport();
        new BuilderContent().Check(report);
        new global::Metagame.FunFairContent().Check(report);
        Assert.Contains(report.Problems, line => line.StartsWith("BuilderData.json(") && line.Contains(problem));
    }

    [Fact]
    public void APortraitIsSharedAndPaintedAgainAfterARelease()
    {
        var portrait = Assert.IsType<Portrait>(BuilderArt.PlanOf("carousel")!.Texture);
        Assert.Same(portrait, BuilderArt.PlanOf("carousel")!.Texture);
        byte[] first = portrait.Pixels.ToArray();
        portrait.Release();
        Assert.Contains(first.Chunk(4), pixel => pixel[3] == byte.MaxValue);
        Assert.Equal(first, portrait.Pixels);
    }

    [Fact]
    public void EveryIdInTheTemplatesIsAmongTheValuesThatItsComponentOffers()
    {
        var world = Assets.Load<SceneObject>(global::Metagame.FunFairContent.World)!;
        Assert.All(world.GetComponentsInChildren<LocationController>(includeInactive: true),
            location => Assert.Contains(location.LocationId, location.GetAllLocationIds()));
        Assert.All(world.GetComponent<TrophyRoots>()!.trophyRoots, root => Assert.Contains(root.trophyType, root.GetAllTrophies()));
        Assert.All(world.GetComponentsInChildren<ItemGroup>(includeInactive: true), group =>
        {
            Assert.Contains(group.ItemId, group.GetAllItemIds());
            Assert.Equal(group.variants[0].GetItemVariantIds()!.Order(), group.variants.Select(variant => variant.variantId).Order());
        });
        var screen = Assets.Load<BuilderScreen>(UiItemTemplate.Screens + UiScreenType.Builder)!;
        var animations = screen.NewTrophyUnlockPanel.GetComponent<Modules.UiKit.Builder.ScreenAnimations>()!;
        Assert.Equal([animations.showTrigger, animations.hideTrigger], animations.GetTriggers()!.OrderDescending());
    }
}
