/*
 * Checks how UIOverlay chooses among several requests, when it reports to each, and how its
 * background fades and disappears. Callbacks add a word to reached. The background exists only
 * while needed, so Background searches the scene anew each time and may be null.
 */
using Engine;
using Engine.Interface;

namespace Game.Tests.Foundation;

public sealed class OverlayTests : GameTest
{
    readonly List<string> reached = [];

    static UIOverlay Overlay => Env.Instance.UI.Overlay;

    UIOverlayBackground? Background => World.Scenes.Find<UIOverlayBackground>();

    [Fact]
    public void TheNewestRequestShowsAndTheOthersReportLater()
    {
        Overlay.Set(this, Color.Red, _ => reached.Add("red"));
        var blue = Overlay.Set(null, Color.Blue, _ => reached.Add("blue"));
        Play(1);
        // Red was requested first but is covered by the newer blue, so it reports only after blue
        // is gone.
        Assert.Equal(["blue"], reached);
        Assert.Equal(Color.Blue, Background!.CurrentColor);
        Overlay.Remove(null, true);
        blue.Close();
        Play(1);
        Assert.Equal(["blue", "red"], reached);
        Overlay.Remove(this, false);
        Play(.1f);
        // A tenth of a second into the fade the colour is still red, yet clicks already pass
        // through.
        Assert.Equal((1, 0), (Background!.CurrentColor.R, Background.CurrentColor.G));
        Assert.False(Background.ownImage.IsHitTestable);
        Play(1);
        Assert.Null(Background);
    }

    [Fact]
    public void AnImmediateRequestShowsAtOnceAndReportsInTheNextFrame()
    {
        var first = Overlay.SetImmediately(null, Color.Green, _ => reached.Add("first"));
        Assert.Equal(Color.Green, Background!.CurrentColor);
        Assert.Empty(reached);
        Play();
        // The colour is green already, but the second request still gets its own report, one frame
        // later.
        Overlay.SetImmediately(null, Color.Green, _ => reached.Add("second"));
        Assert.Equal(["first"], reached);
        Play();
        Assert.Equal(["first", "second"], reached);
        first.Close();
        Play();
        // Closing the first request doesn't touch the second, which keeps the overlay green.
        Assert.Equal(Color.Green, Background!.CurrentColor);
        Overlay.CloseAll();
        Play(.05f);
        // This request arrives .05 seconds into the closing fade and must stop it from removing
        // the background.
        Overlay.Set(null, Color.Green, null);
        Play(1);
        Assert.Equal(Color.Green, Background!.CurrentColor);
    }

    [Fact]
    public void ABlurredOverlayReportsWithoutPaintingItsImage()
    {
        var canvas = Canvas.Make("Blur");
        var image = canvas.AddComponent<Image>();
        var background = canvas.AddComponent<UIOverlayBlured>(created => created.ownImage = image);
        background.SetTarget(Color.Red, raycastable: true, immediately: false, () => reached.Add("red"));
        Play(1.5f);
        Assert.Equal(["red"], reached);
        // The blurred variant reports as usual but leaves the image fully transparent instead of
        // painting it red.
        Assert.Equal(0, image.Color.A);
    }
}
