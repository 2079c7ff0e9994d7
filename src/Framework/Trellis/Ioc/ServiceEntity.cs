/*
 * Keeps what a descriptor said at registration, together with the call site later built from it.
 * ServiceProviderEngine finds entities by implementation type and by binding, fills in CallSite
 * under its own lock, and uses EqualsTo to match a descriptor given for removal. Validate is a
 * separate check of the whole registration.
 */
using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>One registered implementation.</summary>
sealed class ServiceEntity(IServiceDescriptor descriptor)
{
    /// <summary>
    /// The properties are read once, so a fluent builder that is changed after Apply doesn't alter
    /// this entity's lifetime or bindings.
    /// </summary>
    public ServiceLifetime Lifetime { get; } = descriptor.Lifetime;
    public Type? ImplementationType { get; } = descriptor.ImplementationType;
    public ServiceBinding[] Bindings { get; } = descriptor.Bindings;
    public object? ImplementationInstance { get; } = descriptor.ImplementationInstance;
    public Func<IServiceProvider, object?>? ImplementationFactory { get; } = descriptor.ImplementationFactory;

    /// <summary>Null until the first resolution.</summary>
    public ICallSite? CallSite { get; set; }

    /// <summary>The binding to exactly that type; of several, the last one.</summary>
    public bool TryGetServiceAbstraction(Type type, out ServiceBinding binding)
    {
        // Searches backwards so that the later duplicate wins: for A without options followed by A
        // exclusive, the exclusive one is returned. ServiceProviderEngine.Add also lets the later
        // one win.
        for (int i = Bindings.Length - 1; i >= 0; i--)
        {
            if (Bindings[i].Type != type) continue;
            binding = Bindings[i];
            return true;
        }
        binding = default;
        return false;
    }

    public bool ContainsServiceAbstraction(Type type) => TryGetServiceAbstraction(type, out _);

    /// <exception cref="InvalidCastException">The service has no binding to that type.</exception>
    public ServiceBinding GetServiceAbstraction(Type type) =>
        TryGetServiceAbstraction(type, out var binding) ? binding : throw NotResolvableByError(ImplementationType!, type);

    /// <summary>Throws for the first inconsistency in this registration. Registering doesn't call it.</summary>
    public void Validate()
    {
        // Comes first because the checks below use the type.
        ArgumentNullException.ThrowIfNull(ImplementationType);
        if (Bindings is null or []) throw new ArgumentException("Bindings is null or empty.");
        if (ImplementationInstance != null)
        {
            // With an instance, the type itself may be abstract or an interface, since nothing has
            // to be constructed.
            CallSiteResolver.ValidateServiceImplementation(ImplementationType, ImplementationInstance);
            if (ImplementationFactory != null)
                throw new InvalidOperationException("Ambiguous between ImplementationInstance and ImplementationFactory.");
            // A finished instance can't be made anew for each scope or request, so Scoped and
            // Transient are refused.
            if (Lifetime != ServiceLifetime.Singleton)
                throw new InvalidOperationException("A service implementation defined by ImplementationInstance can only be a singleton.");
        }
        else if (ImplementationFactory == null
            && ImplementationType is not { IsClass: true, IsAbstract: false, IsGenericTypeDefinition: false })
        {
            throw new ArgumentException($"Cannot instantiate implementation type '{ImplementationType.FullName}'.");
        }
        foreach (var binding in Bindings)
            if (!binding.Type.IsAssignableFrom(ImplementationType)) throw NotResolvableByError(ImplementationType, binding.Type);
    }

    /// <summary>
    /// Compares contents, so a separate descriptor with the same values matches. The instance must
    /// be the same object, and the bindings must agree in order and options: [A, B] doesn't match
    /// [B, A].
    /// </summary>
    public bool EqualsTo(IServiceDescriptor other) =>
        Lifetime == other.Lifetime && ImplementationType == other.ImplementationType
        && ReferenceEquals(ImplementationInstance, other.ImplementationInstance)
        && Equals(ImplementationFactory, other.ImplementationFactory)
        && Bindings.AsSpan().SequenceEqual(other.Bindings);
}
