using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Pack.Tests;

public sealed class PagerTests : WorldTest
{
    readonly UiBuilderSwipe pager;
    int ends;

    public PagerTests()
    {
        var view = RectTransform.Make("Pager", Canvas.Make("Screen").Transform).At(Anchors.Center, 0, 0, 1000, 1000);
        view.AddComponent<Image>();
        var content = RectTransform.Make("Content", view);
        pager = view.AddComponent<UiBuilderSwipe>(made => made.Content = content);
        pager.Initialize([.. Enumerable.Range(0, 3).Select(_ => RectTransform.Make("Page", content).AddComponent<BuilderRoom>())]);
        pager.OnSwipeEnd += () => ends++;

        // A glide must arrive even so.
        pager.ease = Curve.Line(0, 0, 1, .9f);
        Play();
    }

    [Theory]
    [InlineData(-60, 12, 1)]
    [InlineData(60, 12, 0)]
    [InlineData(-40, 12, 0)]
    [InlineData(-200, 60, 0)]
    public void OnlyAQuickFlickTurnsThePageAndEachGlideEndsOnIt(float pixels, int frames, int page)
    {
        var from = new Vector2(Screen.Width / 2f, Screen.Height / 2f);
        for (int i = 0; i <= frames + 1; i++)
        {
            Pointers.Report(0, from + new Vector2(pixels * Math.Min(i, frames) / frames, 0), isDown: i <= frames);
            Play();
            Assert.True(pager.Content.AnchoredPosition.X < 20, "The first page's edge gives way only a little.");
        }
        Play(1);
        Assert.Equal((page, -1020f * page, 1), (pager.CurrentScreen, pager.Content.AnchoredPosition.X, ends));
        Assert.Equal(3040, pager.Content.Width);
    }

    [Fact]
    public void TheWheelTurnsOnePageForEachGlideAndStopsAtTheEnds()
    {
        List<int> pages = [];
        pager.OnScreenChanged += pages.Add;
        Pointers.Report(0, new(Screen.Width / 2f, Screen.Height / 2f), isDown: false);
        for (int glide = 0; glide < 3; glide++)
        {
            Pointers.ReportScroll(0, new(0, -1));
            Play(.1f);
            Pointers.ReportScroll(0, new(0, -1));
            Play(1);
            Assert.Equal(Math.Min(glide + 1, 2), pager.CurrentScreen);
        }
        Assert.Equal([1, 2], pages);

        for (int i = 0; i < 3; i++) pager.GoToPreviousScreen();
        Play(1);
        Assert.Equal((0, 0f), (pager.CurrentScreen, pager.Content.AnchoredPosition.X));
    }
}
