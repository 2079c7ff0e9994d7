namespace Engine;

/// <summary>
/// A static that starts fresh with each world, so that nothing leaks from one into the next. All mutable statics are
/// kept in one of these. The value is made when first asked for, and disposed with its world if it can be.
/// </summary>
public sealed class PerWorld<T>(Func<T> make) : IWorldScoped
{
    readonly Lock gate = new();
    volatile World? owner;
    T value = default!;

    public T Value
    {
        get
        {
            var world = World.Current;
            return ReferenceEquals(owner, world) ? value : Make(world);
        }
        set
        {
            lock (gate) Keep(value, World.Current);
        }
    }

    T Make(World world)
    {
        lock (gate)
        {
            if (ReferenceEquals(owner, world)) return value;
            var made = make();
            if (made is IDisposable thing) world.Own(thing);
            Keep(made, world);
            return made;
        }
    }

    void Keep(T kept, World world)
    {
        if (!ReferenceEquals(owner, world)) world.Free(this);
        value = kept;
        owner = world;
    }

    void IWorldScoped.Forget()
    {
        owner = null;
        value = default!;
    }
}

/// <summary>Something that outlives worlds but must not keep them.</summary>
interface IWorldScoped
{
    void Forget();
}
