/*
 * Plays a healthy game once, damages the resulting save in many ways, and requires the game to
 * start from it and win another level. `PlayOn` does this for the theories, each of which passes
 * in its own damage as an action on the parsed JSON. The healthy save is shared through `played`,
 * while the damaged file, the temporary folder and the world belong to a single case.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Foundation;

/// <summary>
/// No stored value can brick the game. The save comes from playing, so a new feature's keys are damaged too as soon as the robots
/// reach it.
/// </summary>
public sealed class DamagedSaveTests : DamageTest
{
    const int PlayedLevels = 12;
    const string LevelKey = "current_level_number";

    /// <summary>
    /// Static because xUnit creates a new instance for each case, and playing twelve levels every
    /// time would be slow.
    /// </summary>
    static Lazy<string>? played;

    string SavedFile => Path.Combine(TempFolder, "preferences.json");

    /// <summary>Every number and every string gets the same damage at once. The level stays, so that its features come up.</summary>
    [Theory]
    [InlineData("-1", "\"zz\"")]
    [InlineData("0", "\"\"")]
    [InlineData("-2147483648", "\"{}\"")]
    [InlineData("2147483647", "\"3155378975999999999\"")]
    [InlineData("50006", "\"[null]\"")]
    [InlineData("\"zz\"", "null")]
    public void EveryValueMayBeAnything(string number, string text) => PlayOn(save =>
    {
        // The level is left out here, since a damaged one would change which features the robots
        // reach. It has a test of its own below.
        foreach (var value in ValuesOf(save, "Int").Concat(ValuesOf(save, "Float")).Where(value => value.Name != LevelKey))
            value.Value = JToken.Parse(number);
        foreach (var value in ValuesOf(save, "Text")) value.Value = JToken.Parse(text);
    });

    /// <summary>The JSON records keep their shape, so that the damage gets past their reader.</summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData(-7, "zz")]
    [InlineData(int.MaxValue, "")]
    public void EveryMemberOfARecordMayBeAnything(int? number, string? text) => PlayOn(save =>
    {
        // Records are stored as text, so they are recognized by their first character and parsed a
        // second time.
        foreach (var value in ValuesOf(save, "Text").Where(value => (string?)value.Value is ['{' or '[', ..]))
        {
            var record = (JContainer)JToken.Parse((string)value.Value!);
            // The list is taken first, since replacing tokens while walking the tree would disturb
            // the walk. Empty objects and arrays count as leaves too, but only the null case
            // replaces them.
            foreach (var leaf in record.Descendants().Where(token => !token.HasValues).ToList())
            {
                if (number == null) leaf.Replace(JValue.CreateNull());
                else if (leaf.Type is JTokenType.Integer or JTokenType.Float) leaf.Replace(number);
                else if (leaf.Type is JTokenType.String) leaf.Replace(text);
            }
            value.Value = record.ToString();
        }
    });

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void TheLevelMayBeAnything(int level) => PlayOn(save => save["Int"]![LevelKey] = level);

    [Fact]
    public void ThePlayerIsToldOnceThatTheSaveIsLost()
    {
        // An unclosed brace makes the whole file unreadable, unlike the single bad values above.
        File.WriteAllText(SavedFile, "{");
        Preferences.SaveFolder = TempFolder;
        StartGame();
        Play(5);
        Assert.Single(Notices, notice => notice.Contains("begins anew"));
    }

    static List<JProperty> ValuesOf(JObject save, string section) => [.. ((JObject)save[section]!).Properties()];

    void PlayOn(Action<JObject> damage)
    {
        // Parsing afresh gives each case its own tree, so damage never carries over to the next.
        var save = JObject.Parse((played ??= new(PlayFromTheStart)).Value);
        // The sum was made for the undamaged values and would no longer match them.
        save.Remove("Checksum");
        damage(save);
        File.WriteAllText(SavedFile, save.ToString());

        // The file must be complete before this world reads it.
        using var world = new World();
        Preferences.SaveFolder = TempFolder;
        StartGame();
        Win(1);
        var inventory = Env.Instance.Inventory;
        Assert.True(inventory.Coins.Count > 0 && inventory.Keys.CanAdd(0), "Wins must pay again.");
        Assert.NotNull(inventory.Skin.GetCurrentItemDescriptor());
        // A stored time in the future would hold back the reward, so it must have been brought
        // back to now or earlier.
        Assert.InRange(inventory.LastRewardForReturnTime, double.MinValue, Time.Now.Ticks);
    }

    string PlayFromTheStart()
    {
        using (new World())
        {
            Preferences.SaveFolder = TempFolder;
            StartGame();
            Win(PlayedLevels);
        }
        // Read after the world is disposed, when nothing writes to the file any more.
        return File.ReadAllText(SavedFile);
    }
}
