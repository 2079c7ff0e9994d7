namespace Engine;

/// <summary>A lazy reference to an asset. Content files write it as the asset's name.</summary>
public sealed class AssetReference<T>(string path) where T : class
{
    public static implicit operator AssetReference<T>(string path) => new(path);

    /// <summary>Loads the asset, or returns the cached one.</summary>
    /// <exception cref="FileNotFoundException">There is no such asset.</exception>
    public T Load() => Assets.Load<T>(path) ?? throw Missing();

    public async Task<T> LoadAsync() => await Assets.LoadAsync<T>(path) ?? throw Missing();

    FileNotFoundException Missing() => new($"There is no {typeof(T).Name} \"{path}\".");
}
