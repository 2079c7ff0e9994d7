namespace Modules.AppsFlyer;

/// <summary>Event and parameter names that the attribution service knows.</summary>
public static class QvAppsFlyerEvents
{
    public const string Purchase = "af_purchase";

    public const string ContentId = "af_content_id", Currency = "af_currency", Quantity = "af_quantity", Revenue = "af_revenue",
        Param1 = "af_param_1";
}
