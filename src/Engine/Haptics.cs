namespace Engine;

/// <summary>Short touches of the device, by the numbers that content stores.</summary>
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

/// <summary>
/// A desktop can't be felt, so nothing happens here by itself; whoever can make it felt, or counts it, listens.
/// </summary>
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
