/*
 * Binds a float to a preference key, with an optional range that the base class applies to values
 * being set, not to the default or a stored value.
 */
using Engine;
using Foundation;

public sealed class StorableFloat : StorableNumber<float>
{
    public StorableFloat(string name, float defValue) : base(name, defValue, null) { }

    public StorableFloat(string name, float defValue, float minValue, float maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override float Read(float defaultValue) => Preferences.GetFloat(Name, defaultValue);

    protected override void Write(float value) => Preferences.SetFloat(Name, value);
}
