/// <summary>The game's kinds of haptic feedback.</summary>
public enum TapticType
{
    None = 0,
    /// <summary>The kind in <see cref="UIConfig.Taptic_ButtonClick"/>.</summary>
    UseCommonSettings = 1,
    ButtonClick = 2,
    Star = 3,
    StateToggle = 4,
    Simple = 5,
    Big = 6,
}
