using Engine;
using Engine.Interface;
using Foundation;

/// <summary>Moves an image from one colour to another.</summary>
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
