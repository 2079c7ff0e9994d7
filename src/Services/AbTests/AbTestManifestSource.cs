using Modules.General.HelperClasses;

namespace Modules.AbTest;

/// <summary>Where this build gets its A/B manifest. With both fields empty it gets none.</summary>
public sealed class AbTestManifestSource : ScriptableSingleton<AbTestManifestSource>
{
    /// <summary>The server's base address, without "/v2".</summary>
    public string serverAddress = "";

    /// <summary>A text asset that is read in place of the server's manifest.</summary>
    public string testManifestAsset = "";
}
