using Engine;
using Engine.Interface;
using Engine.Physics;
using Modules.General.HelperClasses;
using Modules.General.Utilities;

namespace Framework.Tests.Utility;

public sealed class ExtensionTests : WorldTest
{
    [Fact]
    public void EmptyListsGiveDefaultsAndNoErrors()
    {
        Assert.Equal(default, ((List<Vector2>?)null).First());
        Assert.Equal(default, new List<Vector2>().Last());
        Assert.Equal(0, Array.Empty<int>().FirstObject());
        Assert.Equal(0, Array.Empty<int>().RandomObject((_, _) => throw new InvalidOperationException("No draw is due.")));
        Assert.Empty(Array.Empty<int>().RandomObjects(3));
        Assert.Equal(3, new[] { 1, 2, 3 }.RandomObjects(99).Distinct().Count());
        Assert.Null(new HashSet<string> { "a" }.ItemAtIndexLinear(1));
    }

    [Fact]
    public void ListsChangeAsTold()
    {
        var letters = new List<string> { "a", "b", "c" };
        letters.Shuffle((_, _) => 0);
        Assert.Equal(["b", "c", "a"], letters);
        Assert.True(letters.InsertExclusive(99, "d"));
        Assert.True(letters.InsertExclusive(-5, "e"));
        Assert.False(letters.InsertExclusive(0, "a"));
        Assert.Equal(["e", "b", "c", "a", "d"], letters);
        Assert.Equal([1, 3, 4], new[] { 1, 2, 2, 3 }.Diff([2, 4]));

        int[] three = [1, 2, 3];
        Assert.Same(three, three.RemoveAt(3));
        Assert.Equal([1, 3], three.RemoveAt(1));
        Assert.Same(three, three.EnsureLength(2, atLeast: true));
        Assert.Equal([0, 0], three.EnsureLength(2));
        Assert.Equal(new[,] { { 0, 10 }, { 1, 11 } }, new int[2, 2].FillWith((x, y) => x + 10 * y));

        var x = new SceneObject("x");
        Assert.True(new[] { null, x }.ArrayEqual([new SceneObject("y"), x]));
    }

    [Theory]
    [InlineData("999", "999")]
    [InlineData("1000", "1k")]
    [InlineData("1234", "1.2k")]
    [InlineData("123456", "123k")]
    [InlineData("1234567", "1.2M")]
    [InlineData("1000000", "1M")]
    [InlineData("1234567890", "1234M")]
    [InlineData("x 12500 y 7", "x 12.5k y 7")]
    public void LongNumbersGetShort(string text, string expected) => Assert.Equal(expected, text.GetShortNumberForm());

    [Fact]
    public void TextsAreReadAndCleaned()
    {
        Assert.Equal(7, "12a".ParseInt(7));
        Assert.Equal(7, ((string?)null).ParseInt(7));
        Assert.Equal("a\nb", "a\t\n\rb".RemoveCharsControl());
        Assert.Equal("a_b_c_value", "ABCValue".PascalToSnakeCase());
        Assert.Equal("a-b+c", "a-b-c".ReplaceLastOccurrence("-", "+"));
        Assert.Equal([-1.23f, .7f, 2.3f, .29f], [(-1.239f).Cut(2), .7f.Cut(1), 2.3f.Cut(1), .29f.Cut(2)]);
        var span = new TimeSpan(1, 2, 3, 4);
        Assert.Equal("02:03:04 26:03:04 123:04 00:00",
            $"{span.ToHHMMSS()} {span.ToShortTimeString()} {span.ToTimerString()} {(-span).ToMMSS()}");
    }

    [Fact]
    public void TransformsAndTrees()
    {
        var root = new SceneObject("A").Transform;
        root.LocalScale = new(2, 2, 4);
        var leaf = new SceneObject("B", root);
        leaf.Transform.SetGlobalScale(Vector3.One);
        Assert.Equal(new(.5f, .5f, .25f), leaf.Transform.LocalScale);
        root.LocalScale = new(0, 2, 2);
        leaf.Transform.SetGlobalScale(new(3));
        Assert.Equal(new(3, 1.5f, 1.5f), leaf.Transform.LocalScale);
        Assert.Same(root, leaf.GetComponentOnlyInParent(typeof(Transform)));
        Assert.Equal("/A/B", leaf.Transform.FullTransformName());

        Probe? kept = null;
        var made = leaf.GetRequiredComponent(ref kept);
        Assert.Same(made, leaf.GetRequiredComponent(ref kept));
        Assert.Null(leaf.GetComponentOnlyInParent<Probe>());
        EngineObject.Destroy(made);
        World.Advance(0);
        Assert.True(made.IsNull());
        Assert.NotSame(made, leaf.GetRequiredComponent(ref kept));
    }

    [Fact]
    public void ColoursTellWhatTheyAre()
    {
        Assert.Equal((120, 240, 0, 300), (Color.Green.GetHue(), Color.Blue.GetHue(), Color.White.GetHue(), new Color(1, 0, 1).GetHue()));
        Assert.Equal((.5f, 1), (Color.Red.GetBrightness(), Color.Red.GetSaturation()));
        Assert.Equal("#FF8000FF", Color.Bytes(255, 128, 0).ToHex());
        Assert.Equal(0x04010203u, new Color32(1, 2, 3, 4).ToUInt());
        Assert.Equal(new Color32(1, 2, 3, 4), 0x04010203u.ToColor32());
        Assert.Equal(new Color32(255, 12, 13, 4), new Color32(250, 2, 3, 4).Shift(10));
        Assert.Equal(new(1, .5f, 0, 0), new Color(.7f, .2f, -.3f, 0).Shift(.3f));
    }

    [Fact]
    public void SmallHelpers()
    {
        Assert.Equal([1, 2, 3, 4], Bezier.GetLinearCurve(default, new(4, 0, 0), 4).Select(point => point.X));
        Assert.Equal([1, 3, 2], CubicFunction.Solutions(1, -6, 11, -6).Select(root => MathF.Round(root)));
        Assert.Equal([-2, 1], CubicFunction.Solutions(1, 0, -3, 2));
        Assert.Equal([4, 3, 2, 1], QuadraticFunction.Solutions(1, -10, 35, -50, 24).Select(root => MathF.Round(root, 3)).OrderDescending());
        Assert.Equal([3, 1, 1, -4], QuadraticFunction.Solutions(1, -1, -13, 25, -12).Select(root => MathF.Round(root)).OrderDescending());
        Assert.Equal(new(3, -4), (Vector2i)$"{new Vector2i(3, -4)}");
        Assert.Equal(Vector2i.zero, (Vector2i)"3");

        var picks = new StackRandomizer(3, 5);
        for (int i = 0, last = -1, before = -1; i < 30; i++)
        {
            int next = picks.GetRandomIndex();
            Assert.True(next != last && next != before);
            before = last;
            last = next;
        }

        Assert.Equal(["key", "a,b"], CSVReader.SplitCsvLine("key," + CSVReader.GetJsonStringWithCsvFormat("a,b")));
        Assert.Equal(["a", "b,"], CSVReader.SplitCsvLine("a,b,"));
        Assert.Single(CSVReader.SplitCsvGrid("[@comment] nothing else"));
        Assert.Equal("a9993e364706816aba3e25717850c26c9cd0d89d", HashUtilities.Sha1Hash("ab", "c"));

        var cache = new CallbackCache<int>();
        int sum = 0;
        cache.AddCallback("k", value => sum += value);
        Assert.True(cache.Call("k", 5));
        Assert.False(cache.Call("k", 5));
        Assert.Equal(5, sum);
    }

    [Fact]
    public void AColliderFollowsItsRectangle()
    {
        var rect = RectTransform.Make("Panel");
        var collider = rect.AddComponent<BoxCollider>();
        rect.AddComponent<Box2dColliderScaler>();
        rect.Pivot = Vector2.Zero;
        rect.Size = new(40, 20);
        Assert.Equal((new Vector3(40, 20, 1), new Vector3(20, 10, 0)), (collider.Size, collider.Center));
    }

    sealed class Probe : Component;
}
