using System.Globalization;
using Engine;
using MiniJSON;
using JsonConvert = Newtonsoft.Json.JsonConvert;

namespace Modules.General.HelperClasses;

/// <summary>
/// Typed access to the preferences. It fixes the encodings of the types that the store lacks: booleans as 1 or 0, doubles and dates as
/// culture-invariant text, objects as JSON.
/// </summary>
public static class CustomPlayerPrefs
{
    public const string DEFAULT_STRING = "";
    public const int DEFAULT_INT_VALUE = 0;
    public const float DEFAULT_FLOAT_VALUE = 0;
    public const double DEFAULT_DOUBLE_VALUE = 0;
    public static readonly DateTime DEFAULT_DATE_TIME = DateTime.MinValue;

    const string DOUBLE_FORMAT_SPECIFIER = "G17";
    const int BOOL_TRUE_INT_VALUE = 1;
    const int BOOL_FALSE_INT_VALUE = 0;

    public static bool GetBool(string key) => GetBool(key, false);
    public static bool GetBool(string key, bool defaultValue) => GetInt(key, FromBool(defaultValue)) == BOOL_TRUE_INT_VALUE;
    public static int GetInt(string key, int defaultValue = DEFAULT_INT_VALUE) => Preferences.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = DEFAULT_FLOAT_VALUE) => Preferences.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue = DEFAULT_STRING) => Preferences.GetString(key, defaultValue)!;

    public static double GetDouble(string key, double defaultValue = DEFAULT_DOUBLE_VALUE) =>
        Preferences.Parse(key, ParseDouble, defaultValue);

    /// <summary>The stored date, or <see cref="DateTime.MinValue"/>.</summary>
    public static DateTime GetDateTime(string key) => GetDateTime(key, DEFAULT_DATE_TIME);

    public static DateTime GetDateTime(string key, DateTime defaultValue) =>
        Preferences.Parse(key, static text => DateTime.FromBinary(long.Parse(text, CultureInfo.InvariantCulture)), defaultValue);

    public static T GetEnumValue<T>(string key, T defaultValue) where T : struct, Enum =>
        Preferences.Parse(key, Enum.Parse<T>, defaultValue);

    /// <summary>
    /// The stored object, or the default. It never throws: unreadable JSON is dropped, and nulls are removed where the object's types
    /// forbid them. T itself can't tell whether its references may be null: as a list or dictionary it loses nulls, as an array it keeps
    /// them.
    /// </summary>
    public static T? GetObjectValue<T>(string key, T? defaultValue) => Preferences.Parse<T?>(key, text =>
    {
        var record = Deserialize<T>(key, text) ?? throw new FormatException($"It is not a {typeof(T).Name}.");
        SavedRecords.RemoveNulls(key, record);
        return record;
    }, defaultValue);

    public static void SetBool(string key, bool value, bool isSaveImmediately = false) => SetInt(key, FromBool(value), isSaveImmediately);

    public static void SetInt(string key, int value, bool isSaveImmediately = false)
    {
        Preferences.SetInt(key, value);
        SaveIf(isSaveImmediately);
    }

    public static void SetFloat(string key, float value, bool isSaveImmediately = false)
    {
        Preferences.SetFloat(key, value);
        SaveIf(isSaveImmediately);
    }

    public static void SetString(string key, string? value, bool isSaveImmediately = false)
    {
        Preferences.SetString(key, value);
        SaveIf(isSaveImmediately);
    }

    public static void SetDouble(string key, double value, bool isSaveImmediately = false) =>
        SetString(key, value.ToString(DOUBLE_FORMAT_SPECIFIER, CultureInfo.InvariantCulture), isSaveImmediately);

    /// <summary>A local time comes back as the same moment, also in another time zone.</summary>
    public static void SetDateTime(string key, DateTime value, bool isSaveImmediately = false) =>
        SetString(key, value.ToBinary().ToString(CultureInfo.InvariantCulture), isSaveImmediately);

    public static void SetEnumValue<T>(string key, T value, bool isSaveImmediately = false) where T : struct, Enum =>
        SetString(key, value.ToString(), isSaveImmediately);

    public static void SetObjectValue<T>(string key, T? value, bool saveImmediately = false) =>
        SetString(key, value == null ? "" : JsonConvert.SerializeObject(value), saveImmediately);

    public static bool HasKey(string key) => Preferences.HasKey(key);

    public static void DeleteKey(string key)
    {
        Preferences.DeleteKey(key);
        Save();
    }

    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        Save();
    }

    public static void Save() => Preferences.Flush();

    static double ParseDouble(string text)
    {
        double number = double.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
        return double.IsNaN(number) ? throw new FormatException("It is not a number.") : number;
    }

    static T? Deserialize<T>(string key, string text)
    {
        try
        {
            return SavedRecords.Deserialize<T>(text);
        }
        catch (Exception error)
        {
            // Saves of older versions hold texts of the framework's own JSON writer. Its reader knows public fields only, and skips
            // what doesn't fit.
            var record = Json.Deserialize<T>(text);
            if (Json.Serialize(record) is "null" or "{}" or "[]") throw;
            Log.Warning($"The saved value \"{key}\" is read in part. {error.Message}");
            return record;
        }
    }

    static int FromBool(bool value) => value ? BOOL_TRUE_INT_VALUE : BOOL_FALSE_INT_VALUE;

    static void SaveIf(bool isSaveImmediately)
    {
        if (isSaveImmediately) Save();
    }
}
