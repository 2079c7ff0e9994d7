namespace Modules.Trellis.Ioc;

/// <summary>A registration that is put together step by step.</summary>
public abstract class FluentDescriptorBase(IServiceContainer container) : IServiceDescriptor
{
    readonly List<ServiceBinding> abstractions = [];

    public ServiceLifetime Lifetime { get; protected set; } = ServiceLifetime.Singleton;
    public Type? ImplementationType { get; protected set; }
    public object? ImplementationInstance { get; protected set; }
    public Func<IServiceProvider, object?>? ImplementationFactory { get; protected set; }

    /// <summary>A copy, so that a registered service keeps its bindings when the builder is used further.</summary>
    public ServiceBinding[] Bindings => [.. abstractions];

    public void Apply()
    {
        Build();
        container.AddService(this);
    }

    protected void Bind(Type abstraction, ServiceBindingOptions options) => abstractions.Add(new ServiceBinding(abstraction, options));

    /// <summary>Fills in the implementation type where none was set.</summary>
    protected abstract void Build();
}
