namespace Modules.Trellis.Ioc;

/// <summary>Base of the fluent registration builders.</summary>
public abstract class FluentDescriptorBase(IServiceContainer container) : IServiceDescriptor
{
    readonly List<ServiceBinding> abstractions = [];

    public virtual ServiceLifetime Lifetime { get; protected set; } = ServiceLifetime.Singleton;
    public virtual Type? ImplementationType { get; protected set; }
    public virtual object? ImplementationInstance { get; protected set; }
    public virtual Func<IServiceProvider, object?>? ImplementationFactory { get; protected set; }

    /// <summary>A copy, so that a registered service keeps its bindings when the builder is used further.</summary>
    public virtual ServiceBinding[] Bindings => [.. abstractions];

    public virtual void Apply()
    {
        Build();
        container.AddService(this);
    }

    protected void Bind(Type abstraction, ServiceBindingOptions options) => abstractions.Add(new ServiceBinding(abstraction, options));

    /// <summary>Fills in the implementation type where none was set.</summary>
    protected abstract void Build();
}
