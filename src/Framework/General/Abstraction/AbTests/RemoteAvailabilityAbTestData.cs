namespace Modules.General.Abstraction;

public class RemoteAvailabilityAbTestData : IAbTestData
{
    /// <summary>Whether the game may run at all.</summary>
    public bool IsApplicationEnabled { get; set; } = true;
}
