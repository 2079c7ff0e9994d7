namespace Modules.General.ServicesInitialization;

/// <summary>The result of a service's start.</summary>
public enum InitializationStatus
{
    None = 0,
    Success = 1,
    Failed = 2,
    /// <summary>The start had problems, but the service can be used.</summary>
    Warning = 3,
}
