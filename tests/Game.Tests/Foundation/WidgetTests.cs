using Engine;
using Engine.Interface;

namespace Game.Tests.Foundation;

public sealed class WidgetTests : WorldTest
{
    readonly List<string> calls = [];

    static T Make<T>(Action<T>? prepare = null) where T : Component, new() => RectTransform.Make(typeof(T).Name).AddComponent(prepare);

    [Fact]
    public void ACounterEndsItsHopBeforeTheNextOne()
    {
        var label = Make<Label>();
        var counter = Make<BucksCounterController>(made => (made.text, made.gainAnimationDuration) = (label, 1));
        counter.SetAmount(null, 5, 5, () => calls.Add("same " + label.Text));
        counter.SetAmount(null, 5, 8, () => calls.Add("first " + label.Text));
        Play(.2f);
        counter.SetAmount(null, 8, 3, () => calls.Add("second " + label.Text));
        Assert.Equal(["same 5", "first 8"], calls);
        Play(2);
        Assert.Equal("second 3", calls[^1]);
        Assert.Equal(1, counter.Transform.LocalScale.X, 3);
        counter.gainAnimationDuration = 0;
        counter.SetAmount(null, 3, 4, () => calls.Add("quick " + label.Text));
        Play();
        Assert.Equal("quick 4", calls[^1]);
    }

    [Fact]
    public void CoinsGatherAndLeaveNothingBehind()
    {
        var coin = Template.Make("coin", _ => { });
        var purse = Make<SpriteFlightController>(made => made.originalSprite = coin);
        var pig = new SceneObject("pig") { Transform = { Position = new(4, 0, 0) } };
        purse.ProcessFlyingAnimation(pig.Transform, () => calls.Add("there"));
        purse.ProcessFlyingAnimation(pig.Transform, () => calls.Add("there"));
        Play(.5f);
        Assert.Equal(24, World.Scenes.FindAll<Transform>().Count(at => at.Name.StartsWith("item")));
        Play(1);
        Assert.Equal(["there", "there"], calls);
        Assert.Single(World.Scenes.FindAll<SpriteFlightController>());
    }

    [Fact]
    public void WhatIsHiddenHalfwayGoesOnFromItsSize()
    {
        var thing = Make<ShowHideScaleAnimationObject>();
        thing.Hide();
        Play(.5f);
        thing.Show();
        Play(.25f);
        Assert.InRange(thing.Transform.LocalScale.X, .7f, .8f);
        thing.Hide();
        Play(1);
        Assert.False(thing.SceneObject.ActiveSelf);
        Assert.False(thing.IsAnimating);
    }

    [Fact]
    public void ASlideOfTheCountdownGoesWithItsLongestCurve()
    {
        var original = Make<Countdowner>(made =>
        {
            SceneObject Add(string name) => RectTransform.Make(name, made.Transform).SceneObject;
            made.SlideNum3 = Add("3");
            made.SlideNum2 = Add("2");
            made.SlideNum1 = Add("1");
            made.SlideTextGo = Add("go");
            made.TransformedRoot = made.Transform;
            made.TransformedAlphaGroup = made.AddComponent<CanvasGroup>();
            made.AlphaCurve = Curve.Line(0, 1, .8f, 0);
        });
        original.SceneObject.SetActive(false);
        var slide = Countdowner.Create(original, Countdowner.Slide.Num2);
        Assert.Equal([false, true, false, false], slide.Transform.Children.Select(child => child.SceneObject.ActiveSelf));
        Play(.7f);
        Assert.False(slide.IsDestroyed);
        Play(.2f);
        Assert.True(slide.IsDestroyed);
    }

    [Fact]
    public void AnEndlessBounceNeverReportsAndAWaitingOneIsNotSeen()
    {
        var set = new UIAnimationSet { MoveYCurve = Curve.Line(0, 0, .5f, 10) };
        var image = Make<Image>();
        var once = image.AddComponent<UIBouncer>(made =>
        {
            made.UIAnimationSet = set;
            made.TimeDelay = .3f;
            made.PlayOnStart = false;
        });
        Make<UIBouncer>(made => (made.UIAnimationSet, made.isInfinity) = (set, true)).Play(() => calls.Add("endless"));
        once.Play(() => calls.Add("once"));
        Play(.1f);
        Assert.False(image.Enabled);
        Play(.45f);
        Assert.True(image.Enabled);
        Assert.InRange(once.Transform.LocalPosition.Y, 3, 7);
        Play(3);
        Assert.Equal(["once"], calls);
    }

    [Theory]
    [InlineData(3, true, 15)]
    [InlineData(5, true, 20)]
    [InlineData(0, true, 10)]
    [InlineData(5, false, 25)]
    public void AnInterpolatedValueKnowsItsEnds(float step, bool clamped, float expected)
    {
        Assert.Equal(expected, new InterpolatedValue.Float(10, 2, 20, 4, clamped).Get(step), 4);
        Assert.Equal(expected, new InterpolatedValue.Vec4(new(20), 4, new(10), 2, clamped).Get(step).W, 4);
    }
}
