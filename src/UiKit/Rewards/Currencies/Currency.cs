using Engine;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// A named amount in the data-state store, for games without an inventory of their own. Ours has one, with balances of the global class
/// <c>Currency</c>.
/// </summary>
[Authored]
public class Currency
{
    public const string KeyPrefix = "app.currency";

    [Authored] string id = "";
    [Authored] Sprite? icon;
    [Authored] SceneObject? trails;

    /// <summary>Raised with the old amount and the requested one, which may be negative although 0 was stored.</summary>
    public event Action<int, int>? OnChange;

    public virtual string Id { get => id; set => id = value; }

    /// <summary>The amount; 0 if it was never set. A negative amount is stored as 0.</summary>
    public virtual int Value
    {
        get => DataStateService.Instance.Get(DataStateKey, 0);
        set
        {
            int oldValue = Value;
            DataStateService.Instance.Set(DataStateKey, Math.Max(value, 0));
            OnChange?.Invoke(oldValue, value);
        }
    }

    public virtual string DataStateKey => $"{KeyPrefix}.{id}";

    public Sprite? Icon => icon;

    /// <summary>The template of the currency's flight effect.</summary>
    public SceneObject? Trails => trails;

    public static explicit operator int(Currency currency) => currency.Value;

    /// <summary>Changes the stored amount and returns the same currency.</summary>
    public static Currency operator +(Currency currency, int amount) => currency.ChangeBy(amount);

    /// <summary>Changes the stored amount and returns the same currency.</summary>
    public static Currency operator -(Currency currency, int amount) => currency.ChangeBy(-(long)amount);

    Currency ChangeBy(long amount)
    {
        // An overflow would turn negative and wipe the balance.
        Value = int.CreateSaturating(Value + amount);
        return this;
    }
}
