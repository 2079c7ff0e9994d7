/*
 * Checks small helpers for curves, equations, grid points, random picks, CSV, hashing, callbacks
 * and logging. The tests are independent of each other and mostly compare results with values that
 * can be worked out by hand. Those with computed roots round first, since the solvers work in
 * floating point.
 */
using Engine;
using MiniJSON;
using Modules.General.HelperClasses;
using Modules.General.Utilities;

namespace Framework.Tests.Utility;

/// <summary>Curves, solvers, hashes and the other small utilities.</summary>
public sealed class HelperTests : WorldTest
{
    [Fact]
    public void CurvesOmitTheirStartAndBendTowardTheirPivots()
    {
        var start = Vector3.Zero;
        var end = new Vector3(4, 0, 0);
        Assert.Equal([1, 2, 3, 4], Bezier.GetLinearCurve(start, end, 4).Select(point => point.X));
        // Halfway along, a quadratic curve has half of its pivot's offset, so -1 puts the pivot 2
        // below the middle of the chord.
        Assert.Equal([new(2, -1, 0), end], Bezier.GetQuadraticCurve(start, end, curviness: 1, 2));
        Assert.Equal([new(2, 3, 0), end], Bezier.GetCubicCurve(start, end, new(0, 4, 0), new(4, 4, 0), 2));
        // Equal pivots are treated as a single quadratic one, which gives a height of 4 / 2 = 2;
        // the cubic formula would give 3 as in the line above.
        Assert.Equal([new(2, 2, 0), end], Bezier.GetCubicCurve(start, end, new(2, 4, 0), new(2, 4, 0), 2));
        // A chord along z has no side to bend to.
        Assert.Equal([new(0, 0, 1), new(0, 0, 2)], Bezier.GetQuadraticCurve(start, new(0, 0, 2), curviness: 1, 2));
    }

    [Fact]
    public void SolversFindDistinctDoubleAndSymmetricRoots()
    {
        Assert.Equal([1, 3, 2], CubicFunction.Solutions(1, -6, 11, -6).Select(root => MathF.Round(root)));
        // The equation is (x - 1)²(x + 2) = 0, and the double root 1 is listed once.
        Assert.Equal([-2, 1], CubicFunction.Solutions(1, 0, -3, 2));
        // Five coefficients make this an equation of the fourth degree. Sorting keeps the test
        // independent of the order in which the roots are found.
        Assert.Equal([4, 3, 2, 1], QuadraticFunction.Solutions(1, -10, 35, -50, 24).Select(root => MathF.Round(root, 3)).OrderDescending());
        // Here the double root 1 is listed twice, unlike in the cubic solver.
        Assert.Equal([3, 1, 1, -4], QuadraticFunction.Solutions(1, -1, -13, 25, -12).Select(root => MathF.Round(root)).OrderDescending());
    }

    [Fact]
    public void GridPointsAreParsedAddedAndMeasured()
    {
        var point = new Vector2i(3, -4);
        Assert.Equal(point, (Vector2i)$"{point}");
        // Text without two numbers gives zero instead of an exception.
        Assert.Equal(Vector2i.zero, (Vector2i)"3");
        Assert.Equal(new(2, -3, 0), (point + Vector2i.left + Vector2i.up).ConvertToV3());
        // Distance adds the steps along both axes: |3 - 1| + |-4 - 1| = 7.
        Assert.Equal(7, Vector2i.Distance(point, Vector2i.one));
    }

    [Fact]
    public void TheRandomizerRepeatsNoneOfItsLastPicks()
    {
        // With three indices at most two can be barred, although stackSize asks for five, or no
        // pick would be left. Hence any three picks in a row differ.
        var randomizer = new StackRandomizer(count: 3, stackSize: 5);
        int[] picks = new int[30].FillWith(randomizer.GetRandomIndex);
        for (int i = 0; i + 3 <= picks.Length; i++) Assert.Distinct(picks[i..(i + 3)]);
    }

    [Fact]
    public void CsvLinesKeepEscapedAndTrailingCommas()
    {
        Assert.Equal(["key", "a,b"], CSVReader.SplitCsvLine("key," + CSVReader.GetJsonStringWithCsvFormat("a,b")));
        // A comma at the very end stays in the last field and opens no empty one.
        Assert.Equal(["a", "b,"], CSVReader.SplitCsvLine("a,b,"));
        Assert.Single(CSVReader.SplitCsvGrid("[@comment] nothing else"));
    }

    [Fact]
    public void HashesMatchThePublishedTestVectors()
    {
        // The parts are joined before hashing, so "ab" and "c" give the hash of "abc".
        Assert.Equal("a9993e364706816aba3e25717850c26c9cd0d89d", HashUtilities.Sha1Hash("ab", "c"));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", HashUtilities.Md5Hash("a", "bc"));
        Assert.Equal("5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843",
            Convert.ToHexStringLower(Convert.FromBase64String(HashUtilities.SHA256HMAC("what do ya want for nothing?", "Jefe"))));
    }

    [Fact]
    public void ACachedCallbackIsCalledOnceUnlessItWasRemoved()
    {
        var cache = new CallbackCache<int>();
        var received = new List<int>();
        // The same callback goes in twice under "kept", yet a single 5 arrives.
        foreach (string key in (string[])["kept", "kept", "removed"]) cache.AddCallback(key, received.Add);
        cache.RemoveAll("removed");
        Assert.True(cache.Call("kept", 5));
        // A call uses up its key, so nothing is registered under "kept" any more.
        Assert.False(cache.DoesCallersExist("kept") || cache.Call("removed", 6));
        Assert.Equal([5], received);
    }

    [Fact]
    public void DiagnosticsWriteTheirLinesInADevelopmentBuild()
    {
        Engine.Hosting.LaunchOptions.Current = Engine.Hosting.LaunchOptions.Parse(["--dev"]);
        CSVReader.DebugOutputGrid(CSVReader.SplitCsvGrid("a,b\n\nc"));
        Json.SerializeTest<Vector2i>(Vector2i.up);
        CustomDebug.LogWarningFormat("{0} of {1}", 1, 2);
        // The blank CSV line gives no row, and the short row is padded to two cells. SerializeTest
        // accounts for the next three lines.
        Assert.Equal(["a, b, ", "c, , ", """{"x":0,"y":1}""", "0  1 Vector2i", """{"x":0,"y":1}""", "1 of 2"], TakeLog());
    }

    [Fact]
    public void EditorAttributesCarryTheirArguments()
    {
        Assert.Equal(typeof(EngineObject), new ResourceLinkAttribute().resourceType);
        Assert.Equal("Layer", new SortingLayerAttribute("Layer").PropertyName);
        Assert.True(new EnumArrayAttribute("days", typeof(DayOfWeek)) is { PropertyName: "days", EnumType.IsEnum: true });
    }
}
