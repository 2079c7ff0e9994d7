using Engine;
using Modules.General;
using Modules.UiKit;

#pragma warning disable CS0618 // The pool is obsolete, but still part of the kit.

namespace UiKit.Tests.Rewards;

/// <summary>The older, generic pool.</summary>
public sealed class PrizePoolTests : WorldTest
{
    static readonly string[] lists = ["hats", "boots"];

    readonly PrizePoolManager pool = new();

    public PrizePoolTests()
    {
        Services.CreateServiceSingleton<IDataStateService, DataStateService>(new DataStateService());
        pool.SetPoolFromAbTest(new() { ["hats"] = ["cap", "crown"], ["boots"] = ["clog"] });
    }

    [Fact]
    public void ReservationsAreNeverTakenAwayAndSkippedPrizesComeBack()
    {
        Assert.Equal("cap", pool.GetNextPrize("a", "hats", markAsReceived: false, skipReserved: false)?.Id);
        Assert.Equal("crown", pool.GetNextPrize("b", "hats", markAsReceived: true, skipReserved: false)?.Id);
        Assert.Null(pool.GetNextPrize("b", "hats", markAsReceived: false, skipReserved: false));
        Assert.Equal("cap", pool.GetNextPrize("a", "hats", markAsReceived: false, skipReserved: true)?.Id);
        Assert.Equal("""{"reserved":{"a":"cap"},"received":["crown"],"skipped":[],"loops":{}}""",
            Preferences.GetString("prize_pool.saved_data"));
        var error = Assert.Throws<KeyNotFoundException>(() => pool.GetNextPrize("a", "gloves", false, false));
        Assert.Equal("List gloves not found in prizes pool.", error.Message);
    }

    [Fact]
    public void ListsTakeTurnsUntilAllIsReceivedAndAPrizeCanBeReturned()
    {
        Assert.Equal(["cap", "clog", "crown", null], Enumerable.Range(0, 4).Select(_ => Take()).ToList());
        pool.MarkAsNotReceived((PrizeInfo)"clog");
        Assert.Equal(["cap", "crown"], pool.GetReceivedRewards(lists).Select(prize => prize.Id));
        Assert.Equal("clog", Take());
        pool.MarkAllAsNotReceived();
        Assert.Empty(pool.GetReceivedRewards(lists));

        string? Take() => pool.GetNextPrize("a", lists, markAsReceived: true, skipReserved: false)?.Id;
    }
}
