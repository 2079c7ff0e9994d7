namespace Modules.Trellis;

/// <summary>The kinds of data that have a folder each.</summary>
public enum StorageScope
{
    /// <summary>No folder: the path is taken as it is.</summary>
    Undefined = 0,

    /// <summary>Data that may follow the player to another device.</summary>
    Roaming = 1,

    /// <summary>Data of this device alone.</summary>
    Local = 2,

    /// <summary>Data that may be deleted at any time.</summary>
    Cache = 3,
}

/// <summary>An application's data sources. All of them are saved whenever it pauses.</summary>
public interface IStorageService
{
    IDataSourceHub DataSources { get; }
    IDataSourceFactory DataSourceFactory { get; }

    /// <summary>The scope's folder, which need not exist yet.</summary>
    string GetScopeLocation(StorageScope scope);
}
