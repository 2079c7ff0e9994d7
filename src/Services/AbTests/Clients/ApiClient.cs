using Modules.General;
using Modules.General.Abstraction;
using Modules.Networking;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>
/// Base of the manifest clients. The first download draws the player's group; later ones only refresh the remote configuration, or
/// take the player out of a group that the server no longer has.
/// </summary>
public abstract class ApiClient(IEventLogger? eventLogger) : IApiClient
{
    public const string ManifestStorageKey = "ab_test_manifest_storage";

    const int CancelledCode = -1;
    const string ParseFailure = "Failed to parse AB Test manifest. Return default manifest.";

    /// <summary>The server manifest of this download, or the stored one after a 304; else null.</summary>
    public AbTestManifestModel? RemoteManifestModel { get; private set; }

    public virtual string? LocalManifestGroup { get; private set; }

    /// <summary>False skips the download and stores nothing, so that the group is still to be drawn once there is a source.</summary>
    protected virtual bool HasSource => true;

    public virtual async Task<IAbTestManifest> RequestAbTestManifestAsync(IAbTestServiceData serviceData, CancellationToken cancellation)
    {
        if (!AbTestManifest.FormatVersion.Equals(serviceData.ManifestVersion, StringComparison.OrdinalIgnoreCase))
        {
            serviceData.ManifestVersion = null;
            serviceData.ManifestData = null;
            if (HasSource) serviceData.SetModified();
        }
        var local = CreateManifestFromJson(serviceData.ManifestData);
        local = HasSource ? await Refresh(local, serviceData, cancellation) : local ?? AbTestManifest.CreateDefault();
        LocalManifestGroup = local.AbTestGroupName;
        return local;
    }

    /// <summary>Parses a server manifest, keeps it as <see cref="RemoteManifestModel"/>, and draws a group.</summary>
    /// <exception cref="Exception">The text is no valid manifest.</exception>
    public AbTestManifest? CreateManifestFromJson(string text)
    {
        RemoteManifestModel = null;
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var json = JObject.Load(reader);
            while (reader.Read())
            {
                // Reading on throws if anything but comments follows.
            }
            var model = json.ToObject<AbTestManifestModel>(AbTestServiceUtils.CreateDefaultJsonSerializer());
            if (model is { Config: null, Test: null }) CustomDebug.LogWarning("The A/B manifest has neither \"config\" nor \"ab_test\".");
            var manifest = model?.ToManifest();
            RemoteManifestModel = model;
            return manifest;
        }
        catch (Exception error)
        {
            CustomDebug.LogError($"[ABTest] An error has occured while parsing ABTest manifest: {error.Message}");
            throw;
        }
    }

    /// <summary>Reads a stored local manifest. Null without one; the default manifest for one that is damaged.</summary>
    public static AbTestManifest? CreateManifestFromJson(JObject? stored)
    {
        try
        {
            return stored?.ToObject<AbTestManifest>();
        }
        catch (Exception error)
        {
            LogParseFailure(error);
            return AbTestManifest.CreateDefault();
        }
    }

    /// <summary>Merges a download into the local manifest, which may be replaced. True if that must be stored.</summary>
    public bool MergeManifests(ref AbTestManifest? localManifest, AbTestManifest? remoteManifest, int httpResponseCode, string? eTag)
    {
        if (remoteManifest == null || httpResponseCode != HttpResponseCode.Ok) return false;
        if (localManifest == null)
        {
            localManifest = remoteManifest;
            localManifest.ETag = eTag;
            SendJoinEvent(localManifest, AbTestManifestErrorStatus.None);
            return true;
        }
        string group = localManifest.AbTestGroupName ?? "";
        if (group != AbTestManifest.DefaultGroupName && RemoteManifestModel?.Test?.Data?.ContainsKey(group) != true)
        {
            eventLogger?.SendEvent("ab_test_exit");
            localManifest = AbTestManifest.CreateDefault();
        }
        bool isNewVersion = localManifest.RemoteConfigVersion != remoteManifest.RemoteConfigVersion;
        localManifest.RemoteConfigData = remoteManifest.RemoteConfigData;
        localManifest.RemoteConfigVersion = remoteManifest.RemoteConfigVersion;
        localManifest.ETag = eTag;
        if (isNewVersion) eventLogger?.SendEvent("config_change", new() { ["version"] = localManifest.RemoteConfigAlias });
        return true;
    }

    public void LoadRemoteManifest() =>
        RemoteManifestModel = DataStateService.Instance.Get<AbTestManifestModel>(ManifestStorageKey) ?? RemoteManifestModel;

    public void SaveRemoteManifest() => DataStateService.Instance.Set(ManifestStorageKey, RemoteManifestModel);

    /// <summary>Fetches the server manifest unless it still has this entity tag.</summary>
    protected abstract Task<ManifestDownload> DownloadManifestAsync(string? eTag, CancellationToken cancellation);

    static void LogParseFailure(Exception error)
    {
        CustomDebug.LogError(error.Message);
        CustomDebug.LogError(ParseFailure);
    }

    async Task<AbTestManifest> Refresh(AbTestManifest? local, IAbTestServiceData serviceData, CancellationToken cancellation)
    {
        var download = await TryDownload(local?.ETag, cancellation);
        // Only a 200 has a body that can be corrupt.
        int code = download?.HttpResponseCode ?? HttpResponseCode.Ok;
        var status = download == null ? AbTestManifestErrorStatus.Corrupted : ErrorStatusOf(code);

        bool mustStore = MergeManifests(ref local, download?.Manifest, code, download?.ETag) || local == null;
        if (local == null)
        {
            local = AbTestManifest.CreateDefault();
            SendJoinEvent(local, status);
        }
        if (mustStore)
        {
            serviceData.ManifestVersion = AbTestManifest.FormatVersion;
            serviceData.ManifestData = JObject.FromObject(local);
            serviceData.SetModified();
        }
        if (code == HttpResponseCode.Ok) SaveRemoteManifest();
        else if (code == HttpResponseCode.NotModified)
        {
            CustomDebug.Log("The A/B manifest is the same as at the last start.");
            LoadRemoteManifest();
        }
        return local;
    }

    /// <summary>Null if the server's body is no manifest.</summary>
    async Task<ManifestDownload?> TryDownload(string? eTag, CancellationToken cancellation)
    {
        try
        {
            return await DownloadManifestAsync(eTag, cancellation);
        }
        catch (OperationCanceledException)
        {
            CustomDebug.LogWarning("Failed to request AB Test manifest due to timeout. Return default manifest.");
            return new(CancelledCode);
        }
        catch (Exception error)
        {
            LogParseFailure(error);
            return null;
        }
    }

    void SendJoinEvent(AbTestManifest manifest, AbTestManifestErrorStatus status)
    {
        bool isSuccess = status == AbTestManifestErrorStatus.None;
        var parameters = new Dictionary<string, string>
        {
            ["af_param_test"] = "",
            ["af_param_group"] = isSuccess && manifest.AbTestData == null ? manifest.RemoteConfigAlias : manifest.AbTestGroupName!,
            ["af_param_hc"] = isSuccess ? "0" : "1",
        };
        if (DescriptionOf(status) is { } description) parameters["af_error_description"] = description;
        else CustomDebug.LogErrorFormat("Unsupported error status: {0}.", status);
        eventLogger?.SendEvent("ab_test_join", parameters);
    }

    static AbTestManifestErrorStatus ErrorStatusOf(int httpResponseCode)
    {
        if (httpResponseCode == HttpResponseCode.Ok) return AbTestManifestErrorStatus.None;
        return ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable
            ? AbTestManifestErrorStatus.NoInternet : AbTestManifestErrorStatus.TimedOut;
    }

    static string? DescriptionOf(AbTestManifestErrorStatus status) => status switch
    {
        AbTestManifestErrorStatus.None => "",
        AbTestManifestErrorStatus.NoInternet => "Failed to receive remote manifest due to lack of internet connection.",
        AbTestManifestErrorStatus.TimedOut => "Failed to receive remote manifest due to timeout.",
        AbTestManifestErrorStatus.Corrupted => "Failed to parse AB Test manifest.",
        _ => null,
    };
}
