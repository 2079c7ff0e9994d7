using Engine;

namespace Modules.General.HelperClasses.InternalSingleton;

public interface ISingletonBehaviour
{
    bool IsSingletonObject { get; }
}

/// <summary>
/// Keeps the one component of a kind. Once the last of them is gone none is made again, so that whoever asks while
/// everything ends doesn't bring it back to life.
/// </summary>
public static class SingletonRegistry<T> where T : Component
{
    sealed class Record
    {
        public T? Instance;
        public int Living;
        public bool WasDestroyed;
    }

    static readonly PerWorld<Record> record = new(() => new());

    public static bool HasFoundInstance => record.Value.Instance != null;

    public static Transform AutocreateRoot => AutoSingletons.Root;

    public static void InternalAwake(T instance)
    {
        var record = SingletonRegistry<T>.record.Value;
        if (++record.Living > 1) CustomDebug.LogWarning($"More than one awake of SingletonBehaviour {typeof(T).Name}");
        else record.Instance = instance;
    }

    public static void InternalDestroy()
    {
        var record = SingletonRegistry<T>.record.Value;
        if (record.Living <= 0)
        {
            CustomDebug.LogWarning($"More than one destroy of SingletonBehaviour {typeof(T).Name}");
            return;
        }
        if (--record.Living > 0) return;
        record.WasDestroyed = true;
        record.Instance = null;
    }

    public static T? GetSingleton(bool autoCreate)
    {
        var record = SingletonRegistry<T>.record.Value;
        if (record.Instance != null) return record.Instance;
        return record.Instance = autoCreate && !record.WasDestroyed ? Create() : null;
    }

    static T Create()
    {
        var made = (T)new SceneObject(typeof(T).Name, AutocreateRoot).AddComponent(typeof(T));
        CustomDebug.LogWarning($"Create singleton : {typeof(T).Name}");
        return made;
    }
}

/// <summary>Where the components live that were made because somebody asked for them.</summary>
static class AutoSingletons
{
    const string Name = "AutoSingletons";

    static readonly PerWorld<Transform?> root = new(() => null);

    public static Transform Root
    {
        get
        {
            if (root.Value == null) root.Value = FindOrMake().Transform;
            return root.Value!;
        }
    }

    static SceneObject FindOrMake()
    {
        if (World.Current.Scenes.Find(Name) is { } found) return found;
        var made = new SceneObject(Name);
        made.KeepAcrossScenes();
        return made;
    }
}
