using System.Diagnostics.CodeAnalysis;
using System.Text;

public static class StringExtension
{
    public const char UNDERSCORE_SYMBOL = '_';
    public const int STANDARD_VARIABLE_NAME_MAX_WORDS_COUNT = 5;
    public const char ASCII_NL = '\n';
    public const char ASCII_WS = ' ';

    const int ThousandDigits = 3;
    const int MillionDigits = 6;

    /// <summary>A shortened number keeps one decimal if its integer part has at most so many digits.</summary>
    const int MaxDigitsBeforeDecimal = 2;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static int ParseInt(this string? text, int defaultValue = 0) => int.TryParse(text, out int value) ? value : defaultValue;

    public static float ParseFloat(this string? text, float defaultValue = 0) =>
        float.TryParse(text, out float value) ? value : defaultValue;

    public static ushort ParseUShort(this string? text, ushort defaultValue = 0) =>
        ushort.TryParse(text, out ushort value) ? value : defaultValue;

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveChars(this string? text, char character) =>
        text?.Replace(character.ToString(), "", StringComparison.Ordinal);

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsNewline(this string? text) => text.RemoveChars(ASCII_NL);

    /// <summary>Removes the spaces; other white space stays.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsWhiteSpace(this string? text) => text.RemoveChars(ASCII_WS);

    /// <summary>Removes control characters, including tabs, but not line feeds.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsControl(this string? text) =>
        text == null ? null : string.Concat(text.Where(character => character is >= ASCII_WS or ASCII_NL));

    public static string PascalToSnakeCase(this string text)
    {
        var result = new StringBuilder(text.Length);
        foreach (char character in text)
        {
            if (char.IsUpper(character) && result.Length > 0) result.Append(UNDERSCORE_SYMBOL);
            result.Append(char.IsUpper(character) ? char.ToLowerInvariant(character) : character);
        }
        return result.ToString();
    }

    public static string ReplaceLastOccurrence(this string source, string find, string replace)
    {
        int index = source.LastIndexOf(find, StringComparison.InvariantCulture);
        return index < 0 ? source : source.Remove(index, find.Length).Insert(index, replace);
    }

    public static int IndexOf(this string text, Predicate<char> match)
    {
        for (int i = 0; i < text.Length; i++) if (match(text[i])) return i;
        return -1;
    }

    public static int LastIndexOf(this string text, Predicate<char> match)
    {
        for (int i = text.Length - 1; i >= 0; i--) if (match(text[i])) return i;
        return -1;
    }

    /// <summary>Shortens each number in a text that has more than three digits: 1234 is 1.2k, 1234567 is 1.2M.</summary>
    public static string GetShortNumberForm(this string text)
    {
        var result = new StringBuilder(text.Length);
        for (int start = 0; start < text.Length;)
        {
            int end = start;
            while (end < text.Length && char.IsAsciiDigit(text[end])) end++;
            if (end == start) result.Append(text[start++]);
            else
            {
                AppendShort(result, text.AsSpan(start, end - start));
                start = end;
            }
        }
        return result.ToString();
    }

    static void AppendShort(StringBuilder result, ReadOnlySpan<char> digits)
    {
        if (digits.Length <= ThousandDigits)
        {
            result.Append(digits);
            return;
        }
        bool isMillions = digits.Length > MillionDigits;
        int integerDigits = digits.Length - (isMillions ? MillionDigits : ThousandDigits);
        result.Append(digits[..integerDigits]);
        if (integerDigits <= MaxDigitsBeforeDecimal && digits[integerDigits] != '0') result.Append('.').Append(digits[integerDigits]);
        result.Append(isMillions ? 'M' : 'k');
    }
}
