namespace Engine;

/// <summary>
/// A static value that is reset with each world, so that no state leaks into the next. Use it for every mutable static. The value
/// is created lazily and, if it is disposable, disposed with its world.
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
            lock (gate) Store(value, World.Current);
        }
    }

    T Make(World world)
    {
        lock (gate)
        {
            if (ReferenceEquals(owner, world)) return value;
            var created = make();
            if (created is IDisposable disposable) world.DisposeWithWorld(disposable);
            Store(created, world);
            return created;
        }
    }

    void Store(T kept, World world)
    {
        if (!ReferenceEquals(owner, world)) world.ResetWithWorld(this);
        value = kept;
        owner = world;
    }

    void IWorldScoped.Reset()
    {
        owner = null;
        value = default!;
    }
}

/// <summary>An object that outlives worlds and must drop its references when one is disposed.</summary>
interface IWorldScoped
{
    void Reset();
}
