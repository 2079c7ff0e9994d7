using Engine;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General.InitializationQueue;

/// <summary>
/// The start-up queue. It starts services in order and registers each as soon as it is ready, so a service can find all earlier ones. A
/// failure ends the run, unless the service is optional.
/// </summary>
public sealed class InitializationQueue
{
    static readonly PerWorld<InitializationQueue> instance = new(() => new InitializationQueue());

    readonly IServiceContainer defaultContainer = Services.Container;
    readonly List<InitializableService> services = [];
    readonly Queue<InitializableService> queue = new();
    readonly Dictionary<Type, bool> keepsOptionalService = [];

    Action? onComplete;
    Action<object, InitializationStatus>? onError;

    InitializationQueue() { }

    /// <summary>Raised with each service before it starts.</summary>
    public event Action<object>? OnServicePreInit;

    /// <summary>Raised after each service was registered.</summary>
    public event Action? OnServicePostInit;

    public static InitializationQueue Instance => instance.Value;

    /// <summary>The class of the service that ended the run, or null.</summary>
    public Type? FailedService { get; private set; }

    public InitializationQueue SetOnComplete(Action? callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>Sets the callback for every failure and warning.</summary>
    public InitializationQueue SetOnError(Action<object, InitializationStatus>? callback)
    {
        onError = callback;
        return this;
    }

    /// <summary>Lets the run go on when the service of that interface fails; the failure is reported as a warning.</summary>
    /// <param name="isKeptAfterFailure">Registers the service even after a failure, for callers that treat its absence specially.</param>
    public InitializationQueue SetOptional<TAbstraction>(bool isKeptAfterFailure = false)
    {
        keepsOptionalService[typeof(TAbstraction)] = isKeptAfterFailure;
        return this;
    }

    public InitializationQueue AddService<T>() => Add(new InitializableService(typeof(T), null, null));

    /// <summary>A service that is a component of a template.</summary>
    public InitializationQueue AddService<T>(SceneObject template) => Add(new InitializableService(typeof(T), template, null));

    /// <summary>A service that is a settings asset.</summary>
    public InitializationQueue AddService<T>(SettingsAsset asset) => Add(new InitializableService(typeof(T), null, asset));

    /// <summary>Adds the services that the configuration lists, and starts.</summary>
    public void Apply(InitializationQueueConfiguration configuration)
    {
        var listed = new List<InitializableService>();
        foreach (var binding in configuration.ServiceBindings)
        {
            if (binding.ServiceType is { } type) listed.Add(new InitializableService(type, binding.serviceTemplate, binding.serviceAsset));
            else
            {
                Log.Error($"Type {binding.serviceClass} doesn't exists. Check your Initialization Queue Configurator"
                    + $" ({nameof(InitializationQueueConfiguration)}.json)");
            }
        }
        services.AddRange(listed);
        Apply();
    }

    /// <summary>Creates all services, then starts them in order.</summary>
    public void Apply()
    {
        queue.Clear();
        FailedService = null;
        var created = new List<InitializableService>();
        foreach (var service in services)
        {
            try
            {
                if (service.TryCreate()) created.Add(service);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                Report(service, service.ServiceType, IsOptional(service) ? InitializationStatus.Warning : InitializationStatus.Failed);
                if (!IsOptional(service)) return;
            }
        }
        foreach (var service in created.OrderBy(service => service.Order)) queue.Enqueue(service);
        StartNext();
    }

    InitializationQueue Add(InitializableService service)
    {
        services.Add(service);
        return this;
    }

    void StartNext()
    {
        if (!queue.TryDequeue(out var next)) onComplete?.Invoke();
        else if (TryAdoptExisting(next)) StartNext();
        else Start(next);
    }

    /// <summary>
    /// Some services create themselves when they are needed early. The existing instance is kept, with its state, and the queue's own is
    /// discarded.
    /// </summary>
    bool TryAdoptExisting(InitializableService service)
    {
        if (service.BindTo == null || !service.ServiceType.IsInstanceOfType(FindExisting(service.BindTo))) return false;
        service.Discard();
        return true;
    }

    object? FindExisting(Type abstraction)
    {
        try
        {
            return defaultContainer.GetService(abstraction);
        }
        catch (Exception error)
        {
            // It may be a default that needs services which start later. The queue's own service takes precedence over it.
            Log.Warning($"The {abstraction.Name} that was registered before the start can't be created yet. {error.Message}");
            return null;
        }
    }

    void Start(InitializableService service)
    {
        bool hasReported = false;
        try
        {
            OnServicePreInit?.Invoke(service.Registerable);
            if (service.Registerable is IInitializableService initializable)
                initializable.InitializeService(defaultContainer, Complete, OnError);
            else Complete();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            if (IsFirstReport()) Fail(service, service.Registerable, InitializationStatus.Failed);
        }

        void Complete()
        {
            if (IsFirstReport()) RegisterAndContinue(service);
        }

        void OnError(object failed, InitializationStatus status)
        {
            if (IsFirstReport()) Fail(service, failed, status);
        }

        bool IsFirstReport()
        {
            if (hasReported) return false;
            hasReported = true;
            return true;
        }
    }

    void Fail(InitializableService service, object failed, InitializationStatus status)
    {
        bool isTolerated = status != InitializationStatus.Warning && IsOptional(service);
        Report(service, failed, isTolerated ? InitializationStatus.Warning : status);
        if (status == InitializationStatus.Warning || isTolerated && keepsOptionalService[service.BindTo!])
            RegisterAndContinue(service);
        else if (isTolerated) Skip(service);
    }

    bool IsOptional(InitializableService service) => service.BindTo != null && keepsOptionalService.ContainsKey(service.BindTo);

    void Skip(InitializableService service)
    {
        service.Discard();
        StartNext();
    }

    void Report(InitializableService service, object failed, InitializationStatus status)
    {
        if (status == InitializationStatus.Warning) Log.Warning($"{service.ServiceType.Name} started with status {status}.");
        else Log.Error($"{service.ServiceType.Name} could not start, status {status}. The services after it don't start either.");
        if (status != InitializationStatus.Warning) FailedService = service.ServiceType;
        onError?.Invoke(failed, status);
    }

    void RegisterAndContinue(InitializableService service)
    {
        try
        {
            if (service.BindTo != null)
                defaultContainer.CreateService(service.ServiceType).SetImplementationInstance(service.Registerable)
                    .BindTo(service.BindTo).AsSingleton();
            OnServicePostInit?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Report(service, service.Registerable, InitializationStatus.Failed);
            return;
        }
        StartNext();
    }
}
