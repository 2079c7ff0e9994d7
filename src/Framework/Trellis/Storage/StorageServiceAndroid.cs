/*
 * Finds the folder of a storage scope by asking a native class for two base paths. Each path is
 * fetched at its first use and then kept in a field. The nested class answers the same two method
 * names from the engine's folders.
 */
using Engine.Hosting;
using Modules.General.Native;

namespace Modules.Trellis;

/// <summary>The storage service over the folders that the native library names.</summary>
public class StorageServiceAndroid : StorageServiceBase
{
    const string ClassName = "org.trellis.foundation.storage.StorageService";
    const string InternalPathMethodName = "getInternalStoragePath";
    const string CachePathMethodName = "getCacheStoragePath";

    string? internalStoragePath;
    string? cacheStoragePath;

    public static NativeClass StorageServiceClass => NativeClass.Find(ClassName);

    /// <summary>
    /// The cache path is used as it is, while the other scopes get a subfolder: an internal path
    /// /data gives /data/Roaming. Undefined has none and throws NotSupportedException.
    /// </summary>
    public override string GetScopeLocation(StorageScope scope) => scope == StorageScope.Cache
        ? cacheStoragePath ??= StorageServiceClass.Call<string>(CachePathMethodName)!
        : GetScopeDefaultLocation(internalStoragePath ??= StorageServiceClass.Call<string>(InternalPathMethodName)!, scope);

    /// <summary>On a desktop the native folders are the engine's.</summary>
    [NativeClassName(ClassName)]
    sealed class NativeStorageService : NativeClass
    {
        public NativeStorageService()
        {
            Add(InternalPathMethodName, static _ => DataFolders.Persistent);
            Add(CachePathMethodName, static _ => DataFolders.TemporaryCache);
        }
    }
}
