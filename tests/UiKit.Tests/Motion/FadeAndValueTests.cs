/*
 * Checks a FadeComponent on an image, and the factor and vector animations that hand each value to
 * a setter and call back when done. The tests play time past or into a motion and then compare
 * values and callbacks.
 */
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace UiKit.Tests.Motion;

public sealed class FadeAndValueTests : WorldTest
{
    [Fact]
    public void AFadeCompletesThePreviousOneAndBlocksTouchesOnlyWhileItRuns()
    {
        var image = RectTransform.Make("Cover").AddComponent<Image>();
        var fade = image.AddComponent<FadeComponent>(added => added.image = image);
        var calls = new List<string>();
        fade.FadeOut(() => calls.Add("out"));
        Play(.1f);
        Assert.True(image.IsHitTestable);

        // Starts .1 seconds into the fade-out. The older fade's callback runs inside this call,
        // and the new one begins from alpha 0 with IsFadedIn already true.
        fade.FadeIn(() => calls.Add("in"));
        Assert.Equal(["out"], calls);
        Assert.Equal((true, 0, true), (fade.IsFadedIn, image.Alpha, image.IsHitTestable));
        Play(.5f);
        Assert.Equal(["out", "in"], calls);
        Assert.Equal((1, false), (image.Alpha, image.IsHitTestable));
    }

    [Fact]
    public void ACopiedAnimationTakesTimesAndValuesButNotTheLooping()
    {
        // With scaled time stopped, the animations can only advance if SetupData copied the
        // unscaled flag.
        Time.Scale = 0;
        var factor = new FactorAnimation();
        factor.SetupData(new FactorAnimation
        {
            beginValue = 2, endValue = 5, duration = .2f, loop = true, shouldUseUnscaledDeltaTime = true,
        });
        var vector = new VectorAnimation();
        vector.SetupData(new VectorAnimation { endValue = Vector3.One, duration = .2f, shouldUseUnscaledDeltaTime = true });
        float value = 0;
        var point = Vector3.Zero;
        int completions = 0;
        // Reversed, the factor runs from 5 to 2. Had the loop flag been copied, it would start
        // over instead of completing, and the count would not be 2.
        factor.Play(next => value = next, this, () => completions++, isReversed: true);
        vector.Play(next => point = next, this, () => completions++);
        Play(.3f);
        Assert.Equal((2, Vector3.One, 2), (value, point, completions));
    }
}
