/*
 * Turns the game's haptic kinds into engine presets and plays them. Both Make overloads end in the
 * one that checks IsEnabled, which reads and writes the stored setting directly.
 */
using Engine;

public class TapticHelper : ITapticHelper
{
    readonly Dictionary<TapticType, HapticPreset> presets = new()
    {
        [TapticType.None] = HapticPreset.None,
        [TapticType.ButtonClick] = HapticPreset.Selection,
        [TapticType.Star] = HapticPreset.MediumImpact,
        [TapticType.StateToggle] = HapticPreset.HeavyImpact,
        [TapticType.Simple] = HapticPreset.Selection,
        [TapticType.Big] = HapticPreset.Success,
    };

    public bool IsEnabled
    {
        get => Env.Instance.Storage.Taptic;
        set => Env.Instance.Storage.Taptic = value;
    }

    public void Make(TapticType tapticType)
    {
        // UseCommonSettings has no preset and plays nothing here, so callers such as ButtonTaptic
        // replace it with a configured kind first.
        if (presets.TryGetValue(tapticType, out var preset)) Make(preset);
    }

    public void Make(HapticPreset hapticType)
    {
        if (IsEnabled) Haptics.Play(hapticType);
    }
}
