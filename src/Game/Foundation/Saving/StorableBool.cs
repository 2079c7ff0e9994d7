/*
 * Stores a bool as the integer 1 or 0; a stored number other than 1 reads as false.
 */
using Engine;

public sealed class StorableBool : Storable<bool>
{
    public StorableBool(string name, bool defValue) : base(name) => ReadFromPrefs(defValue);

    protected override bool Read(bool defaultValue) => Preferences.GetInt(Name, defaultValue ? 1 : 0) == 1;

    protected override void Write(bool value) => Preferences.SetInt(Name, value ? 1 : 0);
}
