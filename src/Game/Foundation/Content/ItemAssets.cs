namespace Content
{
    /// <summary>The content asset of a transport.</summary>
    public sealed class TransportAsset : ContentAsset;
}

/// <summary>The content asset of a character skin.</summary>
public sealed class SkinAsset : ContentAsset;

public sealed class PetAsset : ContentAsset;

public sealed class ArtifactAsset : ContentAsset;

public sealed class LevelSkinAsset : ContentAsset;
