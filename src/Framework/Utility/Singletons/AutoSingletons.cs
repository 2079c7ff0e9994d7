using Engine;

namespace Modules.General.HelperClasses.InternalSingleton;

/// <summary>The shared parent of the singletons that are created on demand.</summary>
static class AutoSingletons
{
    const string Name = "AutoSingletons";

    static readonly PerWorld<Transform?> root = new(() => null);

    public static Transform Root
    {
        get
        {
            if (root.Value == null) root.Value = FindOrCreate().Transform;
            return root.Value!;
        }
    }

    static SceneObject FindOrCreate()
    {
        if (World.Current.Scenes.Find(Name) is { } found) return found;
        var created = new SceneObject(Name);
        created.KeepAcrossScenes();
        return created;
    }
}
