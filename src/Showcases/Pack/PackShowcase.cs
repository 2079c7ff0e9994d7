using Art.Events;
using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases.Pack;

/// <summary>The whole pack as a game, from its first start. The scenes below open the same game at one of its screens.</summary>
public class PackShowcase : Showcase
{
    public override void Build() => Open(new());

    protected virtual void Open(PackGame game) => game.Start();

    /// <summary>Sets the season's saved progress.</summary>
    protected static void SetSeasonProgress(PackGame game, int reached, int freeClaimed, int passClaimed, int points)
    {
        var progress = new SeasonEventRewardsController(game.Season.Settings());
        progress.ResetProgress();
        progress.OnUpLevelReachIndex(reached - 1);
        progress.OnClaimedReaward(SeasonEventRewardCategory.Simple, freeClaimed);
        progress.OnClaimedReaward(SeasonEventRewardCategory.Pass, passClaimed);
        game.Host.Store.Set(SeasonEventRewardsController.PointsKey, points);
        game.Season.WasAnnounced = true;
    }
}

/// <summary>The main menu with events of a few seconds: happy hours end, icons run out, wait and come back.</summary>
public sealed class EventMenuShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        game.Tuning.SeasonEventHappyHoursDurationSeconds = 10;
        game.Tuning.MonopolyEventDurationSeconds = 20;
        game.Tuning.MonopolyEventCooldownSeconds = 8;
        game.Tuning.SeasonEventDurationSeconds = 40;
        game.Tuning.SeasonEventCooldownSeconds = 8;
        PackLevel.Number = 4;
        game.Season.OfferHappyHours();
        game.Start(State.Main);
    }
}

/// <summary>The board game, a few moves before the first lap reward.</summary>
public sealed class BoardGameShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        game.Board.Moves = BoardRing.Count + 9;
        game.Start(PackGame.BoardState);
    }
}

/// <summary>The board game in its last lap, without rolls.</summary>
public sealed class BoardOffersShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        game.Board.Moves = 7 * BoardRing.Count + 12;
        game.Host.Store.Set(CurrencyKeys.Rolls, 0);
        game.Start(PackGame.BoardState);
    }
}

/// <summary>The season's track with rewards in every state, and the points for one more level.</summary>
public sealed class SeasonShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        SetSeasonProgress(game, reached: 2, freeClaimed: 1, passClaimed: 1, points: 160);
        game.Start(PackGame.SeasonState);
    }
}

/// <summary>The top of the track during happy hours: the main reward is reached, and gives way to the bonus.</summary>
public sealed class SeasonTopShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        SetSeasonProgress(game, reached: PackSeason.Levels, freeClaimed: PackSeason.Levels, passClaimed: PackSeason.Levels, points: 560);
        game.Season.OfferHappyHours();
        game.Start(PackGame.SeasonState);
    }
}

/// <summary>The announcement of a season, which leads on to its first opening.</summary>
public sealed class SeasonPreviewShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(PackGame.SeasonPreviewState);
}

/// <summary>What the season's question mark opens.</summary>
public sealed class SeasonInfoShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        game.Start(State.Main);
        game.Host.Ui.Show(UiPopupType.Info, game.Season.Settings().InfoPopupSettings, null);
    }
}

/// <summary>A collection to choose from, with a video for one more.</summary>
public sealed class CollectionShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        foreach (var entry in game.Host.Pool.Rewards[PackPrizes.Heroes].Take(5)) game.Host.Pool.MarkAsReceived(entry.Id);
        game.Start(State.Collection);
    }
}

public sealed class PackRouletteShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(State.Roulette);
}

public sealed class PackStoreShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(State.ItemStore);
}

public sealed class PackPowerMeterShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(State.PowerMeter);
}

/// <summary>The HUD over a level.</summary>
public sealed class PlayingShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(State.Game);
}

public sealed class LoseShowcase : PackShowcase
{
    protected override void Open(PackGame game) => game.Start(State.Lose);
}

/// <summary>A level is won, and the popup sums up what it has earned.</summary>
public sealed class CongratulationShowcase : PackShowcase
{
    protected override void Open(PackGame game)
    {
        game.Start(State.Game);
        game.Level.Win.Click();
    }
}
