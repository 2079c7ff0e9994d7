/// <summary>Makes the device tick in the player's hand, where it can and may.</summary>
public interface ITapticHelper
{
    bool IsEnabled { get; set; }

    void Make(TapticType tapticType);

    void Make(HapticTypes hapticType);
}

/// <summary>What the game calls its ticks.</summary>
public enum TapticType { None, UseCommonSettings, ButtonClick, Star, StateToggle, Simple, Big }

/// <summary>What a device can do.</summary>
public enum HapticTypes { None, Selection, Success, LightImpact, MediumImpact, HeavyImpact }
