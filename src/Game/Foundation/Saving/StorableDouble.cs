using System.Globalization;
using Engine;

namespace BaseUtils.Storable;

/// <summary>A number of double precision, kept as text with all its digits.</summary>
public sealed class StorableDouble : StorableNumber<double>
{
    public StorableDouble(string name, double defValue) : base(name, defValue, null) { }

    public StorableDouble(string name, double defValue, double minValue, double maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override double Read(double defaultValue)
    {
        if (!HasKey) return defaultValue;
        string text = Preferences.GetString(Name);
        if (double.TryParse(text, CultureInfo.InvariantCulture, out double value)) return value;
        Log.Warning($"The preference \"{Name}\" holds \"{text}\", which is no number; {defaultValue} is used instead.");
        return defaultValue;
    }

    protected override void Write(double value) => Preferences.SetString(Name, value.ToString("G17", CultureInfo.InvariantCulture));
}
