using Engine;
using Engine.Rendering;
using Modules.AbTest;
using Modules.General.Abstraction;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Foundation;

public sealed class TuningTests : GameTest
{
    [Fact]
    public void AManifestReplacesWhatItNames()
    {
        var game = new AbTestData();
        var ads = new AbTestADSettingsData();
        var rewards = new CustomRVSettingsAbTestData();
        new AbTestManifest
        {
            RemoteConfigData = JObject.Parse("""
                {
                  "roadBlockMass": 0.8, "chestsRoomRewardCoins": [1, 2], "delayBetweenInterstitials": 5, "rewardedVideoAbSettings": [],
                  "advertisingAvailabilityEventInfo": { "Banner": 1 },
                  "customRewardSettings": [
                    { "PlacementName": "RouletteReward", "RvSettings": { "RewardedMain": ["FreeReward"], "RewardValue": 7 } }
                  ]
                }
                """),
        }.PopulateTestsData(new IAbTestData[] { game, ads, rewards }.ToDictionary(data => data.GetType()));

        Assert.Equal((.8f, 70), (game.roadBlockMass, game.initialCoinsCount));
        Assert.Equal([1, 2], game.chestsRoomRewardCoins);
        Assert.Equal((5, 1), (ads.delayBetweenInterstitials, ads.advertisingAvailabilityEventInfo.Count));
        Assert.Equal(4, ads.GetRewardsSettings().Count);
        var roulette = rewards.GetRvPlacementAbTestData("RouletteReward")!.RvSettings;
        Assert.Equal((7, RewardedVideoShowingAdsState.FreeReward), (roulette.RewardValue, roulette.RewardedMain.Single()));
        Assert.Same(CustomRVSettingsAbTestData.BuilderDecorAbTestData, rewards.GetRvPlacementAbTestData("BuilderDecor"));
        Assert.DoesNotContain(CustomRVSettingsAbTestData.RouletteAbTestData, rewards.GetRewardsSettings());
    }

    [Theory]
    [InlineData(""" "RewardValue": 0.5 """, 3)]
    [InlineData(""" "RewardedMain": [] """, 3)]
    [InlineData(""" "RewardValue": 4 """, 4)]
    public void AWatchedVideoNeverCostsCoins(string settings, int factor)
    {
        var rewards = Env.Instance.CustomRVSettingsAbTestData;
        string plan = $$"""{ "PlacementName": "ResultCoinsReward", "RvSettings": { {{settings}} } }""";
        new AbTestManifest { RemoteConfigData = JObject.Parse($$"""{ "customRewardSettings": [{{plan}}] }""") }
            .PopulateTestsData(new() { [typeof(CustomRVSettingsAbTestData)] = rewards });
        Assert.Equal(factor, new CustomResultUnlockSettings().CoinsRewardMultiplier);
    }

    [Fact]
    public void NoTwoPlacementsShareAName()
    {
        var names = new AbTestADSettingsData().GetRewardsSettings().Concat(new CustomRVSettingsAbTestData().GetRewardsSettings())
            .Select(entry => entry.PlacementName);
        Assert.Equal(11, names.Distinct().Count());
    }

    [Fact]
    public void AColourWithoutAnOverrideIsRestored()
    {
        var material = new Material(Shader.Flat) { Color = Color.Blue };
        Color? wanted = Color.Red;
        var colors = new CheatOverridedHelperColors(material, "_Color", () => wanted);
        Assert.Equal(Color.Red, material.Color);
        wanted = null;
        colors.UpdateSelf();
        Assert.Equal(Color.Blue, material.Color);
    }

    [Fact]
    public void TheGamesOwnAdvertisingFactsReportTheCurrentLevel()
    {
        var facts = new AdvertisingNecessaryInfo();
        var levels = new List<int>();
        facts.OnPlayerLevelUpdate += levels.Add;
        Env.Instance.Inventory.SetLevel(9);
        facts.PlayerLevelUpdated();
        Assert.Equal([9], levels);
        Assert.False(facts.IsPersonalDataDeleted);
    }
}
