using Engine;

/// <summary>Comes and goes by its size. Turned round on the way, it goes on from the size that it has.</summary>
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
        Begin(hideAnimationCurve, 1 - Transform.LocalScale.X, withOutAnimation);
    }

    protected override void OnFrame()
    {
        if (running == null) return;
        time += Time.UnscaledDelta;
        SetScale(running.Evaluate(time));
        if (time < running.LastTime) return;
        running = null;
        if (Transform.LocalScale.Length() < .01f) SceneObject.SetActive(false);
    }

    void Begin(Curve curve, float share, bool atOnce)
    {
        running = atOnce ? null : curve;
        time = share * curve.LastTime;
        if (atOnce) SetScale(curve.Evaluate(1));
    }

    void SetScale(float scale) => Transform.LocalScale = new(Math.Clamp(scale, 0, 1));
}
