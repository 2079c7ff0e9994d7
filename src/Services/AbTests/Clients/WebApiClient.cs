using Modules.General.Abstraction;
using Modules.Networking;
using Modules.Trellis;

namespace Modules.AbTest;

/// <summary>The manifest client for a web server; a static one will do. With an empty endpoint it sends nothing.</summary>
public sealed class WebApiClient(IEventLogger? eventLogger, string endpoint, string? projectName) : ApiClient(eventLogger)
{
    public const string TestUrlPrefix = "test";

    readonly EngineHttpClient httpClient = new(endpoint);

    /// <summary>The path below the endpoint.</summary>
    /// <exception cref="NotSupportedException">The build is made for a store that has no manifests.</exception>
    public string ManifestUrl =>
        $"{(AbTestService.Instance.ShouldUseTestUrl ? $"/{TestUrlPrefix}" : "")}/{PlatformName}/{projectName}.json";

    protected override bool HasSource => httpClient.Endpoint.Length > 0;

    static string PlatformName => PlatformInfo.AndroidTarget switch
    {
        AndroidTarget.GooglePlay => "android",
        AndroidTarget.Amazon => "amazon",
        AndroidTarget.Huawei => "huawei",
        var other => throw new NotSupportedException($"There are no manifests for {other}."),
    };

    protected override async Task<ManifestDownload> DownloadManifestAsync(string? eTag, CancellationToken cancellation)
    {
        var response = await httpClient.Get(ManifestUrl).IfNonMatch(eTag).AddUniformRepeater().SendAsync(cancellation);
        var manifest = response.ResponseCode == HttpResponseCode.Ok ? CreateManifestFromJson(response.Body ?? "") : null;
        return new(response.ResponseCode, manifest, response.ETag);
    }
}
