namespace Modules.General.ServicesInitialization;

/// <summary>How the start of a service ended.</summary>
public enum InitializationStatus
{
    None = 0,
    Success = 1,
    Failed = 2,
    /// <summary>Not all went well, but the service can be used.</summary>
    Warning = 3,
}
