/*
 * Show and Hide choose a curve and a starting time on it; OnFrame then follows that curve in
 * unscaled time and writes its value as scale until the last key is passed.
 */
using Engine;

/// <summary>A show and hide animation by uniform scale. When reversed midway it continues from its current scale.</summary>
public sealed class ShowHideScaleAnimationObject : Component
{
    [Authored] public Curve showAnimationCurve = Curve.Linear;
    [Authored] public Curve hideAnimationCurve = Curve.Line(0, 1, 1, 0);

    Curve? running;
    float time;

    public bool IsAnimating => running != null;

    public void Show(bool withOutAnimation = false)
    {
        SceneObject.SetActive(true);
        Begin(showAnimationCurve, Transform.LocalScale.X, withOutAnimation);
    }

    public void Hide(bool withOutAnimation = false)
    {
        if (withOutAnimation) SceneObject.SetActive(false);
        // Hiding starts at the share already hidden: at scale .25 that is .75 of the default
        // curve, whose value there is .25 again, so nothing jumps.
        Begin(hideAnimationCurve, 1 - Transform.LocalScale.X, withOutAnimation);
    }

    protected override void OnFrame()
    {
        if (running == null) return;
        time += Time.UnscaledDelta;
        SetScale(running.Evaluate(time));
        if (time < running.LastTime) return;
        running = null;
        // Only a run that ends near zero switches the object off.
        if (Transform.LocalScale.Length() < .01f) SceneObject.SetActive(false);
    }

    void Begin(Curve curve, float progress, bool immediately)
    {
        running = immediately ? null : curve;
        time = progress * curve.LastTime;
        if (immediately) SetScale(curve.Evaluate(1));
    }

    void SetScale(float scale) => Transform.LocalScale = new(Math.Clamp(scale, 0, 1));
}
