/*
 * Binds a nullable string to a preference key; construction takes the default if nothing is
 * stored, but doesn't write it.
 */
using Engine;

/// <summary>A stored string; may be null.</summary>
public sealed class StorableString : Storable<string?>
{
    public StorableString(string name, string? defValue) : base(name) => ReadFromPrefs(defValue);

    protected override string? Read(string? defaultValue) => Preferences.GetString(Name, defaultValue);

    protected override void Write(string? value) => Preferences.SetString(Name, value);
}
