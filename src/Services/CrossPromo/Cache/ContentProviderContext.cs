using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>The index of the media cache, as it is saved.</summary>
[JsonObject(ItemRequired = Required.Always)]
public sealed class ContentProviderContext
{
    public int Version { get; set; } = 1;

    /// <summary>By address.</summary>
    public Dictionary<string, ContentProviderItem> CachedItems { get; set; } = [];

    /// <summary>Paths of files that were replaced while in use, to be deleted at the next start.</summary>
    public List<string> JunkFiles { get; set; } = [];
}
