/*
 * Feeds raw pointer reports to a button that fills a canvas and checks which of its events come
 * out, and in which order. The first test turns each event into a word and compares the whole
 * sentence; the second follows one long drag.
 */
using Engine;
using Engine.Interface;
using Gameplay;

namespace Game.Tests.Level.Hud;

public sealed class TapsButtonTests : WorldTest
{
    /// <summary>Touches are "x, seconds held"; they follow each other after a tenth of a second.</summary>
    [Theory]
    [InlineData("tap click", "100 .1")]
    [InlineData("tap", "100 .5")]
    [InlineData("tap click tap double100", "100 .05", "130 .05")]
    [InlineData("tap click tap click", "100 .05", "500 .05")]
    [InlineData("tap click tap double100 tap click", "100 .05", "110 .05", "120 .05")]
    public void TapsClicksAndDoubleTapsAreDistinguished(string expected, params string[] touches)
    {
        var told = new List<string>();
        var taps = AddTo(Canvas.Make("Canvas"));
        taps.OnTap += _ => told.Add("tap");
        taps.OnClick += _ => told.Add("click");
        taps.OnTapsCompleteEvent += first => told.Add($"double{first.X}");
        // The holds and pauses are judged by real time, so the speed of the game must not change
        // the outcome.
        Time.Scale = 2.5f;                          // the player's hand doesn't get faster
        foreach (string[] touch in touches.Select(text => text.Split(' ')))
        {
            var place = new Vector2(float.Parse(touch[0]), 300);
            Pointers.Report(0, place, true);
            Play(float.Parse(touch[1]));
            Pointers.Report(0, place, false);
            Play(.1f);
        }
        // A hold of .5 s is a tap without a click. A second touch 30 pixels away makes a double
        // tap told with the first place, while one 400 pixels away is a new click. After a double
        // tap the third touch counts afresh.
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void ADragBeginsWhereTheFingerCameDownAndIsLeftToTheWorldToo()
    {
        Vector2 begun = default;
        AddTo(Canvas.Make("Canvas")).OnBeginDragEvent += place => begun = place;
        // However many steps of 3 pixels pass before the drag is recognised, the place told must
        // be the first one, 100.
        for (int x = 100; x < 200; x += 3)
        {
            Pointers.Report(0, new(x, 300), true);
            Play();
        }
        Assert.Equal(new(100, 300), begun);
        Assert.False(Pointers.Primary.IsCaptured);
    }

    static TapsButton AddTo(Canvas canvas)
    {
        var back = RectTransform.Make("Background", canvas.Transform).Fill();
        // The image gives the button an area to be hit, and sharing keeps the pointer uncaptured.
        back.AddComponent<Image>(image => image.SharesTouches = true);
        return back.AddComponent<TapsButton>();
    }
}
