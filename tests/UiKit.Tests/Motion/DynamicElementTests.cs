/*
 * Plays tweens on elements built in code and compares the values before, during and after the
 * played time. Make attaches the settings, then a test calls Initialize before it starts any
 * motion, because the element remembers its own value there as the other end of the tween. The
 * last test puts one element into a DynamicElementsSequence, which adds delays, loops, a canvas
 * fade and the shown and hidden events.
 */
using Engine;
using Engine.Interface;
using Modules.UiKit;
using static Modules.UiKit.AnimationTargetValueType;

namespace UiKit.Tests.Motion;

public sealed class DynamicElementTests : WorldTest
{
    /// <summary>
    /// Settings without a target get the element's own object, so a test names a target only when
    /// it animates something else.
    /// </summary>
    static DynamicElement Make(params TweenSettings[] settings) => new SceneObject("Element").AddComponent<DynamicElement>(element =>
    {
        foreach (var one in settings) one.target ??= element.SceneObject;
        element.animationsSettings = [.. settings];
    });

    [Theory]
    [InlineData(false, Start, 7)]
    [InlineData(false, Target, 1)]
    [InlineData(true, Start, 1)]
    [InlineData(true, Target, 7)]
    public void ItMovesBetweenTheSettingsAndItsOwnPlace(bool inverted, AnimationTargetValueType kind, float end)
    {
        // The element's own x is 1 and the settings say 7. Plain settings run to 7 for Start and
        // to 1 for Target; inverted ones swap the two ends.
        var element = Make(new TweenSettings
        {
            type = TweenType.LocalMove, vectorValue = new(7, 0, 0), duration = .1f, inverted = inverted,
        });
        element.Transform.LocalPosition = new(1, 0, 0);
        element.Initialize();
        element.Animate(kind);
        Play(.2f);
        Assert.Equal(end, element.Transform.LocalPosition.X, .001);
        // Moving the element to zero shows that the forced value comes from what Initialize
        // remembered and not from the current position.
        element.Transform.LocalPosition = default;
        element.ForceSetTargetValue(kind);
        Assert.Equal(end, element.Transform.LocalPosition.X, .001);
    }

    [Theory]
    [InlineData(TweenType.Move)]
    [InlineData(TweenType.AnchoredMove)]
    [InlineData(TweenType.Rotate)]
    [InlineData(TweenType.LocalRotate)]
    [InlineData(TweenType.Color)]
    public void EachKindStartsAtTheSettingsAndReturnsToItsOwnValue(TweenType type)
    {
        // The parent sets the world values apart from the local ones.
        var parent = RectTransform.Make("Parent");
        parent.LocalPosition = new(5, 0, 0);
        parent.LocalAngles = new(10, 0, 0);
        var image = RectTransform.Make("Image", parent).AddComponent<Image>();
        var element = Make(new TweenSettings
        {
            target = image.SceneObject, type = type, duration = .1f, vectorValue = new(30, 0, 0), colorValue = new(.3f, 0, 0, 1),
        });
        float own = Read();
        element.Initialize();
        // The start value is applied within this call, so it can be read before any time is
        // played.
        element.StartAnimationFromStartValue();
        Assert.Equal(30, Read(), .01);
        Play(.2f);
        Assert.Equal(own, Read(), .01);

        // Brings the five kinds to one scale: the red of .3 times 100 gives the same 30 as the
        // vector's x, so one assertion fits them all.
        float Read() => type switch
        {
            TweenType.Move => image.Transform.Position.X,
            TweenType.AnchoredMove => image.Rect.AnchoredPosition.X,
            TweenType.Rotate => image.Transform.Angles.X,
            TweenType.LocalRotate => image.Transform.LocalAngles.X,
            _ => image.Color.R * 100,
        };
    }

    [Fact]
    public void AStoppedFadeLeavesItsGroupInteractable()
    {
        var group = RectTransform.Make("Group").AddComponent<CanvasGroup>();
        var element = Make(new TweenSettings { target = group.SceneObject, type = TweenType.Fade, duration = 1 });
        element.Initialize();
        element.StartAnimationFromStartValue();
        Play(.3f);
        // At .3 of a one second fade the group is blocked. Stop has to lift that itself, since the
        // fade never reaches its end.
        Assert.False(group.Interactable);
        element.Stop();
        Assert.True(group.Interactable);
    }

    /// <summary>The same element shows and hides the item; each is reported once, when the longest part is over.</summary>
    [Fact]
    public void ASequenceReportsOnceAndHidesWhatItShowed()
    {
        var element = Make(new TweenSettings { type = TweenType.Scale, vectorValue = new(3), duration = .5f });
        var sequence = new SceneObject("Item").AddComponent<DynamicElementsSequence>(made =>
        {
            // The show lasts .1 of sequence delay, .2 of element delay and three loops of .5,
            // which is 1.8 seconds. So nothing is reported at 1.75 and one event at 1.85, long
            // after the .2 fade is over.
            made.showDynamicElementDelays = [new() { animationTween = element, delay = .2f, loops = 3 }];
            made.hideDynamicElementDelays = [new() { animationTween = element }];
            made.showDelay = .1f;
            made.canUseFade = true;
            made.fadeTime = .2f;
            made.canvasGroup = RectTransform.Make("Group").AddComponent<CanvasGroup>();
        });
        int shown = 0, hidden = 0;
        sequence.OnUiItemShown += () => shown++;
        sequence.OnUiItemHidden += () => hidden++;
        sequence.Initialize();
        sequence.PlayShowTransition();
        Play(1.75f);
        Assert.Equal(0, shown);
        Play(.1f);
        Assert.Equal(1, shown);
        sequence.PlayHideTransition();
        Play(.25f);
        // Half of the .5 second tween has passed, so the scale must lie between 1 and 3; a jump to
        // either end would fail.
        Assert.InRange(element.Transform.LocalScale.X, 1.01f, 2.99f);
        Play(1);
        Assert.Equal((1, 1), (shown, hidden));
        Assert.Equal(0, sequence.canvasGroup!.Alpha);
    }
}
