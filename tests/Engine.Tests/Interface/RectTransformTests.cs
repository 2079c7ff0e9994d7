using Engine.Interface;
using Engine.Rendering;

namespace Engine.Tests.Interface;

public sealed class RectTransformTests : InterfaceTest
{
    [Fact]
    public void AnchorsHoldOnToTheParentWhenItGrows()
    {
        var parent = Element("Parent", 300, 300, 200, 100);
        var corner = Element("Corner", 0, 0, 40, 20, parent).At(new(1, 1), -30, -15, 40, 20);
        var filling = Element("Filling", 0, 0, 0, 0, parent).Fill(10, 20, 30, 40);
        Assert.Equal(new Vector2(70, 35), Flat(corner.LocalPosition));
        Assert.Equal(new Vector2(160, 40), filling.Size);

        parent.SizeDelta = new(400, 300);
        Assert.Equal(new Vector2(170, 135), Flat(corner.LocalPosition));
        Assert.Equal(new Vector2(-30, -15), corner.AnchoredPosition);
        Assert.Equal(new Vector2(360, 240), filling.Size);
        Assert.Equal((new Vector2(10, 40), new Vector2(-30, -20)), (filling.OffsetMin, filling.OffsetMax));
    }

    [Fact]
    public void MovingTheTransformMovesTheAnchoredPositionWhichLastsThroughAResize()
    {
        var parent = Element("Parent", 300, 300, 200, 100);
        var rect = Element("Child", 20, 20, 10, 10, parent);
        rect.LocalPosition += new Vector3(5, 7, 0);
        parent.SizeDelta = new(300, 200);
        Assert.Equal(new Vector2(25, 27), rect.AnchoredPosition);
        Assert.Equal(new Vector2(-125, -73), Flat(rect.LocalPosition));

        var place = rect.Position;
        rect.SetParent(Canvas.Transform);
        Assert.True(Vector3.Distance(place, rect.Position) < 1e-4f);
        Assert.True(Vector2.Distance(new(300 - 150 + 25, 300 - 100 + 27), rect.AnchoredPosition) < .01f, $"{rect.AnchoredPosition}");
    }

    [Fact]
    public void ACopyOfATemplateTakesItsPlaceUnderARealParent()
    {
        var template = Template.Make(() =>
        {
            var root = RectTransform.Make("Window").Fill(20);
            RectTransform.Make("Inner", root).Anchor(new(0, 0), new(.5f, 1)).SizeDelta = new(0, -10);
            return root.SceneObject;
        });
        var copy = (RectTransform)EngineObject.Instantiate(template, Canvas.Transform).Transform;
        Assert.Equal(new Vector2(680, 1240), copy.Size);
        Assert.Equal(new Vector2(340, 1230), ((RectTransform)copy.Children[0]).Size);
    }

    [Theory]
    [InlineData(540, 960, 1280)]
    [InlineData(1440, 2560, 1280)]
    [InlineData(2000, 1000, 960)]
    [InlineData(200, 1000, 1565.2f)]
    public void ACanvasIs720WideAndKeepsItsScaleInEveryWindow(int width, int height, float canvasHeight)
    {
        var top = Element("Top", 0, 0, 100, 100).At(new(.5f, 1), 0, -50, 100, 100);
        Screen.Resize(width, height);
        Play();
        Assert.Equal(720, Canvas.Rect.Width);
        Assert.Equal(canvasHeight, Canvas.Rect.Height, 5f);
        Span<Vector3> corners = stackalloc Vector3[4];
        top.GetWorldCorners(corners);
        Assert.Equal(1, corners[2].X - corners[0].X, .001f);
        // The upper edge of the element is the upper edge of the screen.
        Assert.Equal(Screen.Height, Canvas.Camera.WorldToScreen(corners[1]).Y, .5f);
    }

    [Fact]
    public void ACanvasThatFillsTheWindowFollowsEveryResize()
    {
        Canvas.FillsWindow = true;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var (width, height) in new[] { (1280, 720), (1900, 720), (300, 800), (300, 1000) })
        {
            Screen.Resize(width, height);
            Play();
            Canvas.Rect.GetWorldCorners(corners);
            var size = Canvas.Camera.WorldToScreen(corners[2]) - Canvas.Camera.WorldToScreen(corners[0]);
            Assert.Equal(width, size.X, 1f);
            Assert.Equal(height, size.Y, 1f);
        }
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
