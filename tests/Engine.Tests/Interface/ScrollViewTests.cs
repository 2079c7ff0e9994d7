using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class ScrollViewTests : InterfaceTest
{
    readonly RectTransform content;
    readonly ScrollView view;

    public ScrollViewTests()
    {
        view = Element("View", 360, 640, 400, 1000).AddComponent<ScrollView>(made => made.Horizontal = false);
        content = Element("Content", 0, 0, 400, 2000, view.Transform).Anchor(new(.5f, 1), new(.5f, 1), new(.5f, 1));
        content.AnchoredPosition = default;
        view.Content = content;
        Play();
    }

    void Drag(float to, bool release)
    {
        Touch(360, 600);
        Touch(360, 612);
        content.AnchoredPosition = default;
        Touch(360, 612 + to);
        if (release) Touch(360, 612 + to, false);
    }

    [Fact]
    public void ContentFollowsTheFingerAndStiffensBeyondItsEdge()
    {
        Drag(300, release: false);
        Assert.Equal(300, content.AnchoredPosition.Y, 20f);
        view.RubberFactor = .1f;
        Touch(360, 612 - 100);
        Assert.Equal(-1000 * (1 - 1 / 1.01f), content.AnchoredPosition.Y, 1.5f);
        Touch(360, 612 - 100, false);
        Play(1);
        Assert.Equal(0, content.AnchoredPosition.Y, .5f);
    }

    [Fact]
    public void InertiaContinuesAfterReleaseAndReportsThePosition()
    {
        var heard = new List<float>();
        view.Changed += place => heard.Add(place.Y);
        view.Velocity = new(0, 500);
        Play(3);
        Assert.InRange(content.AnchoredPosition.Y, 200, 260);
        Assert.Equal(1 - content.AnchoredPosition.Y / 1000, heard[^1], .001f);
        view.NormalizedPosition = new(0, 0);
        Assert.Equal(1000, content.AnchoredPosition.Y, .1f);
    }

    [Fact]
    public void TheMouseWheelScrollsColumnsAndRows()
    {
        content.Size = new(2000, 2000);
        foreach (bool isRow in new[] { false, true })
        {
            view.Horizontal = isRow;
            view.Vertical = !isRow;
            content.AnchoredPosition = default;
            Touch(360, 600, false);
            Pointers.ReportScroll(0, new(0, -1));
            Play(.1f);
            Assert.True(isRow ? content.AnchoredPosition.X < 0 : content.AnchoredPosition.Y > 0);
        }
    }

    [Fact]
    public void WhatTheWheelBringsToThePointerCanBeClickedAtOnce()
    {
        int clicks = 0;
        Element("Row", 200, 1420, 400, 40, content).AddComponent<Button>().Clicked += () => clicks++;
        Tap(360, 600);
        Assert.Equal(0, clicks);
        Pointers.ReportScroll(0, new(0, -1));                   // up by its height
        Play(.1f);
        Tap(360, 600);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AScrollbarThatComesLaterShowsThePositionAndSetsIt()
    {
        Scrollbar Add() => view.VerticalScrollbar = Element("Bar", 560, 640, 20, 1000).AddComponent<Scrollbar>();
        var size = content.Size;
        content.Size = default;                         // as while a list is filled anew
        var replaced = Add();
        var bar = Add();
        content.Size = size;
        Play();
        Assert.Equal((true, 1), (bar.SceneObject.IsActive, bar.Value));
        bar.Value = .5f;
        replaced.Value = 0;
        Assert.Equal(500, content.AnchoredPosition.Y, .1f);
    }

    sealed class Short : ScrollView
    {
        public override void OnDrag(PointerEvent e)
        {
            base.OnDrag(e);
            if (Content!.AnchoredPosition.Y > 50) EndDrag();
        }
    }

    [Fact]
    public void ASubclassCanEndTheDragBeforeTheRelease()
    {
        view.Enabled = false;
        var own = view.AddComponent<Short>(made =>
        {
            made.Content = content;
            made.Inertia = false;
        });
        Touch(360, 600);
        Touch(360, 620);
        Touch(360, 700);
        Assert.False(own.IsDragging);
        float reached = content.AnchoredPosition.Y;
        Touch(360, 900);
        Assert.Equal(reached, content.AnchoredPosition.Y);
    }
}
