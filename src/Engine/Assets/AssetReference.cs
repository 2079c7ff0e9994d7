namespace Engine;

/// <summary>Names an asset that is loaded when it is needed. In content files it is simply the asset's name.</summary>
public sealed class AssetReference<T>(string path) where T : class
{
    public string Path => path;

    public static implicit operator AssetReference<T>(string path) => new(path);

    /// <summary>Fails if there is no such asset.</summary>
    public T Load() => Assets.Load<T>(path) ?? throw Missing();

    public async Task<T> LoadAsync() => await Assets.LoadAsync<T>(path) ?? throw Missing();

    FileNotFoundException Missing() => new($"There is no {typeof(T).Name} \"{path}\".");
}
