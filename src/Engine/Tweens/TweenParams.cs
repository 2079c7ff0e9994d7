namespace Engine;

/// <summary>A delay in seconds and an easing, for any number of tweens. The curve counts only with <see cref="Ease.Custom"/>.</summary>
public readonly record struct TweenParams(float Delay, Ease Ease, Curve? Curve = null);
