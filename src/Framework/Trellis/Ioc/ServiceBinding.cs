namespace Modules.Trellis.Ioc;

[Flags]
public enum ServiceBindingOptions
{
    None = 0,
    Default = 0,
    /// <summary>Reserves an abstraction for one service.</summary>
    Exclusive = 1,
}

/// <summary>An interface or base type under which a service can be found.</summary>
public readonly record struct ServiceBinding(Type Type, ServiceBindingOptions Options = ServiceBindingOptions.None)
{
    public bool IsExclusive => (Options & ServiceBindingOptions.Exclusive) != 0;
}
