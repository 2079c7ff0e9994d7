namespace Modules.General.Abstraction;

/// <summary>The choice between the tracking and the consent popup, by the system's version, which only some platforms report.</summary>
public class AbTestPopupData : IAbTestData
{
    const string DefaultTargetIosVersion = "14.5";
    const string DefaultCurrentIosVersion = "1.0";

    Version targetIosVersion = Version.Parse(DefaultTargetIosVersion);

    /// <summary>A version of two to four dotted numbers. Setting anything else throws.</summary>
    public string AttPopupTargetIosVersion
    {
        get => targetIosVersion.ToString();
        set => targetIosVersion = Version.Parse(value);
    }

    public bool IsShowAttPopup => CurrentIosVersion >= targetIosVersion;

    public bool IsShowGdprPopup => CurrentIosVersion < targetIosVersion;

    static Version CurrentIosVersion { get; } = Version.Parse(DefaultCurrentIosVersion);
}
