using Engine;
using MiniJSON;
using Modules.General;
using Serialization;

namespace Framework.Tests.Utility;

public sealed class JsonTests : WorldTest
{
    enum Colour { Red, Green }

    sealed class Record
    {
        public int whole;
        public short small;
        public ushort positive;
        public decimal exact;
        public char letter;
        public CurveKey key;
        public float part;
        public string? text;
        public Colour colour;
        public DateTime day;
        public List<DateTime>? days;
        public Curve? curve;
        public Dictionary<string, int[]>? numbers;
        public long? perhaps;
        public List<int?>? gaps;
    }

    [Fact]
    public void NestingBeyondReasonIsMalformed()
    {
        Assert.Null(Json.Deserialize<object>(string.Concat(Enumerable.Repeat("[{\"\":", 50_000))));
        string deepest = $"{new string('[', 512)}1{new string(']', 512)}";
        Assert.Equal(deepest, Json.Serialize(Json.Deserialize<object>(deepest)));
    }

    [Fact]
    public void AValueThatContainsItselfIsRefused()
    {
        object?[] ring = [null];
        ring[0] = ring;
        Assert.Throws<InvalidOperationException>(() => Json.Serialize(ring));
    }

    [Fact]
    public void ARecordRoundTrips()
    {
        var record = new Record
        {
            whole = -3,
            small = -300,
            positive = 60000,
            exact = 12.25m,
            letter = 'x',
            key = new(1, 2),
            part = 1.5f,
            text = "a\"\\/\n\u00e4",
            colour = Colour.Green,
            day = new(2026, 5, 4, 3, 2, 1, DateTimeKind.Utc),
            days = [new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc)],
            curve = new(new CurveKey(0, 1), new CurveKey(2, 3, 4, 5)),
            numbers = new() { ["x"] = [1, 2] },
            perhaps = 4,
            gaps = [1, null],
        };
        string text = Json.Serialize(record);
        Assert.StartsWith("{\"whole\":-3,\"small\":-300,\"positive\":60000,\"exact\":12.25,\"letter\":\"x\",\"key\":{", text);
        Assert.Contains("\"part\":1.5,\"text\":\"a\\\"\\\\/\\n\\u00e4\",\"colour\":1,"
            + "\"day\":{\"__type\":\"DateTime\",\"iso\":\"2026-05-04T03:02:01Z\"}", text);

        var read = Json.Deserialize<Record>(text)!;
        Assert.Equal((record.whole, record.part, record.text, record.colour), (read.whole, read.part, read.text, read.colour));
        Assert.Equal((record.small, record.positive, record.exact, record.letter, record.key),
            (read.small, read.positive, read.exact, read.letter, read.key));
        Assert.Equal(record.day, read.day.ToUniversalTime());
        Assert.Equal(record.days[0], read.days!.Single().ToUniversalTime());
        Assert.Equal(record.curve.Keys, read.curve!.Keys);
        Assert.Equal([1, 2], read.numbers!["x"]);
        Assert.Equal((4, 2), (read.perhaps, read.gaps!.Count));
    }

    [Fact]
    public void UntypedReadingTakesTheTypesFromTheText()
    {
        const string text = """ { "a": [1, 2.5, "x", true, null], "big": 99999999999, "huge": 1E+20, "A" : {} } """;
        var map = Json.Deserialize<object>(text) as Dictionary<string, object>;
        Assert.Equal(new object?[] { 1, 2.5f, "x", true, null }, map!["a"]);
        Assert.Equal((99999999999, 1e20), (map["big"], map["huge"]));
        Assert.Equal("{\"a\":\"b\",\"c\":\"d\"}", JsonConvert.SerializeObject(new Dictionary<string, string> { ["a"] = "b", ["c"] = "d" }));
    }

    [Fact]
    public void MismatchedValuesAreDroppedAndMalformedTextIsNull()
    {
        const string text = """{"small":5,"Whole":6,"whole":"seven","text":"kept","unknown":{"a":[1]},"colour":"Green"}""";
        var record = Json.Deserialize<Record>(text)!;
        Assert.Equal((5, 0, "kept", Colour.Green), (record.small, record.whole, record.text, record.colour));
        foreach (string broken in new[] { "{\"whole\" 5}", "{\"whole\":5", "[1,2", "[:", "[1}", "{\"a\"", "nonsense", "" })
            Assert.Null(Json.Deserialize<object>(broken));
    }

    [Fact]
    public void NamesOfEnumsAreWrittenOnce()
    {
        JSONSerializer.SerializeEnumAsString = true;
        Assert.Equal("\"Green\" 1", $"{Json.Serialize(Colour.Green)} {Json.Serialize(Colour.Green)}");
    }

    sealed class Holder : Component
    {
        [Authored] public SerializableDictionary<string, int> map = [];
    }

    [Fact]
    public void EachCopyOfATemplateHasItsOwnMap()
    {
        var template = Template.Make("holder", root => root.AddComponent<Holder>().map["a"] = 1).GetComponent<Holder>()!;
        var copy = EngineObject.Instantiate(template);
        copy.map["a"] = 2;
        Assert.Equal((1, 7), (template.map["a"], template.map["b", 7]));
    }

    [Fact]
    public void ADictionaryIsLoadedFromItsTwoLists()
    {
        const string text = """{ "keysList": [1, 2, 1, 4], "valuesList": ["a", "b", "c"] }""";
        var read = ContentJson.Read<SerializableDictionary<int, string>>(text, "");
        Assert.Equal(new Dictionary<int, string> { [1] = "c", [2] = "b" }, read);
    }

    [Fact]
    public void ASubclassOfADictionaryKeepsItsEntries()
    {
        var map = new SerializableDictionary<string, int> { ["a"] = 1 };
        Assert.Equal(map, Json.Deserialize<SerializableDictionary<string, int>>(Json.Serialize(map)));
    }

    [Fact]
    public void StructsWithPropertiesKeepTheirValues()
    {
        Assert.Equal(new Color(1, .5f, 0), Json.Deserialize<Color>(Json.Serialize(new Color(1, .5f, 0))));
        Assert.Equal(new Vector2i(3, -4), Json.Deserialize<Vector2i>("""{"x":3,"y":-4}"""));
    }

    sealed class ValueHolder : Component
    {
        [Authored] public JSONSerializedValue held = new();
    }

    [Fact]
    public void ACopyGetsTheCurrentValueAsItsOwnButNoForeignClass()
    {
        var numbers = new List<int?> { 1 };
        var original = new SceneObject("Holder").AddComponent<ValueHolder>(holder => holder.held.Value = numbers);
        numbers.Add(2);
        object? copied = EngineObject.Instantiate(original).held.Value;
        numbers.Add(3);
        Assert.Equal([1, 2], Assert.IsType<List<int?>>(copied));

        var foreign = ContentJson.Read<JSONSerializedValue>("""{ "json": "{}", "type": "System.IO.MemoryStream" }""", "");
        Assert.IsType<Dictionary<string, object>>(foreign.Value);
    }

    class Shape
    {
        [Authored] int sides = 3;
        [Authored] public string text = "";

        public int Sides { get => sides; set => sides = value; }
    }

    sealed class Sign : Shape
    {
        [Authored] public new string text = "";
        public int unmarked;
    }

    [Fact]
    public void DifferencesCanBeCarriedOver()
    {
        var differences = SerializeUtility.DiffFields(new Sign(), new Sign { Sides = 8, unmarked = 5 }, typeof(AuthoredAttribute));
        var other = new Sign { text = "Stop" };
        differences.ForEach(difference => difference.ApplyValue(other));
        Assert.Equal((8, "Stop", 0), (other.Sides, other.text, other.unmarked));
        Assert.Single(SerializeUtility.DiffFields(new Sign(), other, typeof(AuthoredAttribute)), difference => difference.field == "text");

        var value = new SerializedValue(2.5f, "speed");
        Assert.Equal((SerializedType.Float, 2.5f), (value.parameterType, value.Value));
    }
}
