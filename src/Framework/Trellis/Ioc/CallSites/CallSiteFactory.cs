using System.Reflection;
using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>Builds the call site of a registration: chooses its constructor and applies its lifetime.</summary>
sealed class CallSiteFactory
{
    public ICallSite CreateCallSite(ServiceEntity entity, ServiceProviderEngineScope scope, CallSiteChain? chain)
    {
        var site = entity switch
        {
            { ImplementationInstance: { } instance } => new ConstantCallSite(instance),
            { ImplementationFactory: { } factory } => new FactoryCallSite(factory),
            { ImplementationType: { } type } => CreateConstructorCallSite(type, scope, chain),
            _ => throw new InvalidOperationException("Invalid service descriptor."),
        };
        return ApplyLifetime(site, entity.ImplementationType!, entity.Lifetime);
    }

    static ICallSite ApplyLifetime(ICallSite site, object cacheKey, ServiceLifetime descriptorLifetime)
    {
        if (site.Kind == CallSiteKind.Constant) return site;
        return descriptorLifetime switch
        {
            ServiceLifetime.Singleton => new SingletonCallSite(site, cacheKey),
            ServiceLifetime.Scoped => new ScopedCallSite(site, cacheKey),
            ServiceLifetime.Transient => new TransientCallSite(site),
            _ => throw new ArgumentOutOfRangeException(nameof(descriptorLifetime)),
        };
    }

    /// <summary>
    /// Chooses the longest public constructor that the container can satisfy. Another satisfiable one with a parameter type that the chosen
    /// one lacks makes the choice ambiguous, which throws.
    /// </summary>
    public ICallSite CreateConstructorCallSite(Type type, ServiceProviderEngineScope scope, CallSiteChain? chain)
    {
        var candidates = type.GetConstructors();
        if (candidates.Length == 0) throw NoConstructorError(type);
        if (candidates.Length == 1 && candidates[0].GetParameters().Length == 0) return new ActivatorCallSite(type);

        chain ??= new CallSiteChain();
        chain.Add(type);
        ConstructorInfo? chosen = null;
        Type[] chosenTypes = [];
        foreach (var candidate in candidates.OrderByDescending(constructor => constructor.GetParameters().Length))
        {
            var types = GetServiceTypes(type, candidate.GetParameters(), scope, chain,
                requireServiceExistence: !scope.Engine.Options.AllowToInjectDefaults);
            if (types == null) continue;
            if (chosen == null)
            {
                chosen = candidate;
                chosenTypes = types;
            }
            else if (types.Except(chosenTypes).Any())
            {
                throw AmbiguousConstructorsError(type, chosen, candidate);
            }
        }
        if (chosen == null) throw NoUsableConstructorError(type);
        chain.Remove(type);
        return new ConstructorCallSite(chosen, chosenTypes);
    }

    Type[]? GetServiceTypes(Type client, ParameterInfo[] parameters, ServiceProviderEngineScope scope, CallSiteChain chain,
        bool requireServiceExistence)
    {
        var types = new Type[parameters.Length];
        for (int i = 0; i < types.Length; i++)
        {
            types[i] = parameters[i].ParameterType;
            bool exists = CheckCircularDependency(client, types[i], scope, chain, throwIfServiceNotFound: false);
            if (!exists && requireServiceExistence) return null;
        }
        return types;
    }

    /// <summary>Whether the container can supply a type to a client. Builds that type's call sites, which throws for a cycle.</summary>
    public bool CheckCircularDependency(Type client, Type type, ServiceProviderEngineScope scope, CallSiteChain chain,
        bool throwIfServiceNotFound)
    {
        if (CheckServiceExact(type, scope, chain) || CheckServiceCollection(type, scope, chain)) return true;
        return throwIfServiceNotFound ? throw NoDependencyError(type, client) : false;
    }

    static bool CheckServiceExact(Type type, ServiceProviderEngineScope scope, CallSiteChain chain)
    {
        var exact = scope.Engine.FindServices(type);
        if (!exact.Empty) scope.Engine.GetCallSite(exact.Last, scope, chain);
        return !exact.Empty;
    }

    static bool CheckServiceCollection(Type type, ServiceProviderEngineScope scope, CallSiteChain chain)
    {
        if (!IsServiceCollectionType(type)) return false;
        var elements = scope.Engine.FindServices(type.GenericTypeArguments[0]);
        for (int i = 0; i < elements.Count; i++) scope.Engine.GetCallSite(elements[i], scope, chain);
        return !elements.Empty;
    }
}
