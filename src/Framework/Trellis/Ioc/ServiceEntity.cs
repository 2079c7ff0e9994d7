namespace Modules.Trellis.Ioc;

/// <summary>One registered implementation.</summary>
sealed class ServiceEntity(IServiceDescriptor descriptor)
{
    public ServiceLifetime Lifetime { get; } = descriptor.Lifetime;
    public Type? ImplementationType { get; } = descriptor.ImplementationType;
    public ServiceBinding[] Bindings { get; } = descriptor.Bindings;
    public object? ImplementationInstance { get; } = descriptor.ImplementationInstance;
    public Func<IServiceProvider, object?>? ImplementationFactory { get; } = descriptor.ImplementationFactory;

    /// <summary>Made when the service is first asked for.</summary>
    public ICallSite? CallSite { get; set; }

    /// <summary>The binding to exactly that type; of several, the last one.</summary>
    public bool TryGetServiceAbstraction(Type type, out ServiceBinding binding)
    {
        for (int i = Bindings.Length - 1; i >= 0; i--)
        {
            if (Bindings[i].Type != type) continue;
            binding = Bindings[i];
            return true;
        }
        binding = default;
        return false;
    }

    public bool EqualsTo(IServiceDescriptor other) =>
        Lifetime == other.Lifetime && ImplementationType == other.ImplementationType
        && ReferenceEquals(ImplementationInstance, other.ImplementationInstance)
        && Equals(ImplementationFactory, other.ImplementationFactory)
        && Bindings.AsSpan().SequenceEqual(other.Bindings);
}
