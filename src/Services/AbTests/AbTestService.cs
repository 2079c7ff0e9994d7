/*
 * Runs the A/B start-up once per instance. The queue calls InitializeService, which hands the
 * registered settings to Initialize; Start then asks the client for a manifest, fills TestsData
 * from it and stores the service data if the client changed it. Status only moves forward, from
 * None through Starting to Ready, and GetTestData throws until it is Ready. The player's manifest
 * outlives the instance in DataStateService.
 */
using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Networking;
using Modules.Trellis.Ioc;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

public enum AbTestServiceStatus { None = 0, Starting = 1, Ready = 2 }

/// <summary>
/// The service that fills the test-data objects from the manifest before the game starts. When no manifest arrives they get
/// the values of the stored one, or keep their defaults.
/// </summary>
[InitQueueService(-202, typeof(IAbTestService))]
public sealed class AbTestService : IInitializableService, IAbTestService
{
    public const string ServiceDataKey = "ab_service_data_storage";
    public const string TestUrlKey = "test_url_toggle_state";
    public const string TemplateFileName = "ab_config_template.json";

    static readonly PerWorld<AbTestService> instance = new(() => new AbTestService());
    static readonly PerWorld<Action?> initialized = new(() => null);

    IApiClient? apiClient;

    /// <summary>Raised after every start-up run of any instance.</summary>
    public static event Action? OnAbTestServiceInitialized
    {
        add => initialized.Value += value;
        remove => initialized.Value -= value;
    }

    /// <summary>An instance for code that runs without the queue. It is not the one that the queue registers.</summary>
    public static AbTestService Instance => instance.Value;

    public AbTestServiceStatus Status { get; private set; }

    public bool IsReady => Status == AbTestServiceStatus.Ready;

    public Dictionary<Type, IAbTestData> TestsData { get; set; } = [];

    /// <summary>
    /// Kept in the data store and not in this object, because WebApiClient reads it through
    /// Instance, which is not the queue's service. A change counts from the next request.
    /// </summary>
    public bool ShouldUseTestUrl
    {
        get => DataStateService.Instance.Get<bool>(TestUrlKey);
        set => DataStateService.Instance.Set(TestUrlKey, value);
    }

    public IAbTestManifestModel? RemoteManifestModel { get; private set; }

    public string? CurrentGroupName => apiClient?.LocalManifestGroup;

    /// <summary>Appends the objects' members to a file as one JSON object: a template for a manifest's values.</summary>
    public static void DumpTestsData(string path, IEnumerable<IAbTestData> objects)
    {
        var serializer = AbTestServiceUtils.CreateDefaultJsonSerializer(AbTestServiceUtils.CreateAdvancedJsonSerializerSettings());
        var merged = new JObject();
        // Of two plain values with one name the later object's non-null value wins, while arrays
        // are united: [1, 2] and [2, 3] give [1, 2, 3].
        foreach (var data in objects)
            merged.Merge(JObject.FromObject(data, serializer), new() { MergeArrayHandling = MergeArrayHandling.Union });
        using var writer = File.AppendText(path);
        AbTestServiceUtils.CreateDefaultJsonSerializer().Serialize(writer, merged);
    }

    public string GetDefaultGroupName() => AbTestManifest.DefaultGroupName;

    /// <summary>
    /// Without settings only the error callback runs, and Status stays None. With settings the
    /// error callback is not used: a failed start is logged and still completes.
    /// </summary>
    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IAbTestServiceSettings>() is { } settings) Initialize(settings, onCompleteCallback);
        else onErrorCallback?.Invoke(this, InitializationStatus.Failed);
    }

    /// <summary>Starts the service. The callback runs however that ends, and at once if there is nothing to wait for.</summary>
    public async void Initialize(IAbTestServiceSettings settings, Action? callback)
    {
        try
        {
            await Start(settings);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
        }
        callback?.Invoke();
        initialized.Value?.Invoke();
    }

    /// <summary>
    /// Matches by a type test and not by the dictionary's key, so T may be a base type or an
    /// interface; the first match is returned.
    /// </summary>
    public T GetTestData<T>()
    {
        if (!IsReady) throw new InvalidOperationException("The service is not ready.");
        foreach (var data in TestsData.Values) if (data is T found) return found;
        throw new KeyNotFoundException($"Test data of type '{typeof(T).FullName}' does not exist in the collection.");
    }

    public IAbTestServiceData LoadServiceData() => LoadStoredData();

    /// <summary>
    /// Stores a manifest built from the arguments and fills the objects at once. Group data goes in
    /// after the remote configuration and wins: 1 from the configuration and 2 from the group leave
    /// 2. CurrentGroupName still gives the client's last result.
    /// </summary>
    public void SetManifest(IAbTestManifestModel? model, string? groupName, JObject? groupData, string? eTag)
    {
        var manifest = new AbTestManifest
        {
            ETag = eTag,
            RemoteConfigVersion = model?.RemoteConfig?.Version,
            RemoteConfigData = model?.RemoteConfig?.Data,
            AbTestGroupName = groupName ?? AbTestManifest.DefaultGroupName,
            AbTestData = groupData,
        };
        // The version must go along, because ApiClient drops stored data whose version differs
        // from it.
        DataStateService.Instance.Set(ServiceDataKey,
            new AbTestServiceData { ManifestVersion = AbTestManifest.FormatVersion, ManifestData = JObject.FromObject(manifest) });
        manifest.PopulateTestsData(TestsData);
    }

    public void ResetAbTestData()
    {
        DataStateService.Instance.Remove(ServiceDataKey);
        DataStateService.Instance.Remove(ApiClient.ManifestStorageKey);
        CustomPlayerPrefs.DeleteAll();
    }

    static AbTestServiceData LoadStoredData() => DataStateService.Instance.Get<AbTestServiceData>(ServiceDataKey) ?? new();

    async Task Start(IAbTestServiceSettings settings)
    {
        // Stands before the try block, or a refused second call would reach the finally and report
        // Ready while the first is still waiting.
        if (Status != AbTestServiceStatus.None) throw new InvalidOperationException("Service is already running or starting.");
        Status = AbTestServiceStatus.Starting;
        try
        {
            TestsData = settings.TestsData;
            apiClient = settings.CreateApiClient();
            var serviceData = LoadStoredData();
            var manifest = await RequestManifest(apiClient, serviceData, settings.ManifestRequestingTimeout);
            manifest?.PopulateTestsData(TestsData);
            // The client changes serviceData in place. After a 304 for a stored manifest of the
            // current format nothing is marked as modified, and the write is skipped.
            if (serviceData.IsModified) DataStateService.Instance.Set(ServiceDataKey, serviceData);
        }
        finally
        {
            // Even after a failure: later services work with the defaults.
            Status = AbTestServiceStatus.Ready;
        }
    }

    /// <summary>
    /// Null means that the client threw, and the objects then keep their values. A timeout in an
    /// ApiClient does not end that way: it yields the stored or the default manifest.
    /// </summary>
    async Task<IAbTestManifest?> RequestManifest(IApiClient client, AbTestServiceData serviceData, float seconds)
    {
        using var limit = new TimeLimit(seconds);
        try
        {
            var manifest = await client.RequestAbTestManifestAsync(serviceData, limit.Token);
            // Read after the await, since the request is what sets it; another kind of client
            // leaves it null.
            RemoteManifestModel = (client as ApiClient)?.RemoteManifestModel;
            return manifest;
        }
        catch (Exception error)
        {
            Log.Error($"The A/B manifest could not be requested. {error}");
            return null;
        }
    }
}
