using System.Collections;

namespace Modules.Trellis;

/// <summary>A host's plugins, at most one of each class. It enumerates their layers from the highest to the lowest.</summary>
public sealed class AppHostPluginsHub : IEnumerable<IAppHostPluginsHubChunk>
{
    readonly SortedList<AppHostLayer, Chunk> chunks = [];
    readonly Dictionary<Type, IAppHostPlugin> uniquePlugins = [];

    /// <exception cref="InvalidOperationException">There is a plugin of the same class.</exception>
    public void AddPlugin(IAppHostPlugin? plugin)
    {
        if (plugin == null) return;
        if (!uniquePlugins.TryAdd(plugin.GetType(), plugin))
            throw new InvalidOperationException($"Failed to add plugin of type '{plugin.GetType().FullName}' because it already exists.");
        chunks.TryAdd(plugin.Layer, new Chunk(plugin.Layer));
        chunks[plugin.Layer].Plugins.Add(plugin);
    }

    /// <exception cref="KeyNotFoundException">No plugin is of exactly this class.</exception>
    public IAppHostPlugin GetPlugin(Type type) => uniquePlugins[type];

    /// <inheritdoc cref="GetPlugin(Type)"/>
    public T GetPlugin<T>() where T : IAppHostPlugin => (T)GetPlugin(typeof(T));

    public bool ContainsPlugin(Type type) => uniquePlugins.ContainsKey(type);

    public bool ContainsPlugin<T>() where T : IAppHostPlugin => ContainsPlugin(typeof(T));

    /// <summary>Whether this very instance is registered.</summary>
    public bool ContainsPlugin(IAppHostPlugin plugin) => ReferenceEquals(uniquePlugins.GetValueOrDefault(plugin.GetType()), plugin);

    /// <returns>False, with nothing changed, unless this very instance was registered.</returns>
    public bool RemovePlugin(IAppHostPlugin? plugin)
    {
        if (plugin == null || !ContainsPlugin(plugin)) return false;
        uniquePlugins.Remove(plugin.GetType());
        if (!chunks.TryGetValue(plugin.Layer, out var chunk) || !chunk.Plugins.Remove(plugin)) return false;
        if (chunk.Count == 0) chunks.Remove(plugin.Layer);
        return true;
    }

    /// <inheritdoc cref="GetPlugin(Type)"/>
    public bool RemovePlugin(Type type) => RemovePlugin(GetPlugin(type));

    /// <inheritdoc cref="GetPlugin(Type)"/>
    public bool RemovePlugin<T>() where T : IAppHostPlugin => RemovePlugin(typeof(T));

    /// <summary>Null if the layer has no plugins.</summary>
    public IAppHostPluginsHubChunk? GetChunk(AppHostLayer layer) => chunks.GetValueOrDefault(layer);

    public bool ContainsChunk(AppHostLayer layer) => chunks.ContainsKey(layer);

    public void Clear()
    {
        chunks.Clear();
        uniquePlugins.Clear();
    }

    public IEnumerator<IAppHostPluginsHubChunk> GetEnumerator() => chunks.Values.Reverse().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public sealed class Chunk(AppHostLayer layer) : IAppHostPluginsHubChunk
    {
        public AppHostLayer Layer => layer;

        public int Count => Plugins.Count;

        internal List<IAppHostPlugin> Plugins { get; } = [];

        public IAppHostPlugin? Get(Type? type) => Plugins.Find(plugin => plugin.GetType() == type);

        public T? Get<T>() where T : IAppHostPlugin => Get(typeof(T)) is T plugin ? plugin : default;

        public IEnumerator<IAppHostPlugin> GetEnumerator() => Plugins.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
