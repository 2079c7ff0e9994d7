using Modules.AbTest;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General;
using Modules.Privacy;

namespace Modules;

/// <summary>The servers that this build's settings name.</summary>
public static class OnlineServers
{
    /// <summary>Whether one of them is on another machine, so that the game needs a network.</summary>
    public static bool NeedNetwork =>
        Addresses.Any(static address => Uri.TryCreate(address, UriKind.Absolute, out var server) && !server.IsLoopback);

    static string[] Addresses =>
    [
        AbTestManifestSource.Instance.serverAddress, QvPrivacySettings.Instance.ServerUri, FrameworkSettings.Instance.timeServerUrl,
        InternalSettings.Instance.endpoint, QvAppsFlyerSettings.Instance.impressionEndpoint, QvAppsFlyerSettings.Instance.clickEndpoint,
    ];
}
