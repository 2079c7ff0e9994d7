namespace Modules.Trellis.Ioc;

public enum ServiceLifetime
{
    /// <summary>One instance for the container and all its scopes.</summary>
    Singleton = 0,
    /// <summary>One instance in each scope.</summary>
    Scoped = 1,
    /// <summary>A new instance for each request.</summary>
    Transient = 2,
}
