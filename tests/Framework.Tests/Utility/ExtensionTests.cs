/*
 * Exercises the extension and helper methods for collections, text, colours, vectors, transforms
 * and materials. Most tests are tables of calls with expected values, and many of the values are
 * chosen at an edge: an index out of range, an empty list, a zero scale or a number too large for
 * its type. The tests on scene objects build small trees and let the world advance where a
 * destroyed component has to be gone. Probe serves there as a component that can be searched for.
 */
using Engine;
using Engine.Interface;
using Engine.Physics;
using Engine.Rendering;
using Modules.General.HelperClasses;

namespace Framework.Tests.Utility;

public sealed class ExtensionTests : WorldTest
{
    [Fact]
    public void EmptyListsGiveDefaultsAndNoErrors()
    {
        Assert.Equal(default, ((List<Vector2>?)null).First());
        Assert.Equal(default, new List<Vector2>().Last());
        Assert.Equal(0, Array.Empty<int>().FirstObject());
        // An empty array must return before it draws, because the draw function given here throws.
        Assert.Equal(0, Array.Empty<int>().RandomObject((_, _) => throw new InvalidOperationException("No draw is due.")));
        Assert.Empty(Array.Empty<int>().RandomObjects(3));
        // Asking for 99 of three items gives each item once instead of failing or repeating.
        Assert.Equal(3, new[] { 1, 2, 3 }.RandomObjects(99).Distinct().Count());
        Assert.Null(new HashSet<string> { "a" }.ItemAtIndexLinear(1));
    }

    [Fact]
    public void ListsAreShuffledFilledAndCompared()
    {
        var letters = new List<string> { "a", "b", "c" };
        // Drawing 0 each time fixes the outcome: swapping the last slot with the first gives c b
        // a, and swapping the middle with the first gives b c a.
        letters.Shuffle((_, _) => 0);
        Assert.Equal(["b", "c", "a"], letters);
        // Indices out of range are clamped, so 99 appends and -5 prepends, while a value already
        // in the list is refused with false.
        Assert.True(letters.InsertExclusive(99, "d"));
        Assert.True(letters.InsertExclusive(-5, "e"));
        Assert.False(letters.InsertExclusive(0, "a"));
        Assert.Equal(["e", "b", "c", "a", "d"], letters);
        // Keeps what occurs in just one of the two arrays, so both 2s go and the 4 from the second
        // array is added.
        Assert.Equal([1, 3, 4], new[] { 1, 2, 2, 3 }.Diff([2, 4]));

        int[] three = [1, 2, 3];
        // An index past the end returns the same array; a valid one returns a new array and leaves
        // three unchanged.
        Assert.Same(three, three.RemoveAt(3));
        Assert.Equal([1, 3], three.RemoveAt(1));
        // With atLeast a longer array is good enough and comes back as it is. Without it the
        // length must match, and the new array does not carry the old contents over.
        Assert.Same(three, three.EnsureLength(2, atLeast: true));
        Assert.Equal([0, 0], three.EnsureLength(2));
        Assert.Equal(new[,] { { 0, 10 }, { 1, 11 } }, new int[2, 2].FillWith((x, y) => x + 10 * y));

        var x = new SceneObject("x");
        // The null on the left passes against y, so x decides the result.
        Assert.True(new[] { null, x }.ArrayEqual([new SceneObject("y"), x]));
    }

    /// <summary>
    /// Digits are cut, not rounded: 1234567890 becomes 1234M and not 1235M. One decimal is shown
    /// below a hundred units unless it is zero, M is the largest unit here, and numbers inside a
    /// text are replaced one by one.
    /// </summary>
    [Theory]
    [InlineData("999", "999")]
    [InlineData("1000", "1k")]
    [InlineData("1234", "1.2k")]
    [InlineData("123456", "123k")]
    [InlineData("1234567", "1.2M")]
    [InlineData("1000000", "1M")]
    [InlineData("1234567890", "1234M")]
    [InlineData("x 12500 y 7", "x 12.5k y 7")]
    public void LongNumbersAreShortened(string text, string expected) => Assert.Equal(expected, text.GetShortNumberForm());

    [Fact]
    public void TextsAreReadAndCleaned()
    {
        // Parsing is all or nothing: the leading 12 is not used, and the fallback is returned.
        Assert.Equal(7, "12a".ParseInt(7));
        Assert.Equal(7, ((string?)null).ParseInt(7));
        Assert.Equal("a\nb", "a\t\n\rb".RemoveCharsControl());
        // 70000 is above the ushort maximum of 65535, so overflow gives the fallback as well.
        Assert.Equal((2.5f, (ushort)9), ("2.5".ParseFloat(), "70000".ParseUShort(9)));
        Assert.Equal("ab\tc", "a \nb\tc".RemoveCharsNewline().RemoveCharsWhiteSpace());
        Assert.Equal((1, 3, -1), ("a1b2".IndexOf(char.IsDigit), "a1b2".LastIndexOf(char.IsDigit), "ab".IndexOf(char.IsDigit)));
        Assert.Equal("a_b_c_value", "ABCValue".PascalToSnakeCase());
        Assert.Equal("a-b+c", "a-b-c".ReplaceLastOccurrence("-", "+"));
        // Cut drops digits toward zero. As floats, .7, 2.3 and .29 lie just below their decimal
        // values, so truncating the exact product would give .6, 2.2 and .28.
        Assert.Equal([-1.23f, .7f, 2.3f, .29f], [(-1.239f).Cut(2), .7f.Cut(1), 2.3f.Cut(1), .29f.Cut(2)]);
        var span = new TimeSpan(1, 2, 3, 4);
        // The span is a day, 2 hours, 3 minutes and 4 seconds. ToShortTimeString counts the day as
        // hours (24 + 2 = 26), while ToTimerString leaves it out (2 * 60 + 3 = 123 minutes). A
        // negative span shows as zero.
        Assert.Equal("02:03:04 02:03 26:03:04 123:04 00:00",
            $"{span.ToHHMMSS()} {span.ToHHMM()} {span.ToShortTimeString()} {span.ToTimerString()} {(-span).ToMMSS()}");
    }

    [Fact]
    public void TransformsAndTrees()
    {
        var root = new SceneObject("A").Transform;
        root.LocalScale = new(2, 2, 4);
        var leaf = new SceneObject("B", root);
        leaf.Transform.SetGlobalScale(Vector3.One);
        Assert.Equal(new(.5f, .5f, .25f), leaf.Transform.LocalScale);
        // No local scale can make up for a zero in the parent, so on that axis the wanted 3 is
        // stored undivided; the others get 3 / 2 = 1.5.
        root.LocalScale = new(0, 2, 2);
        leaf.Transform.SetGlobalScale(new(3));
        Assert.Equal(new(3, 1.5f, 1.5f), leaf.Transform.LocalScale);
        Assert.Same(root, leaf.GetComponentOnlyInParent(typeof(Transform)));
        Assert.Equal("/A/B", leaf.Transform.FullTransformName());

        Probe? cached = null;
        var added = leaf.GetRequiredComponent(ref cached);
        Assert.Same(added, leaf.GetRequiredComponent(ref cached));
        Assert.Null(leaf.GetComponentOnlyInParent<Probe>());
        EngineObject.Destroy(added);
        World.Advance(0);
        Assert.True(added.IsNull());
        // The cached reference now points to a destroyed component, so the call must not trust it
        // and adds a new Probe.
        Assert.NotSame(added, leaf.GetRequiredComponent(ref cached));
    }

    [Fact]
    public void ColoursConvertToHslHexAndIntegers()
    {
        // White has no hue and gives 0. Magenta would come out as -60 degrees measured from red,
        // and is wrapped to 300.
        Assert.Equal((120, 240, 0, 300), (Color.Green.GetHue(), Color.Blue.GetHue(), Color.White.GetHue(), new Color(1, 0, 1).GetHue()));
        Assert.Equal((.5f, 1), (Color.Red.GetBrightness(), Color.Red.GetSaturation()));
        Assert.Equal("#FF8000FF", Color.Bytes(255, 128, 0).ToHex());
        // Alpha sits in the top byte, followed by red, green and blue.
        Assert.Equal(0x04010203u, new Color32(1, 2, 3, 4).ToUInt());
        Assert.Equal(new Color32(1, 2, 3, 4), 0x04010203u.ToColor32());
        // Shift clamps a channel to its range (250 + 10 gives 255) and leaves alpha alone; the
        // float version below does the same with 0 and 1.
        Assert.Equal(new Color32(255, 12, 13, 4), new Color32(250, 2, 3, 4).Shift(10));
        Assert.Equal(new(1, .5f, 0, 0), new Color(.7f, .2f, -.3f, 0).Shift(.3f));
    }

    [Fact]
    public void AColliderFollowsItsRectangle()
    {
        var rect = RectTransform.Make("Panel");
        var collider = rect.AddComponent<BoxCollider>();
        rect.AddComponent<Box2dColliderScaler>();
        rect.Pivot = Vector2.Zero;
        rect.Size = new(40, 20);
        // With the pivot in the corner, the centre lies half the size away from it; the depth is
        // 1.
        Assert.Equal((new Vector3(40, 20, 1), new Vector3(20, 10, 0)), (collider.Size, collider.Center));
    }

    [Fact]
    public void CollectionsGrowWithoutDuplicatesAndAreRefilled()
    {
        List<int> list = [1];
        list.AddRangeExclusive([1, 2, 2]);
        Assert.Equal([1, 2], list);
        Assert.Equal([7, 7], list.InitWith(7, 2));
        // The parameter type is written out so that the lambda is taken as a function of the index
        // and not as a value to repeat.
        Assert.Equal([0, 1, 4], list.InitWith((int index) => index * index, 3));
        var visited = new LinkedList<int>();
        // A callback that returns true ends the loop: 0 is even and goes on, 1 is odd and stops
        // it, so 4 is never visited.
        ArrayExtension.ForEach(list, number => visited.AddLast(number).Value.IsOdd());
        visited.AddRangeAsLast([9]);
        Assert.Equal([0, 1, 9], visited);
        HashSet<int> set = [0];
        set.AddRangeIfNotContains(visited);
        Assert.Equal(3, set.Count);

        string[]? array = null;
        // A null array counts as empty when adding, and an index of -1 deletes nothing.
        ArrayHelper.AddArrayElement(ref array, "a");
        ArrayHelper.AddArrayElement(ref array, "b");
        ArrayHelper.DeleteArrayElement(ref array!, 0);
        ArrayHelper.DeleteArrayElement(ref array, -1);
        Assert.Equal(["b"], array);
        Assert.Equal([DayOfWeek.Sunday, DayOfWeek.Monday], BaseExtension.GetEnumValues<DayOfWeek>()[..2]);
        // Parts are compared as numbers, so 10 is above 9, although the text "1.10" sorts before
        // "1.9".
        Assert.True("1.10".ToVersion() > "1.9".ToVersion());
    }

    [Fact]
    public void VectorOperationsTouchOnlyTheirComponents()
    {
        var v2 = new Vector2(10, 20);
        var v3 = new Vector3(1, 2, 3);
        Assert.Equal([new(11, 22, 3), new(-9, -18, 3), new(2, 4, 6), new(11, 22, 3), new(1, 2, 2)],
            (Vector3[])[v3.Translate(v2), v3.Sub(v2), v3.Translate(1, 2, 3), v2.Translate(1, 2, 3), v3.Clamp(0, 2)]);
        Assert.Equal([new(0, 2, 3), new(1, 0, 3), new(-1, 2, 3), new(1, -2, 3), new(1, 2, -3)],
            (Vector3[])[v3.SetX(0), v3.SetY(0), v3.FlipX(), v3.FlipY(), v3.FlipZ()]);
        Assert.Equal([new(11, 22), new(9, 18), new(11, 22), new(0, 20), new(10, 0), new(-10, 20), new(10, -20), new(12, 15)],
            (Vector2[])[v2.Add(v3), v2.Sub(v3), v2.Translate(1, 2), v2.SetX(0), v2.SetY(0), v2.FlipX(), v2.FlipY(), v2.Clamp(12, 15)]);
        // The second argument is the tolerance: 20 and 20.5 are equal within 1, whereas the
        // default tells 3 from 3.001.
        Assert.True(v3.CompareTo(v3) && v2.CompareTo(v2.SetY(20.5f), 1));
        Assert.False(v3.CompareTo(v3.SetZ(3.001f)));
    }

    [Fact]
    public void ChannelSettersTouchOnlyTheirChannel()
    {
        Assert.Equal(new Color(.1f, .2f, .3f, .4f), Color.White.SetR(.1f).SetG(.2f).SetB(.3f).SetA(.4f));
        Assert.Equal(new Color32(1, 2, 3, 4), default(Color32).SetR(1).SetG(2).SetB(3).SetA(4));
        var blue = new Color32(0, 0, 255);
        Assert.Equal((240, 1, .5f), (blue.GetHue(), blue.GetSaturation(), blue.GetBrightness()));
        Assert.Equal((1f, (byte)255), (ColorExtension.RandomColor().A, Color32Extension.RandomColor().A));
    }

    [Fact]
    public void LocalAndGlobalSettersDifferByTheParent()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.Position = new(10);
        parent.LocalScale = new(2);
        var child = new SceneObject("Child", parent).Transform;
        child.GlobalReset(z: 4);
        Assert.Equal((new Vector3(0, 0, 4), Vector3.One), (child.Position, child.WorldScale));
        child.LocalReset();
        child.SetLocalPositionX(1);
        child.SetLocalPositionY(2);
        child.SetLocalPositionZ(3);
        // Local values are scaled and then moved by the parent: 10 + 2 * 1 = 12 for x. The global
        // setters below invert this, (2 - 10) / 2 = -4, and must leave the other two axes as they
        // are.
        Assert.Equal((new Vector3(12, 14, 16), new Vector3(2)), (child.Position, child.WorldScale));
        child.SetGlobalPositionX(2);
        child.SetGlobalPositionY(4);
        child.SetGlobalPositionZ(6);
        Assert.Equal(new(-4, -3, -2), child.LocalPosition);

        var panel = RectTransform.Make("Panel");
        panel.Size = new(40, 20);
        var cover = RectTransform.Make("Cover", panel);
        cover.FillParent();
        Assert.Equal(new(40, 20), cover.Rect.Size);
    }

    [Fact]
    public void SearchesIncludeInactiveObjectsButPreferActiveOnes()
    {
        Assets.Register("Probe", root => root.AddComponent<Probe>());
        var root = new SceneObject("Root");
        var hidden = EngineClassesExtension.Instantiate<Probe>("Probe", root.Transform)!;
        var leaf = new SceneObject("Leaf", hidden.Transform).AddComponent<MeshRenderer>(renderer => renderer.SortingOrder = 7);
        // Hiding this object makes the leaf below it inactive in the tree too. The Get methods
        // then find nothing, while the Find methods and GetRootComponent still reach the hidden
        // probe.
        hidden.SceneObject.SetActive(false);
        Assert.False(root.TryGetComponentInChildren<Probe>(out _));
        Assert.Null(leaf.SceneObject.GetComponentOnlyInParent<Probe>());
        Assert.All([root.FindComponentInChildren<Probe>(), leaf.SceneObject.FindComponentInParent<Probe>(),
            World.Scenes.Active.GetRootComponent<Probe>()], found => Assert.Same(hidden, found));

        var shown = new SceneObject("Shown", root.Transform).AddComponent<Probe>();
        // The hidden probe comes first in the tree, yet the active one wins.
        Assert.Same(shown, World.Scenes.Active.GetRootComponent<Probe>());
        List<Probe> all = [];
        root.FindComponentsInChildren(all);
        Assert.Equal([hidden, shown], all);
        root.SetSortingLayerRecursively(3);
        // The layer reaches the inactive leaf, and its order within the layer stays at 7.
        Assert.Equal((3, 7), (leaf.SortingLayer, leaf.SortingOrder));

        Assert.True(all.ToArray().ArrayContains(shown));
        shown.SafeDestroy();
        Play();
        // The array still holds the reference, but a destroyed object does not count as contained.
        Assert.False(all.ToArray().ArrayContains(shown));
    }

    [Fact]
    public void TheLightmapFallsBackToTheOcclusionTextureAndThenToNothing()
    {
        var texture = new Texture(1, 1);
        var occluded = new Material(Shader.Add("Occlusion", "Occlusion.frag", from: typeof(ExtensionTests).Assembly));
        var plain = new Material(Shader.Toy);
        occluded.SetLightmapTexture(texture);
        plain.SetLightmapTexture(texture);
        Assert.Equal((true, texture), (occluded.IsAOMaterial(), occluded.GetLightmapTexture()));
        // A material whose shader lacks the textures ignores the setter without an error and
        // returns null.
        Assert.Equal((false, null), (plain.IsAOMaterial(), plain.GetLightmapTexture()));
    }

    sealed class Probe : Component;
}
