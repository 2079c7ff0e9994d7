namespace Modules.Trellis.Ioc;

/// <summary>The instances that live together: the container's singletons, or the scoped services of one scope.</summary>
sealed class ServiceProviderEngineScope(ServiceProviderEngine engine) : IServiceScope
{
    // Also held while an instance is made, so that nobody makes a second one.
    readonly Lock gate = new();
    readonly Dictionary<object, object?> resolvedServices = [];
    List<IDisposable>? disposables;
    volatile bool isDisposed;

    public IServiceContainer ServiceContainer => engine;

    public object? GetService(Type type)
    {
        if (isDisposed) throw new ObjectDisposedException(nameof(IServiceProvider));
        return engine.GetService(type, this);
    }

    public object? GetOrMake(object key, ICallSite callSite, ICallSiteVisitor visitor)
    {
        lock (gate)
        {
            if (resolvedServices.TryGetValue(key, out object? known)) return known;
            object? made = callSite.Accept(visitor, this);
            CaptureDisposable(made);
            return resolvedServices[key] = made;
        }
    }

    /// <summary>Disposes an instance together with this scope, if it can be.</summary>
    public void CaptureDisposable(object? instance)
    {
        if (instance is not IDisposable disposable || ReferenceEquals(instance, this)) return;
        lock (gate) (disposables ??= []).Add(disposable);
    }

    public void Dispose()
    {
        lock (gate)
        {
            if (isDisposed) return;
            isDisposed = true;
            for (int i = (disposables?.Count ?? 0) - 1; i >= 0; i--) disposables![i].Dispose();
            disposables?.Clear();
            resolvedServices.Clear();
        }
    }
}
