/*
 * Builds registrations for engine objects whose instances come from a resource or were set
 * beforehand. The setters change fields and return the builder; Apply in the base class then calls
 * Build and adds the builder to the container. Unless SetUseInstance removes it, CreateInstance is
 * the registered factory and runs when an instance is needed.
 */
using Engine;

namespace Modules.Trellis.Ioc;

public static class SceneFluentDescriptorExtensions
{
    public static ISceneFluentDescriptor<T> CreateSceneService<T>(this IServiceContainer container) where T : EngineObject =>
        new SceneFluentDescriptor<T>(container);
}

public sealed class SceneFluentDescriptor<T> : FluentDescriptorBase, ISceneFluentDescriptor<T> where T : EngineObject
{
    /// <summary>
    /// CreateInstance reads these fields when it runs. The factory is bound to this builder, so a
    /// change made after Apply still affects later instances.
    /// </summary>
    string path = "";
    T? reference;
    bool shouldKeepReference;
    bool shouldInstantiate = true;

    public SceneFluentDescriptor(IServiceContainer container) : base(container) => ImplementationFactory = CreateInstance;

    public ISceneFluentDescriptor<T> SetPathToResource(string pathToResource)
    {
        path = pathToResource;
        return this;
    }

    public ISceneFluentDescriptor<T> SetReferenceToResource(T referenceToResource)
    {
        reference = referenceToResource;
        return this;
    }

    public ISceneFluentDescriptor<T> SetKeepReferenceToResource(bool keepReference)
    {
        shouldKeepReference = keepReference;
        return this;
    }

    public ISceneFluentDescriptor<T> SetInstantiateOnDemand(bool instantiateOnBuild)
    {
        shouldInstantiate = instantiateOnBuild;
        return this;
    }

    /// <summary>
    /// Clears the factory set by the constructor, because ServiceEntity.Validate refuses an
    /// instance together with a factory. SetImplementationInstance doesn't do this itself.
    /// </summary>
    public ISceneFluentDescriptor<T> SetUseInstance()
    {
        ImplementationFactory = null;
        return this;
    }

    public ISceneFluentDescriptor<T> SetLifetime(ServiceLifetime lifetime)
    {
        Lifetime = lifetime;
        return this;
    }

    public ISceneFluentDescriptor<T> BindTo(Type abstractionType, ServiceBindingOptions bindingOptions = ServiceBindingOptions.None)
    {
        Bind(abstractionType, bindingOptions);
        return this;
    }

    public ISceneFluentDescriptor<T> BindTo<TAbstraction>(ServiceBindingOptions bindingOptions = ServiceBindingOptions.None) =>
        BindTo(typeof(TAbstraction), bindingOptions);

    public ISceneFluentDescriptor<T> SetImplementationInstance(T implementationInstance)
    {
        ImplementationInstance = implementationInstance;
        return this;
    }

    /// <summary>
    /// Uses the static type even if the instance is of a derived class. ServiceProviderEngine keeps
    /// one registration for each implementation type, so it refuses a second one with the same T.
    /// </summary>
    protected override void Build() => ImplementationType ??= typeof(T);

    object? CreateInstance(IServiceProvider provider)
    {
        // A reference takes precedence over the path. It is stored before copying, so what is kept
        // is the resource and not a copy: with both flags on, the first call loads and copies, and
        // later calls just copy.
        var resource = reference == null ? Assets.Load<T>(path) : reference;
        if (shouldKeepReference) reference = resource;
        return shouldInstantiate ? EngineObject.Instantiate(resource!) : resource;
    }
}
