/*
 * Checks that a Currency clamps and stores its amount and reports changes, and that
 * CurrencyManager keeps one currency per id.
 */
using Engine;
using Modules.UiKit;

namespace UiKit.Tests.Rewards;

/// <summary>The kit's own currencies.</summary>
public sealed class CurrencyTests : WorldTest
{
    [Fact]
    public void TheStoredAmountStaysInRangeAndTheEventReportsTheRequest()
    {
        var gems = new Currency { Id = "gems", Value = 3 };
        List<(int Old, int Requested)> changes = [];
        gems.OnChange += (old, requested) => changes.Add((old, requested));
        // The operators change gems itself: 3 - 8 requests -5 and stores 0, 0 + 2 stores 2, and
        // adding int.MaxValue stops at the maximum instead of wrapping round.
        Assert.Equal(0, (int)(gems - 8));
        Assert.Equal(int.MaxValue, (int)(gems + 2 + int.MaxValue));
        Assert.Equal([(3, -5), (0, 2), (2, int.MaxValue)], changes);
        Assert.True(Preferences.HasKey("app.currency.gems"));
    }

    [Fact]
    public void AnIdIsAddedOnceButCanBeReplacedAndRemoved()
    {
        var manager = new CurrencyManager();
        var replacement = new Currency { Id = "gems" };
        manager.Add(new() { Id = "gems" });
        Assert.Equal("Currency with id gems already exists", Assert.Throws<ArgumentException>(() => manager.Add(replacement)).Message);
        // The indexer replaces an existing id, where Add throws.
        manager["gems"] = replacement;
        Assert.Same(replacement, manager["gems"]);
        manager.Remove("gems");
        Assert.False(manager.Contains("gems"));
    }
}
