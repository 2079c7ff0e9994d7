/*
 * Registers a loader that wraps each ".bytes" file in a StoredBytesContainer, and reports
 * currencies that have no config or share a preference key.
 */
using Engine;

namespace Foundation;

/// <summary>The loader of compiled tables, and the check of the currency configs.</summary>
sealed class FoundationContent : ContentModule
{
    public override void Register() => Assets.AddLoader(file =>
    {
        var container = new StoredBytesContainer { Name = file.Name };
        container.SetData([.. file.ReadBytes()]);
        return container;
    }, ".bytes");

    public override void Check(ContentReport report)
    {
        var config = GlobalConfig.LoadSelf();
        var currencies = Inventory.Currencies.Select(config.Currency).OfType<CurrencyItemConfig>().ToList();
        if (currencies.Count < Inventory.Currencies.Length)
            report.Add(nameof(GlobalConfig), $"The game needs the currencies {string.Join(", ", Inventory.Currencies)}.", "currencies");
        // The appended entry must count as one more distinct value, so n good keys give n + 1. Two
        // currencies with the same key give 2, which is not above 2, and are reported.
        if (currencies.Select(currency => currency.PlayerPrefsKey).Append("").Distinct().Count() <= currencies.Count)
            report.Add(nameof(GlobalConfig), "Each currency needs a preference key of its own.", "currencies");
    }
}
