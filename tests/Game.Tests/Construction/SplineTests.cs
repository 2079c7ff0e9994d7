/*
 * Checks the geometry behind moving things along a path, in three steps of growing scope. The
 * spline test asks for points by a share from 0 to 1, the Bezier test samples a curve and turns
 * the samples into rotations, and the light test runs a component along a road in simulated time.
 * The first two are pure calculations, while the third depends on `Time.Scale`, which has to be
 * set before the light is created.
 */
using Engine;
using Gameplay.Construction;
using Ketterby;

namespace Game.Tests.Construction;

public sealed class SplineTests : GameTest
{
    [Fact]
    public void EachSegmentTakesAnEqualShare()
    {
        // The segments are 1 and 3 long, yet each covers half of the range. So .5 falls on the
        // middle point, and .75 is halfway up the second segment, at y = 1.5.
        var spline = new Spline([default, new(1, 0, 0), new(1, 3, 0)]);
        Assert.Equal(4, spline.Length);
        Assert.Equal([new(1, 0, 0), new(1, 1.5f, 0), new Vector3(1, 3, 0)],
            new[] { .5f, .75f, 1 }.Select(t => spline.GetPoint(t, out _, out _, out _)));
        // At the very end there is no further point, so previous and next are both the last index,
        // 2.
        spline.GetPoint(1, out int previous, out int next, out bool isLast);
        Assert.Equal((2, 2, true), (previous, next, isLast));
    }

    [Fact]
    public void ABezierCurveIsSampledEvenlyAndLooksAlongItself()
    {
        var bezier = new Bezier(3, 3);
        var points = bezier.GetSplinePoints([default, new(2, 4, 0), new(4, 0, 0)]);
        Assert.Equal([default, new(2, 2, 0), new Vector3(4, 0, 0)], points);
        // The fourth component is 9 here and 0 below, and the first rotation must not change with
        // it.
        var rotations = bezier.GetRotationsAsQuaternions(points.ConvertAll(point => new Vector4(point, 9)));
        Assert.Equal(3, rotations.Count);
        Assert.All(rotations, rotation => Assert.Equal(1, Vector3.Transform(Vector3.UnitZ, rotation).X, .001f));
        Assert.Equal(rotations[0].AsVector4(), bezier.GetRotationsAsVec4(points.ConvertAll(point => new Vector4(point, 0)))[0]);
        Assert.Equal("Wrong points count!", Assert.Throws<ArgumentException>(() => bezier.GetSplinePoints([default])).Message);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void ALightRunsAlongTheRoadAndLeapsThroughGates(float timeScale)
    {
        Time.Scale = timeScale;
        int ends = 0;
        var template = Template.Make("light", root =>
            root.AddComponent<WandySpline>(light => light.speed = 6)).GetComponent<WandySpline>()!;
        var parent = new SceneObject("parent").Transform;
        var light = template.Create(parent, [default, new(1, 0, 0), new(9, 0, 0), new(10, 0, 0)], [true, true, false, false], false, () =>
            ends++);
        // The first two points are both marked true, so the light is already at x = 1 before time
        // has passed.
        Assert.Equal(1, light.Transform.Position.X, .01f);
        // A path of a single point has nowhere to go: it ends within .1, even at time scale 0, and
        // stays at x = 3.
        var still = template.Create(parent, [new(3, 0, 0)], [false], false, () => ends++);
        Play(.1f);
        Assert.Equal((1, 3), (ends, still.Transform.Position.X));
        Play(4);
        // From 1 to 10 at speed 6 takes 1.5, well within 4. At scale 0 the light never arrives, so
        // its callback stays silent and the object lives on.
        Assert.Equal(timeScale > 0 ? 2 : 1, ends);
        Assert.Equal(timeScale > 0, light == null);
    }
}
