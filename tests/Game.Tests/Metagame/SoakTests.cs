using System.Diagnostics;
using Engine;
using Gameplay;
using Modules.AbTest;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using Xunit.Abstractions;

namespace Game.Tests.Metagame;

/// <summary>Robots play the first hundred levels in a row, with restarts of the game in between.</summary>
public sealed class SoakTests(ITestOutputHelper report) : WorldTest
{
    const int Levels = 100, FirstCoins = 70;
    const float LongestLevel = 120;

    /// <summary>How often the player takes a video or buys what he is offered.</summary>
    const float OfferChance = .65f;

    readonly RewardAuditor auditor = new(FirstCoins);
    int stars, passed;

    /// <summary>The variant of each item that was built.</summary>
    readonly Dictionary<string, string> buildings = [];
    int trophies;

    [Fact]
    public void AHundredLevelsLeaveEveryBalanceExact()
    {
        string folder = CreateFolder("played"), left = CreateFolder("killed");
        long start = Stopwatch.GetTimestamp();
        PlayAndQuit(folder, 6);
        // Early, while the power meter still has prizes that the gallery has not sold.
        PlayAndQuit(folder, 30, withExampleManifest: true);
        PlayUntilKilled(folder, 60, left);
        PlayAndQuit(left, Levels);
        report.WriteLine($"{passed} levels, {auditor.Coins} coins, {stars} stars and {auditor.Items.Count} items "
            + $"in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        Assert.Empty(TakeErrors());
        Assert.Superset(
            new HashSet<string>
            {
                UiScreenType.SingleChest, UiScreenType.ChestRoom, UiScreenType.ThreeItemShop, UiScreenType.Gallery, UiScreenType.Roulette,
                UiScreenType.PowerMeter,
            },
            auditor.FirstVisits.Keys.ToHashSet());
        Assert.Equal((2, 6), (auditor.FirstVisits[UiScreenType.SingleChest], auditor.FirstVisits[UiScreenType.ThreeItemShop]));

        // The played worlds are gone, and content needs one.
        using var world = new World();
        Assert.Equal((BuilderData.Instance.ItemsUnlockOrder.Count, BuilderData.Instance.TrophyTypes.Length), (buildings.Count, trophies));
    }

    /// <summary>Quits in the lobby.</summary>
    void PlayAndQuit(string folder, int levels, bool withExampleManifest = false)
    {
        using var world = Start(folder, withExampleManifest);
        AdvanceUntil(() => passed == levels && ScriptedGame.IsInLobby);
        Compare();
    }

    /// <summary>The program ends in the middle of a level: all that is left is the file as it was at that moment.</summary>
    void PlayUntilKilled(string folder, int levels, string left)
    {
        using var world = Start(folder);
        AdvanceUntil(() => passed >= levels
            && GameplayRoom.CurrentState == GameplayRoomState.State.Walking);
        Compare();
        // Simulated time outruns the thread that writes; opening the folder again waits for it.
        Preferences.SaveFolder = folder;
        File.Copy(Path.Combine(folder, "preferences.json"), Path.Combine(left, "preferences.json"));
    }

    World Start(string folder, bool withExampleManifest = false)
    {
        var world = new World();
        Preferences.SaveFolder = folder;
        // It adds the wheel and the power meter, and stays in the save.
        if (withExampleManifest) AbTestManifestSource.Instance.testManifestAsset = TestApiClient.DefaultAssetPath;
        auditor.Watch();
        ScriptedGame.StartWithRobots(OfferChance);
        AdvanceUntil(() => Env.Instance?.SDKFlowStates != null);
        Compare();
        Env.Instance.SDKFlow.OnEnterState += state =>
        {
            if (state.StateAlias != State.ResultWin) return;
            passed++;
            auditor.Coins += GameplayRoom.Current!.Session!.Coins;
            auditor.Keys = Math.Min(auditor.Keys + GameplayRoom.Current.Session.Keys, UiScreenChestRoom.MaxKeysValue);
            stars += GameplayRoom.Current.Session.Stars;
        };
        WatchBuilder();
        return world;
    }

    void Compare()
    {
        var inventory = Env.Instance.Inventory;
        Assert.Equal((passed + 1, auditor.Coins, stars, auditor.Keys),
            (inventory.Level, inventory.Coins.Count, inventory.Stars.Count, inventory.Keys.Count));
        Assert.Equal(auditor.Items.Order(), inventory.Skin.GetAllPurchased()!.Concat(inventory.Transport.GetAllPurchased()!).Order());
    }

    /// <summary>Books each building's price, and checks that what was built before a restart is still there.</summary>
    void WatchBuilder()
    {
        var builder = BuilderService.Service!;
        Assert.All(buildings, built => Assert.Equal(built.Value, builder.UnlockService.GetUnlockedVariantId(built.Key)));
        builder.Events.TrophyAppeared += () => trophies++;
        builder.Events.ItemUnlocked += built =>
        {
            buildings.Add(built.itemId, built.variantId);
            stars -= BuilderData.Instance.GetItemData(built.itemId).Price;
        };
    }

    void AdvanceUntil(Func<bool> condition)
    {
        int last = passed;
        for (float waited = 0; !condition();)
        {
            if (passed != last)
            {
                last = passed;
                waited = 0;
            }
            Assert.True(waited < LongestLevel,
                $"Nothing goes on after {passed} levels, on the screen {Env.Instance?.UIKitScreens?.GetActiveScreen<UiScreen>()}.");
            waited += ScriptedGame.AdvanceQuickly();
        }
    }
}
