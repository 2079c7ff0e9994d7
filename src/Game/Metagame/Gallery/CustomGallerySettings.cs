using Modules.UiKit;

/// <summary>What the gallery shows and does.</summary>
public sealed class CustomGallerySettings : IScreenSettings
{
    public bool HasNewContent => false;

    public void SetAllNewContentsAsKnowed() { }
}
