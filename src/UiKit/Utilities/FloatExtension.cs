namespace Modules.UiKit;

/// <summary>Number formats for labels.</summary>
public static class FloatExtension
{
    const int LastSuffix = 30;

    static readonly string[] suffixes = ["", "K", "M", "B", "T"];

    /// <summary>"999", "1.23K", "1.5M"; with three digits "123K", "45.7K".</summary>
    public static string ToShortFormat(this float value, bool isThreeDigits)
    {
        int thousands = 0;
        while (value >= 1000 && float.IsFinite(value))
        {
            value *= .001f;
            thousands++;
        }
        string suffix = SuffixOf(thousands);
        if (isThreeDigits && value > 100) return $"{value:F0}{suffix}";
        if (isThreeDigits && value > 10) return $"{value:F1}{suffix}";
        return thousands > 0 ? $"{value:0.##}{suffix}" : $"{value:F0}";
    }

    public static string ToShortFormat(this int value, bool isThreeDigits) => ((float)value).ToShortFormat(isThreeDigits);

    /// <summary>At most one digit after the point.</summary>
    public static string RoundToUiView(this float value) => value.ToString(value == MathF.Truncate(value) ? "F0" : "F1");

    /// <summary>After the trillions come "aa", "bb" and so on.</summary>
    static string SuffixOf(int thousands) => thousands < suffixes.Length ? suffixes[thousands]
        : thousands > LastSuffix ? "" : new string((char)('a' + thousands - suffixes.Length), 2);
}
