/*
 * Plays the board event through its real screen: a test seeds balances or the move counter, opens
 * the board state, taps its buttons and lets simulated time run. Results are read from the
 * credited rewards, the balances and Game.Board.Moves, which counts cells across laps of 16.
 * OpenWithDie replaces the random throw where a test needs exact cells.
 */
using Engine;
using Modules.General.Abstraction;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Showcases.Pack;

namespace Pack.Tests;

public sealed class BoardGameTests : PackGameTest
{
    /// <summary>
    /// Looked up anew at each use, so it becomes null once the screen is gone, in spite of the "!".
    /// </summary>
    UiMonopolyScreen Board => Screen<UiMonopolyScreen>()!;

    [Fact]
    public void AWholeEventPaysEveryCellAndLapOnceAndClosesAfterItsItem()
    {
        // Eight laps are 128 cells, so 200 rolls suffice even if each throw moves by one.
        Game.Host.Add(CurrencyKeys.Rolls, 200);
        int coins = Balance(CurrencyKeys.Soft), gems = Balance(CurrencyKeys.Hard);
        Game.Start(PackGame.BoardState);
        var item = Board.lapsRewards[^1].RewardData!;
        Tap(Board.autoRollSwitcher.button);
        Tap(Board.rollButton);
        // Waiting lap by lap gives each lap its own time limit.
        for (int lap = 1; lap <= 8; lap++) Until(() => Game.Board.Moves >= 16 * lap);
        Until(() => Ui.PopupManager.IsAnyItemsShown);
        Assert.False(Board.autoRollSwitcher.IsEnabledState);
        FinishPopups();

        var settings = Game.Board.Settings();
        // Move n pays cell n % 16, so move 16 pays cell 0 and move 17 pays cell 1.
        var earned = Enumerable.Range(1, Game.Board.Moves).Select(move => settings.ReawardsOnBoard[move % 16])
            .Concat(settings.CurrencyLapsReawards[..3]);
        // The last throw may overshoot the 128th cell: a six from 127 ends at 133.
        Assert.InRange(Game.Board.Moves, 8 * 16, 8 * 16 + 5);
        Assert.Equal(coins + Sum(CurrencyKeys.Soft), Balance(CurrencyKeys.Soft));
        Assert.Equal(gems + Sum(CurrencyKeys.Hard), Balance(CurrencyKeys.Hard));
        Assert.Equal(Sum(CurrencyKeys.Hammers), Balance(CurrencyKeys.Hammers));
        Assert.Single(Credits, reward => reward.Id == item.Id);
        Assert.Null(Board);
        Assert.False(MonopolyService.IsMonopolyEventAvailable());

        Time.Now = MonopolyService.MonopolyEventStartTime.AddSeconds(259200 + 3600);
        Assert.False(MonopolyService.IsMonopolyEventAvailable());
        Until(() => PackBoard.IsOpen);
        Assert.Equal(0, Game.Board.Moves);

        int Sum(string currency) => earned.Where(reward => reward.Id == currency).Sum(reward => reward.Amount);
    }

    [Fact]
    public void AutoRollUsesUpTheRollsAndThenOnlyAWatchedVideoOrAPaidPriceGivesMore()
    {
        Game.Host.Store.Set(CurrencyKeys.Rolls, 3);
        Game.Host.Store.Set(CurrencyKeys.Hard, 0);
        OpenWithDie(2);
        Tap(Board.autoRollSwitcher.button);
        Tap(Board.rollButton);
        Until(() => !Board.IsMovementActive);
        Assert.Equal((6, 0), (Game.Board.Moves, Balance(CurrencyKeys.Rolls)));

        // The Hard balance is zero, so the purchase only brings up a message, which must be
        // dismissed first.
        Tap(Board.purchaseRollCurrencyButton);
        Tap(Popup<UiPopupMessage>()!.continueButton);
        var video = Board.rvButtonWithTimer;
        Ads.Answer = AdActionResultType.Skip;
        Tap(video.rollCurrencyRvButton.rewardButton);
        Assert.Equal((0, false), (Balance(CurrencyKeys.Rolls), video.adsRollCooldownRoot.ActiveSelf));

        Ads.Answer = AdActionResultType.Success;
        Tap(video.rollCurrencyRvButton.rewardButton);
        Assert.Equal((PackBoard.RollsForVideo, true), (Balance(CurrencyKeys.Rolls), video.adsRollCooldownRoot.ActiveSelf));
        Skip(121);
        Play();
        Assert.True(video.adsRollAvailableRoot.ActiveSelf);
    }

    [Fact]
    public void AThrowThatIsCutShortByHidingStillPaysItsCells()
    {
        Game.Board.Moves = 14;
        OpenWithDie(4);
        // Kept in a local because Board turns null when the screen is hidden below.
        var board = Board;
        Tap(board.rollButton);
        Until(() => Game.Board.Moves == 15);
        Ui.Hide(UiScreenType.Monopoly, null, null);
        Play(5);
        // From 14 a four visits moves 15 to 18, which are cells 15, 0, 1 and 2. The last three are
        // paid after the hide.
        Assert.Equal([60, 10, 20, 30], Credits.Select(reward => reward.Amount));
        Assert.Equal(18, Game.Board.Moves);

        Game.Flow.SetState(PackGame.BoardState);
        Assert.Single(board.character.GetComponentsInChildren<Modules.UiKit.FlowKit.Tessel.Timer>(includeInactive: true));
    }

    [Fact]
    public void WithEveryItemOwnedTheLastLapPaysItsCurrencyAndLeavesTheBoardOpen()
    {
        foreach (var entry in Game.Host.Pool.Rewards[PackPrizes.Heroes]) Game.Host.Pool.MarkAsReceived(entry.Id);
        Game.Board.Moves = 8 * 16 - 1;
        OpenWithDie(1);
        Tap(Board.rollButton);
        Play(5);
        // Move 128 pays 10 for cell 0, then the eighth lap pays 200 in currency because no item is
        // left.
        Assert.Equal([10, 200], Credits.Select(reward => reward.Amount));
        Assert.True(MonopolyService.AreAllMainRewardsReceived && Board != null && !Ui.PopupManager.IsAnyItemsShown);
    }

    /// <summary>
    /// The weights can be replaced only after the start, when the screen exists. A single entry
    /// makes each throw give that number.
    /// </summary>
    void OpenWithDie(int number)
    {
        Game.Start(PackGame.BoardState);
        Board.rollDropWeight = [new() { value = number, weight = 1 }];
    }
}
