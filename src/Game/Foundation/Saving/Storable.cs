/// <summary>
/// A value that is kept under one preference key: read once when it is made, and written whenever it changes.
/// </summary>
public abstract class Storable<T>(string name)
{
    T val = default!;

    /// <summary>The preference key.</summary>
    public string Name => name;

    public T Value
    {
        get => val;
        set
        {
            value = Allowed(value);
            if (EqualityComparer<T>.Default.Equals(value, val)) return;
            val = value;
            WriteToPrefs();
        }
    }

    public void ReadFromPrefs(T defaultValue) => val = Read(defaultValue);

    public void WriteToPrefs() => Write(val);

    protected abstract T Read(T defaultValue);

    protected abstract void Write(T value);

    /// <summary>The nearest value that may be set. What was stored is taken as it is.</summary>
    protected virtual T Allowed(T value) => value;
}
