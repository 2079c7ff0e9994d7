/*
 * Binds a double to a preference key through CustomPlayerPrefs; the base class reads it at
 * construction and clamps values being set.
 */
using Foundation;
using Modules.General.HelperClasses;

namespace BaseUtils.Storable;

/// <summary>A stored double, as text with 17 digits.</summary>
public sealed class StorableDouble : StorableNumber<double>
{
    public StorableDouble(string name, double defValue) : base(name, defValue, null) { }

    /// <summary>
    /// The default isn't clamped either, so it should lie within the range.
    /// </summary>
    public StorableDouble(string name, double defValue, double minValue, double maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override double Read(double defaultValue) => CustomPlayerPrefs.GetDouble(Name, defaultValue);

    protected override void Write(double value) => CustomPlayerPrefs.SetDouble(Name, value);
}
