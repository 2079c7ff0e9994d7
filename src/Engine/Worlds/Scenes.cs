namespace Engine;

/// <summary>The loaded scenes. A scene is built by code that is registered under its name.</summary>
public sealed class Scenes
{
    readonly Dictionary<string, Action> builders = [];
    readonly List<Scene> loaded = [];
    readonly Queue<(string Name, bool Additive, TaskCompletionSource<Scene> Done)> asked = new();

    internal Scenes()
    {
        Active = new Scene("").Begin();
        loaded.Add(Active);
    }

    /// <summary>Where new root objects go.</summary>
    public Scene Active { get; private set; }

    /// <summary>Objects that survive every change of scene.</summary>
    public Scene Persistent { get; } = new Scene("Lasting").Begin();

    public IEnumerable<string> Names => builders.Keys;

    public void Register(string name, Action build) => builders[name] = build;

    public bool IsRegistered(string name) => builders.ContainsKey(name);

    /// <summary>
    /// Loads a scene when this frame has ended, in the order asked for. Without "additive" it replaces all others:
    /// every destruction hook of theirs runs before its first creation hook.
    /// </summary>
    public Task<Scene> Load(string name, bool additive = false)
    {
        if (!IsRegistered(name)) throw new ArgumentException($"There is no scene \"{name}\". There are: {string.Join(", ", builders.Keys)}.");
        var done = new TaskCompletionSource<Scene>(TaskCreationOptions.RunContinuationsAsynchronously);
        asked.Enqueue((name, additive, done));
        return done.Task;
    }

    /// <summary>All active components of a kind, in every scene.</summary>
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

    public SceneObject? FindWithTag(string tag) => Find(at => at.Tag == tag);

    internal void Switch()
    {
        while (asked.TryDequeue(out var next))
        {
            var before = Active;
            var scene = new Scene(next.Name);
            // What the last hooks of the old scenes make belongs to the new one, and wakes with it.
            Active = scene;
            if (!next.Additive)
            {
                foreach (var old in loaded) old.End();
                loaded.Clear();
            }
            loaded.Add(scene);
            scene.Begin();
            try
            {
                builders[next.Name]();
            }
            catch (Exception error)
            {
                Log.Unhandled(error);
            }
            if (next.Additive) Active = before;
            next.Done.SetResult(scene);
        }
    }

    internal void EndAll()
    {
        Active = new Scene("");
        foreach (var scene in loaded) scene.End();
        Persistent.End();
    }

    SceneObject? Find(Predicate<SceneObject> wanted)
    {
        foreach (var root in AllRoots()) if (Below(root) is { } found) return found;
        return null;

        SceneObject? Below(SceneObject at)
        {
            if (!at.IsActive) return null;
            if (wanted(at)) return at;
            foreach (var child in at.Transform.Children) if (Below(child.SceneObject) is { } found) return found;
            return null;
        }
    }

    IEnumerable<SceneObject> AllRoots() => loaded.Append(Persistent).SelectMany(scene => scene.Roots);
}
