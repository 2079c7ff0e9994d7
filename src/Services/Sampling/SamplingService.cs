using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.Sampling;

/// <summary>
/// The service that cuts the volume of analytics: for each back-end (a "module"), a share of the players doesn't send a listed set of
/// events. Whether this player is among them is drawn once for each installation.
/// </summary>
[InitQueueService(3, typeof(IEventsSamplingService), typeof(IAnalyticsManager), typeof(IAbTestService), typeof(IDataStateService))]
public sealed class SamplingService : IInitializableService, IEventsSamplingService
{
    public const string StorageKey = "app.sampling.new";

    readonly Dictionary<string, bool> isBlockingPerModule = [];
    readonly Dictionary<string, List<string>> droppedEventsPerModule = [];

    [RequiredAbData] ModulesSamplingAbTestData testData = null!;
    IDataStateService dataState = null!;
    SamplingServiceStorage storage = null!;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAnalyticsManager>() is not { } eventLogger || container.GetService<IAbTestService>() is not { } abTests
            || container.GetService<IDataStateService>() is not { } foundDataState)
        {
            onErrorCallback?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        dataState = foundDataState;
        storage = dataState.Get<SamplingServiceStorage>(StorageKey) ?? new();
        SetUp(abTests, eventLogger);
        onCompleteCallback?.Invoke();
    }

    public bool IsBlockingEventsEnabledForModule(string moduleName) => isBlockingPerModule.GetValueOrDefault(moduleName);

    public List<string> FindBlockedEventsListForModule(string moduleName) => droppedEventsPerModule.GetValueOrDefault(moduleName) ?? [];

    void SetUp(IAbTestService abTests, IEventLogger eventLogger)
    {
        try
        {
            testData = abTests.GetTestData<ModulesSamplingAbTestData>();
        }
        catch (KeyNotFoundException error)
        {
            Log.Warning($"No analytics events are dropped. {error.Message}");
            return;
        }
        foreach (var (module, sampling) in testData.SamplingTestDataPerModule)
        {
            droppedEventsPerModule[module] = sampling.SamplingDropEvents;
            storage.DataPerModule.TryAdd(module, new());
            storage.DataPerModule[module].EventSamplingData = sampling.SamplingDropEvents;
        }
        if (abTests.CurrentGroupName == abTests.GetDefaultGroupName()) Save();

        foreach (var (module, sampling) in testData.SamplingTestDataPerModule)
        {
            var stored = storage.DataPerModule[module];
            if (stored.IsEventSamplingEnabled == null || stored.IsEventSamplingEnabled == false && TryMigrate())
            {
                bool isBlocking = sampling.SamplingDropPercent != 0 && GameRandom.Range(0, 100) < sampling.SamplingDropPercent;
                stored.IsEventSamplingEnabled = isBlocking;
                if (!isBlocking) eventLogger.SendEvent("analytics_join", new() { ["module_name"] = module });
                Save();
            }
            isBlockingPerModule[module] = stored.IsEventSamplingEnabled == true;
        }
    }

    /// <summary>Uses up the one new draw that a manifest can grant to an installation.</summary>
    bool TryMigrate()
    {
        if (!testData.IsSamplingMigrationAllowed || storage.IsEventSamplingMigrated) return false;
        storage.IsEventSamplingMigrated = true;
        return true;
    }

    void Save() => dataState.Set(StorageKey, storage);

    public sealed class SamplingServiceStorage
    {
        public bool IsEventSamplingMigrated { get; set; }

        /// <summary>One entry for each module that was ever configured.</summary>
        public Dictionary<string, ModuleData> DataPerModule { get; set; } = [];
    }

    public sealed class ModuleData
    {
        /// <summary>The dropped events as last configured.</summary>
        public List<string> EventSamplingData { get; set; } = [];

        /// <summary>True drops the events, false passes them, null is not drawn yet.</summary>
        public bool? IsEventSamplingEnabled { get; set; }
    }
}
