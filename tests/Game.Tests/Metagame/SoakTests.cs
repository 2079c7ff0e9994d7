using System.Diagnostics;
using Engine;
using Gameplay;
using Modules.AbTest;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using Showcases.Rooms;
using StartUp;
using Xunit.Abstractions;

namespace Game.Tests.Metagame;

/// <summary>Somebody plays a hundred levels in a row, from the first one on, and starts the game anew in between.</summary>
public sealed class SoakTests(ITestOutputHelper report)
{
    const int Levels = 100, FirstCoins = 70;
    const float LongestLevel = 120;
    const int AllBuildings = 18, AllTrophies = 5;

    /// <summary>
    /// Its finger moves from frame to frame. Where it only waits, few frames will do: the physics takes the same steps.
    /// </summary>
    const float BuildingFrame = 1 / 60f, WaitingFrame = 1 / 10f;

    /// <summary>How often the player takes a video or buys what he is offered.</summary>
    const float OfferChance = .65f;

    readonly RewardAuditor books = new(FirstCoins);
    int stars, passed;

    /// <summary>The variant of each item that was built.</summary>
    readonly Dictionary<string, string> buildings = [];
    int trophies;

    [Fact]
    public void AHundredLevelsAreCountedToTheUnit()
    {
        var errors = new List<string>();
        Log.Written += Listen;
        var temporary = Directory.CreateTempSubdirectory();
        string folder = temporary.CreateSubdirectory("played").FullName, left = temporary.CreateSubdirectory("killed").FullName;
        long start = Stopwatch.GetTimestamp();
        try
        {
            Play(folder, 11);
            // Early, while the power meter still has prizes that the gallery has not sold.
            Play(folder, 30, withExampleManifest: true);
            PlayUntilKilled(folder, 60, left);
            Play(left, Levels);
        }
        finally
        {
            Log.Written -= Listen;
            temporary.Delete(recursive: true);
        }
        report.WriteLine($"{passed} levels, {books.Coins} coins, {stars} stars and {books.Items.Count} items "
            + $"in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        Assert.Empty(errors);
        Assert.Superset(
            new HashSet<string>
            {
                UiScreenType.SingleChest, UiScreenType.ChestRoom, UiScreenType.ThreeItemShop, UiScreenType.Gallery, UiScreenType.Roulette,
                UiScreenType.PowerMeter,
            },
            books.FirstVisits.Keys.ToHashSet());
        Assert.Equal((2, 6), (books.FirstVisits[UiScreenType.SingleChest], books.FirstVisits[UiScreenType.ThreeItemShop]));
        Assert.Equal((AllBuildings, AllTrophies), (buildings.Count, trophies));

        void Listen(LogLevel level, string message, EngineObject? about)
        {
            if (level == LogLevel.Error) errors.Add(message);
        }
    }

    /// <summary>Quits in the lobby.</summary>
    void Play(string folder, int levels, bool withExampleManifest = false)
    {
        using var world = Start(folder, withExampleManifest);
        WaitFor(world, () => passed == levels && Env.Instance.Rooms is { CurrentRoom: MetagameRoom, IsSwitching: false });
        Compare();
    }

    /// <summary>The program ends in the middle of a level: all that is left is the file as it was at that moment.</summary>
    void PlayUntilKilled(string folder, int levels, string left)
    {
        using var world = Start(folder);
        WaitFor(world, () => passed == levels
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
        books.Watch();
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true, OfferChance);
        WaitFor(world, () => Env.Instance?.SDKFlowStates != null);
        Compare();
        Env.Instance.SDKFlow.OnEnterState += state =>
        {
            if (state.StateAlias != State.ResultWin) return;
            passed++;
            books.Coins += GameplayRoom.Current!.Session!.Coins;
            books.Keys = Math.Min(books.Keys + GameplayRoom.Current.Session.Keys, UiScreenChestRoom.MaxKeysValue);
            stars += GameplayRoom.Current.Session.Stars;
        };
        WatchBuilder();
        return world;
    }

    void Compare()
    {
        var inventory = Env.Instance.Inventory;
        Assert.Equal((passed + 1, books.Coins, stars, books.Keys),
            (inventory.Level, inventory.Coins.Count, inventory.Stars.Count, inventory.Keys.Count));
        Assert.Equal(books.Items.Order(), inventory.Skin.GetAllPurchased()!.Concat(inventory.Transport.GetAllPurchased()!).Order());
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

    void WaitFor(World world, Func<bool> isThere)
    {
        int last = passed;
        for (float waited = 0; !isThere();)
        {
            if (passed != last) (last, waited) = (passed, 0);
            Assert.True(waited < LongestLevel,
                $"Nothing goes on after {passed} levels, on the screen {Env.Instance?.UIKitScreens?.GetActiveScreen<UiScreen>()}.");
            float frame = GameplayRoom.CurrentState == GameplayRoomState.State.Building ? BuildingFrame : WaitingFrame;
            world.Advance(frame);
            waited += frame;
        }
    }
}
