using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

public interface IAbTestManifest
{
    /// <summary>Fills the objects in place. What the manifest doesn't name keeps its value.</summary>
    void PopulateTestsData(Dictionary<Type, IAbTestData> testsData);
}

/// <summary>The player's local manifest: the remote configuration, and the values of the player's group as they were drawn.</summary>
public sealed class AbTestManifest : IAbTestManifest, IAbTestManifestInfo
{
    public const string FormatVersion = "2.0";
    public const string DefaultGroupName = "hardcoded";
    public const string MainTestDataKey = "main";

    /// <summary>The entity tag of the server manifest that was merged last, without quotes.</summary>
    public string? ETag { get; set; }
    public string? RemoteConfigVersion { get; set; }
    public JObject? RemoteConfigData { get; set; }
    public string? AbTestGroupName { get; set; } = DefaultGroupName;
    public JObject? AbTestData { get; set; }

    /// <summary>What analytics events call the configuration.</summary>
    [JsonIgnore] public string RemoteConfigAlias => RemoteConfigData == null ? DefaultGroupName : $"{RemoteConfigVersion}_default";

    /// <summary>No group and no values.</summary>
    public static AbTestManifest CreateDefault() => new();

    public void PopulateTestsData(Dictionary<Type, IAbTestData> testsData)
    {
        foreach (var data in testsData.Values)
        {
            if (RemoteConfigData != null) TestDataFiller.Fill(data, RemoteConfigData);
            if (AbTestData != null) TestDataFiller.Fill(data, AbTestData);
        }
    }
}
