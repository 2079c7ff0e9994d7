using Engine;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <summary>The registry of the kit's currencies, by id. The game has its balances in <c>Inventory</c> instead.</summary>
public interface ICurrencyManager
{
    /// <summary>Gets null for an unknown id. Setting replaces the currency with that id, or appends.</summary>
    [System.Diagnostics.CodeAnalysis.DisallowNull]
    Currency? this[string id] { get; set; }

    /// <exception cref="ArgumentException">A currency with its id exists.</exception>
    void Add(Currency currency);

    void Remove(string id);

    bool Contains(string id);
}

/// <inheritdoc cref="ICurrencyManager"/>
[InitQueueService(22, typeof(ICurrencyManager))]
public class CurrencyManager : SettingsAsset, ICurrencyManager
{
    [Authored] List<Currency> currencies = [];

    [System.Diagnostics.CodeAnalysis.DisallowNull]
    public Currency? this[string id]
    {
        get => currencies.Find(currency => currency.Id == id);
        set
        {
            int index = currencies.FindIndex(currency => currency.Id == id);
            if (index < 0) currencies.Add(value);
            else currencies[index] = value;
        }
    }

    public void Add(Currency currency)
    {
        if (Contains(currency.Id)) throw new ArgumentException($"Currency with id {currency.Id} already exists");
        currencies.Add(currency);
    }

    public void Remove(string id)
    {
        if (this[id] is { } currency) currencies.Remove(currency);
    }

    public bool Contains(string id) => this[id] != null;
}
