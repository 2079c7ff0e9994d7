using Engine;

/// <summary>Makes the device felt, as long as the player wants it.</summary>
public interface ITapticHelper
{
    /// <summary>The player's vibration switch.</summary>
    bool IsEnabled { get; set; }

    void Make(TapticType tapticType);

    void Make(HapticPreset hapticType);
}
