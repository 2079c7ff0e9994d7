using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Game.Tests.Foundation;

public sealed class WidgetTests : WorldTest
{
    readonly List<string> calls = [];

    static T Make<T>(Action<T>? prepare = null) where T : Component, new() => RectTransform.Make(typeof(T).Name).AddComponent(prepare);

    [Fact]
    public void ACounterCompletesItsBounceBeforeTheNextOne()
    {
        var label = Make<Label>();
        var counter = Make<BucksCounterController>(made =>
        {
            made.text = label;
            made.gainAnimationDuration = 1;
        });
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
        var animation = Make<ShowHideScaleAnimationObject>();
        animation.Hide();
        Play(.5f);
        animation.Show();
        Play(.25f);
        Assert.InRange(animation.Transform.LocalScale.X, .7f, .8f);
        animation.Hide();
        Play(1);
        Assert.False(animation.SceneObject.ActiveSelf);
        Assert.False(animation.IsAnimating);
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
        Make<UIBouncer>(made =>
        {
            made.UIAnimationSet = set;
            made.isInfinity = true;
        }).Play(() => calls.Add("endless"));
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
        Assert.Equal(expected, new InterpolatedValue.Vec3(new(10), 2, new(20), 4, clamped).Get(step).Z, 4);
        Assert.Equal(expected, new InterpolatedValue.Vec2(new(10), 2, new(20), 4, clamped).Get(step).Y, 4);
    }

    [Fact]
    public void CopiesFollowTheirSource()
    {
        var source = Make<Label>();
        var target = Make<Label>();
        source.Rect.Size = new(100, 40);
        target.Rect.Size = new(5, 6);
        Make<CopyRectSize>(copy =>
        {
            copy.source = source.Rect;
            copy.target = target.Rect;
            copy.copyWidth = true;
            copy.additinalWidth = 10;
        });
        Make<CopyTextMeshProUGUI>(copy =>
        {
            copy.source = source;
            copy.target = target;
        });
        var scaled = Make<CopyRectSizeToScale>(copy =>
        {
            copy.source = source.Rect;
            copy.autoCopyOnAwake = true;
        });
        source.Text = "new";
        source.Rect.Width = 200;
        Play();
        Assert.Equal(("new", new Vector2(210, 6), new Vector3(100, 40, 1)), (target.Text, target.Rect.Size, scaled.Transform.LocalScale));
    }

    [Fact]
    public void APressedButtonFollowsItsCurveUnlessPressingIsOff()
    {
        var button = Make<CustomButton>();
        var bouncer = button.AddComponent<ButtonPressingBouncer>(made =>
        {
            made.OnPressAnimationSet = new() { ScaleYCurve = Curve.Line(0, 1, 1, .5f) };
            made.IdleAnimationSet = new() { ScaleYCurve = Curve.Line(0, 2, 1, 2) };
        });
        bouncer.SetCanPulsing(false);
        Play(.5f);
        button.OnPointerDown(EventSystem.MakeEvent());
        Play(.1f);
        Assert.Equal(.8f, button.Transform.LocalScale.Y, .04f);
        button.OnPointerUp(EventSystem.MakeEvent());
        Play(.2f);
        Assert.Equal(1, button.Transform.LocalScale.Y);

        // Held, it doesn't pulse either.
        bouncer.SetCanPressing(false);
        bouncer.SetCanPulsing(true);
        button.OnPointerDown(EventSystem.MakeEvent());
        Play(.2f);
        Assert.Equal(1, button.Transform.LocalScale.Y);
    }

    [Fact]
    public void ADisabledButtonReturnsToItsPosition()
    {
        var animator = Make<Animator>();
        animator.Transform.LocalPosition = new(3, 4, 0);
        animator.AddComponent<ButtonAnimatorReseter>(made => made.buttonAnimator = animator);
        animator.Transform.LocalPosition = Vector3.Zero;
        animator.SceneObject.SetActive(false);
        Assert.Equal(new(3, 4, 0), animator.Transform.LocalPosition);
    }
}
