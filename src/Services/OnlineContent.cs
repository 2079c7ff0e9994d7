/*
 * Reports mistakes in the settings assets of the online services while content is checked. Check
 * visits each settings asset that exists and hands its values to the helpers, which add their
 * findings to the shared report and don't stop at the first. CheckServers builds on CheckAddresses
 * and adds a demand for https.
 */
using Engine;
using Engine.Hosting;
using Modules.AbTest;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General;
using Modules.Max;
using Modules.Privacy;

namespace Modules;

/// <summary>Checks the settings of the online services, whose mistakes would otherwise show only as requests that fail.</summary>
sealed class OnlineContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        if (AbTestManifestSource.DoesInstanceExist) CheckManifestSource(report, AbTestManifestSource.Instance);
        if (FrameworkSettings.DoesInstanceExist)
            CheckAddresses(report, nameof(FrameworkSettings), FrameworkSettings.Instance.timeServerUrl);
        if (QvPrivacySettings.DoesInstanceExist) CheckPrivacy(report, QvPrivacySettings.Instance);
        // The pattern matches only an existing asset whose key is the empty string; a missing
        // asset is passed over.
        if (QvMaxSettings.Asset is { SdkKey: "" }) report.Add(nameof(QvMaxSettings), "Without a key there are no ads.", "SdkKey");
        if (InternalSettings.DoesInstanceExist) CheckServers(report, nameof(InternalSettings), InternalSettings.Instance.endpoint);
        // This return ends the whole method, so a check for another asset belongs above it.
        if (!QvAppsFlyerSettings.DoesInstanceExist) return;
        var attribution = QvAppsFlyerSettings.Instance;
        CheckAddresses(report, nameof(QvAppsFlyerSettings), attribution.impressionEndpoint, attribution.clickEndpoint);
    }

    static void CheckManifestSource(ContentReport report, AbTestManifestSource source)
    {
        CheckAddresses(report, nameof(AbTestManifestSource), source.serverAddress);
        // An empty name means that no test manifest is set, and is accepted.
        if (source.testManifestAsset.Length > 0 && !Assets.Exists(source.testManifestAsset))
            report.Add(nameof(AbTestManifestSource), $"There is no asset \"{source.testManifestAsset}\".", source.testManifestAsset);
    }

    static void CheckPrivacy(ContentReport report, QvPrivacySettings settings)
    {
        const string asset = nameof(QvPrivacySettings);
        if (!QvPrivacySettings.IsValidAppId(settings.appID))
            report.Add(asset, "The app id must have the form com.company.game.", nameof(settings.appID));
        CheckAddresses(report, asset, settings.termsOfUseUri);
        CheckServers(report, asset, settings.developmentServerUri, settings.productionServerUri);
    }

    /// <summary>For addresses that get a password.</summary>
    static void CheckServers(ContentReport report, string asset, params string[] servers)
    {
        CheckAddresses(report, asset, servers);
        // Plain http passes for a loopback host such as localhost, and is reported for any other.
        // Text that can't be parsed as an absolute address is skipped here, as CheckAddresses has
        // already seen it.
        foreach (string server in servers)
            if (Uri.TryCreate(server, UriKind.Absolute, out var address) && address is { Scheme: "http", IsLoopback: false })
                report.Add(asset, "The secret key is sent only over https.", server);
    }

    static void CheckAddresses(ContentReport report, string asset, params string[] addresses)
    {
        foreach (string address in addresses)
            if (address.Length > 0 && !WebPage.IsAddress(address))
                report.Add(asset, $"\"{address}\" is no http or https address.", address);
    }
}
