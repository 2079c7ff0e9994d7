namespace Modules.Trellis.Ioc;

/// <summary>A resolution scope: the cache of the container's singletons, or of one scope's scoped services.</summary>
sealed class ServiceProviderEngineScope(ServiceProviderEngine engine) : IServiceScope
{
    // Also held while an instance is constructed, so that it is constructed only once.
    readonly Lock gate = new();
    List<IDisposable>? disposables;
    volatile bool isDisposed;

    public ServiceProviderEngine Engine => engine;

    public IServiceContainer ServiceContainer => engine;

    /// <summary>The cached instances by cache key. Guarded by the scope's lock.</summary>
    Dictionary<object, object?> ResolvedServices { get; } = [];

    public object? GetService(Type type)
    {
        if (isDisposed) throw new ObjectDisposedException(nameof(IServiceProvider));
        return engine.GetService(type, this);
    }

    public object? GetOrCreate(object key, ICallSite callSite, ICallSiteVisitor visitor)
    {
        lock (gate)
        {
            if (ResolvedServices.TryGetValue(key, out object? cached)) return cached;
            object? instance = callSite.Accept(visitor, this);
            CaptureDisposable(instance);
            return ResolvedServices[key] = instance;
        }
    }

    /// <summary>Registers a disposable instance for disposal with this scope; ignores any other.</summary>
    public void CaptureDisposable(object? instance)
    {
        if (instance is not IDisposable disposable || ReferenceEquals(instance, this)) return;
        lock (gate) (disposables ??= []).Add(disposable);
    }

    /// <summary>Disposes the captured instances, the last one first.</summary>
    /// <exception cref="AggregateException">Some instances threw. The others are disposed all the same.</exception>
    public void Dispose()
    {
        List<Exception>? errors = null;
        lock (gate)
        {
            if (isDisposed) return;
            isDisposed = true;
            for (int i = (disposables?.Count ?? 0) - 1; i >= 0; i--)
            {
                try
                {
                    disposables![i].Dispose();
                }
                catch (Exception error)
                {
                    (errors ??= []).Add(error);
                }
            }
            disposables?.Clear();
            ResolvedServices.Clear();
        }
        if (errors != null) throw new AggregateException(errors);
    }
}
