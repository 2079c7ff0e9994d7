namespace Engine;

/// <summary>Haptic feedback patterns. Content files store the numeric values.</summary>
public enum HapticPreset
{
    Selection = 0,
    Success = 1,
    Warning = 2,
    Failure = 3,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6,
    None = 7,
}

/// <summary>Haptic feedback. A desktop has no vibration motor, so playing a preset only raises an event.</summary>
public static class Haptics
{
    static readonly PerWorld<Action<HapticPreset>?> played = new(() => null);

    public static event Action<HapticPreset>? Played
    {
        add => played.Value += value;
        remove => played.Value -= value;
    }

    public static void Play(HapticPreset preset)
    {
        if (preset != HapticPreset.None) played.Value?.Invoke(preset);
    }
}
