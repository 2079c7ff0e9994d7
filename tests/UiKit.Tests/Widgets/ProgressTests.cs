using Engine;
using Engine.Interface;
using Modules.UiKit;
using static Modules.UiKit.ProgressMap;

namespace UiKit.Tests.Widgets;

public sealed class ProgressTests : WorldTest
{
    [Fact]
    public void ABarStretchesAndCounts()
    {
        var bar = Modules.UiKit.Widgets.Progress(Canvas.Make("Canvas").Transform);
        bar.minAnchor = .1f;
        bar.maxAnchor = .9f;
        bar.MaxProgressValue = 7;
        bar.Progress = .5f;
        Assert.Equal(.5f, bar.fillTransform.AnchorMax.X, .001);
        Assert.Equal("3", bar.progressValueLabel!.Text);
        bar.Progress = -.2f;
        Assert.False(bar.fillImage!.Enabled);
        bar.Progress = 1.7f;
        Assert.Equal((1, true), (bar.Progress, bar.fillImage.Enabled));
        bar.progressValueLabel = null;
        Assert.Contains("set min", Assert.Throws<InvalidOperationException>(() => bar.MinProgressValue = 1).Message);
    }

    sealed class Levels(int start, int current) : IProgressMapDelegate
    {
        static readonly ProgressMapData data = new()
        {
            CompleteState = Marker("done"), CurrentState = Marker("current"), IncompleteState = Marker("open"),
        };

        public int StartLevelIndex => start;
        public int CurrentLevelIndex => current;
        public Func<int, int> GetKindByLevelIndex => _ => 0;
        public Func<int, ProgressMapData> GetMapDataByKind => _ => data;

        static SceneObject Marker(string name) => Template.Make(() =>
        {
            var marker = RectTransform.Make(name);
            marker.AddComponent<ProgressMapItem>();
            return marker.SceneObject;
        });
    }

    /// <summary>The map also plays by itself when it starts; the second play must not double the markers or fade the ground away.</summary>
    [Theory]
    [InlineData(0, 3, 1, 6)]
    [InlineData(25, 0, 0, 10)]
    public void AMapShowsThePageOfTheCurrentLevelOnce(int start, int done, int current, int open)
    {
        var root = Canvas.Make("Canvas");
        var map = root.AddComponent<ProgressMap>(made =>
        {
            made.background = RectTransform.Make("Back", root.Transform).AddComponent<Image>(image => image.Color = Color.White);
            made.container = RectTransform.Make("Markers", root.Transform);
        });
        map.Init(new Levels(start, 23));
        map.Play();
        Play(.1f);
        map.Play();
        Play(1);
        var names = map.container.Children.Select(marker => marker.SceneObject.Name.Replace("(Clone)", "")).ToList();
        Assert.Equal((done, current, open), (names.Count("done".Equals), names.Count("current".Equals), names.Count("open".Equals)));
        Assert.Equal(1, map.background.Color.A);
    }
}
