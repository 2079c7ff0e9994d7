using Modules.General.HelperClasses;

namespace Modules.CrossPromo;

/// <summary>The settings asset with the address of the cross-promotion API.</summary>
public sealed class InternalSettings : ScriptableSingleton<InternalSettings>
{
    /// <summary>A campaign name for trying the API by hand; no code reads it.</summary>
    public string testCampaignName = "DedazevIvori";

    /// <summary>The base address, ending in "/api".</summary>
    public string endpoint = "";
}
