using Engine;

/// <summary>The base of progress bars whose value eases towards its target, from 0 to 1.</summary>
public class SmoothProgressBar : Component
{
    [Authored] public float fillingSpeed = 5;
    [Authored] public float currentValue;

    protected float targetValue;

    public virtual void Update()
    {
        currentValue = Math.Clamp(float.Lerp(currentValue, targetValue, MathF.Min(Time.Delta * fillingSpeed, 1)), 0, 1);
    }

    public virtual void SetValue(float value)
    {
        currentValue = targetValue;
        targetValue = Math.Clamp(value, 0, 1);
        Update();
    }

    protected override void OnFrame() => Update();
}
