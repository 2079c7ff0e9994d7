using Engine;

namespace Foundation;

/// <summary>A displayed value that eases towards its target. A new target restarts it from the previous one.</summary>
public sealed class SmoothedValue(float start = 0)
{
    const float Speed = 5, SnapDistance = .002f;

    public float Shown { get; private set; } = start;

    public float Target { get; private set; } = start;

    public void Set(float value)
    {
        Shown = Target;
        Target = value;
    }

    /// <summary>Call it once per frame.</summary>
    public void Advance()
    {
        Shown = float.Lerp(Shown, Target, MathF.Min(Time.Delta * Speed, 1));
        if (MathF.Abs(Target - Shown) < SnapDistance) Shown = Target;
    }
}
