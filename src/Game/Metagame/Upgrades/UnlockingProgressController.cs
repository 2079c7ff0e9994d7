using Engine;
using Engine.Interface;

/// <summary>A fill bar that eases towards a ratio, by a fixed share in each frame, and calls back when it arrives.</summary>
public sealed class UnlockingProgressController : Component
{
    const float EPSILON = .002f, ANIMATION_LERP_FACTOR = .15f;

    [Authored] public Image OwnImage = null!;

    float currentValue, targetValue;
    Action? onReached;

    /// <summary>A denominator of 0 is ignored.</summary>
    public void Set(float numerator, float denominator, Action? onReached)
    {
        if (denominator != 0) Set(numerator / denominator, onReached);
    }

    public void Set(float value, Action? onReached)
    {
        targetValue = value;
        this.onReached = onReached;
        OnFrame();
    }

    public void SetImmediately(float numerator, float denominator)
    {
        if (denominator != 0) SetImmediately(numerator / denominator);
    }

    public void SetImmediately(float value)
    {
        currentValue = value;
        targetValue = value;
        onReached = null;
        OnFrame();
    }

    protected override void OnFrame()
    {
        currentValue = float.Lerp(currentValue, targetValue, ANIMATION_LERP_FACTOR);
        OwnImage.Fill = currentValue;
        if (onReached == null || MathF.Abs(currentValue - targetValue) >= EPSILON) return;
        currentValue = targetValue;
        BaseUtils.ActionUtils.ResetAndCall(ref onReached);
    }
}
