using Engine;
using Modules.UiKit;

namespace UiKit.Tests.Rewards;

/// <summary>The wheel's periods and its draw, without the screen.</summary>
public sealed class RouletteRulesTests : WorldTest
{
    static readonly TimeSpan interval = TimeSpan.FromHours(12);

    [Theory]
    [InlineData(5, false, 7)]
    [InlineData(30, true, 6)]                                       // the periods keep their rhythm
    [InlineData(7 * 24 + 5, true, 12)]                              // after a week they begin anew
    [InlineData(-30, false, 12)]                                    // the clock was ahead
    public void ACrossedBoundaryGrantsOneFreeSpin(int hoursAgo, bool isFree, int hoursLeft)
    {
        RouletteService.RouletteStartTime = Time.Now.AddHours(-hoursAgo);
        RouletteService.IsFreeSpinAvailable = false;
        RouletteService.UpdateTimerStartTime(interval);
        Assert.Equal(isFree, RouletteService.IsFreeSpinAvailable);
        Assert.Equal(hoursLeft, RouletteService.TimeLeft(interval).TotalHours, .01);
    }

    [Fact]
    public void SlotsWinByWeightAndTheFirstOnceMore()
    {
        const int Draws = 100_000;
        RouletteRewardContainer[] slots = [new(0), new(6), new(0), new(3)];
        var data = new RouletteData();
        var wins = Enumerable.Range(0, Draws).Select(_ => data.GetRandomSpinReward(slots)).ToLookup(slot => slot);
        foreach (var (slot, share) in slots.Zip([.1, .6, 0, .3])) Assert.Equal(share, (double)wins[slot].Count() / Draws, .02);
        Assert.Throws<NotImplementedException>(() => data.GetRandomSpinReward([]));
    }

    [Theory]
    [InlineData(26 * 3600 + 5 * 60 + 9, "26:05:09")]
    [InlineData(-5, "00:00:00")]
    public void TheCountdownCountsWholeHours(int seconds, string text) =>
        Assert.Equal(text, TimeSpan.FromSeconds(seconds).ToTotalHHMMSS("{0:D2}:{1:D2}:{2:D2}"));
}
