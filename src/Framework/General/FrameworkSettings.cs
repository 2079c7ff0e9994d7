using Modules.General.HelperClasses;

namespace Modules.General;

/// <summary>The framework's settings asset.</summary>
public sealed class FrameworkSettings : ScriptableSingleton<FrameworkSettings>
{
    /// <summary>The salt of the device ID's hash.</summary>
    public string deviceIdHashSalt = "k3v9t1xq7m2zr8d5w0hb6y4cn1pfj7ga";

    /// <summary>The scheme and host of the time server; empty to trust the device's clock.</summary>
    public string timeServerUrl = "";

    /// <summary>How the splash image fits the screen: 0 only ever shrinks it, 1 fits it, 2 fills the screen.</summary>
    public int splashScaling;
}
