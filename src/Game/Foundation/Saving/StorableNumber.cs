using Engine;

namespace Foundation;

/// <summary>A number with an optional range. A stored value outside it stays until the next one is set.</summary>
public abstract class StorableNumber<T> : Storable<T> where T : struct, IComparable<T>
{
    readonly (T Min, T Max)? range;

    protected StorableNumber(string name, T defValue, (T Min, T Max)? range) : base(name)
    {
        this.range = range;
        ReadFromPrefs(defValue);
    }

    public bool HasKey => Preferences.HasKey(Name);

    protected override T Constrain(T value) => range is { } limits ? value.Clamp(limits.Min, limits.Max) : value;
}
