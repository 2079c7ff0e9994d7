using System.Globalization;
using Modules.General;
using Modules.General.HelperClasses;

namespace Framework.Tests.General;

public sealed class PreferenceTests : WorldTest
{
    readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public override void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        base.Dispose();
    }

    [Fact]
    public void ValuesReadTheSameUnderAnotherCulture()
    {
        var odd = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        odd.NumberFormat.NumberDecimalSeparator = ",";
        odd.NumberFormat.NumberGroupSeparator = ".";
        odd.NumberFormat.NegativeSign = "~";
        var moment = new DateTime(2031, 5, 17, 12, 30, 0, DateTimeKind.Local);

        CultureInfo.CurrentCulture = odd;
        CustomPlayerPrefs.SetDouble("double", -1.1);
        CustomPlayerPrefs.SetDateTime("date", moment);
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

        Assert.Equal(-1.1, CustomPlayerPrefs.GetDouble("double"));
        Assert.Equal(moment, CustomPlayerPrefs.GetDateTime("date"));
        Assert.Equal(DateTimeKind.Local, CustomPlayerPrefs.GetDateTime("date").Kind);
    }

    [Fact]
    public void WhatIsMissingOrDamagedReadsAsTheDefault()
    {
        CustomPlayerPrefs.SetInt("flag", 2);
        CustomPlayerPrefs.SetString("damaged", "no date");
        CustomPlayerPrefs.SetObjectValue<List<int>>("nothing", null);

        Assert.False(CustomPlayerPrefs.GetBool("flag", true));
        Assert.True(CustomPlayerPrefs.GetBool("missing", true));
        Assert.Equal(7, CustomPlayerPrefs.GetDouble("damaged", 7));
        Assert.Equal([1], CustomPlayerPrefs.GetObjectValue<List<int>>("nothing", [1])!);
        Assert.Equal(DateTime.MinValue, CustomPlayerPrefs.GetDateTime("damaged"));
    }

    sealed class Saved
    {
        public List<string> names = ["initial"];
        public Dictionary<string, Saved> children = [];
        public string? note = "initial";
    }

    [Theory]
    [InlineData("""{ "names": null, "children": null, "note": null }""", "initial 0 ")]
    [InlineData("""{ "names": [null, "a"], "children": { "x": null, "y": { "names": null } } }""", "a 1 initial")]
    [InlineData("""{ "names": ["a"], "chil""", null)]
    [InlineData("null", null)]
    [InlineData("[1]", null)]
    public void ADamagedRecordIsRepairedOrDropped(string text, string? expected)
    {
        CustomPlayerPrefs.SetString("record", text);
        var saved = DataStateService.Instance.Get<Saved>("record");
        Assert.Equal(expected != null, CustomPlayerPrefs.HasKey("record"));
        Assert.Equal(expected, saved == null
            ? null
            : $"{string.Join('+', saved.names)} {saved.children.Values.Sum(child => child.names.Count)} {saved.note}");
    }

    sealed class Fields
    {
        public int coins = 5, stars = 5;
    }

    sealed class Properties
    {
        public int Coins { get; set; } = 5;
    }

    [Fact]
    public void AMemberOfTheWrongTypeIsNeverLostWithoutAWarning()
    {
        CustomPlayerPrefs.SetString("fields", """{ "coins": "many", "stars": 7 }""");
        CustomPlayerPrefs.SetString("properties", """{ "Coins": "many" }""");

        var read = CustomPlayerPrefs.GetObjectValue<Fields>("fields", null)!;
        Assert.Equal((5, 7), (read.coins, read.stars));
        Assert.Null(CustomPlayerPrefs.GetObjectValue<Properties>("properties", null));
        Assert.Equal(["\"fields\"", "\"properties\""], TakeLog(), (key, line) => line.Contains(key, StringComparison.Ordinal));
    }

    sealed class Lists
    {
        public List<int> writable = [1];
        public int[] array = [1];

        public List<int> ReadOnly { get; } = [1];
    }

    [Fact]
    public void ARecordsListsDoNotGrowWithEachLoadAndSave()
    {
        const string saved = """{"writable":[2],"array":[3,4],"ReadOnly":[5]}""";
        CustomPlayerPrefs.SetString("record", saved);
        CustomPlayerPrefs.SetObjectValue("record", CustomPlayerPrefs.GetObjectValue<Lists>("record", null));
        Assert.Equal(saved, CustomPlayerPrefs.GetString("record"));
    }

    [Fact]
    public void StateValuesAreReadOnceAndWrittenThrough()
    {
        CustomPlayerPrefs.SetInt("app.runs", 5);
        var state = DataStateService.Instance;

        Assert.False(state.TryGet("app.runs", out int _));
        Assert.Equal(5, state.Get("app.runs", 1));
        state.Set("app.runs", 6);
        state.Set("app.visits", 9, writeToPrefs: false);
        state.Set("app.names", new List<string> { "Ada" });

        Assert.Equal(6, CustomPlayerPrefs.GetInt("app.runs"));
        Assert.False(CustomPlayerPrefs.HasKey("app.visits"));
        Assert.Equal(["Ada"], CustomPlayerPrefs.GetObjectValue<List<string>>("app.names", null)!);
        Assert.Same(state, Services.GetService<IDataStateService>());
    }

    [Fact]
    public void AValueOfTheWrongTypeChangesNothing()
    {
        var state = DataStateService.Instance;
        state.Set("coins", 3);
        Assert.Throws<InvalidCastException>(() => state.Set("coins", "three"));
        Assert.Equal(3, CustomPlayerPrefs.GetInt("coins"));
        Assert.Equal(3, state.Get<int>("coins"));
    }

    [Fact]
    public void RemovingAValueRemovesItsSubtreeFromThePreferencesToo()
    {
        var state = DataStateService.Instance;
        state.Set("a", 1);
        state.Set("a.b", 2);
        state.Set("a.b.c", 3);
        Assert.Equal([1, 2, 3], new[] { "a", "a.b", "a.b.c" }.Select(path => state.Get<int>(path)));

        state.Remove("a");
        Assert.All(["a", "a.b", "a.b.c"], path => Assert.Equal(0, state.Get<int>(path)));
    }

    [Fact]
    public void ListenersGetEverySetAndAreRemovedSeparately()
    {
        var heard = new List<string>();
        var state = DataStateService.Instance;
        Action<object?, object?> second = (_, _) => heard.Add("second");
        state.AddListener("coins", (old, now) => heard.Add($"{old} to {now}"));
        state.AddListener("coins", second);

        state.Set("coins", 3);
        state.RemoveListener("coins", second);
        state.Set("coins", 3);

        Assert.Equal(["0 to 3", "second", "3 to 3"], heard);
    }

    [Fact]
    public void TheLevelEventIsRaisedOnlyForAChange()
    {
        var statistics = new StatisticsManager();
        var levels = new List<int>();
        statistics.OnCurrentLevelChanged += levels.Add;
        statistics.CurrentLevelNumber = 1;
        statistics.CurrentLevelNumber = 2;
        statistics.CurrentLevelNumber = 2;
        Assert.Equal([2], levels);
        Assert.True(statistics.IsMusicEnabled && statistics.IsSoundEnabled && statistics.IsVibrationEnabled);
    }

    [Fact]
    public void AValueOfAnyTypeIsReadAfterARestartAsItWasWritten()
    {
        RoundTrip(1.5f);
        RoundTrip(true);
        RoundTrip("text");
        RoundTrip<int?>(5);
        RoundTrip<string?[]>(["first", null, "third"]);
        RoundTrip<List<int?>>([1, null, 3]);
        RoundTrip<Dictionary<string, int?>>(new() { ["empty"] = null });
        RoundTrip(DayOfWeek.Friday);
        RoundTrip(new DateTime(2031, 5, 17, 0, 0, 0, DateTimeKind.Utc));
        CustomPlayerPrefs.SetEnumValue("day", DayOfWeek.Monday);
        Assert.Equal(DayOfWeek.Monday, CustomPlayerPrefs.GetEnumValue("day", DayOfWeek.Sunday));

        static void RoundTrip<T>(T value)
        {
            new DataStateService().Set("value", value);
            Assert.Equal(value, new DataStateService().Get<T>("value"));
        }
    }

    [Fact]
    public void ListenersAreRemovedOldestFirstOrByGroup()
    {
        var received = new List<string>();
        var state = new DataState();
        state.AddListener("coins", (_, _) => received.Add("oldest"));
        state.AddListener("coins", (_, _) => received.Add("kept"));
        state.Listen("shop");
        state.AddListener("coins", (_, _) => received.Add("shop"));
        state.RemoveListener("coins");
        state.Stop("shop");
        state.Set("coins", 1);
        Assert.Equal(["kept"], received);
    }

    [Fact]
    public void ReadingACachedValueAllocatesNothing()
    {
        var state = DataStateService.Instance;
        state.Get("app.currency.coins", 3);
        int coins = 0;
        RunWithoutAllocating(() => coins = state.Get<int>("app.currency.coins"));
        Assert.Equal(3, coins);
    }
}
