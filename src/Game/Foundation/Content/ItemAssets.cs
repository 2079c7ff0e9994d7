namespace Content
{
    /// <summary>What a hero rides on.</summary>
    public sealed class TransportAsset : ContentAsset;
}

/// <summary>How the hero looks.</summary>
public sealed class SkinAsset : ContentAsset;

public sealed class PetAsset : ContentAsset;

public sealed class ArtifactAsset : ContentAsset;

public sealed class LevelSkinAsset : ContentAsset;
