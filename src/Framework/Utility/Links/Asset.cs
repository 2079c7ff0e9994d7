namespace Modules.General.HelperClasses;

/// <summary>Something that is loaded when it is needed.</summary>
public abstract class Asset : IDisposable
{
    public virtual void Dispose()
    {
        Unload();
        GC.SuppressFinalize(this);
    }

    public abstract bool IsLoaded { get; }

    public abstract void Load();

    public abstract void LoadAsync(Action? callback);

    /// <summary>True if something left the memory.</summary>
    public abstract bool Unload();

    public virtual Asset Copy() => this;
}
