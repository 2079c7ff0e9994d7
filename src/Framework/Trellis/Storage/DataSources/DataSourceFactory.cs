using Modules.Trellis.Serialization;

namespace Modules.Trellis;

/// <summary>Makes data sources with an application's usual stores and formats. An empty identifier means the model's class name.</summary>
public interface IDataSourceFactory
{
    IDataSource<T> CreateDefaultDataSource<T>(string? identifier) where T : DataModel, new();

    IDataSource<T> CreateDefaultKeyValueDataSource<T>(string? identifier, string key) where T : DataModel, new();

    IDataSource<T> CreateDefaultFileSystemDataSource<T>(string? identifier, string path, StorageScope scope = StorageScope.Roaming)
        where T : DataModel, new();
}

/// <summary>Files hold BSON and keep a backup; preferences hold JSON text.</summary>
public class DataSourceFactory : IDataSourceFactory
{
    /// <summary>For subclasses on platforms without files. This class doesn't read it.</summary>
    public bool AllowFallbackToPlayerPrefs { get; set; }

    public virtual IDataSource<T> CreateDefaultDataSource<T>(string? identifier) where T : DataModel, new()
    {
        identifier = DataSourceUtilities.IdentifierOrDefault<T>(identifier);
        return CreateDefaultFileSystemDataSource<T>(identifier, DataSourceUtilities.GetPathFromIdentifier(identifier));
    }

    public virtual IDataSource<T> CreateDefaultKeyValueDataSource<T>(string? identifier, string key) where T : DataModel, new() =>
        new KeyValueDataSource<T>(identifier, key, new PlayerPrefsStorage(), new TextJsonSerializer());

    public virtual IDataSource<T> CreateDefaultFileSystemDataSource<T>(string? identifier, string path,
        StorageScope scope = StorageScope.Roaming) where T : DataModel, new() =>
        new FileSystemDataSource<T>(identifier, path, new CommonFileSystemStorage(), new BinaryJsonSerializer(), scope);
}

/// <summary>The factory's operations with the model's class name as the identifier.</summary>
public static class DataSourceFactoryExtensions
{
    public static IDataSource<T> CreateDefaultDataSource<T>(this IDataSourceFactory factory) where T : DataModel, new() =>
        factory.CreateDefaultDataSource<T>("");

    public static IDataSource<T> CreateDefaultKeyValueDataSource<T>(this IDataSourceFactory factory, string key)
        where T : DataModel, new() => factory.CreateDefaultKeyValueDataSource<T>("", key);

    public static IDataSource<T> CreateDefaultFileSystemDataSource<T>(this IDataSourceFactory factory, string path,
        StorageScope scope = StorageScope.Roaming) where T : DataModel, new() =>
        factory.CreateDefaultFileSystemDataSource<T>("", path, scope);
}
