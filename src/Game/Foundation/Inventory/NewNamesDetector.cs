/*
 * Tells which names haven't been met before and remembers them in the preferences under a key made
 * from the detector's name. AddNames loads the list, extends it and writes it back, and AddEnums
 * does the same for enum values through their names.
 */
using Engine;

namespace Utils;

/// <summary>A persistent set of seen names, which reports the new ones.</summary>
public sealed class NewNamesDetector(string detectorName)
{
    const string PREFS_KEY_PREFIX = "NewNamesDetectorPrefsKey";

    readonly string prefsKey = PREFS_KEY_PREFIX + detectorName;

    public List<string> ExistingNames
    {
        get => Preferences.Parse(prefsKey, static text => new DataWorker(text).ReadStringsList(), []);
        set
        {
            var data = new DataWorker();
            data.Add(value);
            Preferences.SetString(prefsKey, data.ConvertToHexString());
        }
    }

    public void AddNames(IEnumerable<string> names, out List<string> newNames)
    {
        // Kept in a local, because additions to the list are saved only by assigning the property
        // again below.
        var existing = ExistingNames;
        newNames = [];
        foreach (string name in names) if (existing.AddExclusive(name)) newNames.Add(name);
        ExistingNames = existing;
    }

    public void AddEnums<T>(IEnumerable<T> names, out List<T> newNames) where T : struct, Enum
    {
        AddNames(names.Select(name => name.ToString()), out var texts);
        // Values are remembered by name, so renumbering an enum keeps them known, while a renamed
        // member counts as new.
        newNames = texts.ConvertAll(Enum.Parse<T>);
    }

    public static void ClearDetections(string detectorName) => Preferences.DeleteKey(PREFS_KEY_PREFIX + detectorName);
}
