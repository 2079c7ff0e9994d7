using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The room builder's access to the player's balances.</summary>
public interface IBuilderCurrency
{
    float GetCurrency(string currencyKey);

    /// <summary>Adds the whole part of the amount. A negative one spends; the caller checks the balance first.</summary>
    void AddCurrency(string currencyKey, float amount);
}

/// <summary>Balances as integers in the data-state store, each under its currency's key.</summary>
public class BuilderCurrency : IBuilderCurrency
{
    public IDataStateService DataState => DataStateService.Instance;

    public float GetCurrency(string currencyKey) => DataState.Get(currencyKey, 0);

    public void AddCurrency(string currencyKey, float amount) => Credit(currencyKey, (int)amount);

    /// <summary>The sum stops at the ends of the integer range instead of wrapping around.</summary>
    internal static void Credit(string currencyKey, int amount)
    {
        var store = DataStateService.Instance;
        store.Set(currencyKey, int.CreateSaturating((long)store.Get(currencyKey, 0) + amount));
    }
}
