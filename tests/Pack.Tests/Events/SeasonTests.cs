/*
 * Plays the season event on its reward track and checks levels, claims, bonuses, wheels and the
 * change of seasons. Open adds points and starts the game on the season screen; Reopen closes that
 * screen and enters the state again. Cell finds a reward by category and index, and ScrollTo
 * brings it into view before a tap. The points balance pays for levels first, and what is left
 * carries over to bonuses or the next season.
 */
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;
using Showcases.Pack;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardCategory;
using static Modules.UiKit.FlowKit.Tessel.SeasonEventRewardState;

namespace Pack.Tests;

public sealed class SeasonTests : PackGameTest
{
    const string Points = SeasonEventRewardsController.PointsKey;

    UiSeasonEventScreen Track => Screen<UiSeasonEventScreen>()!;

    /// <summary>
    /// A new controller at each use still sees earlier claims, so progress lives in the store and
    /// not in the object. A test can therefore record a claim before the screen opens.
    /// </summary>
    SeasonEventRewardsController Progress => new(Game.Season.Settings());

    [Fact]
    public void AWholeSeasonPaysEveryRewardOnce()
    {
        int coins = Balance(CurrencyKeys.Soft), gems = Balance(CurrencyKeys.Hard), ticketGems = 0;
        Open(points: PackSeason.Levels * PackSeason.PointsPerLevel + 2 * PackSeason.PointsPerBonus);
        // Levels are counted up over time. Waiting for the main reward ensures that only the
        // points for two bonuses are left.
        Until(() => Cell(Main, 0).IsReachedCanNotClaim);
        Assert.Equal(2 * PackSeason.PointsPerBonus, Balance(Points));

        List<Reward> promised = [];
        for (int level = 0; level < PackSeason.Levels; level++)
        {
            Claim(Cell(Simple, level));
            Claim(Cell(Pass, level));
        }
        // The bonus cell stays hidden until the main reward is claimed, and then takes its place.
        Assert.False(Cell(Bonus, 0).IsActive);
        Claim(Cell(Main, 0));
        Assert.False(Cell(Main, 0).IsActive);
        Claim(Cell(Bonus, 0));
        Assert.Equal(ReadyToClaim, Cell(Bonus, 0).CurrentSeasonEventRewardState);       // for exactly its price
        Claim(Cell(Bonus, 0));

        Assert.Equal((0, NotReached), (Balance(Points), Cell(Bonus, 0).CurrentSeasonEventRewardState));
        Assert.Equal(coins + Sum(CurrencyKeys.Soft), Balance(CurrencyKeys.Soft));
        // Gems come from two sources: rewards named on the cells, and those won in the popups that
        // cells without a reward of their own open.
        Assert.Equal(gems + Sum(CurrencyKeys.Hard) + ticketGems, Balance(CurrencyKeys.Hard));
        Assert.Equal(Sum(CurrencyKeys.Hammers), Balance(CurrencyKeys.Hammers));
        var items = promised.Where(reward => reward.Type == RewardType.Content).Select(item => item.Id).ToList();
        Assert.Contains("pet_beaver", items);
        Assert.Equal(items.Distinct(), items);
        Assert.All(items, id => Assert.True(Game.Host.Pool.IsReceived(id)));

        int Sum(string currency) => promised.Where(reward => reward.Id == currency).Sum(reward => reward.Amount);

        // Claims one cell and records what it should have paid. A cell without its own reward must
        // produce exactly one new credit: currency goes to ticketGems, an item joins the list that
        // is checked for repeats.
        void Claim(UiSeasonEventRewardElement cell)
        {
            ScrollTo(cell);
            int credits = Credits.Count;
            Tap(cell.receiveRewardButton);
            FinishPopups();
            if (cell.Reward.reward is { } own) promised.Add(own);
            else if (Assert.Single(Credits.Skip(credits)) is { Type: RewardType.Currency } won) ticketGems += won.Amount;
            else promised.Add(Credits[^1]);
        }
    }

    [Fact]
    public void PointsBecomeLevelsAndACellOutOfTurnPaysNothing()
    {
        Open(points: 340);
        Assert.Equal([ReadyToClaim, ReadyToClaim, NotReached], new[] { Cell(Simple, 0), Cell(Pass, 0), Cell(Simple, 1) }
            .Select(cell => cell.CurrentSeasonEventRewardState));
        Play(5);
        // Levels start at 1 and cost 100 points, so 340 points give three more, index 4, and leave
        // 40.
        Assert.Equal((4, 40, "40/100"), (Progress.GetLevelReachIndex(), Balance(Points), Track.uiSeasonEventBar.totalKeysNumberText.Text));
        var line = Track.uiSeasonEventLockLine;
        Assert.Equal(4 * line.elementsHeight + line.topOffset, line.lockLineRoots[0].AnchoredPosition.Y, .1f);

        Tap(Cell(Pass, 0).receiveRewardButton);
        Until(() => !Track.fadeImage.IsActive);
        // The cell before it is still unclaimed, so these taps only set off the announcer. The
        // single credit below comes from the pass cell.
        for (int i = 0; i < 3; i++) Tap(Cell(Simple, 1).receiveRewardButton);
        Assert.True(Cell(Simple, 1).announcer.IsTweenActive);
        Assert.Equal(CurrencyKeys.Hard, Assert.Single(Credits).Id);
    }

    [Fact]
    public void WithEveryItemOwnedASkinCellPaysTheDesignersReward()
    {
        foreach (var entry in Game.Host.Pool.Rewards[PackPrizes.Heroes]) Game.Host.Pool.MarkAsReceived(entry.Id);
        // Puts the pass track at index 3, so that this cell is next in turn.
        Progress.OnClaimedReaward(Pass, 3);
        Open(points: 300);
        var cell = Cell(Pass, 3);
        Until(() => cell.CurrentSeasonEventRewardState == ReadyToClaim);
        ScrollTo(cell);
        Tap(cell.receiveRewardButton);
        Assert.Equal((60, "+60"), (Assert.Single(Credits).Amount, cell.textInfo.Text));

        Reopen();
        // The replacement reward has to be remembered, or the label would fall back to the skin
        // when the screen opens again.
        Assert.Equal((true, "+60"), (cell.IsClaimed, cell.textInfo.Text));
    }

    [Fact]
    public void ASpinThatWasClaimedButNotTakenComesBackAndLeavesTheDailyWheelAlone()
    {
        Progress.OnClaimedReaward(Pass, 1);
        Open(points: 100);
        Until(() => Cell(Pass, 1).CurrentSeasonEventRewardState == ReadyToClaim);
        Tap(Cell(Pass, 1).receiveRewardButton);
        // Hides the wheel without spinning, so the cell counts as claimed while its reward is
        // still owed.
        Ui.Hide(UiPopupType.RoulettePopup, null, null);
        Reopen();
        Assert.NotNull(Popup<TesselRoulettePopup>());
        FinishPopups();
        Reopen();

        Assert.False(Ui.PopupManager.IsAnyItemsShown);
        Assert.Single(Credits);
        // The season's wheel must not write the daily wheel's keys, or using it would affect the
        // daily spin.
        Assert.False(Preferences.HasKey("roulette_time") || Preferences.HasKey("roulette_rewards_json"));
    }

    [Fact]
    public void TheNextSeasonBeginsAfterTheCooldownWithTheUnspentPointsAndItsOwnRewards()
    {
        Open(points: 130);
        Play(4);
        Tap(Cell(Simple, 0).receiveRewardButton);
        // Starting again while a season runs must change nothing, so the launch index stays at 1.
        SeasonEventService.TryStartSeasonEvent();
        Assert.Equal(1, SeasonEventService.LaunchIndex);

        Time.Now = SeasonEventService.StartTime.AddSeconds(7200 + 7200);
        // The old season is over, but the next begins only once frames run in the wait below.
        Assert.False(SeasonEventService.IsSeasonEventAvailable());
        Until(() => Track == null && SeasonEventService.LaunchIndex == 2);
        Game.Flow.SetState(PackGame.SeasonState);
        Play(2);

        // Of the 130 points 100 went into a level, and the other 30 carry over while the level
        // returns to 1.
        Assert.Equal((1, 30), (Progress.GetLevelReachIndex(), Balance(Points)));
        Assert.Equal(ReadyToClaim, Cell(Simple, 0).CurrentSeasonEventRewardState);
        Assert.Equal(CurrencyKeys.Hard, Cell(Main, 0).Reward.reward!.Id);
        Assert.Equal("1h:59m", Track.eventTimer.eventTimeLeftText.Text);
    }

    [Fact]
    public void MainRewardsComeInOrderAndThenOnlyThoseThatWereMissed()
    {
        SeasonEventService.SetMainRewardsAmount(3);
        List<int> offered = [];
        for (int season = 0; season < 30; season++)
        {
            offered.Add(SeasonEventService.GetCurrentMainRewardIndex());
            if (season == 0) SeasonEventService.MarkMainRewardAsReceived();
            Skip(7200);
        }
        Assert.Equal([0, 1, 2], offered.Take(3));
        // Only the first reward was received, so it may not be offered again. The other 27 seasons
        // are sampled to show that it stays out.
        Assert.DoesNotContain(0, offered.Skip(3));
    }

    [Fact]
    public void HappyHoursRunTheirFullTimeHoweverEarlyTheyWereAskedFor()
    {
        // Reading the flag early must not start the period. The 2000 seconds before the call would
        // otherwise cut it short.
        Assert.False(SeasonEventService.IsHappyHours);
        Skip(2000);
        SeasonEventService.TurnOnHappyHours();
        Skip(2390);
        // 2392 seconds after the call they are still on, and ten more pass 2400.
        Play(2);
        Assert.True(SeasonEventService.IsHappyHours);
        Play(10);
        Assert.False(SeasonEventService.IsHappyHours);
    }

    [Fact]
    public void TheLockBurstsAsItsLineMovesOn()
    {
        Open(points: 100);
        var line = Track.uiSeasonEventLockLine;
        Until(() => line.lineLockTrailShineEffect.IsPlaying);
        Play(3);
        // No time is played after this call, so the roots must be in place when it returns.
        line.SetPositionByIndex(0, isImmediately: true);
        Assert.All(line.lockLineRoots, root => Assert.Equal(-32.4f, root.AnchoredPosition.Y, .01f));
    }

    [Fact]
    public void ALockedCellAndADragOffAReadyOnePayNothingButASlipDoes()
    {
        Progress.OnClaimedReaward(Simple, 1);
        Open(points: 0);
        Tap(Cell(Pass, 1).notReachedRewardButton);
        Play();
        Assert.Equal("Lock", Cell(Pass, 1).animator.State!.Name);

        var button = Cell(Pass, 0).receiveRewardButton;
        var from = button.ScreenCenter();
        // The pointer moves down in steps of 50 to a distance of 150, which drops the press.
        // Returning to the start before the release must not bring it back.
        for (int step = 0; step < 4; step++)
        {
            Pointers.Report(0, from - new Vector2(0, 50 * step), isDown: true);
            Play();
        }
        Assert.False(button.IsPressed);
        Pointers.Report(0, from, isDown: false);
        Play();
        Assert.Empty(Credits);

        Play(1);
        // The drag may have scrolled the track, so the position is read again.
        from = button.ScreenCenter();
        Touch(from);
        // A move of 15 is within what still counts as a click.
        Touch(from + new Vector2(0, 15));
        Touch(from + new Vector2(0, 15), isDown: false);
        Assert.Single(Credits);
    }

    [Fact]
    public void ACellCanTakePartInTheScrollViewsButtonHandling()
    {
        Progress.OnClaimedReaward(Simple, 1);
        Open(points: 0);
        Play(1);
        var cell = Cell(Pass, 0);
        cell.SetButtonAnimationEnabled(false);
        Play(.5f);
        Assert.Equal("Held", cell.animator.State!.Name);

        var whileReady = new SceneObject("Ready", cell.Transform);
        // The added root is shown only in the ready state, so it must disappear after the claim at
        // the end.
        cell.reachedPlank.visualData = [new() { states = [ReadyToClaim], showRoots = [whileReady] }];
        Assert.True(cell.GetButtonWorldRect(Track.Transform.LocalScale).Contains(cell.ButtonRectTransform.WorldCenter.AsVector2()));

        var pointer = EventSystemController.CurrentPointerEventData;
        cell.OnShouldClick(pointer);
        // Being asked to click is not enough: the button must also be the selected object, which
        // the next line arranges.
        Assert.Empty(Credits);
        EventSystemController.SetSelectedObject(cell.receiveRewardButton.SceneObject, pointer);
        cell.OnShouldClick(pointer);
        Assert.Single(Credits);
        Assert.False(whileReady.ActiveSelf);
    }

    [Theory]
    [InlineData(Simple, 3, 3)]
    [InlineData(Main, 0, 20)]
    [InlineData(Bonus, 1, 17)]
    public void ARewardCountsAsReachedFromItsIndexInPoints(SeasonEventRewardCategory category, int index, int points)
    {
        // One point short must fail and the next must succeed: for Simple 3 that is false at 2 and
        // true at 3.
        Game.Host.Add(Points, points - 1);
        Assert.False(Progress.IsRewardReached(index, category));
        Game.Host.Add(Points, 1);
        Assert.True(Progress.IsRewardReached(index, category));
    }

    void Open(int points)
    {
        Game.Host.Add(Points, points);
        // Set before the start, so that the season screen opens without its preview.
        Game.Season.WasAnnounced = true;
        Game.Start(PackGame.SeasonState);
        Play();
    }

    void Reopen()
    {
        Tap(Track.closeButton);
        Game.Flow.SetState(PackGame.SeasonState);
        Play();
    }

    /// <summary>
    /// Inactive cells are included because the main and bonus cells can be hidden. Single throws
    /// unless exactly one cell matches.
    /// </summary>
    UiSeasonEventRewardElement Cell(SeasonEventRewardCategory category, int index) =>
        Track.GetComponentsInChildren<UiSeasonEventRewardElement>(includeInactive: true)
            .Single(cell => cell.SeasonEventRewardCategory == category && cell.localIndex == index);

    void ScrollTo(UiSeasonEventRewardElement cell)
    {
        bool isOnTop = UiSeasonEventScreen.IsNotSequenceSeasonEventRewardType(cell.SeasonEventRewardCategory);
        // Level 0 lies at the bottom, position 0, and later levels lie higher. The cast avoids
        // integer division, which would give 0 for each level.
        Track.scrollRect.verticalNormalizedPosition = isOnTop ? 1 : (float)cell.localIndex / PackSeason.Levels;
    }
}
