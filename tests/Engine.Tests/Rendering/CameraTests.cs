/*
 * Checks that a camera's picking methods agree with each other and with the matrix it draws with,
 * and that cameras sort by depth. The tests take their cameras from the Camera helper, which
 * stands them at z -10. Where pixels are compared with fixed numbers, Screen.Resize comes first,
 * because the results depend on the window's size.
 */
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class CameraTests : WorldTest
{
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void ScreenAndWorldPointsRoundTrip(bool orthographic, bool bent)
    {
        Screen.Resize(1000, 2000);
        var camera = Camera(orthographic, bent);
        foreach (var point in new Vector3[] { new(1, 2, 0), new(-2, -1, 1.2f), new(3, 0, 9) })
        {
            var seen = camera.WorldToScreen(point);
            Assert.True(Vector3.Distance(point, camera.ScreenToWorld(seen)) < 1e-3f);
            // Behind the lens's PlayDepth a bent view has to pass the point round trip above, but
            // not the ray check below.
            if (bent && point.Z > camera.Lens!.PlayDepth) continue;
            var ray = camera.ScreenToRay(new(seen.X, seen.Y));
            // Solves the ray for the point's depth: from z -10 with a direction of z 1, a point at
            // z 1.2 lies at 11.2.
            var onRay = ray.At((point.Z - ray.Origin.Z) / ray.Direction.Z);
            Assert.True(Vector3.Distance(point, onRay) < 1e-2f, $"{point} became {onRay}.");
        }
    }

    [Fact]
    public void PickingHitsThePlayPlaneAtAnyRequestedDepth()
    {
        var camera = Camera(true, true);
        var point = new Vector3(1.5f, -2, 0);
        var seen = camera.WorldToScreen(point);
        // The depth of 0 differs from the point's real 10, so the z of the result is overwritten
        // and x and y alone are compared.
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(seen with { Z = 0 }) with { Z = 0 }) < 1e-3f);
    }

    [Fact]
    public void ScreenCoordinatesGrowFromTheLowerLeft()
    {
        Screen.Resize(600, 1000);
        var camera = Camera(true, false);
        Assert.Equal(new Vector3(300, 500, 10), camera.WorldToScreen(Vector3.Zero));
        // One unit is 100 pixels here, so the 1000 pixels of height show 10 units.
        Assert.Equal(new Vector3(400, 600, 10), camera.WorldToScreen(new(1, 1, 0)));
        var clip = Vector4.Transform(new Vector3(1, 1, 0), camera.ViewProjection);
        Assert.True(clip.X > 0 && clip.Y > 0);
    }

    [Theory]
    [InlineData(720, 1280, 720, 1280)]
    [InlineData(2000, 1000, 750, 1000)]
    [InlineData(200, 1000, 200, 435)]
    public void TheScreenKeepsAPortraitShapeAndTheWorldFillsTheSides(int width, int height, int screenWidth, int screenHeight)
    {
        Screen.Resize(width, height);
        Assert.Equal((screenWidth, screenHeight), (Screen.Width, Screen.Height));
        // The same world point lies on the same pixel of the window, in picking and in drawing.
        var camera = Camera(true, false);
        var seen = camera.WorldToScreen(new(1, 2, 0));
        var drawn = Vector4.Transform(new Vector3(1, 2, 0), camera.ViewProjection);
        // Screen pixels plus the margin give window pixels, while clip coordinates from -1 to 1
        // are stretched over the whole window.
        Assert.Equal(seen.X + Screen.Margin.X, (drawn.X + 1) / 2 * width, .01f);
        Assert.Equal(seen.Y + Screen.Margin.Y, (drawn.Y + 1) / 2 * height, .01f);
    }

    [Fact]
    public void CamerasDrawInTheOrderOfTheirDepth()
    {
        var over = Camera(true, false);
        over.Depth = 5;
        var under = Camera(true, false);
        Assert.Equal([under, over], Active);
        // A new depth has to reorder cameras that are already active.
        over.Depth = -1;
        Assert.Equal([over, under], Active);
    }

    /// <summary>
    /// The full name is needed because the Camera method below hides the type in an expression.
    /// </summary>
    static IEnumerable<Camera> Active => Engine.Rendering.Camera.Active;

    static Camera Camera(bool orthographic, bool bent)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Orthographic = orthographic;
        camera.Lens = bent ? new() : null;
        camera.Transform.Position = new(0, 0, -10);
        return camera;
    }
}
