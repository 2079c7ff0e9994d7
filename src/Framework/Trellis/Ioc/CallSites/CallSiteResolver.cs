using System.Reflection;

namespace Modules.Trellis.Ioc;

/// <summary>Finds the services of a type and makes their instances.</summary>
sealed class CallSiteResolver(ServiceProviderEngine engine) : ICallSiteVisitor
{
    /// <exception cref="InvalidCastException">The implementation is not of the service's type.</exception>
    public static void ValidateServiceImplementation(Type serviceType, object implementation)
    {
        if (!serviceType.IsInstanceOfType(implementation)) throw Errors.NotAssignable(serviceType, implementation.GetType());
    }

    public object? Resolve(Type type, ServiceProviderEngineScope scope)
    {
        var exact = engine.FindServices(type);
        if (!exact.Empty) return ResolveServiceImplementation(exact.Last, scope);
        return ServiceProviderUtilities.IsServiceCollectionType(type) ? ResolveCollection(type.GenericTypeArguments[0], scope) : null;
    }

    public object? VisitConstantCallSite(ConstantCallSite site, ServiceProviderEngineScope scope) => site.ImplementationInstance;

    public object? VisitFactoryCallSite(FactoryCallSite site, ServiceProviderEngineScope scope) => site.ImplementationFactory(scope);

    public object? VisitActivatorCallSite(ActivatorCallSite site, ServiceProviderEngineScope scope) =>
        Activator.CreateInstance(site.ImplementationType, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions,
            null, null, null);

    public object? VisitConstructorCallSite(ConstructorCallSite site, ServiceProviderEngineScope scope)
    {
        object?[] arguments = new object?[site.ServiceTypes.Length];
        for (int i = 0; i < arguments.Length; i++) arguments[i] = engine.GetService(site.ServiceTypes[i], scope);
        return site.ConstructorInfo.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    public object? VisitTransientCallSite(TransientCallSite site, ServiceProviderEngineScope scope)
    {
        object? made = site.CallSite.Accept(this, scope);
        if (engine.Options.CaptureDisposableTransientServices) scope.CaptureDisposable(made);
        return made;
    }

    public object? VisitScopedCallSite(ScopedCallSite site, ServiceProviderEngineScope scope) =>
        scope.GetOrMake(site.CacheKey, site.CallSite, this);

    public object? VisitSingletonCallSite(SingletonCallSite site, ServiceProviderEngineScope scope) =>
        VisitScopedCallSite(site, engine.RootScope);

    object? ResolveServiceImplementation(ServiceEntity entity, ServiceProviderEngineScope scope) =>
        engine.GetCallSite(entity, scope).Accept(this, scope);

    Array? ResolveCollection(Type element, ServiceProviderEngineScope scope)
    {
        var services = engine.FindServices(element);
        if (services.Empty) return null;
        var all = Array.CreateInstance(element, services.Count);
        for (int i = 0; i < services.Count; i++) all.SetValue(ResolveServiceImplementation(services[i], scope), i);
        return all;
    }
}
