using Engine;

/// <summary>A value that runs after its target. Subclasses show it.</summary>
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
