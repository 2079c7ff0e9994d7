using Newtonsoft.Json.Linq;

namespace Modules.General.Abstraction;

/// <summary>The source of all modules' tunable values, overridden by the player's test group.</summary>
public interface IAbTestService
{
    bool IsReady { get; }

    /// <summary>The data objects, one for each type, in registration order.</summary>
    Dictionary<Type, IAbTestData> TestsData { get; set; }

    bool ShouldUseTestUrl { get; set; }
    IAbTestManifestModel? RemoteManifestModel { get; }
    string GetDefaultGroupName();
    string? CurrentGroupName { get; }

    /// <summary>The first data object that is a T. Throws if there is none, or the service isn't ready.</summary>
    T GetTestData<T>();

    IAbTestServiceData LoadServiceData();

    /// <summary>Stores a local manifest and fills the objects from it. A null name is the default group.</summary>
    void SetManifest(IAbTestManifestModel? model, string? groupName, JObject? groupData, string? eTag);

    /// <summary>Clears the test group, and with it all preferences.</summary>
    void ResetAbTestData();
}

/// <summary>The service's saved data.</summary>
public interface IAbTestServiceData
{
    string? ManifestVersion { get; set; }
    JObject? ManifestData { get; set; }
    bool IsModified { get; }
    IAbTestManifestInfo? GetManifestInfo();
    void SetModified();
}

public interface IAbTestManifestInfo
{
    string? AbTestGroupName { get; }
    string? ETag { get; }
}

/// <summary>The manifest as the server gives it.</summary>
public interface IAbTestManifestModel
{
    IAbTestDataModel? AbTest { get; set; }
    IRemoteConfigModel? RemoteConfig { get; set; }
}

public interface IAbTestDataModel
{
    /// <summary>The share of players who take part, from 0 to 100.</summary>
    int Percent { get; }

    /// <summary>The groups by their names.</summary>
    JObject? Data { get; }

    /// <summary>A random group; null if this player takes no part in the test.</summary>
    (string? GroupName, JObject? GroupData) GetRandomTestData();
}

/// <summary>Values for every player.</summary>
public interface IRemoteConfigModel
{
    string? Version { get; }
    JObject? Data { get; }
}
