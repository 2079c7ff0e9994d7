/*
 * Binds an int to a preference key; the base class reads it during construction and, if a range is
 * given, clamps each value being set.
 */
using Engine;
using Foundation;

public sealed class StorableInt : StorableNumber<int>
{
    public StorableInt(string name, int defValue) : base(name, defValue, null) { }

    public StorableInt(string name, int defValue, int minValue, int maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override int Read(int defaultValue) => Preferences.GetInt(Name, defaultValue);

    protected override void Write(int value) => Preferences.SetInt(Name, value);
}
