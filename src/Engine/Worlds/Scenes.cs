namespace Engine;

/// <summary>The scene manager. A scene is built by a callback that is registered under its name.</summary>
public sealed class Scenes
{
    readonly Dictionary<string, Action> builders = [];
    readonly List<Scene> loaded = [];
    readonly Queue<(string Name, bool Additive, TaskCompletionSource<Scene> Done)> pendingLoads = new();

    internal Scenes()
    {
        Active = new Scene("").Load();
        loaded.Add(Active);
    }

    /// <summary>The scene that receives new root objects.</summary>
    public Scene Active { get; private set; }

    /// <summary>The scene of the objects that survive scene loads.</summary>
    public Scene Persistent { get; } = new Scene("Persistent").Load();

    public void Register(string name, Action build) => builders[name] = build;

    public bool IsRegistered(string name) => builders.ContainsKey(name);

    /// <summary>
    /// Queues a scene to load at the end of this frame. Unless additive, it replaces all loaded scenes, whose destruction hooks
    /// all run before its first creation hook.
    /// </summary>
    /// <exception cref="ArgumentException">No scene of that name is registered.</exception>
    public Task<Scene> Load(string name, bool additive = false)
    {
        if (!IsRegistered(name))
            throw new ArgumentException($"There is no scene \"{name}\". There are: {string.Join(", ", builders.Keys)}.");
        var done = new TaskCompletionSource<Scene>(TaskCreationOptions.RunContinuationsAsynchronously);
        pendingLoads.Enqueue((name, additive, done));
        return done.Task;
    }

    /// <summary>All components assignable to T in every loaded scene. Skips inactive objects by default.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in AllRoots()) root.Collect(found, includeInactive);
        return found;
    }

    public T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in AllRoots()) if (root.GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public SceneObject? Find(string name) => Find(at => at.Name == name);

    internal void RunPendingLoads()
    {
        while (pendingLoads.TryDequeue(out var next))
        {
            var previous = Active;
            var scene = new Scene(next.Name);
            // Objects created by the destruction hooks of the old scenes belong to the new one and are activated with it.
            Active = scene;
            if (!next.Additive)
            {
                foreach (var old in loaded) old.Unload();
                loaded.Clear();
            }
            loaded.Add(scene);
            scene.Load();
            try
            {
                builders[next.Name]();
            }
            catch (Exception error)
            {
                Log.Unhandled(error);
            }
            if (next.Additive) Active = previous;
            next.Done.SetResult(scene);
        }
    }

    internal void UnloadAll()
    {
        Active = new Scene("");
        foreach (var scene in loaded) scene.Unload();
        Persistent.Unload();
    }

    SceneObject? Find(Predicate<SceneObject> wanted)
    {
        foreach (var root in AllRoots()) if (FindBelow(root) is { } found) return found;
        return null;

        SceneObject? FindBelow(SceneObject at)
        {
            if (!at.IsActive) return null;
            if (wanted(at)) return at;
            foreach (var child in at.Transform.Children) if (FindBelow(child.SceneObject) is { } found) return found;
            return null;
        }
    }

    IEnumerable<SceneObject> AllRoots() => loaded.Append(Persistent).SelectMany(scene => scene.Roots);
}
