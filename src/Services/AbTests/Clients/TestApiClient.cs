/*
 * Serves the manifest from a text asset through the same steps as a download, ignoring the entity
 * tag, so it never answers 304.
 */
using Engine;
using Modules.General.Abstraction;
using Modules.Networking;

namespace Modules.AbTest;

/// <summary>The manifest client for a text asset. It takes a second, as a server might.</summary>
public sealed class TestApiClient(IEventLogger? eventLogger, string assetPath = TestApiClient.DefaultAssetPath) : ApiClient(eventLogger)
{
    public const string DefaultAssetPath = "ab_manifest_test";

    const float LatencySeconds = 1;

    protected override async Task<ManifestDownload> DownloadManifestAsync(string? eTag, CancellationToken cancellation)
    {
        await MainThread.Delay(LatencySeconds, cancellation);
        var manifest = Assets.Load<TextAsset>(assetPath) is { } asset ? CreateManifestFromJson(asset.Text) : null;
        // A missing asset counts as a bad request; text that fails to parse throws earlier, and
        // the base class reports it as corrupted.
        return new(manifest == null ? HttpResponseCode.BadRequest : HttpResponseCode.Ok, manifest);
    }
}
