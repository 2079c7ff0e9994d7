using Modules.General.HelperClasses;

namespace Modules.General;

public sealed class FrameworkSettings : ScriptableSingleton<FrameworkSettings>
{
    /// <summary>Mixed into the device's identifier, so that nobody can look up what it was made from.</summary>
    public string deviceIdHashSalt = "k3v9t1xq7m2zr8d5w0hb6y4cn1pfj7ga";

    /// <summary>Scheme and host of the server that tells the time. Empty: the device's clock is trusted.</summary>
    public string timeServerUrl = "";

    /// <summary>How the splash image fits the screen: 0 only ever shrinks it, 1 fits it, 2 fills the screen.</summary>
    public int splashScaling;
}
