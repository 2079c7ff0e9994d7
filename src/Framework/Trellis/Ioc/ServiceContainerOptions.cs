namespace Modules.Trellis.Ioc;

public enum ServiceContainerMode { RuntimeMultiThread = 0 }

public sealed class ServiceContainerOptions
{
    public static ServiceContainerOptions Default { get; } = new();

    public ServiceContainerMode Mode { get; init; } = ServiceContainerMode.RuntimeMultiThread;

    /// <summary>Also dispose transient instances together with the scope that made them.</summary>
    public bool CaptureDisposableTransientServices { get; init; }

    /// <summary>Allows constructors with unregistered parameter types; those parameters receive null.</summary>
    public bool AllowToInjectDefaults { get; init; }
}
