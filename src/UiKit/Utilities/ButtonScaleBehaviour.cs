using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Press feedback: scales its object while the pointer is down on it.</summary>
public class ButtonScaleBehaviour : Component, IPointerDown, IPointerUp, IPointerExit
{
    [Authored] public Ease pointerDownEase = Ease.OutSine;
    [Authored] public float pointerDownDuration = .1f;
    [Authored] public Vector2 pointerDownScale = new(.95f);
    [Authored] public Ease pointerUpEase = Ease.OutElastic;
    [Authored] public float pointerUpDuration = .4f;
    [Authored] public Vector2 pointerUpScale = Vector2.One;

    public virtual void OnPointerDown(PointerEvent e) => ScaleTo(pointerDownScale, pointerDownDuration, pointerDownEase);

    public virtual void OnPointerUp(PointerEvent e) => ScaleTo(pointerUpScale, pointerUpDuration, pointerUpEase);

    public virtual void OnPointerExit(PointerEvent e) => ScaleTo(pointerUpScale, pointerUpDuration, pointerUpEase);

    protected override void OnDestroyed() => Tweens.Kill(Transform);

    void ScaleTo(Vector2 scale, float duration, Ease ease)
    {
        Tweens.Kill(Transform);
        Transform.ScaleTo(new Vector3(scale, scale.X), duration).Eased(ease);
    }
}
