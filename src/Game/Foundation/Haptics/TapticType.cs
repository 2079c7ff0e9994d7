/// <summary>The moments of the game that can be felt.</summary>
public enum TapticType
{
    None = 0,
    /// <summary>What the settings of the interface say for buttons.</summary>
    UseCommonSettings = 1,
    ButtonClick = 2,
    Star = 3,
    StateToggle = 4,
    Simple = 5,
    Big = 6,
}
