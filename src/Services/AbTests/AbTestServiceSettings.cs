using Modules.General;
using Modules.General.Abstraction;

namespace Modules.AbTest;

public interface IAbTestServiceSettings
{
    /// <summary>How long the start waits for the manifest, in seconds; 0 or less is no limit.</summary>
    float ManifestRequestingTimeout { get; }

    /// <summary>One object for each type.</summary>
    Dictionary<Type, IAbTestData> TestsData { get; }

    IApiClient CreateApiClient();
}

/// <summary>The source of the manifest, and the objects that it fills: those that the modules require, then the game's own.</summary>
public sealed class AbTestServiceSettings : IAbTestServiceSettings
{
    const string ApiPath = "/v2";

    readonly string? testManifestAssetPath;
    IEventLogger? eventLogger;

    public AbTestServiceSettings() : this(AbTestManifestSource.Instance.testManifestAsset) { }

    /// <param name="testManifestAssetPath">A text asset to read in place of the server's manifest; null or empty for the server.</param>
    public AbTestServiceSettings(string? testManifestAssetPath)
    {
        this.testManifestAssetPath = testManifestAssetPath;
        foreach (var type in RequiredAbDataStorage.Instance.GetAllTestDataTypes()) Add((IAbTestData)Activator.CreateInstance(type)!);
    }

    /// <summary>Empty when the build has no server.</summary>
    public string Endpoint { get; set; } =
        AbTestManifestSource.Instance.serverAddress is { Length: > 0 } address ? address.TrimEnd('/') + ApiPath : "";

    /// <summary>The manifest's file name on the server, without the extension.</summary>
    public string? ProjectName { get; set; }

    public float ManifestRequestingTimeout { get; set; } = 3;

    /// <summary>Setting adds objects; one of a known type takes the place of the earlier one.</summary>
    public IAbTestData[] TestData
    {
        get => [.. TestsData.Values];
        set
        {
            foreach (var data in value) Add(data);
        }
    }

    public Dictionary<Type, IAbTestData> TestsData { get; } = [];

    public IApiClient CreateApiClient()
    {
        eventLogger ??= Services.AnalyticsManager;
        if (eventLogger == null)
            CustomDebug.LogWarning("A/B test service requires analytics service. Please set it up before build release.");
        if (!string.IsNullOrEmpty(testManifestAssetPath)) return new TestApiClient(eventLogger, testManifestAssetPath);
        return new WebApiClient(eventLogger, Endpoint, ProjectName == null ? null : AbTestServiceUtils.FormatProjectName(ProjectName));
    }

    void Add(IAbTestData data) => TestsData[data.GetType()] = data;
}
