using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The manifest as the server holds it. Either half may be missing.</summary>
public sealed class AbTestManifestModel : IAbTestManifestModel
{
    [JsonProperty("config")] public RemoteConfigModel? Config { get; set; }
    [JsonProperty("ab_test")] public AbTestDataModel? Test { get; set; }

    [JsonIgnore]
    public IAbTestDataModel? AbTest
    {
        get => Test;
        set => Test = value as AbTestDataModel;
    }

    [JsonIgnore]
    public IRemoteConfigModel? RemoteConfig
    {
        get => Config;
        set => Config = value as RemoteConfigModel;
    }

    /// <summary>Creates a local manifest; each call draws the group anew.</summary>
    public AbTestManifest ToManifest()
    {
        var (groupName, groupData) = Test?.GetRandomTestData() ?? default;
        return new()
        {
            AbTestGroupName = groupName ?? AbTestManifest.DefaultGroupName,
            AbTestData = groupData,
            RemoteConfigVersion = Config?.Version,
            RemoteConfigData = Config?.Data,
        };
    }
}

public sealed class RemoteConfigModel : IRemoteConfigModel
{
    /// <summary>Any string; it is compared exactly.</summary>
    public string? Version { get; set; }

    /// <summary>Values by the member names of the test-data objects.</summary>
    public JObject? Data { get; set; }
}
