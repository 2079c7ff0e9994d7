using System.Reflection;

namespace Modules.Trellis.Ioc;

enum CallSiteKind { Transient = 0, Scope = 1, Singleton = 2, Activator = 3, Constructor = 4, Constant = 5, Factory = 6 }

/// <summary>A recipe for an instance: a small tree of steps that a visitor runs.</summary>
interface ICallSite
{
    CallSiteKind Kind { get; }
    object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope);
}

interface ICallSiteVisitor
{
    object? VisitTransientCallSite(TransientCallSite site, ServiceProviderEngineScope scope);
    object? VisitScopedCallSite(ScopedCallSite site, ServiceProviderEngineScope scope);
    object? VisitSingletonCallSite(SingletonCallSite site, ServiceProviderEngineScope scope);
    object? VisitActivatorCallSite(ActivatorCallSite site, ServiceProviderEngineScope scope);
    object? VisitConstructorCallSite(ConstructorCallSite site, ServiceProviderEngineScope scope);
    object? VisitConstantCallSite(ConstantCallSite site, ServiceProviderEngineScope scope);
    object? VisitFactoryCallSite(FactoryCallSite site, ServiceProviderEngineScope scope);
}

/// <summary>A registered instance.</summary>
sealed class ConstantCallSite(object? implementationInstance) : ICallSite
{
    public object? ImplementationInstance => implementationInstance;
    public CallSiteKind Kind => CallSiteKind.Constant;
    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitConstantCallSite(this, scope);
}

sealed class FactoryCallSite(Func<IServiceProvider, object?> implementationFactory) : ICallSite
{
    public Func<IServiceProvider, object?> ImplementationFactory => implementationFactory;
    public CallSiteKind Kind => CallSiteKind.Factory;
    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitFactoryCallSite(this, scope);
}

/// <summary>A constructor without parameters.</summary>
sealed class ActivatorCallSite(Type implementationType) : ICallSite
{
    public Type ImplementationType => implementationType;
    public CallSiteKind Kind => CallSiteKind.Activator;
    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitActivatorCallSite(this, scope);
}

/// <summary>A constructor whose parameters are services.</summary>
sealed class ConstructorCallSite(ConstructorInfo constructorInfo, Type[] serviceTypes) : ICallSite
{
    public ConstructorInfo ConstructorInfo => constructorInfo;
    public Type[] ServiceTypes => serviceTypes;
    public CallSiteKind Kind => CallSiteKind.Constructor;
    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitConstructorCallSite(this, scope);
}

sealed class TransientCallSite(ICallSite callSite) : ICallSite
{
    public ICallSite CallSite => callSite;
    public CallSiteKind Kind => CallSiteKind.Transient;
    public object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitTransientCallSite(this, scope);
}

class ScopedCallSite(ICallSite callSite, object cacheKey) : ICallSite
{
    public ICallSite CallSite => callSite;
    public object CacheKey => cacheKey;
    public virtual CallSiteKind Kind => CallSiteKind.Scope;
    public virtual object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) => visitor.VisitScopedCallSite(this, scope);
}

sealed class SingletonCallSite(ICallSite callSite, object cacheKey) : ScopedCallSite(callSite, cacheKey)
{
    public override CallSiteKind Kind => CallSiteKind.Singleton;
    public override object? Accept(ICallSiteVisitor visitor, ServiceProviderEngineScope scope) =>
        visitor.VisitSingletonCallSite(this, scope);
}
