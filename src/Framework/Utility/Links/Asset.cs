namespace Modules.General.HelperClasses;

/// <summary>Base of assets that are loaded on demand.</summary>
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

    /// <summary>Releases the asset; true if it was unloaded from memory.</summary>
    public abstract bool Unload();

    public virtual Asset Copy() => this;
}
