using Engine.Hosting;

namespace Modules.Trellis;

/// <summary>The storage service over the engine's own folders.</summary>
public class StorageServiceGeneric : StorageServiceBase
{
    public override string GetScopeLocation(StorageScope scope) =>
        scope == StorageScope.Cache ? DataFolders.TemporaryCache : GetScopeDefaultLocation(DataFolders.Persistent, scope);
}
