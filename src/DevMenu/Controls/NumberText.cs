using System.Globalization;

namespace DevMenu.Controls;

/// <summary>Numbers as the UA menu writes and reads them, whatever the culture.</summary>
static class NumberText
{
    /// <summary>Without an exponent, which a number field would not let the operator type, and without "-0".</summary>
    public static string Of(float value) => value == 0 ? "0" : value.ToString("0.#######", CultureInfo.InvariantCulture);

    public static string Of(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>False also for infinity and NaN.</summary>
    public static bool TryParse(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    public static bool TryParse(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
