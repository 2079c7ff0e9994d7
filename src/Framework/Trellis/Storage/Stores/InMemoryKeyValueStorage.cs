namespace Modules.Trellis;

/// <summary>A store that ends with the process. Reading an absent key with the indexer throws.</summary>
public sealed class InMemoryKeyValueStorage : Dictionary<string, string>, IKeyValueStorage
{
    public void Save() { }
}
