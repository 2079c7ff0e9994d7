namespace Modules.Trellis;

/// <summary>The platform-independent storage service. Its hub and factory are null until <see cref="RunAsync"/>.</summary>
public abstract class StorageServiceBase : IStorageService, IAppLifecycleHandler
{
    public const string RoamingDirectory = "Roaming";
    public const string LocalDirectory = "Local";
    public const string CacheDirectory = "Cache";

    public virtual IDataSourceHub DataSources { get; private set; } = null!;

    public virtual IDataSourceFactory DataSourceFactory { get; private set; } = null!;

    /// <summary>The scope's usual folder below a root.</summary>
    public static string GetScopeDefaultLocation(string root, StorageScope scope) => Path.Combine(root, scope switch
    {
        StorageScope.Roaming => RoamingDirectory,
        StorageScope.Local => LocalDirectory,
        StorageScope.Cache => CacheDirectory,
        _ => throw new NotSupportedException($"Unable to determine a root path for storage scope '${scope}'"),
    });

    public abstract string GetScopeLocation(StorageScope scope);

    public virtual Task RunAsync(StorageServiceConfig config)
    {
        DataSources = config.DataSources;
        DataSourceFactory = config.DataSourceFactory;
        return Task.CompletedTask;
    }

    public virtual void OnAppLaunch() { }

    public virtual void OnAppResume() { }

    public virtual void OnAppPause() => DataSources.SaveAll();

    /// <summary>Nothing is left to save: a pause precedes every quit.</summary>
    public virtual void OnAppQuit() { }
}
