using Engine;

namespace Game.Tests.Foundation;

public sealed class OverlayTests : GameTest
{
    readonly List<string> reached = [];

    static UIOverlay Overlay => Env.Instance.UI.Overlay;

    UIOverlayBackground? Cover => World.Scenes.Find<UIOverlayBackground>();

    [Fact]
    public void TheNewestWishShowsAndTheOthersAreToldLater()
    {
        Overlay.Set(this, Color.Red, _ => reached.Add("red"));
        var blue = Overlay.Set(null, Color.Blue, _ => reached.Add("blue"));
        Play(1);
        Assert.Equal(["blue"], reached);
        Assert.Equal(Color.Blue, Cover!.CurrentColor);
        Overlay.Remove(null, true);
        blue.Close();
        Play(1);
        Assert.Equal(["blue", "red"], reached);
        Overlay.Remove(this, false);
        Play(.1f);
        Assert.Equal((1, 0), (Cover!.CurrentColor.R, Cover.CurrentColor.G));
        Assert.False(Cover.ownImage.IsHitTestable);
        Play(1);
        Assert.Null(Cover);
    }

    [Fact]
    public void AnImmediateWishStandsAtOnceAndReportsInTheNextFrame()
    {
        var first = Overlay.SetImmediately(null, Color.Green, _ => reached.Add("first"));
        Assert.Equal(Color.Green, Cover!.CurrentColor);
        Assert.Empty(reached);
        Play();
        Overlay.SetImmediately(null, Color.Green, _ => reached.Add("second"));
        Assert.Equal(["first"], reached);
        Play();
        Assert.Equal(["first", "second"], reached);
        first.Close();
        Play();
        Assert.Equal(Color.Green, Cover!.CurrentColor);
        Overlay.CloseAll();
        Play(.05f);
        Overlay.Set(null, Color.Green, null);
        Play(1);
        Assert.Equal(Color.Green, Cover!.CurrentColor);
    }
}
