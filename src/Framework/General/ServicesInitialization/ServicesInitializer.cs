using System.Collections.ObjectModel;
using System.Collections.Specialized;
using Engine;
using Modules.General.Abstraction;

namespace Modules.General.ServicesInitialization;

/// <summary>
/// Base of managers that start several back-ends. When all have reported, the overall status is announced on the main thread. A back-end
/// that throws counts as failed, and the others still start.
/// </summary>
public abstract class ServicesInitializer
{
    /// <summary>Back-ends that can be used, in the order in which they reported.</summary>
    protected readonly ObservableCollection<IInitializable> availableServices = [];

    // Reports may come from any thread.
    readonly Lock serviceInitializationLock = new();
    readonly List<IInitializable> initializingServices = [];
    IScheduler scheduler = null!;
    bool isAnyServiceInitializationFailed;

    protected ServicesInitializer() => availableServices.CollectionChanged += AvailableServices_OnCollectionChanged;

    public event Action<InitializationStatus>? OnInitialized;

    /// <summary>Unscaled seconds after which back-ends that haven't reported count as failed; null waits for ever.</summary>
    protected virtual float? ReportTimeLimit => null;

    /// <summary>Starts back-ends, apart from those that are starting already.</summary>
    protected async void Initialize(IInitializable[] services)
    {
        if (services.Length == 0)
        {
            BeforeInitializationCallback(InitializationStatus.None);
            OnInitialized?.Invoke(InitializationStatus.None);
            return;
        }
        scheduler = Scheduler.Instance;
        var batch = new List<IInitializable>();
        lock (serviceInitializationLock)
        {
            foreach (var service in services)
            {
                if (initializingServices.Contains(service)) continue;
                initializingServices.Add(service);
                batch.Add(service);
            }
        }
        if (ReportTimeLimit is { } seconds)
            scheduler.CallMethodWithDelay(this, () => batch.ForEach(FailIfInitializing), seconds, isNeedUnscaledDeltaTime: true);
        bool isConsentShouldBeSet = Services.PrivacyManager == null;
        foreach (var service in batch)
        {
            try
            {
                if (service.IsAsyncInitializationEnabled) await InitializeServiceAsync(service, isConsentShouldBeSet);
                else InitializeService(service, isConsentShouldBeSet);
            }
            catch (Exception error)
            {
                Log.Exception(error);
                FailIfInitializing(service);
            }
        }
    }

    /// <summary>Runs just before the overall status is announced.</summary>
    protected virtual void BeforeInitializationCallback(InitializationStatus initializationStatus) { }

    /// <summary>Runs just after the overall status is announced; not for an empty array of back-ends.</summary>
    protected virtual void AfterInitializationCallback(InitializationStatus initializationStatus) { }

    /// <summary>Runs on the thread of the report and must not block.</summary>
    protected virtual void AvailableServices_OnCollectionChanged(object? sender,
        NotifyCollectionChangedEventArgs notifyCollectionChangedEventArgs)
    { }

    void InitializeService(IInitializable service, bool isConsentShouldBeSet)
    {
        if (isConsentShouldBeSet) service.SetUserConsent(true);
        service.OnServiceInitialized += Service_OnServiceInitialized;
        service.Initialize();
    }

    async Task InitializeServiceAsync(IInitializable service, bool isConsentShouldBeSet)
    {
        Task? task = null;
        try
        {
            service.PreInitialize();
            task = Task.Run(() => InitializeService(service, isConsentShouldBeSet));
            await task;
        }
        catch (Exception error)
        {
            // Also if it has reported a success before.
            Service_OnServiceInitialized(service, InitializationStatus.Failed);
            CustomDebug.Log($"Task {task?.Id} Exception Message {error.Message}with StackTrace {error.StackTrace}");
        }
    }

    void FailIfInitializing(IInitializable service)
    {
        lock (serviceInitializationLock)
            if (initializingServices.Contains(service)) Service_OnServiceInitialized(service, InitializationStatus.Failed);
    }

    void Service_OnServiceInitialized(IInitializable service, InitializationStatus initializationStatus)
    {
        lock (serviceInitializationLock)
        {
            if (initializationStatus == InitializationStatus.Failed)
            {
                isAnyServiceInitializationFailed = true;
                CustomDebug.LogError($"Service {service.GetType().FullName} initialized with status {initializationStatus}");
                availableServices.Remove(service);
            }
            else
            {
                availableServices.Add(service);
            }
            // A back-end that reports after its time limit still joins, but the overall status is out already.
            if (!initializingServices.Remove(service) || initializingServices.Count > 0) return;
            var status = isAnyServiceInitializationFailed ? InitializationStatus.Failed : InitializationStatus.Success;
            scheduler.CallMethodWithDelay(this, () => Announce(status), 0);
        }
    }

    void Announce(InitializationStatus status)
    {
        BeforeInitializationCallback(status);
        OnInitialized?.Invoke(status);
        AfterInitializationCallback(status);
    }
}
