namespace Engine;

/// <summary>
/// Tells the engine what an area of the code adds to the assets: its templates and loaders, and what must hold for its
/// files. Write one small class in the area's folder: it is found by itself, before the first asset is loaded.
/// </summary>
public abstract class ContentModule
{
    static readonly Lazy<ContentModule[]> all =
        new(() => [.. TypeRegistry.AllOf<ContentModule>().Select(type => (ContentModule)Activator.CreateInstance(type)!)]);

    internal static IReadOnlyList<ContentModule> All => all.Value;

    /// <summary>The place for <see cref="Assets.Register(string, Action{SceneObject})"/> and <see cref="Assets.AddLoader"/>.</summary>
    public virtual void Register() { }

    /// <summary>Looks for what a loader can't see in one file alone: values out of range, gaps, things that don't fit together.</summary>
    public virtual void Check(ContentReport report) { }
}
