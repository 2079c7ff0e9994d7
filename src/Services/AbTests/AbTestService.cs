using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis;
using Modules.Trellis.Ioc;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>
/// Hands out the objects with tunable values. It asks no server: they hold their defaults, or what a developer's manifest
/// has set on this device.
/// </summary>
[InitQueueService(-202, typeof(IAbTestService))]
public sealed class AbTestService : IInitializableService, IAbTestService
{
    const string ServiceDataKey = "ab_service_data_storage";
    const string ManifestStorageKey = "ab_test_manifest_storage";
    const string TestUrlKey = "test_url_toggle_state";

    static readonly PerWorld<AbTestService> instance = new(() => new AbTestService());

    /// <summary>For tools that run without the registered service.</summary>
    public static IAbTestService Instance => instance.Value;

    public bool IsReady { get; private set; }

    public Dictionary<Type, IAbTestData> TestsData { get; set; } = [];

    public bool ShouldUseTestUrl
    {
        get => DataStateService.Instance.Get<bool>(TestUrlKey);
        set => DataStateService.Instance.Set(TestUrlKey, value);
    }

    public IAbTestManifestModel? RemoteManifestModel => null;

    public string? CurrentGroupName { get; private set; }

    public string GetDefaultGroupName() => AbTestManifest.DefaultGroupName;

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAbTestServiceSettings>() is not { } settings)
        {
            onErrorCallback?.Invoke(this, InitializationStatus.Failed);
            return;
        }
        TestsData = settings.TestsData;
        try
        {
            var manifest = LoadServiceData().ManifestData?.ToObject<AbTestManifest>() ?? new AbTestManifest();
            CurrentGroupName = manifest.AbTestGroupName;
            manifest.PopulateTestsData(TestsData.Values);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        IsReady = true;
        onCompleteCallback?.Invoke();
    }

    public T GetTestData<T>()
    {
        if (!IsReady) throw new InvalidOperationException("The service is not ready.");
        foreach (var data in TestsData.Values) if (data is T found) return found;
        throw new KeyNotFoundException($"Test data of type '{TypeNameHelper.GetTypeDisplayName<T>()}' does not exist in the collection.");
    }

    public IAbTestServiceData LoadServiceData() =>
        DataStateService.Instance.Get<AbTestServiceData>(ServiceDataKey) ?? new AbTestServiceData();

    public void SetManifest(IAbTestManifestModel model, string groupName, JObject? groupData, string? eTag)
    {
        var manifest = new AbTestManifest
        {
            ETag = eTag,
            RemoteConfigVersion = model.RemoteConfig?.Version,
            RemoteConfigData = model.RemoteConfig?.Data,
            AbTestGroupName = groupName,
            AbTestData = groupData,
        };
        DataStateService.Instance.Set(ServiceDataKey,
            new AbTestServiceData { ManifestVersion = AbTestManifest.FormatVersion, ManifestData = JObject.FromObject(manifest) });
        manifest.PopulateTestsData(TestsData.Values);
    }

    public void ResetAbTestData()
    {
        DataStateService.Instance.Remove(ServiceDataKey);
        DataStateService.Instance.Remove(ManifestStorageKey);
        CustomPlayerPrefs.DeleteAll();
    }
}
