using System.Diagnostics.CodeAnalysis;
using System.Text;

public static class StringExtension
{
    public const char UNDERSCORE_SYMBOL = '_';
    public const char ASCII_NL = '\n';
    public const char ASCII_WS = ' ';

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static int ParseInt(this string? text, int defaultValue = 0) => int.TryParse(text, out int value) ? value : defaultValue;

    public static float ParseFloat(this string? text, float defaultValue = 0) =>
        float.TryParse(text, out float value) ? value : defaultValue;

    public static ushort ParseUShort(this string? text, ushort defaultValue = 0) =>
        ushort.TryParse(text, out ushort value) ? value : defaultValue;

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveChars(this string? text, char unwanted) => text?.Replace(unwanted.ToString(), "", StringComparison.Ordinal);

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsNewline(this string? text) => text.RemoveChars(ASCII_NL);

    /// <summary>Takes out the spaces; other white space stays.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsWhiteSpace(this string? text) => text.RemoveChars(ASCII_WS);

    /// <summary>Takes out control characters, tabs among them, but no line feeds.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsControl(this string? text) =>
        text == null ? null : string.Concat(text.Where(letter => letter is >= ' ' or '\n'));

    public static string PascalToSnakeCase(this string text)
    {
        var result = new StringBuilder(text.Length + 8);
        foreach (char letter in text)
        {
            if (char.IsUpper(letter) && result.Length > 0) result.Append(UNDERSCORE_SYMBOL);
            result.Append(char.IsUpper(letter) ? char.ToLowerInvariant(letter) : letter);
        }
        return result.ToString();
    }

    public static string ReplaceLastOccurrence(this string source, string find, string replace)
    {
        int place = source.LastIndexOf(find, StringComparison.InvariantCulture);
        return place < 0 ? source : source.Remove(place, find.Length).Insert(place, replace);
    }

    public static int IndexOf(this string text, Predicate<char> wanted)
    {
        for (int i = 0; i < text.Length; i++) if (wanted(text[i])) return i;
        return -1;
    }

    public static int LastIndexOf(this string text, Predicate<char> wanted)
    {
        for (int i = text.Length - 1; i >= 0; i--) if (wanted(text[i])) return i;
        return -1;
    }

    /// <summary>Shortens each number in a text that has more than three digits: 1234 is 1.2k, 1234567 is 1.2M.</summary>
    public static string GetShortNumberForm(this string text)
    {
        var result = new StringBuilder(text.Length);
        for (int at = 0; at < text.Length;)
        {
            int end = at;
            while (end < text.Length && char.IsAsciiDigit(text[end])) end++;
            if (end == at) result.Append(text[at++]);
            else
            {
                AppendShort(result, text.AsSpan(at, end - at));
                at = end;
            }
        }
        return result.ToString();
    }

    static void AppendShort(StringBuilder result, ReadOnlySpan<char> digits)
    {
        if (digits.Length <= 3)
        {
            result.Append(digits);
            return;
        }
        int whole = digits.Length - (digits.Length <= 6 ? 3 : 6);
        result.Append(digits[..whole]);
        if (whole <= 2 && digits[whole] != '0') result.Append('.').Append(digits[whole]);
        result.Append(digits.Length <= 6 ? 'k' : 'M');
    }
}
