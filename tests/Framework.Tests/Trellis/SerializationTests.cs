using Engine;
using Modules.Trellis;
using Modules.Trellis.Serialization;
using Modules.Trellis.Serialization.Json;
using Newtonsoft.Json;

namespace Framework.Tests.Trellis;

public class SerializationTests
{
    [Fact]
    public void ColoursAndVectorsKeepTheirForm()
    {
        var converters = new JsonConverter[] { new ColorConverter(), new VectorConverter() };
        Assert.Equal("""{"a":1.0,"r":1.0,"g":0.5,"b":0.0}""", JsonConvert.SerializeObject(new Color(1, .5f, 0), converters));
        Assert.Equal(new Color(1, .5f, 0), JsonConvert.DeserializeObject<Color>("""{"r":1,"g":0.5,"b":0,"a":1}""", converters));
        Assert.Equal(Color.Clear, JsonConvert.DeserializeObject<Color>("null", converters));
        string bytes = JsonConvert.SerializeObject(new Color32(255, 128, 0), converters);
        Assert.Equal(new Color32(255, 128, 0), JsonConvert.DeserializeObject<Color32>(bytes, converters));
        Assert.Equal(default, JsonConvert.DeserializeObject<Color32>("null", converters));
        Assert.Null(JsonConvert.DeserializeObject<Color?>("null", converters));
        Assert.Null(JsonConvert.DeserializeObject<Vector2?>("null", converters));
        Assert.Throws<JsonSerializationException>(() => JsonConvert.DeserializeObject<Color>("""{"r":1}""", converters));

        Assert.Equal("""{"x":1.0,"y":2.0,"z":3.0}""", JsonConvert.SerializeObject(new Vector3(1, 2, 3), converters));
        Assert.Equal(new Vector2(1, 2), JsonConvert.DeserializeObject<Vector2>("""{"y":2,"x":1}""", converters));
    }

    [Fact]
    public void TextAndBinaryJsonRoundTrip()
    {
        var saved = new Saved { Names = ["Ada", "Zoë"], Paint = new Color(0, 1, 0, .5f) };
        foreach (IStringSerializer serializer in (IStringSerializer[])[new TextJsonSerializer(), new BinaryJsonSerializer()])
        {
            var read = (Saved)serializer.Deserialize(serializer.Serialize(saved), typeof(Saved))!;
            Assert.Equal(saved.Names, read.Names);
            Assert.Equal(saved.Paint, read.Paint);
        }
    }

    [Theory]
    [InlineData("1.2", "1.10")]
    [InlineData("1.2", "1.2.0")]
    [InlineData("1.01", "1.1")]
    public void VersionsComparePartByPart(string lower, string higher)
    {
        Assert.True(new ExtendedVersion(lower) < new ExtendedVersion(higher));
        Assert.True(new ExtendedVersion(lower) <= new ExtendedVersion(higher) && new ExtendedVersion(higher) > new ExtendedVersion(lower));
        Assert.True(new ExtendedVersion(lower) != new ExtendedVersion(higher));
        Assert.False(new ExtendedVersion(lower) >= new ExtendedVersion(higher));
    }

    [Theory]
    [InlineData(" ", "Empty version string is not allowed!")]
    [InlineData("1..2", "Can't parse version !")]
    [InlineData("1.-2", "Negative version numbers like -2 are not allowed!")]
    public void MalformedVersionsAreRefused(string text, string message) =>
        Assert.StartsWith(message, Assert.ThrowsAny<ArgumentException>(() => new ExtendedVersion(text)).Message);

    [Fact]
    public void ACloneOfAVersionLosesItsLeadingZeros()
    {
        var padded = new ExtendedVersion("1.01");
        HashSet<object> versions = [padded, padded.Clone(), new ExtendedVersion(1, 1)];
        Assert.Equal(["1.01", "1.1"], versions.Select(version => version.ToString()));
        Assert.Throws<ArgumentException>(() => padded.CompareTo("1.01"));
    }

    sealed class Saved
    {
        public List<string> Names = ["default"];
        public Color Paint;
    }
}
