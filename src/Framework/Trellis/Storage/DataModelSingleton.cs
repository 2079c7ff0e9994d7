using Engine;

namespace Modules.Trellis;

/// <summary>A model that exists once, in the running host's storage service under the simple name of its class.</summary>
/// <typeparam name="T">The deriving class itself.</typeparam>
public abstract class DataModelSingleton<T> : DataModel where T : DataModelSingleton<T>, new()
{
    static readonly PerWorld<T?> instance = new(() => null);

    /// <summary>The model, loaded at the first use.</summary>
    /// <exception cref="InvalidOperationException">No application host is running.</exception>
    public static T Instance
    {
        get
        {
            // A model that the hub has unloaded can't be saved any more, so it is loaded anew.
            if (instance.Value is { } held && held.DataSource?.DataModel == held) return held;
            return instance.Value = Load();
        }
    }

    /// <summary>Saves the model and forgets it; the next <see cref="Instance"/> loads it again.</summary>
    public override void Close()
    {
        if (DataSource != null) AppHost.Instance?.StorageService.DataSources.Remove(DataSource);
        base.Close();
        instance.Value = null;
    }

    static T Load()
    {
        var storage = AppHost.Required.StorageService;
        var source = storage.DataSources.GetDataSource<T>();
        if (source == null)
        {
            source = storage.DataSourceFactory.CreateDefaultDataSource<T>(typeof(T).Name);
            storage.DataSources.Add(source);
        }
        source.Load();
        return source.DataModel!;
    }
}
