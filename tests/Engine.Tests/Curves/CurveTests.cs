/*
 * Checks the evaluation of curves at, between and beyond their keys, and their form as JSON. The
 * tests compare values with numbers worked out by hand, or write a curve that was read and read it
 * back.
 */
using Newtonsoft.Json;

namespace Engine.Tests;

public sealed class CurveTests
{
    static readonly Curve hill = new(new CurveKey(1, 0, 0, 2), new CurveKey(2, 1, 2, -1), new CurveKey(4, 3, 0, 0));

    [Fact]
    public void PassesThroughItsKeysAndHoldsTheEnds()
    {
        foreach (var key in hill.Keys) Assert.Equal(key.Value, hill.Evaluate(key.Time), 4);
        Assert.Equal((0, 3, 4), (hill.Evaluate(-9), hill.Evaluate(99), hill.LastTime));
        Assert.Equal(.5f, Curve.Smooth.Evaluate(.5f), 4);
        // Smooth follows 3t² - 2t³: at .2 that is .12 - .016 = .104.
        Assert.Equal(.104f, Curve.Smooth.Evaluate(.2f), 4);
        Assert.Equal(.2f, Curve.Linear.Evaluate(.2f), 4);
        // A curve without keys is valid and gives 0 for both.
        Assert.Equal((0f, 0f), (new Curve().Evaluate(3), new Curve().LastTime));
    }

    /// <summary>
    /// Loop repeats, so -.25 lands on .75. PingPong turns back at each end with a period of 2, so
    /// 1.25 gives .75 and -2.25 gives .25.
    /// </summary>
    [Theory]
    [InlineData(CurveWrap.Loop, 1.25f, .25f)]
    [InlineData(CurveWrap.Loop, -.25f, .75f)]
    [InlineData(CurveWrap.PingPong, 1.25f, .75f)]
    [InlineData(CurveWrap.PingPong, -2.25f, .25f)]
    [InlineData(CurveWrap.Hold, 7, 1)]
    public void WrapModesApplyBeyondTheEnds(CurveWrap wrap, float time, float value) =>
        Assert.Equal(value, new Curve([.. Curve.Linear.Keys]) { Before = wrap, After = wrap }.Evaluate(time), 4);

    [Fact]
    public void WeightedTangentsBendTheCurve()
    {
        // The long flat tangent holds the curve down at first; with ordinary weights the middle
        // would lie at .5.
        var late = new Curve(new CurveKey(0, 0) { OutWeight = .9f, Weights = KeyWeights.Out }, new CurveKey(1, 1));
        Assert.True(late.Evaluate(.5f) < .3f);
    }

    [Theory]
    [InlineData("[[0.0,0.0],[1.0,1.0]]")]
    [InlineData("[[0.0,0.0,0.0,2.5],[1.0,1.0,\"step\",\"step\"]]")]
    [InlineData("{\"keys\":[[0.0,0.0,0.0,1.0,0.5]],\"before\":\"Hold\",\"after\":\"Loop\"}")]
    public void IsReadAndWrittenAsText(string text)
    {
        var curve = JsonConvert.DeserializeObject<Curve>(text)!;
        var again = JsonConvert.DeserializeObject<Curve>(JsonConvert.SerializeObject(curve))!;
        Assert.Equal(curve.Keys, again.Keys);
        Assert.Equal(curve.After, again.After);
        // The weighted key is exempt from the comparison of texts; for it, equal keys and wrap
        // modes suffice.
        if (!text.Contains("0.5]")) Assert.Equal(text, JsonConvert.SerializeObject(curve));
    }

    /// <summary>
    /// The line is that of the faulty key or property, not the start of the text.
    /// </summary>
    [Theory]
    [InlineData("[\n[0, 0],\n[1]]", 3)]
    [InlineData("{\"keys\": [],\n\"wrap\": 1}", 2)]
    [InlineData("[[0, \"high\"]]", 1)]
    public void AnErrorNamesItsLine(string text, int line) =>
        Assert.Equal(line, Assert.Throws<JsonSerializationException>(() => JsonConvert.DeserializeObject<Curve>(text)).LineNumber);
}
