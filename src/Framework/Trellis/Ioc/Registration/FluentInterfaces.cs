using Engine;

namespace Modules.Trellis.Ioc;

public interface IFluentGeneral<TFluentInterface>
{
    TFluentInterface SetLifetime(ServiceLifetime lifetime);
    TFluentInterface BindTo(Type abstractionType, ServiceBindingOptions bindingOptions = ServiceBindingOptions.None);
    TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions bindingOptions = ServiceBindingOptions.None);

    /// <summary>Registers what was described.</summary>
    void Apply();
}

public interface IFluentImplementationType<TFluentInterface>
{
    TFluentInterface SetImplementationType(Type implementationType);
    TFluentInterface SetImplementationType<TImplementation>();
}

public interface IFluentImplementationInstance<TFluentInterface, TServiceImplementation>
{
    TFluentInterface SetImplementationInstance(TServiceImplementation implementationInstance);
}

public interface IFluentImplementationFactory<TFluentInterface, TServiceImplementation>
{
    TFluentInterface SetImplementationFactory(Func<IServiceProvider, TServiceImplementation> implementationFactory);
}

public interface IServiceFluentDescriptor : IFluentGeneral<IServiceFluentDescriptor>, IFluentImplementationType<IServiceFluentDescriptor>,
    IFluentImplementationInstance<IServiceFluentDescriptor, object>, IFluentImplementationFactory<IServiceFluentDescriptor, object>;

public interface IServiceFluentDescriptor<T> : IFluentGeneral<IServiceFluentDescriptor<T>>,
    IFluentImplementationInstance<IServiceFluentDescriptor<T>, T>, IFluentImplementationFactory<IServiceFluentDescriptor<T>, T>;

/// <summary>Registers a scene object, component or asset: an instance, or copies of one that the resources hold.</summary>
public interface ISceneFluentDescriptor<T> : IFluentGeneral<ISceneFluentDescriptor<T>>,
    IFluentImplementationInstance<ISceneFluentDescriptor<T>, T> where T : EngineObject
{
    ISceneFluentDescriptor<T> SetPathToResource(string pathToResource);
    ISceneFluentDescriptor<T> SetReferenceToResource(T referenceToResource);

    /// <summary>Load the resource once rather than for each request.</summary>
    ISceneFluentDescriptor<T> SetKeepReferenceToResource(bool keepReference);

    /// <summary>Hand out copies (as it does unless told otherwise) or the resource itself.</summary>
    ISceneFluentDescriptor<T> SetInstantiateOnDemand(bool instantiateOnBuild);

    /// <summary>Register just the instance that was set.</summary>
    ISceneFluentDescriptor<T> SetUseInstance();
}
