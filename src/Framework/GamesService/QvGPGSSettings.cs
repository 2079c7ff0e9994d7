/*
 * Exposes the authored switch and identifiers read-only, with IsGpgsEnabled true only if the
 * switch is set and the build targets Google Play, so callers needn't check the store themselves.
 */
using Engine;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.HelperClasses;
using Modules.Trellis;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The games service's settings file.</summary>
public sealed class QvGPGSSettings : ScriptableSingleton<QvGPGSSettings>, IGpgsSettings
{
    [Authored] bool isGpgsEnabled;
    [Authored] string appId = "";
    [Authored] string webClientId = "";

    public bool IsGpgsEnabled => isGpgsEnabled && PlatformInfo.AndroidTarget == AndroidTarget.GooglePlay;

    public string AppId => appId;

    public string WebClientId => webClientId;
}
