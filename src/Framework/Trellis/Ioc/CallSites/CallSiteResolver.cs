using System.Reflection;
using static Modules.Trellis.Ioc.ServiceProviderUtilities;

namespace Modules.Trellis.Ioc;

/// <summary>Resolves a service type to its instance by running call sites.</summary>
sealed class CallSiteResolver : ICallSiteVisitor
{
    /// <exception cref="InvalidCastException">The implementation is not of the service's type.</exception>
    public static void ValidateServiceImplementation(Type serviceType, object implementation)
    {
        if (!serviceType.IsInstanceOfType(implementation)) throw NotAssignableError(serviceType, implementation.GetType());
    }

    /// <summary>The latest service bound to the type, or all services of its element type; null if there are none.</summary>
    public object? Resolve(Type type, ServiceProviderEngineScope scope) =>
        TryResolveExact(type, scope, out object? service) || TryResolveCollection(type, scope, out service) ? service : null;

    public object? VisitConstantCallSite(ConstantCallSite site, ServiceProviderEngineScope scope) => site.ImplementationInstance;

    public object? VisitFactoryCallSite(FactoryCallSite site, ServiceProviderEngineScope scope) => site.ImplementationFactory(scope);

    public object? VisitActivatorCallSite(ActivatorCallSite site, ServiceProviderEngineScope scope) =>
        Activator.CreateInstance(site.ImplementationType, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions,
            null, null, null);

    public object? VisitConstructorCallSite(ConstructorCallSite site, ServiceProviderEngineScope scope)
    {
        object?[] arguments = new object?[site.ServiceTypes.Length];
        for (int i = 0; i < arguments.Length; i++) arguments[i] = scope.Engine.GetService(site.ServiceTypes[i], scope);
        return site.ConstructorInfo.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    public object? VisitTransientCallSite(TransientCallSite site, ServiceProviderEngineScope scope)
    {
        object? instance = site.CallSite.Accept(this, scope);
        if (scope.Engine.Options.CaptureDisposableTransientServices) scope.CaptureDisposable(instance);
        return instance;
    }

    public object? VisitScopedCallSite(ScopedCallSite site, ServiceProviderEngineScope scope) =>
        scope.GetOrCreate(site.CacheKey, site.CallSite, this);

    public object? VisitSingletonCallSite(SingletonCallSite site, ServiceProviderEngineScope scope) =>
        VisitScopedCallSite(site, scope.Engine.RootScope);

    object? ResolveServiceImplementation(ServiceEntity entity, ServiceProviderEngineScope scope) =>
        scope.Engine.GetCallSite(entity, scope).Accept(this, scope);

    bool TryResolveExact(Type type, ServiceProviderEngineScope scope, out object? service)
    {
        var entities = scope.Engine.FindServices(type);
        service = entities.Empty ? null : ResolveServiceImplementation(entities.Last, scope);
        return !entities.Empty;
    }

    bool TryResolveCollection(Type type, ServiceProviderEngineScope scope, out object? services)
    {
        services = null;
        if (!IsServiceCollectionType(type)) return false;
        var elementType = type.GenericTypeArguments[0];
        var entities = scope.Engine.FindServices(elementType);
        if (entities.Empty) return false;
        var instances = Array.CreateInstance(elementType, entities.Count);
        for (int i = 0; i < entities.Count; i++) instances.SetValue(ResolveServiceImplementation(entities[i], scope), i);
        services = instances;
        return true;
    }
}
