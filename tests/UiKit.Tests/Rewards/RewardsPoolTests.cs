using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.UiKit;

namespace UiKit.Tests.Rewards;

public sealed class RewardsPoolTests : WorldTest
{
    const string Chests = "chest_room", Wheel = "roulette_1", Saved = "prize_pool.saved_data";
    static readonly string[] one = ["hats"];

    readonly FakeDatabase database = new();
    readonly RewardsPool pool = new();

    public RewardsPoolTests()
    {
        Services.CreateServiceSingleton<IContentDatabase, FakeDatabase>(database);
        Services.CreateServiceSingleton<IDataStateService, DataStateService>(new DataStateService());
        Fill(("hats", "a b c"));
    }

    /// <summary>Ids are separated by spaces; a trailing dash makes one inactive.</summary>
    void Fill(params (string List, string Ids)[] lists) => pool.SetPoolFromAbTest(lists.ToDictionary(list => list.List,
        list => list.Ids.Split(' ').Select(id => new RewardInfo(id.TrimEnd('-'), isActive: !id.EndsWith('-'))).ToList()));

    string? Draw(string meta, bool skip = false) => pool.GetNextReward(meta, one, skip, false)?.Id;

    [Theory]
    [InlineData("""{"reserved":{"chest_room":"a"}}""")]
    [InlineData("""{"reserved":null,"received":null,"skipped":null,"loops":null}""")]
    [InlineData("""{"loops":{"chest_room":-7}}""")]
    public void OddRecordsStillGiveRewards(string record)
    {
        Preferences.SetString(Saved, record);
        Assert.Equal(["a", "b"], pool.GetNextRewards(one, false, [Chests, Wheel])!.Select(reward => reward?.Id));
    }

    [Fact]
    public void AMetaKeyKeepsItsReservationUntilItIsReceivedOrSkipped()
    {
        Assert.Equal("a a b c b", $"{Draw(Chests)} {Draw(Chests)} {Draw(Wheel)} {Draw(Chests, skip: true)} {Draw(Wheel)}");
        pool.MarkAsReceived("c");
        Assert.Equal("a", Draw(Chests));                            // it comes back when there is nothing else
        pool.MarkAsReceived("a");
        pool.MarkAsReceived("b");
        Assert.Null(Draw(Chests));
    }

    [Fact]
    public void ThePoolResumesFromItsSavedState()
    {
        Preferences.SetString(Saved, """{"reserved":{"chest_room":"b"},"selected":{},"received":["a"],"skipped":[],"loops":{}}""");
        Assert.Equal("b", Draw(Chests));
        Assert.Equal("c", Draw(Wheel));
        const string saved =
            """{"reserved":{"chest_room":"b","roulette_1":"c"},"selected":{},"received":["a"],"skipped":[],"loops":{"roulette_1":0}}""";
        Assert.Equal(saved, Preferences.GetString(Saved));
    }

    [Fact]
    public void OtherReservationsAreReleasedWhenNothingElseIsLeft()
    {
        Fill(("hats", "a"));
        Assert.Equal("a", Draw(Chests));
        Assert.Equal("a", Draw(Wheel));
        Assert.Contains("\"reserved\":{\"roulette_1\":\"a\"}", Preferences.GetString(Saved));
    }

    [Fact]
    public void InactivePremiumOwnedAndMissingItemsAreNeverDrawn()
    {
        database.Premium.Add("b");
        database.Missing.Add("c");
        pool.InitiallyOpenedRewardsIds = ["d"];
        Fill(("hats", "a- b c d e"));
        Assert.Equal("e", Draw(Chests));
        Assert.True(pool.IsReceived("b"));
        Assert.False(pool.IsReceived("c"));
    }

    [Theory]
    [InlineData(4, 1, "2 3 1 0")]
    [InlineData(3, 1, "2 1 0")]
    [InlineData(3, 2, "0 1 2")]
    [InlineData(3, -1, "0 1 2")]
    public void ListsTakeTurns(int count, int last, string order)
    {
        string[] lists = [.. Enumerable.Range(0, count).Select(i => $"{i}")];
        Fill([.. lists.Select(name => (name, $"{name}a {name}b {name}c"))]);
        // Brings the turn to the last list.
        for (int i = 0; i <= last; i++) pool.MarkAsReceived(pool.GetNextReward(Chests, lists, false, false)!.Id);
        var tried = new List<string>();
        while (pool.GetNextReward(Chests, lists, false, true) is { } next)
        {
            string list = next.Id[..1];
            tried.Add(list);
            foreach (var entry in pool.Rewards[list]) if (!pool.IsReceived(entry.Id)) pool.MarkAsReceived(entry.Id);
            SetTurn(last);
        }
        Assert.Equal(order, string.Join(" ", tried));
    }

    static void SetTurn(int last)
    {
        var saved = Services.GetRequiredService<IDataStateService>().Get<RewardsPoolSavedData>(Saved)!;
        if (last < 0) saved.loops.Remove(Chests);
        else saved.loops[Chests] = last;
    }

    [Fact]
    public void AnItemThatWasReceivedTwiceMustBeReturnedTwice()
    {
        foreach (string id in new[] { "a", "a", "b" }) pool.MarkAsReceived(id);
        pool.MarkAsNotReceived("a");
        pool.MarkAsNotReceived("b");
        Assert.Equal("b", Draw(Chests));
        pool.MarkAllAsNotReceived();
        Assert.Contains("\"received\":[]", Preferences.GetString(Saved));
        Assert.Equal("a", Draw(Wheel));
    }

    [Fact]
    public void AnUnknownListIsAnError()
    {
        var error = Assert.Throws<KeyNotFoundException>(() => pool.GetNextReward(Chests, "boots", false, false));
        Assert.Equal("List boots not found in prizes pool.", error.Message);
    }

    sealed class FakeDatabase : IContentDatabase
    {
        public readonly HashSet<string> Premium = [], Missing = [];

        public IContentItem? Get(string id) => Missing.Contains(id) ? null : new Item(id, Premium.Contains(id));
    }

    sealed record Item(string Id, bool IsPremium) : IContentItem
    {
        public string ContentType => "";
        public string DisplayName => Id;
        public Sprite? GetIcon() => null;
        public Sprite? GetFlatIcon() => null;
        public Sprite? GetInactiveIcon() => null;
        public SceneObject? GetPreviewObject() => null;
    }
}
