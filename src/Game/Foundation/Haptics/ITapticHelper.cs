using Engine;

/// <summary>The haptics service. It plays nothing while vibration is switched off.</summary>
public interface ITapticHelper
{
    /// <summary>The player's vibration switch.</summary>
    bool IsEnabled { get; set; }

    void Make(TapticType tapticType);

    void Make(HapticPreset hapticType);
}
