/*
 * Checks the Storable wrappers and Storage against raw Preferences, often by opening a second
 * object on the same key to prove that a value was stored and not just kept in memory. Defaults
 * apply only where a key is missing or unreadable.
 */
using BaseUtils.Storable;
using Engine;

namespace Game.Tests.Foundation;

public sealed class SavingTests : WorldTest
{
    [Fact]
    public void StoredNumbersStayUntilTheyAreSet()
    {
        Preferences.SetInt("n", 50);
        var number = new StorableInt("n", 1, 0, 10);
        // The stored 50 lies outside 0 to 10 and is still read as it is. The range applies on
        // setting, where 60 becomes 10.
        Assert.Equal(50, number.Value);
        number.Value = 60;
        Assert.Equal((10, 10), (number.Value, Preferences.GetInt("n")));

        _ = new StorableFloat("f", .5f, 0, 1) { Value = 7 };
        Assert.Equal(1, new StorableFloat("f", .5f).Value);

        Preferences.SetInt("flag", 2);
        // A stored 2 reads as false even though the default is true.
        Assert.False(new StorableBool("flag", true).Value);
        Assert.True(new StorableBool("none", true).Value);
    }

    [Fact]
    public void DoublesKeepAllDigitsAndSurviveDamage()
    {
        var number = new StorableDouble("d", -1);
        Assert.Equal((-1d, false), (number.Value, number.HasKey));
        // This number has more digits than a float could keep.
        number.Value = Math.PI * 1e10;
        Assert.Equal(Math.PI * 1e10, new StorableDouble("d", 0).Value);
        Preferences.SetString("d", "1;5");
        Assert.Equal(-1, new StorableDouble("d", -1).Value);
    }

    [Fact]
    public void ListsAreJoinedByCommas()
    {
        var list = new StorableStringList("list", ["a"]);
        list.Add("b");
        list.Add("b");
        list.Remove("a");
        // The comma is also the separator, so this entry comes back as two. The second "b" was not
        // added at all.
        list.Add("c,d");
        Assert.Equal(["b", "c", "d"], new StorableStringList("list", ["a"]).Value);
        Assert.Equal("", new StorableStringList("other", null).LastOrDefault());
    }

    [Fact]
    public void OnlyTheFirstStartIsTheFirst()
    {
        var first = new Storage();
        Assert.True(first.IsFirstLaunch && !first.IsFirstCurrentVersion);
        Assert.False(new Storage().IsFirstLaunch);

        Preferences.SetInt("Inv_StorageVersion", 0);
        // An older stored version marks the first start after an update. Creating Storage also
        // saves the current version, so the next one reports false.
        Assert.True(new Storage().IsFirstCurrentVersion);
        Assert.False(new Storage().IsFirstCurrentVersion);
    }
}
