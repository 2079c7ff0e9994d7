using Engine;

namespace Foundation;

/// <summary>What a display shows of a value: it runs after the real one. A new value lets it start at the last one.</summary>
public sealed class SmoothedValue(float start = 0)
{
    const float Speed = 5, Settled = .002f;

    public float Shown { get; private set; } = start;

    public float Target { get; private set; } = start;

    public void Set(float value) => (Shown, Target) = (Target, value);

    /// <summary>Once in each frame.</summary>
    public void Advance()
    {
        Shown = float.Lerp(Shown, Target, MathF.Min(Time.Delta * Speed, 1));
        if (MathF.Abs(Target - Shown) < Settled) Shown = Target;
    }
}
