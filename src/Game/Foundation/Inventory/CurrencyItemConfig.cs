/*
 * Holds the authored settings from which a Currency takes its starting balance, limits, icon and
 * storage key.
 */
using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>The configuration of a currency: its default, range, icon and preference key.</summary>
public sealed class CurrencyItemConfig : SettingsAsset
{
    [Authored] CurrencyType typeOfCurrency;
    [Authored] AssetLink icon = new();
    [Authored] int defaultValue, rangeMin, rangeMax = int.MaxValue;
    /// <summary>
    /// Names the saved balance in the preferences, so under a changed key Currency no longer finds
    /// the old balance.
    /// </summary>
    [Authored] string prefsKey = "";

    public CurrencyType TypeOfCurrency => typeOfCurrency;
    public Sprite? Icon => icon.GetSprite();
    public int DefaultValue => defaultValue;
    public int MinAvailableValue => rangeMin;
    public int MaxAvailableValue => rangeMax;
    public string PlayerPrefsKey => prefsKey;
}
