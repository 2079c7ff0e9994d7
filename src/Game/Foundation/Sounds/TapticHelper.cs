/// <summary>Desktops have nothing that ticks, so this only knows what it would do.</summary>
public sealed class TapticHelper : ITapticHelper
{
    public bool IsEnabled { get; set; } = true;

    public void Make(TapticType tapticType)
    {
        HapticTypes? preset = tapticType switch
        {
            TapticType.None => HapticTypes.None,
            TapticType.ButtonClick or TapticType.Simple => HapticTypes.Selection,
            TapticType.Star => HapticTypes.MediumImpact,
            TapticType.StateToggle => HapticTypes.HeavyImpact,
            TapticType.Big => HapticTypes.Success,
            _ => null,
        };
        if (preset is { } known) Make(known);
    }

    public void Make(HapticTypes hapticType) { }
}
