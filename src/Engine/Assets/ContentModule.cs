namespace Engine;

/// <summary>
/// A feature's content registration: its templates and loaders, and the checks of its files. Write one small subclass in the
/// feature's folder; it is discovered by reflection before the first asset is loaded.
/// </summary>
public abstract class ContentModule
{
    static readonly Lazy<ContentModule[]> all =
        new(() => [.. TypeRegistry.AllOf<ContentModule>().Select(type => (ContentModule)Activator.CreateInstance(type)!)]);

    internal static IReadOnlyList<ContentModule> All => all.Value;

    /// <summary>The place for <see cref="Assets.Register(string, Action{SceneObject})"/> and <see cref="Assets.AddLoader"/>.</summary>
    public virtual void Register() { }

    /// <summary>Fills process-wide caches on a worker thread while the window opens. It must not touch the world.</summary>
    public virtual void WarmUp() { }

    /// <summary>Validates what a loader can't see in a single file: values out of range, gaps, inconsistent references.</summary>
    public virtual void Check(ContentReport report) { }
}
