using System.Globalization;
using Engine;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>Formats the revenue record of an impression.</summary>
public static class MaxUtils
{
    static readonly PerWorld<string> appVersion = new(() => "");

    public static void Initialize() => appVersion.Value = TargetSettings.VersionName;

    /// <summary>A flat JSON object of strings.</summary>
    public static string GetRevenueInfo(AdModule adModule, MediationAdInfo adInfo)
    {
        var library = ClientLibraries.Current.Mediation;
        return MiniJSON.Json.Serialize(new Dictionary<string, string>
        {
            ["ad_format"] = adModule.ToString(),
            ["country_code"] = library.Configuration.CountryCode,
            ["id"] = adInfo.CreativeId,
            ["max_ad_unit_id"] = adInfo.UnitId,
            ["network_name"] = adInfo.NetworkName,
            ["revenue"] = adInfo.Revenue.ToString(CultureInfo.InvariantCulture),
            ["third_party_ad_placement_id"] = adInfo.Placement,
            ["app_version"] = appVersion.Value,
            ["user_segment"] = library.UserSegmentName,
        });
    }
}
