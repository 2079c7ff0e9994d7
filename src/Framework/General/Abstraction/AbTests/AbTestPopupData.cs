namespace Modules.General.Abstraction;

/// <summary>Which of the two consent popups players see: one goes by the system's version, which only some platforms report.</summary>
public class AbTestPopupData : IAbTestData
{
    const string DefaultTargetIosVersion = "14.5";
    const string DefaultCurrentIosVersion = "1.0";

    Version targetIosVersion = Version.Parse(DefaultTargetIosVersion);

    /// <summary>Two to four numbers with dots between; anything else is refused.</summary>
    public string AttPopupTargetIosVersion
    {
        get => targetIosVersion.ToString();
        set => targetIosVersion = Version.Parse(value);
    }

    public bool IsShowAttPopup => CurrentIosVersion >= targetIosVersion;

    public bool IsShowGdprPopup => CurrentIosVersion < targetIosVersion;

    static Version CurrentIosVersion { get; } = Version.Parse(DefaultCurrentIosVersion);
}
