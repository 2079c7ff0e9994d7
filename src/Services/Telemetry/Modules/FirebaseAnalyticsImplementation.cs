/*
 * Fills in the three methods that its base class leaves empty, and converts event parameters to
 * the types it hands to the library.
 */
namespace Modules.Firebase;

/// <summary>The analytics module that passes on everything.</summary>
public sealed class FirebaseAnalyticsImplementation : FirebaseAnalyticsAttribution
{
    /// <summary>Parameters that are neither strings nor numbers are left out.</summary>
    public override void LogEvent(string eventName, Dictionary<string, object>? parameters)
    {
        // Strings, longs and doubles pass as they are; int 3 becomes 3L and float 0.5 becomes
        // double 0.5. Anything else, such as a bool, a decimal or null, is skipped.
        var converted = new Dictionary<string, object>();
        foreach (var (key, value) in parameters ?? [])
        {
            if (value is string or long or double) converted[key] = value;
            else if (value is int integer) converted[key] = (long)integer;
            else if (value is float number) converted[key] = (double)number;
        }
        // The event is sent even if no parameter is left, then with null in place of an empty
        // dictionary.
        Library.LogEvent(new(eventName, converted.Count > 0 ? converted : null));
    }

    public override void SetUserProperty(string propertyName, string propertyValue) => Library.SetUserProperty(propertyName, propertyValue);

    public override void SetScreenName(string screenName, string screenClass) => Library.SetCurrentScreen(screenName, screenClass);
}
