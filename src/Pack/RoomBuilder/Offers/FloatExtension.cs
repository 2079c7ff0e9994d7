namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Numbers as the room builder's labels show them. They are no extension methods, so that the kit's stay unambiguous.</summary>
public static class FloatExtension
{
    /// <summary>As the kit's short format, but a value below 1000 never has decimals.</summary>
    public static string ToShortFormat(float value, bool isThreeDigits = false) => value.ToShortFormat(isThreeDigits && value >= 1000);

    /// <summary>One decimal, or none if the fraction is below a tenth.</summary>
    public static string RoundToUiView(float value) => value.ToString(MathF.Abs(value % 1) < .1f ? "F0" : "F1");
}
