/*
 * Registers services and finds them by implementation type or abstraction. A request passes from
 * GetService, with a scope, to the call site resolver; FindServices supplies the candidates and
 * GetCallSite the cached plan for one entity. Both maps must agree, so Add and RemoveService
 * update them together under the gate. Built instances are cached in the scopes, not here.
 */
using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>The registration tables behind <see cref="ServiceContainer"/>.</summary>
sealed class ServiceProviderEngine : IServiceContainer
{
    // Guards both maps. It is never held while an instance is built.
    readonly Lock gate = new();
    /// <summary>
    /// One entity for each implementation type. The other map is an index by abstraction and may
    /// also hold empty collections for types that were looked up in vain.
    /// </summary>
    readonly Dictionary<Type, ServiceEntity> implementations = [];
    readonly Dictionary<Type, ServiceEntityCollection> bindings = [];

    // One lock for all entities: analyzing a constructor enters its dependencies, and a lock for each could deadlock.
    readonly Lock callSiteGate = new();
    readonly CallSiteFactory callSiteFactory = new();
    readonly CallSiteResolver callSiteResolver = new();
    volatile bool isDisposed;

    public ServiceProviderEngine(ServiceContainerOptions options)
    {
        Options = options;
        RootScope = new ServiceProviderEngineScope(this);
        // These three come first, so Count starts at ServiceContainer.BuiltInCount.
        AddBuiltIn(typeof(IServiceProvider));
        AddBuiltIn(typeof(IServiceContainer));
        AddBuiltIn(typeof(IServiceScopeFactory));
    }

    public ServiceContainerOptions Options { get; }

    /// <summary>Holds the singletons.</summary>
    public ServiceProviderEngineScope RootScope { get; }

    public int Count
    {
        get { lock (gate) return implementations.Count; }
    }

    public void AddService(IServiceDescriptor descriptor)
    {
        ThrowIfDisposed();
        var entity = new ServiceEntity(descriptor);
        ArgumentNullException.ThrowIfNull(entity.ImplementationType, nameof(entity.ImplementationType));
        lock (gate)
        {
            // The check and the insertion share one lock, so two threads can't both register the
            // same type.
            if (implementations.ContainsKey(entity.ImplementationType)) throw AlreadyRegisteredError(entity.ImplementationType);
            Add(entity);
        }
    }

    public bool RemoveService(IServiceDescriptor descriptor)
    {
        ThrowIfDisposed();
        if (descriptor.ImplementationType == null) return false;
        lock (gate)
        {
            // A matching type isn't enough: a descriptor with, say, another lifetime returns false
            // and removes nothing.
            if (!implementations.TryGetValue(descriptor.ImplementationType, out var entity) || !entity.EqualsTo(descriptor)) return false;
            foreach (var binding in entity.Bindings)
            {
                // A type bound twice has its entry removed at the first pass, so the second finds
                // none. Instances already cached stay with their scope.
                if (!bindings.TryGetValue(binding.Type, out var services)) continue;
                services = services.Remove(entity);
                if (services.Empty) bindings.Remove(binding.Type);
                else bindings[binding.Type] = services;
            }
            return implementations.Remove(descriptor.ImplementationType);
        }
    }

    public object? GetService(Type type) => GetService(type, RootScope);

    public object? GetService(Type type, ServiceProviderEngineScope scope)
    {
        ThrowIfDisposed();
        return callSiteResolver.Resolve(type, scope);
    }

    public IServiceScope CreateScope()
    {
        ThrowIfDisposed();
        return new ServiceProviderEngineScope(this);
    }

    public void Dispose()
    {
        // Set before the root scope is disposed, so services that ask the container for something
        // while being disposed get an ObjectDisposedException. Child scopes fail the same way
        // afterwards.
        isDisposed = true;
        RootScope.Dispose();
    }

    /// <summary>The entities bound to an abstraction, in registration order. An empty result is cached too.</summary>
    public ServiceEntityCollection FindServices(Type abstraction)
    {
        lock (gate)
        {
            // A miss leaves an empty collection, which the loop below fills. A cached empty result
            // doesn't hide later registrations, because Add replaces it.
            if (bindings.TryGetValue(abstraction, out var services)) return services;
            foreach (var entity in implementations.Values)
                if (entity.ContainsServiceAbstraction(abstraction)) services = services.CheckAndAdd(entity, abstraction);
            return bindings[abstraction] = services;
        }
    }

    /// <summary>The entity's call site, built at the first request.</summary>
    public ICallSite GetCallSite(ServiceEntity entity, ServiceProviderEngineScope scope, CallSiteChain? chain = null)
    {
        // Skips the lock once the call site exists. Inside the lock ??= checks again, as another
        // thread may have built it meanwhile. If building throws, nothing is stored and the next
        // request tries again.
        if (entity.CallSite is { } cached) return cached;
        lock (callSiteGate) return entity.CallSite ??= callSiteFactory.CreateCallSite(entity, scope, chain);
    }

    void AddBuiltIn(Type type)
    {
        var entity = new ServiceEntity(new ServiceDescriptor(ServiceLifetime.Singleton, type, [new ServiceBinding(type)]))
        {
            // Set beforehand, so GetCallSite never analyzes the interface for a constructor. The
            // constant is this engine, not the ServiceContainer around it.
            CallSite = new ConstantCallSite(this),
        };
        Add(entity);
    }

    /// <summary>Computes all new collections before storing any, so that a refused binding changes nothing.</summary>
    void Add(ServiceEntity entity)
    {
        // Callers hold the gate, except the constructor. If a type is bound twice, both results
        // start from the same old collection and the later one is stored, so the entity appears
        // there once.
        var changed = new ServiceEntityCollection[entity.Bindings.Length];
        for (int i = 0; i < changed.Length; i++)
            changed[i] = bindings.GetValueOrDefault(entity.Bindings[i].Type).CheckAndAdd(entity, entity.Bindings[i]);
        for (int i = 0; i < changed.Length; i++) bindings[entity.Bindings[i].Type] = changed[i];
        implementations.Add(entity.ImplementationType!, entity);
    }

    void ThrowIfDisposed()
    {
        if (isDisposed) throw new ObjectDisposedException(nameof(IServiceContainer));
    }
}
