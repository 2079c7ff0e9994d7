using Engine;

/// <summary>A compiled document of tables, as an asset.</summary>
public sealed class StoredBytesContainer : SettingsAsset
{
    public List<byte> Content { get; private set; } = [];

    public void SetData(List<byte> bytes) => Content = [.. bytes];
}
