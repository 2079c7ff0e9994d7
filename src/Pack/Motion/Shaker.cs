using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>One shake. Times are in seconds, the strength in the parent's units, the randomness in degrees.</summary>
[Authored]
public sealed class ShakeData
{
    public float duration, strength;
    public int vibrato;
    public float randomness, delay;
}

/// <summary>Shakes its object's position in whole units, so the strength must be at least 1 to show.</summary>
public sealed class Shaker : Component
{
    static readonly PerWorld<bool> allowShake = new(static () => true);

    /// <summary>The id of its tweens; null for this component.</summary>
    [Authored] public EngineObject? shakeId;

    /// <summary>In world space; null until the object has started.</summary>
    Vector3? defaultPosition;

    /// <summary>The switch for all shakers.</summary>
    public static bool AllowShake { get => allowShake.Value; set => allowShake.Value = value; }

    EngineObject Id => shakeId ?? this;

    public void Shake(ShakeData data, bool resetPreviousShake = true) =>
        Shake(data.delay, data.duration, data.strength, data.vibrato, data.randomness, resetPreviousShake);

    public void Shake(float delay, float duration, float strength, int vibrato, float randomness, bool resetPreviousShake = true)
    {
        const float ShortestDuration = 1e-6f;
        if (!AllowShake) return;
        if (resetPreviousShake) Tweens.Kill(Id, complete: true);
        if (MathF.Abs(duration) < ShortestDuration) return;
        Transform.ShakePosition(new Vector3(strength), duration, vibrato, randomness, snapping: true).WithId(Id).Delayed(delay);
    }

    /// <summary>Ends all shakes, and puts the object back where it started.</summary>
    public void ClearAll()
    {
        Tweens.Kill(Id, complete: true);
        if (defaultPosition is { } position) Transform.Position = position;
    }

    protected override void OnStarted() => defaultPosition = Transform.Position;

    protected override void OnDisabled() => ClearAll();
}
