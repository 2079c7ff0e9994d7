namespace Modules.Trellis;

/// <summary>A higher layer starts earlier, and is paused and stopped later.</summary>
public enum AppHostLayer
{
    Application = 0,
    Default = Application,
    PreApplication = 10,
    PostInternal = 90,
    Internal = 100,
}
