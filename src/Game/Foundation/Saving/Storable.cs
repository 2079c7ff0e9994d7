/// <summary>A value bound to one preference key: read at construction, and written whenever it changes.</summary>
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
            value = Constrain(value);
            if (EqualityComparer<T>.Default.Equals(value, val)) return;
            val = value;
            WriteToPrefs();
        }
    }

    public void ReadFromPrefs(T defaultValue) => val = Read(defaultValue);

    public void WriteToPrefs() => Write(val);

    protected abstract T Read(T defaultValue);

    protected abstract void Write(T value);

    /// <summary>Constrains a value that is being set. Stored values are not constrained.</summary>
    protected virtual T Constrain(T value) => value;
}
