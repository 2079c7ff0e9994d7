namespace Modules.UiKit;

public sealed class GallerySettings : IScreenSettings;
