namespace Modules.UiKit.Builder;

/// <summary>Knows the decor of all locations.</summary>
public class BuilderDecorService;
