namespace Modules.UiKit;

public sealed class ThreeItemShopScreenSettings : IScreenSettings;
