using Engine;
using Engine.Interface;
using Gameplay.Movable;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using Ride = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Metagame.Rewards;

/// <summary>A game that is killed during a celebration or on a reward screen, and started again from the file that it left.</summary>
public sealed class KilledGameTests : WorldTest
{
    const string SaveFile = "preferences.json";

    static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>Everything that a reward screen takes or gives, in the inventory and in the pool.</summary>
    static string Holdings => string.Join(" ", (object[])
    [
        Inventory.Coins.Count, Inventory.Keys.Count, RouletteService.SpinsCount,
        .. Inventory.Skin.GetAllPurchased()!, .. Inventory.Transport.GetAllPurchased()!,
        .. RewardsPool.Service!.GetReceivedRewards(["Skins", "Transports"]).Select(static entry => entry.Id),
    ]);

    [Theory]
    [InlineData(State.NineChest)]
    [InlineData(State.SingleChest)]
    [InlineData(State.ItemStore)]
    [InlineData(State.Collection)]
    [InlineData(State.Roulette)]
    [InlineData(State.PowerMeter)]
    public void ARewardIsSavedBeforeItsAnimationPlays(string state)
    {
        string played = CreateFolder("played"), killed = CreateFolder("killed");
        StartInLobby(played);
        Inventory.Coins.Count = 1000;
        Inventory.Keys.Count = 1;
        Env.Instance.SDKFlow.SetState(state);
        Play(2);
        string before = Holdings;
        OfferOf(Env.Instance.UIKitScreens.GetActiveScreen<UiScreen>()!).Click();
        // Opening the folder again waits for the thread that writes.
        Preferences.SaveFolder = played;
        File.Copy(Path.Combine(played, SaveFile), Path.Combine(killed, SaveFile));

        Play(5);
        Env.Instance.UIKitPopups.ActiveItems.OfType<RewardScreen>().SingleOrDefault()?.Hide();
        Play(1);
        string after = Holdings;
        Assert.NotEqual(before, after);

        World.Dispose();
        using var restarted = new World();
        StartInLobby(killed);
        Assert.Equal(after, Holdings);
    }

    /// <summary>With a level for each kind of final scene.</summary>
    [Theory]
    [InlineData("tutorial_chain_lvl_01")]                       // the princess
    [InlineData("tutorial_chain_lvl_02")]                       // a chest
    [InlineData("tutorial_chain_lvl_04")]                       // a goblin and a trophy
    [InlineData("tutorial_chain_lvl_05")]                       // the fight with the boss
    [InlineData("canyon_chain_lvl_01")]                         // the picnic
    [InlineData("canyon_chain_lvl_05")]                         // a goblin and the princess
    public void ACelebrationThatWasCutShortComesAgainAndIsPaidOnce(string asset)
    {
        string played = CreateFolder("played"), killed = CreateFolder("killed");
        StartInLobby(played);
        int level = Env.Instance.LevelChains.GetLevelByRefID(asset), trophies = CountTrophies();
        Inventory.SetLevel(level);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToGameplay);
        PlayWithRobots(() =>
        {
            // Halfway over the bridges it looked bad, which costs stars where there are several.
            if (GameplayRoom.CurrentState == Ride.Walking) GameplayRoom.Current!.Session!.UpdateSublevelQuality(1.5f);
            return GameplayRoom.CurrentState == Ride.LevelFinishingCameraMoving && GameplayRoom.Current!.Session!.Coins > 0;
        });
        Play(2);
        var (reward, cake) = (Reward(), Cake());
        Preferences.SaveFolder = played;
        File.Copy(Path.Combine(played, SaveFile), Path.Combine(killed, SaveFile));
        World.Dispose();

        using (new World())
        {
            Start(killed);
            Assert.Equal((level, trophies), (Inventory.Level, CountTrophies()));
            bool hasBuilt = false;
            float? cakeAgain = null;
            PlayWithRobots(() =>
            {
                Assert.False(ScriptedGame.IsInLobby);
                cakeAgain ??= Cake();
                hasBuilt |= GameplayRoom.CurrentState == Ride.Building;
                return Inventory.Level > level;
            });
            Assert.Equal((false, reward, cake), (hasBuilt, Reward(), cakeAgain));
            Assert.Equal(asset == "tutorial_chain_lvl_04" ? trophies + 1 : trophies, CountTrophies());
            Preferences.SaveFolder = killed;
        }
        using var restarted = new World();
        StartInLobby(killed);
        Assert.Equal((level + 1, false), (Inventory.Level, new Gameplay.GameplaySession().HasSave));

        static (int Coins, int Stars) Reward() => (GameplayRoom.Current!.Session!.Coins, GameplayRoom.Current.Session.Stars);

        // Where it stands at the picnic.
        static float? Cake() => World.Current.Scenes.Find<MovableCart>()?.Transform.Position.X;

        static int CountTrophies() => Inventory.Artifact.GetAllPurchased()!.Count;
    }

    [Theory]
    [InlineData(State.ResultWin)]
    [InlineData(State.BuilderUnlock)]
    public void AWinIsPaidOnceAndItsBuildingComesAfterTheNext(string state)
    {
        const int LevelCoins = 45, LevelStars = 3;
        string played = CreateFolder("played"), killed = CreateFolder("killed");
        StartInLobby(played);
        int coins = Inventory.Coins.Count, price = BuilderService.Service!.UnlockService.GetNextUnlockPrice();
        Inventory.Stars.Count = price - LevelStars;
        Inventory.IsFirstCartoonShowed = true;
        PlayWithRobots(() => Env.Instance.SDKFlow.CurrentState?.StateAlias == state);
        Preferences.SaveFolder = played;
        File.Copy(Path.Combine(played, SaveFile), Path.Combine(killed, SaveFile));
        World.Dispose();

        using (new World()) StartInLobby(killed);
        using var restarted = new World();
        StartInLobby(killed);
        Assert.Equal((2, coins + LevelCoins, price), (Inventory.Level, Inventory.Coins.Count, Inventory.Stars.Count));
        PlayWithRobots(static () => Inventory.Level == 3 && ScriptedGame.IsInLobby);
        Assert.Equal(LevelStars, Inventory.Stars.Count);
    }

    [Fact]
    public void AFreeChestThatWasNotOpenedComesAfterTheNextWin()
    {
        string played = CreateFolder("played"), killed = CreateFolder("killed");
        StartInLobby(played, hasFakeAds: false);
        Inventory.SetLevel(2);
        Inventory.IsFirstCartoonShowed = true;
        PlayWithRobots(static () => Env.Instance.SDKFlow.CurrentState?.StateAlias == State.ResultWin);
        Preferences.SaveFolder = played;
        File.Copy(Path.Combine(played, SaveFile), Path.Combine(killed, SaveFile));
        World.Dispose();

        using var restarted = new World();
        StartInLobby(killed, hasFakeAds: false);
        List<int> chestsAt = [];
        Env.Instance.SDKFlow.GetState(State.SingleChest)!.OnEnterEvent += () => chestsAt.Add(Inventory.Level);
        PlayWithRobots(static () => Inventory.Level == 5 && ScriptedGame.IsInLobby);
        Assert.Equal([4], chestsAt);
    }

    static void PlayWithRobots(Func<bool> until)
    {
        const float LongestLevel = 120;
        LevelPlayer.Make();
        MetagamePlayer.Make(startsLevels: true);
        for (float waited = 0; !until(); waited += ScriptedGame.AdvanceQuickly()) Assert.True(waited < LongestLevel);
    }

    static Button OfferOf(UiScreen screen) => screen switch
    {
        UiScreenChestRoom room => room.Chests[0].button,
        UiScreenSingleChest chest => chest.rewardButton.rewardButton!,
        ThreeItemShopScreenBase shop => shop.slots[0].priceButton,
        GalleryScreenBase gallery => gallery.randomRewardButton,
        RouletteScreen wheel => wheel.freeSpinButton,
        _ => ((PowerMeterScreen)screen).freeHitButton,
    };

    void StartInLobby(string folder, bool hasFakeAds = true)
    {
        Start(folder, hasFakeAds);
        WaitFor(() => ScriptedGame.IsInLobby);
    }

    void Start(string folder, bool hasFakeAds = true)
    {
        Preferences.SaveFolder = folder;
        // Or the game would begin with the wheel.
        if (hasFakeAds) FakeAdvertisingManager.Install().Offers[RewardedVideoPlacements.Roulette] = RewardedVideoShowingAdsState.None;
        ScriptedGame.StartInLobby();
        WaitFor(() => Env.Instance?.SDKFlowStates != null);
    }
}
