using Engine;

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

    protected override T Allowed(T value) => range is { } allowed ? value.Clamp(allowed.Min, allowed.Max) : value;
}

public sealed class StorableInt : StorableNumber<int>
{
    public StorableInt(string name, int defValue) : base(name, defValue, null) { }

    public StorableInt(string name, int defValue, int minValue, int maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override int Read(int defaultValue) => Preferences.GetInt(Name, defaultValue);

    protected override void Write(int value) => Preferences.SetInt(Name, value);
}

public sealed class StorableFloat : StorableNumber<float>
{
    public StorableFloat(string name, float defValue) : base(name, defValue, null) { }

    public StorableFloat(string name, float defValue, float minValue, float maxValue) : base(name, defValue, (minValue, maxValue)) { }

    protected override float Read(float defaultValue) => Preferences.GetFloat(Name, defaultValue);

    protected override void Write(float value) => Preferences.SetFloat(Name, value);
}
