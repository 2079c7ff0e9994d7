/*
 * Checks that progress survives a kill. Each test brings the game to a critical point, calls
 * Restart, which reopens the save at a later time, and then lets play go on. Credits spans both
 * runs, so a reward paid before and again after the kill shows up twice.
 */
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Showcases.Pack;

namespace Pack.Tests;

/// <summary>The game is killed at a bad moment, and started again from what was on the disk.</summary>
public sealed class RestartTests() : PackGameTest(isSaved: true)
{
    [Fact]
    public void AThrowGoesOnAndPaysEachCellOnce()
    {
        Game.Board.Moves = 14;
        Game.Start(PackGame.BoardState);
        Screen<UiMonopolyScreen>()!.rollDropWeight = [new() { value = 4, weight = 1 }];
        int coins = Balance(CurrencyKeys.Soft), rolls = Balance(CurrencyKeys.Rolls);
        Tap(Screen<UiMonopolyScreen>()!.rollButton);
        // At this point one of the four cells is paid and three are pending.
        Until(() => Game.Board.Moves == 15);

        Restart(secondsLater: 60);
        Game.Start(PackGame.BoardState);
        Play(5);
        Assert.Equal([60, 10, 20, 30], Credits.Select(reward => reward.Amount));
        // The coins grow by 110 of the 120 credited, as the cell worth 10 pays another currency.
        // Going on with the throw costs no second roll.
        Assert.Equal((18, coins + 110, rolls - 1), (Game.Board.Moves, Balance(CurrencyKeys.Soft), Balance(CurrencyKeys.Rolls)));
        // Cell 15 belongs to the finished lap, so only cells 0, 1 and 2 count as claimed.
        Assert.Equal(3, Screen<UiMonopolyScreen>()!.elements.Count(cell => cell.IsClaimed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClaimedSpinIsPaidOnce(bool isKilledWhileItTurns)
    {
        var progress = new SeasonEventRewardsController(Game.Season.Settings());
        // Moves the pass track on, so that its next cell is the one that opens a wheel.
        progress.OnClaimedReaward(SeasonEventRewardCategory.Pass, 1);
        Game.Host.Add(SeasonEventRewardsController.PointsKey, PackSeason.PointsPerLevel);
        int gems = Balance(CurrencyKeys.Hard);
        Game.Start(PackGame.SeasonState);
        Play(3);
        var passTrack = Screen<UiSeasonEventScreen>()!.passElementsRoot;
        Tap(passTrack.Children[^2].GetComponent<UiSeasonEventRewardElement>()!.receiveRewardButton);
        if (isKilledWhileItTurns) Tap(Popup<TesselRoulettePopup>()!.freeSpinButton);

        Restart(secondsLater: 60);
        // True in both cases, because an unclaimed simple reward is waiting too. Claiming it next
        // leaves only an untaken spin to count.
        Assert.True(Game.Season.IsAnythingWaiting);
        new SeasonEventRewardsController(Game.Season.Settings()).OnClaimedReaward(SeasonEventRewardCategory.Simple, 2);
        Assert.Equal(!isKilledWhileItTurns, Game.Season.IsAnythingWaiting);
        Game.Start(PackGame.SeasonState);
        Play(1);
        Assert.Equal(!isKilledWhileItTurns, Ui.PopupManager.IsAnyItemsShown);
        FinishPopups();
        // Assert.Single returns the only credit, so this checks both that it was paid once and
        // that the gems reached the save.
        Assert.Equal(gems + Assert.Single(Credits).Amount, Balance(CurrencyKeys.Hard));
    }

    /// <summary>
    /// The two values lie on either side of 2400 seconds. After 2390 away, 12 seconds of play are
    /// enough to end them.
    /// </summary>
    [Theory]
    [InlineData(2390, true)]
    [InlineData(2410, false)]
    public void HappyHoursRunOnWhileTheGameIsClosed(int secondsAway, bool areOn)
    {
        SeasonEventService.TurnOnHappyHours();
        Play();
        Restart(secondsAway);
        Assert.Equal(areOn, SeasonEventService.IsHappyHours);
        Play(12);
        Assert.False(SeasonEventService.IsHappyHours);
    }
}
