/*
 * Blends an image from Color0 to Color1, with the curve's value as the blend factor; the base
 * class does the timing and calls Show, while the curve's length decides when a run ends or
 * repeats.
 */
using Engine;
using Engine.Interface;
using Foundation;

/// <summary>An animation of an image's colour between two colours.</summary>
public sealed class UIAnimatedImageColor : UITimedAnimation
{
    [Authored] public UIAnimationCurve UIAnimationCurve = new();
    [Authored] public Color Color0 = Color.White, Color1 = Color.White;

    Image image = null!;

    protected override float Length => UIAnimationCurve.Length;

    protected override void OnCreated()
    {
        base.OnCreated();
        image = GetComponent<Image>()!;
    }

    protected override void Show(float t) => image.Color = Color.Lerp(Color0, Color1, UIAnimationCurve.Evaluate(t));
}
